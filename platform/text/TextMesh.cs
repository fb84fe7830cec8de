namespace Stage;

/// <summary>Text in the 3D world, in the object's xy plane. One unit of the font size is 0.1 world units.</summary>
public sealed class TextMesh : Renderer
{
    private const float Unit = 0.1f;

    private readonly TextBlock _block = new();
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

    /// <summary>Font size. 0 uses the font's own size.</summary>
    public int FontSize { get; set; }

    public FontStyle FontStyle { get; set; }

    public float CharacterSize { get; set; } = 1;

    public float LineSpacing { get; set; } = 1;

    public bool RichText { get; set; } = true;

    /// <summary>
    /// The point of the text that lies at the object's origin. The lines are aligned to the left, centre or right accordingly.
    /// </summary>
    public Alignment Anchor { get; set; }

    public Color Color { get; set; } = Color.White;

    public override Bounds Bounds
    {
        get
        {
            if (!Prepare())
                return new Bounds(Transform.Position, Vector3.Zero);
            var size = new Vector2(_block.Width * Size, _block.LineCount * TextBlock.LineDistance(_font!, Size, LineSpacing));
            var middle = (new Vector2(0.5f) - Anchor.Fraction()) * size;
            return new Bounds(new Vector3(middle, 0), new Vector3(size, 0)).Transform(Place);
        }
    }

    private int Size => FontSize > 0 ? FontSize : _font!.OwnSize;

    private Matrix4x4 Place => Matrix4x4.CreateScale(Unit * CharacterSize) * Transform.WorldMatrix;

    internal override void Paint(SoftPass pass, Material? material)
    {
        if (!Prepare())
            return;
        var color = material is null ? Color : Color * MaterialLook.Of(material).Color;
        _block.Paint(pass, Place, Size, color, Anchor, LineSpacing);
    }

    internal override void CopySettings(Component original, CopyMap map)
    {
        base.CopySettings(original, map);
        var other = (TextMesh)original;
        _text = other._text;
        _font = other._font;
        FontSize = other.FontSize;
        FontStyle = other.FontStyle;
        CharacterSize = other.CharacterSize;
        LineSpacing = other.LineSpacing;
        RichText = other.RichText;
        Anchor = other.Anchor;
        Color = other.Color;
    }

    /// <summary>Updates the text. Returns false if there is nothing to show.</summary>
    private bool Prepare()
    {
        if (_text.Length == 0 || _font == null)
            return false;
        _block.Set(_text, _font, FontStyle, RichText);
        return true;
    }
}
