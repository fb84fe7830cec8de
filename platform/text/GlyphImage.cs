namespace Stage;

/// <summary>Where a drawn glyph lies on its page, and where its lower left corner stands, seen from the glyph's origin.</summary>
internal readonly record struct GlyphImage(GlyphPage? Page, int X, int Y, int Width, int Height, int Left, int Bottom);
