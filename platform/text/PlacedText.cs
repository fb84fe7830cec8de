using System.Runtime.InteropServices;

namespace Stage;

/// <summary>The glyphs of a text, drawn at one size. They are only updated when the text or its look changes.</summary>
internal sealed class PlacedText
{
    /// <summary>Letter size in pixels below which letters are placed at quarters of a pixel, so that their spacing stays even.</summary>
    private const float FineSize = 36;

    /// <summary>Largest size at which letters are drawn, in pixels. Larger texts are scaled up.</summary>
    private const float LargestSize = 400;

    private readonly List<GlyphQuad> _letters = [];
    private readonly List<GlyphQuad> _outlines = [];
    private Key _key;

    private readonly record struct Key(int Text, int Lines, int Size, float PixelsPerUnit, float Outline, float Drop, int Generation);

    public ReadOnlySpan<GlyphQuad> Letters => CollectionsMarshal.AsSpan(_letters);

    public ReadOnlySpan<GlyphQuad> Outlines => CollectionsMarshal.AsSpan(_outlines);

    /// <param name="lineRevision">A number that changes whenever the line breaks of the text change.</param>
    public bool Place(
        ShapedText text, ReadOnlySpan<ShapedLine> lines, int lineRevision, int size, float pixelsPerUnit, float outline = 0, float drop = 0)
    {
        pixelsPerUnit = Math.Min(pixelsPerUnit, LargestSize / size);
        var key = new Key(text.Revision, lineRevision, size, pixelsPerUnit, outline, drop, GlyphAtlas.Generation);
        if (key == _key)
            return false;
        _key = key;
        _letters.Clear();
        _outlines.Clear();
        for (var line = 0; line < lines.Length; line++)
        {
            foreach (ref readonly var glyph in text.Glyphs.Slice(lines[line].First, lines[line].Count))
            {
                if (outline > 0)
                    Add(_outlines, glyph, line, lines[line].Start, size, pixelsPerUnit, outline, drop);
                Add(_letters, glyph, line, lines[line].Start, size, pixelsPerUnit, 0, 0);
            }
        }
        return true;
    }

    private static void Add(
        List<GlyphQuad> quads, in ShapedGlyph glyph, int line, float start, int size, float pixelsPerUnit, float outline, float drop)
    {
        var pixels = size * pixelsPerUnit;
        var x = (glyph.X - start) * pixels;
        var steps = pixels < FineSize ? 4 : 1;
        var place = (int)MathF.Round(x * steps);
        var whole = (int)MathF.Floor(place / (float)steps);
        var shift = (place - whole * steps) * (4 / steps);
        var key = new GlyphKey(
            glyph.Face.Id, glyph.Glyph, glyph.Style, pixels, outline * pixelsPerUnit, (int)MathF.Round(drop * pixelsPerUnit), shift);
        var image = GlyphAtlas.Get(glyph.Face, key);
        if (image.Page is null)
            return;
        var unit = 1 / pixelsPerUnit;
        // Adds one pixel on each side, so that a rotated or scaled letter keeps its smooth edge.
        var area = new Rect(
            (whole + image.Left - 1) * unit,
            (MathF.Round(glyph.Y * pixels) + image.Bottom - 1) * unit,
            (image.Width + 2) * unit,
            (image.Height + 2) * unit);
        quads.Add(
            new GlyphQuad(image.Page, line, area, new Rect(image.X - 1, image.Y - 1, image.Width + 2, image.Height + 2), glyph.Color)
        );
    }
}
