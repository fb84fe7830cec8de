namespace Stage;

/// <summary>Identifies a drawn glyph. Sizes are in pixels, and the shift is in quarters of a pixel.</summary>
internal readonly record struct GlyphKey(int Face, ushort Glyph, FontStyle Style, float Size, float Outline, int Drop, int Shift);
