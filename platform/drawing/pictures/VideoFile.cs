using SkiaSharp;

namespace Stage;

/// <summary>Reads the frames of an animated image file one after the other.</summary>
internal sealed class VideoFile : IDisposable
{
    /// <summary>A file with a single image is shown for this many seconds.</summary>
    private const double StillLength = 5;

    /// <summary>
    /// Maximum number of pixels that are decoded in one frame of the game, so that decoding does not stop the game. Videos with larger
    /// images are refused. If several images are due at once and together exceed the limit, the video plays more slowly.
    /// </summary>
    private const int MaxPixelsAtOnce = 1920 * 1920;

    private readonly SKData _data;
    private readonly SKCodec _codec;
    private readonly SKCodecFrameInfo[] _frames;
    private readonly SKImageInfo _info;

    /// <summary>
    /// The pixels of the last frame that was decoded. They are kept because the file may store only the changes from one frame to the next.
    /// </summary>
    private byte[]? _rows;
    private int _last = -1;

    /// <summary>
    /// Some frames are removed again before the next one is drawn. This is a copy of the pixels from before such a frame.
    /// </summary>
    private byte[]? _rowsToRestore;
    private int _frameToRestore = -1;

    private VideoFile(SKData data, SKCodec codec)
    {
        _data = data;
        _codec = codec;
        _frames = codec.FrameInfo;
        _info = new SKImageInfo(codec.Info.Width, codec.Info.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        foreach (var frame in _frames)
            Length += Seconds(frame);
        if (_frames.Length == 0)
            Length = StillLength;
    }

    /// <summary>Opens a video, which is stored as an animated image. Returns null if the file is not an image or is too large.</summary>
    public static VideoFile? Open(byte[] file)
    {
        if (file.Length == 0)
            return null;
        // In an animated WebP file, each frame begins with the letters "ANMF".
        if (GifFrames.Count(file) + file.AsSpan().Count("ANMF"u8) > GifFrames.MaxCount)
            return null;
        var data = SKData.CreateCopy(file);
        var codec = SKCodec.Create(data);
        if (codec is { Info: { Width: > 0 and <= PictureFile.LargestSide, Height: > 0 and <= PictureFile.LargestSide } info }
            && (info.Width * info.Height <= MaxPixelsAtOnce || codec.FrameCount <= 1))
            return new VideoFile(data, codec);
        codec?.Dispose();
        data.Dispose();
        return null;
    }

    public int Width => _info.Width;

    public int Height => _info.Height;

    public double Length { get; }

    private static double Seconds(SKCodecFrameInfo frame) => Math.Max(frame.Duration, 10) / 1000.0;

    public int FrameAt(double seconds)
    {
        for (var i = 0; i < _frames.Length; i++)
        {
            seconds -= Seconds(_frames[i]);
            if (seconds < 0)
                return i;
        }
        return Math.Max(0, _frames.Length - 1);
    }

    /// <summary>
    /// Decodes the video up to this frame, or as far as time allows, and writes the result to the pixels. Returns false if the file is
    /// damaged.
    /// </summary>
    /// <param name="pixels">
    /// Pixels of the target texture. They must still hold the result of the last call, because they are not written again for the same
    /// frame.
    /// </param>
    public unsafe bool Read(int frame, Span<byte> pixels)
    {
        if (pixels.Length < (long)_info.RowBytes * _info.Height)
            return false;
        if (frame == _last)
            return true;
        if (frame < _last)
            _last = -1;
        frame = Math.Min(frame, _last + Math.Max(1, MaxPixelsAtOnce / (Width * Height)));
        _rows ??= new byte[_info.BytesSize];
        fixed (byte* start = _rows)
        {
            for (var i = _last + 1; i <= frame; i++)
            {
                var options = new SKCodecOptions(i, Prepare(i));
                if (_codec.GetPixels(_info, (nint)start, _info.RowBytes, options) != SKCodecResult.Success)
                    return false;
            }
        }
        _last = frame;
        // Files begin with the top row, textures with the lowest.
        var length = _info.RowBytes;
        for (int from = 0, to = _rows.Length - length; to >= 0; from += length, to -= length)
            _rows.AsSpan(from, length).CopyTo(pixels[to..]);
        return true;
    }

    /// <summary>
    /// Makes sure that <see cref="_rows"/> contains the frame on which the given one is based, and returns the number of that frame.
    /// </summary>
    private int Prepare(int frame)
    {
        var before = frame - 1;
        if (LeavesNoTrace(before))
        {
            _rowsToRestore!.CopyTo(_rows!, 0);
            before = _frameToRestore;
        }
        if (LeavesNoTrace(frame))
        {
            _rowsToRestore ??= new byte[_info.BytesSize];
            _rows!.CopyTo(_rowsToRestore, 0);
            _frameToRestore = before;
        }
        return before;
    }

    private bool LeavesNoTrace(int frame) =>
        frame >= 0 && frame < _frames.Length && _frames[frame].DisposalMethod == SKCodecAnimationDisposalMethod.RestorePrevious;

    public void Dispose()
    {
        _codec.Dispose();
        _data.Dispose();
    }
}
