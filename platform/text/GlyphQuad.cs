namespace Stage;

/// <summary>A drawn glyph: its rectangle seen from the start of its line, and its place on the page in pixels.</summary>
internal readonly record struct GlyphQuad(GlyphPage Page, int Line, Rect Area, Rect Part, Color? Color);
