namespace Stage;

/// <summary>A line of glyphs. After a line break, the second line keeps its start position from the original line.</summary>
internal readonly record struct ShapedLine(int First, int Count, float Start, float Width);
