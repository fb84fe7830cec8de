using System.Runtime.InteropServices;

namespace Stage;

/// <summary>An image with four bytes per pixel. The first row is the lowest.</summary>
public class Texture : EngineObject
{
    private uint[] _pixels;
    private Lazy<uint[]>? _painting;

    public Texture(int width, int height, int format = TextureFormats.Rgba32, bool mips = true, bool linear = false)
        : this(width, height, format, mips, linear, hasPixels: true)
    {
    }

    /// <summary>
    /// Creates a texture whose pixels are calculated on another thread while the game goes on. Code that reads them earlier waits until
    /// they are ready. If the game draws no images, the pixels are only calculated when they are read.
    /// </summary>
    /// <param name="paint">Returns width x height pixels.</param>
    /// <param name="prepare">Runs first, on the current thread, to create things that the calculation needs.</param>
    public Texture(int width, int height, Func<Color[]> paint, Action? prepare = null)
        : this(width, height, TextureFormats.Rgba32, mips: true, linear: false, hasPixels: false)
    {
        var painting = _painting = new Lazy<uint[]>(() => Array.ConvertAll(paint(), Pack));
        if (!Gpu.IsReady)
            return;
        prepare?.Invoke();
        Task.Run(() => painting.Value);
    }

    private protected Texture(int width, int height, int format, bool mips, bool linear, bool hasPixels)
    {
        Width = Math.Max(1, width);
        Height = Math.Max(1, height);
        Format = format;
        HasMips = mips;
        IsLinear = linear;
        _pixels = hasPixels ? new uint[(long)Width * Height] : [];
        Array.Fill(_pixels, uint.MaxValue);
    }

    public int Width { get; private set; }

    public int Height { get; private set; }

    public int Format { get; }

    public bool HasMips { get; }

    /// <summary>Whether the values are linear instead of sRGB colours.</summary>
    public bool IsLinear { get; }

    public TextureWrap Wrap { get; set; }

    /// <summary>Whether an enlarged texture looks smooth. If false, its pixels are visible as squares.</summary>
    public bool Smooth { get; set; } = true;

    /// <summary>Counts the calls of <see cref="Apply"/>.</summary>
    internal int Revision { get; private set; }

    internal GpuTexture? GpuCopy;

    internal int CopiedRevision;
    internal double LastDrawn;

    /// <summary>The pixels, each with red in its lowest byte and alpha in its highest.</summary>
    internal ReadOnlySpan<uint> Pixels => Own;

    /// <summary>The pixels, four bytes each, red first. Changes become visible after <see cref="Apply"/>.</summary>
    public Span<byte> Bytes => MemoryMarshal.AsBytes(Own.AsSpan());

    private uint[] Own
    {
        get
        {
            // Takes over the calculated pixels. Several threads may do this at the same time, if other textures are calculated from this
            // one.
            if (Volatile.Read(ref _painting) is { } painting)
            {
                _pixels = painting.Value;
                Volatile.Write(ref _painting, null);
            }
            return _pixels;
        }
    }

    public Color GetPixel(int x, int y)
    {
        if (Own.Length == 0)
            return Color.Clear;
        var value = Own[Maths.Clamp(y, 0, Height - 1) * Width + Maths.Clamp(x, 0, Width - 1)];
        return new Color((value & 0xFF) / 255f, (value >> 8 & 0xFF) / 255f, (value >> 16 & 0xFF) / 255f, (value >> 24) / 255f);
    }

    public void SetPixel(int x, int y, Color color)
    {
        if (x >= 0 && y >= 0 && x < Width && y < Height && Own.Length > 0)
            Own[y * Width + x] = Pack(color);
    }

    internal static uint Pack(Color color)
    {
        static uint Byte(float value) => (uint)(Maths.Clamp01(value) * 255 + 0.5f);
        return Byte(color.R) | Byte(color.G) << 8 | Byte(color.B) << 16 | Byte(color.A) << 24;
    }

    public void Fill(Color color) => Array.Fill(Own, Pack(color));

    /// <summary>Must be called after changing pixels, to make the changes visible.</summary>
    public void Apply() => Revision++;

    /// <summary>
    /// Returns the colour at a position from 0 to 1, mixed from the nearest pixels. Beyond the edges, the edge colour is used.
    /// </summary>
    public Color SampleBilinear(float u, float v)
    {
        var x = u * Width;
        var y = v * Height;
        var left = (int)MathF.Floor(x);
        var low = (int)MathF.Floor(y);
        var a = Color.Lerp(GetPixel(left, low), GetPixel(left + 1, low), x - left);
        var b = Color.Lerp(GetPixel(left, low + 1), GetPixel(left + 1, low + 1), x - left);
        return Color.Lerp(a, b, y - low);
    }

    /// <summary>Loads size and pixels from a PNG, JPEG or WebP file. Returns false and changes nothing if the data is invalid.</summary>
    public bool Decode(ReadOnlySpan<byte> file)
    {
        if (PictureFile.Decode(file) is not { } picture)
            return false;
        (Width, Height, _pixels) = picture;
        _painting = null;
        Apply();
        return true;
    }

    public byte[] EncodePng() => PictureFile.EncodePng(Own, Width, Height);

    /// <summary>Copies a rectangle from a render texture into this texture. Positions are measured from the lower left corner.</summary>
    public void ReadFrom(RenderTexture source, int x, int y, int width, int height, int toX = 0, int toY = 0)
    {
        if (source == null || Own.Length == 0)
            return;
        width = Math.Min(width, Math.Min(source.Width - x, Width - toX));
        height = Math.Min(height, Math.Min(source.Height - y, Height - toY));
        if (x < 0 || y < 0 || toX < 0 || toY < 0 || width <= 0 || height <= 0)
            return;
        var read = source.Read(x, y, width, height);
        for (var row = 0; row < height; row++)
            read.AsSpan(row * width, width).CopyTo(Own.AsSpan((toY + row) * Width + toX));
        if (Format == TextureFormats.Rgb24)
            for (var i = 0; i < Own.Length; i++)
                Own[i] |= 0xFF000000;
    }

    internal void ReadWindow(PixelArea area)
    {
        Gpu.ReadWindow(area, Own);
        for (var i = 0; i < Own.Length; i++)
            Own[i] |= 0xFF000000;
    }

    internal override void Released() => GpuCopies.Free(this);
}
