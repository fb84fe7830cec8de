namespace Stage;

/// <summary>A line of glyphs. If it was broken off a longer line, Start is its position on that line.</summary>
internal readonly record struct ShapedLine(int First, int Count, float Start, float Width);
