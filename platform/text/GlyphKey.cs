namespace Stage;

/// <summary>One drawing of a glyph. Sizes are in pixels; the shift is a part of a pixel, in quarters.</summary>
internal readonly record struct GlyphKey(int Face, ushort Glyph, FontStyle Style, float Size, float Outline, int Drop, int Shift);
