/*
 * Turns a glyph key into coverage bytes on an atlas page. GlyphAtlas.Get calls Paint for keys that
 * it hasn't stored yet. Paint draws the outline with Skia on a reused canvas, lets PullDown extend
 * it if the key has a drop, reserves space in the atlas and copies the rows there.
 */
using SkiaSharp;

namespace Stage;

/// <summary>Draws single glyphs onto the texture pages.</summary>
internal static class GlyphPainter
{
    private const float Slant = -0.2f;
    private const float Thickening = 0.045f;

    private static readonly SKPaint Fill = new() { IsAntialias = true, Color = SKColors.White };
    private static readonly SKPaint Stroke = new()
    {
        IsAntialias = true,
        Color = SKColors.White,
        Style = SKPaintStyle.StrokeAndFill,
        StrokeJoin = SKStrokeJoin.Round,
    };

    /// <summary>
    /// Shared between calls and only ever replaced by a larger one, so only one Paint may run at a
    /// time.
    /// </summary>
    private static byte[] _canvas = [];

    public static unsafe GlyphImage Paint(FontFace face, in GlyphKey key)
    {
        using var font = new SKFont(face.Typeface, key.Size)
        {
            Hinting = SKFontHinting.None,
            LinearMetrics = true,
            Subpixel = true,
            SkewX = (key.Style & FontStyle.Italic) != 0 ? Slant : 0,
        };
        using var path = font.GetGlyphPath(key.Glyph);
        if (path is null || path.IsEmpty)
            return default;

        // Width added on each side of the outline. Bold at size 40 adds 40 * 0.045 / 2 = 0.9
        // pixels.
        var spread = key.Outline;
        if ((key.Style & FontStyle.Bold) != 0)
            spread += key.Size * Thickening / 2;
        var shift = key.Shift / 4f;
        var bounds = path.TightBounds;
        var left = (int)MathF.Floor(bounds.Left + shift - spread);
        var top = (int)MathF.Floor(bounds.Top - spread);
        var width = (int)MathF.Ceiling(bounds.Right + shift + spread) - left;
        var height = (int)MathF.Ceiling(bounds.Bottom + spread) - top + key.Drop;
        // As for an empty outline, the result has no page.
        if (width >= GlyphPage.Size || height >= GlyphPage.Size)
            return default;

        if (_canvas.Length < width * height)
            _canvas = new byte[width * height * 2];
        Array.Clear(_canvas, 0, width * height);
        fixed (byte* pixels = _canvas)
        {
            using var surface = SKSurface.Create(
                new SKImageInfo(width, height, SKColorType.Alpha8, SKAlphaType.Premul),
                (nint)pixels,
                width
            );
            surface.Canvas.Translate(shift - left, -top);
            Stroke.StrokeWidth = spread * 2;
            surface.Canvas.DrawPath(path, spread > 0 ? Stroke : Fill);
        }
        if (key.Drop > 0)
            PullDown(width, height, key.Drop);

        var page = GlyphAtlas.Reserve(width, height, out var x, out var y);
        // Skia's rows run downwards and the page's upwards, so the rows are copied in reverse
        // order.
        for (var row = 0; row < height; row++)
            Array.Copy(_canvas, row * width, page.Pixels, (y + height - 1 - row) * GlyphPage.Size + x, width);
        page.MarkChanged(y, y + height);
        // Bottom is measured upwards: a top of -10 and a height of 12 give -2, two pixels below
        // the origin.
        return new GlyphImage(page, x, y, width, height, left, -(top + height));
    }

    // Extends the shape downward: each pixel takes the highest coverage of the pixels above it.
    private static void PullDown(int width, int height, int drop)
    {
        // Goes from the lowest row upwards, so that the rows read above are still unchanged.
        // Otherwise the shape would smear further than the drop.
        for (var row = height - 1; row >= 0; row--)
        {
            var to = _canvas.AsSpan(row * width, width);
            for (var above = Math.Max(0, row - drop); above < row; above++)
            {
                var from = _canvas.AsSpan(above * width, width);
                for (var i = 0; i < width; i++)
                    to[i] = Math.Max(to[i], from[i]);
            }
        }
    }
}
