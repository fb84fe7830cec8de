namespace Stage;

/// <summary>
/// Identifies a drawn glyph. Sizes are in pixels. <c>Shift</c> tells how far the glyph is moved to the right, in quarters of a pixel.
/// </summary>
internal readonly record struct GlyphKey(int Face, ushort Glyph, FontStyle Style, float Size, float Outline, int Drop, int Shift);
