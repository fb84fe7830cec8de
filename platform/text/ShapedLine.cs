namespace Stage;

/// <summary>A line of glyphs. If a longer line was broken into several, Start is the position of this part on the longer line.</summary>
internal readonly record struct ShapedLine(int First, int Count, float Start, float Width);
