namespace Stage;

/// <summary>A glyph of a line. Lengths are relative to the font size, and x is measured from the start of the line.</summary>
internal struct ShapedGlyph
{
    public FontFace Face;
    public ushort Glyph;
    public FontStyle Style;
    public Color? Color;
    public float X;
    public float Y;
    public float End;
    public bool IsSpace;
}
