namespace Stage;

/// <summary>A line of glyphs. A line that was broken off another starts at the place it had there.</summary>
internal readonly record struct ShapedLine(int First, int Count, float Start, float Width);
