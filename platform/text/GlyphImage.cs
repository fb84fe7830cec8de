namespace Stage;

/// <summary>
/// A drawn glyph on a texture page. <c>Left</c> and <c>Bottom</c> tell where its lower left corner lies relative to the glyph's origin.
/// </summary>
internal readonly record struct GlyphImage(GlyphPage? Page, int X, int Y, int Width, int Height, int Left, int Bottom);
