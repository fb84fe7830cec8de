using System.Runtime.InteropServices;

namespace Stage;

/// <summary>
/// Draws lines of text as they are given: already broken, and in the order in which they stand on the line.
/// </summary>
public class UiText : Graphic
{
    // An outline thicker than this part of the letters would fill them.
    private const float ThickestOutline = 0.25f;

    private readonly ShapedText _shaped = new();
    private readonly PlacedText _placed = new();
    private readonly List<ShapedLine> _broken = [];
    [Copied] private string _text = "";
    [Copied] private Font? _font;
    [Copied] private int _fontSize = 32;
    [Copied] private FontStyle _fontStyle;
    [Copied] private float _lineSpacing = 1;
    [Copied] private bool _richText = true;
    private int _fallbackRevision = -1;
    private int _brokenRevision;
    private float _brokenWidth;
    private int _brokenText = -1;
    private float _drawnScale;
    private float _lastScale;
    private Vector2[] _starts = [];

    public Alignment Alignment;
    public HorizontalOverflow HorizontalOverflow;
    public VerticalOverflow VerticalOverflow;

    /// <summary>Sizes are fitted by labels; this only remembers the switch.</summary>
    public bool BestFit;

    public virtual string Text
    {
        get => _text;
        set
        {
            value ??= "";
            if (_text == value)
                return;
            _text = value;
            ShapeChanged();
        }
    }

    public virtual Font? Font
    {
        get => _font.OrNone();
        set
        {
            if (ReferenceEquals(_font, value))
                return;
            _font = value;
            ShapeChanged();
        }
    }

    public int FontSize
    {
        get => _fontSize;
        set
        {
            if (_fontSize == value)
                return;
            _fontSize = value;
            MarkLayoutChanged();
        }
    }

    public FontStyle FontStyle
    {
        get => _fontStyle;
        set
        {
            if (_fontStyle == value)
                return;
            _fontStyle = value;
            ShapeChanged();
        }
    }

    /// <summary>1: the font's own distance of lines.</summary>
    public float LineSpacing
    {
        get => _lineSpacing;
        set
        {
            if (_lineSpacing == value)
                return;
            _lineSpacing = value;
            MarkLayoutChanged();
        }
    }

    /// <summary>Reads tags for colour, bold and italic.</summary>
    public bool RichText
    {
        get => _richText;
        set
        {
            if (_richText == value)
                return;
            _richText = value;
            ShapeChanged();
        }
    }

    public override float PreferredWidth => Shape() ? _shaped.Width * _fontSize : 0;

    public override float PreferredHeight => Shape() ? Lines(WrapWidth).Length * LineDistance : 0;

    private float LineDistance => _font!.LineHeight * _fontSize / _font.OwnSize * _lineSpacing;

    private float WrapWidth => Transform is RectTransform rect ? rect.Width : 0;

    internal override void Draw(Painter painter, Rect rect)
    {
        if (_fontSize <= 0 || !Shape())
            return;
        var lines = Lines(rect.Width);
        var scale = DrawnScale(painter.Place);
        if (scale <= 0)
            return;
        var outline = Get<Outline>();
        if (outline is { Enabled: false })
            outline = null;
        var thickness = outline is null ? 0 : Math.Min(outline.Width, _fontSize * ThickestOutline);
        var breaks = HorizontalOverflow == HorizontalOverflow.Overflow ? 0 : _brokenRevision;
        _placed.Place(_shaped, lines, breaks, _fontSize, painter.PixelsPerUnit * scale, thickness, outline?.Drop ?? 0);

        var shown = FindStarts(painter, rect, lines);
        if (outline is not null)
            Draw(painter, _placed.Outlines, outline.Color, shown, tinted: false);
        Draw(painter, _placed.Letters, Color, shown, tinted: true);
    }

    private void Draw(Painter painter, ReadOnlySpan<GlyphQuad> quads, Color color, int lines, bool tinted)
    {
        foreach (ref readonly var quad in quads)
        {
            if (quad.Line >= lines)
                return;
            var own = tinted && quad.Color is { } tint ? tint.WithAlpha(tint.A * color.A) : color;
            painter.Glyph(quad.Page, new Rect(quad.Area.Min + _starts[quad.Line], quad.Area.Size), quad.Part, own);
        }
    }

    // Where the base line of each line starts. Answers how many lines are shown.
    private int FindStarts(Painter painter, Rect rect, ReadOnlySpan<ShapedLine> lines)
    {
        var face = _font!.Face;
        var distance = LineDistance;
        var shown = lines.Length;
        if (VerticalOverflow == VerticalOverflow.Truncate)
            shown = Math.Min(shown, Math.Max(0, (int)(rect.Height / distance + 0.01f)));
        if (_starts.Length < lines.Length)
            _starts = new Vector2[lines.Length];
        var at = Alignment.Fraction();
        var height = shown * distance;
        var top = rect.Y + (rect.Height - height) * at.Y + height;
        var down = (distance - (face.Ascent + face.Descent) * _fontSize) / 2 + face.Ascent * _fontSize;
        for (var i = 0; i < shown; i++)
        {
            var left = rect.X + (rect.Width - lines[i].Width * _fontSize) * at.X;
            _starts[i] = painter.Snap(new Vector2(left, top - down - i * distance));
        }
        return shown;
    }

    /// <summary>The scale that letters are drawn for: the exact one while it rests, a near one while it changes.</summary>
    private float DrawnScale(in Matrix3x2 place)
    {
        var scale = MathF.Sqrt(Math.Abs(place.GetDeterminant()));
        if (scale != _drawnScale)
        {
            var rests = Math.Abs(scale - _lastScale) < 0.0001f;
            if (rests || _drawnScale == 0)
                _drawnScale = scale;
            else if (scale > 0 && Math.Abs(MathF.Log2(scale / _drawnScale)) > 0.6f)
                _drawnScale = MathF.Pow(2, Math.Clamp(MathF.Round(MathF.Log2(scale)), -2, 2));
        }
        _lastScale = scale;
        return scale == 0 ? 0 : _drawnScale;
    }

    private void ShapeChanged()
    {
        _fallbackRevision = -1;
        MarkLayoutChanged();
    }

    /// <summary>False when there is nothing to show.</summary>
    private bool Shape()
    {
        if (_text.Length == 0 || _font == null)
            return false;
        if (_fallbackRevision != Font.FallbackRevision)
        {
            TextShaper.Shape(_text, _font!, _fontStyle, _richText, _shaped);
            _fallbackRevision = Font.FallbackRevision;
        }
        return true;
    }

    private ReadOnlySpan<ShapedLine> Lines(float width)
    {
        if (HorizontalOverflow == HorizontalOverflow.Overflow)
            return _shaped.Lines;
        if (_brokenText != _shaped.Revision || _brokenWidth != width / _fontSize)
        {
            _brokenText = _shaped.Revision;
            _brokenWidth = width / _fontSize;
            _shaped.BreakInto(_brokenWidth, _broken);
            _brokenRevision++;
        }
        return CollectionsMarshal.AsSpan(_broken);
    }
}
