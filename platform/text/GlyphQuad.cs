namespace Stage;

/// <summary>A drawn glyph: its rectangle relative to the start of its line, and its position on the texture page in pixels.</summary>
internal readonly record struct GlyphQuad(GlyphPage Page, int Line, Rect Area, Rect Part, Color? Color);
