namespace Stage;

/// <summary>Draws text without reordering it. The characters must already be in the order in which they are displayed.</summary>
public class UiText : Graphic
{
    // Lines are wrapped only if they are wider than the rectangle's width times this factor.
    private const float WrapTolerance = 1.03f;

    private readonly TextBlock _block = new();
    [Copied] private string _text = "";
    [Copied] private Font? _font;
    [Copied] private int _fontSize = 32;
    [Copied] private FontStyle _fontStyle;
    [Copied] private float _lineSpacing = 1;
    [Copied] private bool _richText = true;

    public Alignment Alignment;
    public HorizontalOverflow HorizontalOverflow;
    public VerticalOverflow VerticalOverflow;

    /// <summary>Has no effect and only stores the setting. Labels choose their own font size.</summary>
    public bool BestFit;

    public virtual string Text
    {
        get => _text;
        set => Set(ref _text, value ?? "");
    }

    public virtual Font? Font
    {
        get => _font.OrNone();
        set
        {
            if (ReferenceEquals(_font, value))
                return;
            _font = value;
            MarkLayoutChanged();
        }
    }

    public int FontSize
    {
        get => _fontSize;
        set => Set(ref _fontSize, value);
    }

    public FontStyle FontStyle
    {
        get => _fontStyle;
        set => Set(ref _fontStyle, value);
    }

    /// <summary>Line spacing relative to that of the font (1 = the same).</summary>
    public float LineSpacing
    {
        get => _lineSpacing;
        set => Set(ref _lineSpacing, value);
    }

    /// <summary>Whether tags in the text can set colour, bold and italic.</summary>
    public bool RichText
    {
        get => _richText;
        set => Set(ref _richText, value);
    }

    /// <summary>Sets font, size, colour, alignment and outline.</summary>
    public virtual void SetStyle(TextStyle style)
    {
        Font = style.Font;
        FontSize = style.Size;
        Color = style.Color;
        Alignment = style.Alignment;
        if (style.Outline <= 0)
            return;
        var outline = Get<Outline>() ?? Owner.Add<Outline>();
        outline.Width = style.Outline;
        outline.Drop = style.Drop;
        outline.Color = style.OutlineColor;
    }

    /// <summary>Width of the text, calculated as the sum of the widths of its letters.</summary>
    public override float PreferredWidth
    {
        get
        {
            if (_font == null)
                return 0;
            var longest = 0;
            var line = 0;
            for (var i = 0; i < _text.Length; i++)
            {
                if (_richText && _text[i] == '<' && RichTextTag.LengthAt(_text.AsSpan(i)) is > 0 and var tag)
                    i += tag - 1;
                else if (_text[i] == '\n')
                    line = 0;
                else
                    longest = Math.Max(longest, line += _font.Advance(_text[i], _fontSize, _fontStyle));
            }
            return longest;
        }
    }

    public override float PreferredHeight =>
        Prepare(Transform is RectTransform rect ? rect.Width : 0) ? _block.LineCount * LineDistance : 0;

    private float LineDistance => TextBlock.LineDistance(_font!, _fontSize, _lineSpacing);

    internal override void Draw(Painter painter, Rect rect)
    {
        if (!Prepare(rect.Width))
            return;
        var outline = Get<Outline>();
        var lines = VerticalOverflow == VerticalOverflow.Truncate ? (int)(rect.Height / LineDistance + 0.01f) : int.MaxValue;
        _block.Draw(painter, rect, _fontSize, Color, Alignment, _lineSpacing, lines, outline is { Enabled: true } ? outline : null);
    }

    private void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        MarkLayoutChanged();
    }

    /// <summary>Updates the text. Returns false if there is nothing to show.</summary>
    private bool Prepare(float width)
    {
        if (_text.Length == 0 || _fontSize <= 0 || _font == null)
            return false;
        _block.Set(_text, _font, _fontStyle, _richText);
        if (HorizontalOverflow == HorizontalOverflow.Wrap && width > 0)
            _block.Wrap(width * WrapTolerance / _fontSize);
        else
            _block.Unwrap();
        return true;
    }
}
