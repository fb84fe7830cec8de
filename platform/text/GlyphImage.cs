namespace Stage;

/// <summary>Position of a drawn glyph on its texture page, and of its lower left corner relative to the glyph's origin.</summary>
internal readonly record struct GlyphImage(GlyphPage? Page, int X, int Y, int Width, int Height, int Left, int Bottom);
