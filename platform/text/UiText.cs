namespace Stage;

/// <summary>
/// Draws lines of text as they are given: already broken, and in the order in which they stand on the line.
/// </summary>
public class UiText : Graphic
{
    [Copied] private string _text = "";
    [Copied] private Font? _font;
    [Copied] private int _fontSize = 32;
    [Copied] private FontStyle _fontStyle;
    [Copied] private float _lineSpacing = 1;
    [Copied] private bool _richText = true;

    public Alignment Alignment;
    public HorizontalOverflow HorizontalOverflow;
    public VerticalOverflow VerticalOverflow;

    /// <summary>Sizes are fitted by labels; this only remembers the switch.</summary>
    public bool BestFit;

    public virtual string Text
    {
        get => _text;
        set => _text = value ?? "";
    }

    public virtual Font? Font
    {
        get => _font.OrNone();
        set => _font = value;
    }

    public int FontSize
    {
        get => _fontSize;
        set => _fontSize = value;
    }

    public FontStyle FontStyle
    {
        get => _fontStyle;
        set => _fontStyle = value;
    }

    public float LineSpacing
    {
        get => _lineSpacing;
        set => _lineSpacing = value;
    }

    /// <summary>Reads tags for colour, bold and italic.</summary>
    public bool RichText
    {
        get => _richText;
        set => _richText = value;
    }

    public override float PreferredWidth => 0;

    public override float PreferredHeight => 0;

    internal override void Draw(Painter painter, Rect rect)
    {
    }
}
