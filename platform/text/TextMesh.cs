namespace Stage;

/// <summary>Text in the 3D world, upright in the own xy plane: 0.1 units for one unit of the font size.</summary>
public sealed class TextMesh : Renderer
{
    private string _text = "";
    private Font? _font;

    public string Text
    {
        get => _text;
        set => _text = value ?? "";
    }

    public Font? Font
    {
        get => _font.OrNone();
        set => _font = value;
    }

    /// <summary>0: the font's own size.</summary>
    public int FontSize { get; set; }

    public FontStyle FontStyle { get; set; }

    public float CharacterSize { get; set; } = 1;

    public float LineSpacing { get; set; } = 1;

    public bool RichText { get; set; } = true;

    /// <summary>The point of the text that lies at the origin; lines are aligned to its column.</summary>
    public Alignment Anchor { get; set; }

    public Color Color { get; set; } = Color.White;

    public override Bounds Bounds => new(Transform.Position, Vector3.Zero);
}
