using System.Runtime.InteropServices;

namespace Stage;

/// <summary>A text in one font, ready to be measured and drawn. Results are cached until the text or its look changes.</summary>
internal sealed class TextBlock
{
    // Maximum outline width as a fraction of the font size. Thicker outlines would fill the letters.
    private const float ThickestOutline = 0.25f;

    // Font size in pixels at which text in the 3D world is drawn.
    private const float WorldPixels = 96;

    // Scales that differ by less than this fraction count as equal.
    private const float SameScale = 0.0005f;

    private readonly ShapedText _shaped = new();
    private readonly PlacedText _placed = new();
    private readonly List<ShapedLine> _broken = [];
    private Source _source;
    private Font _font = null!;
    private float _wrapWidth = float.NaN;
    private int _breaks;
    private bool _isBroken;
    private float _drawnScale;
    private float _lastScale;
    private Vector2[] _starts = [];

    private readonly record struct Source(string Text, FontFace Face, FontStyle Style, bool RichText, int Fallback);

    /// <summary>Width of the longest line, relative to the font size.</summary>
    public float Width => _shaped.Width;

    public int LineCount => Lines.Length;

    private ReadOnlySpan<ShapedLine> Lines => _isBroken ? CollectionsMarshal.AsSpan(_broken) : _shaped.Lines;

    // A number that changes whenever the line breaks of the text change.
    private int Breaks => _isBroken ? _breaks : 0;

    public void Set(string text, Font font, FontStyle style, bool richText)
    {
        var source = new Source(text, font.Face, style, richText, Font.FallbackRevision);
        if (source == _source)
            return;
        _source = source;
        _font = font;
        _isBroken = false;
        _wrapWidth = float.NaN;
        TextShaper.Shape(text, font, style, richText, _shaped);
    }

    /// <summary>
    /// Breaks the lines at spaces. The width is relative to the font size. A text that needs two lines is divided into lines of similar
    /// length.
    /// </summary>
    public void Wrap(float width)
    {
        if (_wrapWidth != width)
        {
            _wrapWidth = width;
            _shaped.BreakInto(width, _broken);
            if (_broken.Count == 2)
                Balance((_broken[0].Width + _broken[1].Width) / 2, width);
            _breaks++;
        }
        _isBroken = true;
    }

    /// <summary>Finds the smallest width in which the text fits on two lines.</summary>
    private void Balance(float width, float max)
    {
        const float wider = 1.03f;
        do
            _shaped.BreakInto(width = Math.Min(width * wider, max), _broken);
        while (_broken.Count > 2 && width < max);
    }

    public void Unwrap() => _isBroken = false;

    public static float LineDistance(Font font, int size, float spacing) => font.LineHeight * size / font.OwnSize * spacing;

    /// <param name="maximumLines">Maximum number of lines. Further lines are left out.</param>
    public void Draw(
        Painter painter, Rect rect, int size, Color color, Alignment alignment,
        float lineSpacing = 1, int maximumLines = int.MaxValue, Outline? outline = null)
    {
        var scale = DrawnScale(painter.Place);
        if (scale <= 0 || size <= 0)
            return;
        var thickness = outline is null ? 0 : Math.Min(outline.Width, size * ThickestOutline);
        _placed.Place(_shaped, Lines, Breaks, size, painter.PixelsPerUnit * scale, thickness, outline?.Drop ?? 0);
        var shown = Math.Min(Lines.Length, maximumLines);
        FindStarts(rect, size, alignment, lineSpacing, shown);
        foreach (ref var start in _starts.AsSpan(0, shown))
            start = painter.Snap(start);
        if (outline is not null)
            Draw(painter, _placed.Outlines, outline.Color, shown, tinted: false);
        Draw(painter, _placed.Letters, color, shown, tinted: true);
    }

    /// <summary>
    /// Draws the text in the 3D world, in the xy plane of the given matrix. The text's anchor point lies at the origin of the matrix.
    /// </summary>
    public void Paint(SoftPass pass, in Matrix4x4 world, int size, Color color, Alignment anchor, float lineSpacing)
    {
        _placed.Place(_shaped, Lines, Breaks, size, WorldPixels / size);
        FindStarts(default, size, anchor, lineSpacing, Lines.Length);
        const float pixel = 1f / GlyphPage.Size;
        foreach (ref readonly var quad in _placed.Letters)
        {
            pass.Begin(ShaderKind.Picture, quad.Page.OnCard(), mask: true);
            var low = quad.Area.Min + _starts[quad.Line];
            var high = low + quad.Area.Size;
            pass.Quad(
                Vector3.Transform(new Vector3(low, 0), world),
                Vector3.Transform(new Vector3(low.X, high.Y, 0), world),
                Vector3.Transform(new Vector3(high, 0), world),
                Vector3.Transform(new Vector3(high.X, low.Y, 0), world),
                new Vector4(quad.Part.X, quad.Part.Y, quad.Part.Right, quad.Part.Top) * pixel,
                Texture.Pack(Tint(quad, color)));
        }
    }

    private static Color Tint(in GlyphQuad quad, Color color) => quad.Color is { } own ? own.WithAlpha(own.A * color.A) : color;

    private void Draw(Painter painter, ReadOnlySpan<GlyphQuad> quads, Color color, int lines, bool tinted)
    {
        foreach (ref readonly var quad in quads)
        {
            if (quad.Line >= lines)
                return;
            var area = new Rect(quad.Area.Min + _starts[quad.Line], quad.Area.Size);
            painter.Glyph(quad.Page, area, quad.Part, tinted ? Tint(quad, color) : color);
        }
    }

    // Calculates where the baseline of each line starts.
    private void FindStarts(Rect rect, int size, Alignment alignment, float lineSpacing, int shown)
    {
        if (_starts.Length < shown)
            _starts = new Vector2[shown];
        var face = _font.Face;
        var distance = LineDistance(_font, size, lineSpacing);
        var at = alignment.Fraction();
        var top = rect.Y + (rect.Height - shown * distance) * at.Y + shown * distance;
        var down = (distance - (face.Ascent + face.Descent) * size) / 2 + face.Ascent * size;
        var lines = Lines;
        for (var i = 0; i < shown; i++)
        {
            var left = rect.X + (rect.Width - lines[i].Width * size) * at.X;
            _starts[i] = new Vector2(left, top - down - i * distance);
        }
    }

    // Returns the scale at which the images of the letters are drawn. While a text quickly grows or shrinks, images of a similar scale are
    // used, because each new scale needs new images.
    private float DrawnScale(in Matrix3x2 place)
    {
        var scale = MathF.Sqrt(Math.Abs(place.GetDeterminant()));
        if (Math.Abs(scale - _drawnScale) > SameScale * _drawnScale)
        {
            if (Math.Abs(scale - _lastScale) < 0.0001f || _drawnScale == 0)
                _drawnScale = scale;
            else if (scale > 0 && Math.Abs(MathF.Log2(scale / _drawnScale)) > 0.6f)
                _drawnScale = MathF.Pow(2, Math.Clamp(MathF.Round(MathF.Log2(scale)), -2, 2));
        }
        _lastScale = scale;
        return scale == 0 ? 0 : _drawnScale;
    }
}
