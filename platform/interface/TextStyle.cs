namespace Stage;

/// <summary>The look of a text: font, size, colour, alignment and outline.</summary>
public record struct TextStyle
{
    public TextStyle()
    {
    }

    public Font? Font { get; set; }

    public int Size { get; set; } = 40;

    public Color Color { get; set; } = Color.White;

    public Alignment Alignment { get; set; } = Alignment.MiddleCenter;

    /// <summary>Width of the border around the letters, or 0 for none.</summary>
    public float Outline { get; set; }

    /// <summary>Extra distance that the border extends below the letters.</summary>
    public float Drop { get; set; }

    public Color OutlineColor { get; set; } = Color.Black;
}
