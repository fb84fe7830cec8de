/*
 * Converts between image files and arrays with one uint per pixel, using SkiaSharp. Decode checks
 * the size in the file's header before it allocates pixels, and EncodePng works on a copy. Both
 * use Flip to change the order of the rows.
 */
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Stage;

/// <summary>Reads and writes image files. Files begin with the top row, textures with the lowest.</summary>
internal static class PictureFile
{
    /// <summary>
    /// Largest width and height of an image in pixels. Larger files are refused, because they would need too much memory.
    /// </summary>
    public const int LargestSide = 4096;

    /// <summary>
    /// Returns null for empty or unknown data, for sides outside 1 to 4096 and for any decoding
    /// result but success, so a file that ends too early is refused too.
    /// </summary>
    public static (int Width, int Height, uint[] Pixels)? Decode(ReadOnlySpan<byte> file)
    {
        if (file.Length == 0)
            return null;
        using var data = SKData.CreateCopy(file);
        using var codec = SKCodec.Create(data);
        if (codec is null || codec.Info.Width is <= 0 or > LargestSide || codec.Info.Height is <= 0 or > LargestSide)
            return null;
        var info = new SKImageInfo(codec.Info.Width, codec.Info.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        var pixels = new uint[info.Width * info.Height];
        unsafe
        {
            fixed (uint* start = pixels)
                if (codec.GetPixels(info, (nint)start) != SKCodecResult.Success)
                    return null;
        }
        Flip(pixels, info.Width, info.Height);
        return (info.Width, info.Height, pixels);
    }

    public static byte[] EncodePng(ReadOnlySpan<uint> pixels, int width, int height)
    {
        // Multiplies as long, because 65536 x 65536 would wrap to 0 as int and pass the check.
        if (pixels.Length < (long)width * height)
            return [];
        // Flip works in place, and the caller's pixels must stay as they are.
        var rows = pixels.ToArray();
        Flip(rows, width, height);
        var info = new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        using var image = SKImage.FromPixelCopy(info, MemoryMarshal.AsBytes(rows.AsSpan()), width * 4);
        using var data = image.Encode(SKEncodedImageFormat.Png, 100);
        return data.ToArray();
    }

    /// <summary>
    /// Swaps rows from the outside inward. With a height of 5 it swaps 0 with 4 and 1 with 3, and
    /// row 2 stays.
    /// </summary>
    public static void Flip(Span<uint> pixels, int width, int height)
    {
        var row = new uint[width];
        for (int low = 0, high = height - 1; low < high; low++, high--)
        {
            var a = pixels.Slice(low * width, width);
            var b = pixels.Slice(high * width, width);
            a.CopyTo(row);
            b.CopyTo(a);
            row.CopyTo(b);
        }
    }
}
