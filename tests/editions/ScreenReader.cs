namespace Editions.Tests;

/// <summary>
/// Looks at what lies over the picture of the world, and remembers what can't be read: what lies over something else or beyond an
/// edge.
/// </summary>
internal sealed class ScreenReader
{
    /// <summary>Frames between two looks.</summary>
    public const int Pause = 6;

    /// <summary>Looks after which somebody has seen it; panels that pass each other are faster.</summary>
    private const int Seen = 3;

    /// <summary>Pixels that two of them may share without touching for the eye.</summary>
    private const float Tolerance = 5;

    /// <summary>An alpha below which it is hardly seen.</summary>
    private const float Faint = 0.25f;

    /// <summary>Belong to the picture.</summary>
    private static readonly string[] Scenery = ["Canvas-Glass", "Canvas-Confetti"];

    private static readonly Rect Whole = new(Vector2.Zero, Screen.Size);

    private readonly Painter _painter = new();
    private readonly List<Canvas> _canvases = [];
    private readonly List<Piece> _pieces = [];
    private readonly Dictionary<string, int> _looks = [];

    public SortedSet<string> Faults { get; } = [];

    /// <param name="Panel">The outermost element around it that is smaller than the screen.</param>
    /// <param name="Parts">A text's letters, each by itself: words may lean.</param>
    private sealed record Piece(Graphic Graphic, RectTransform Panel, List<Rect> Parts, Rect Area);

    public void Look()
    {
        _pieces.Clear();
        CanvasOrder.Fill(_canvases);
        foreach (var canvas in _canvases)
            if (!Scenery.Contains(canvas.Name))
                Collect((RectTransform)canvas.Transform, 1, null);
        var faults = new HashSet<string>();
        for (var i = 0; i < _pieces.Count; i++)
        {
            var piece = _pieces[i];
            if (!Whole.Contains(piece.Area.Min + new Vector2(Tolerance)) || !Whole.Contains(piece.Area.Max - new Vector2(Tolerance)))
                faults.Add($"{Tell(piece)} leaves the screen");
            foreach (var other in _pieces.Take(i))
                if (Touch(piece, other))
                    faults.Add($"{Tell(other)} and {Tell(piece)}");
        }
        foreach (var gone in _looks.Keys.Except(faults).ToArray())
            _looks.Remove(gone);
        foreach (var fault in faults)
            if ((_looks[fault] = _looks.GetValueOrDefault(fault) + 1) == Seen)
                Faults.Add(fault);
    }

    /// <summary>As the elements are painted.</summary>
    private void Collect(RectTransform rect, float alpha, RectTransform? panel)
    {
        if (!rect.Owner.Active || rect.Canvas is { Enabled: false })
            return;
        if (rect.CanvasGroup is { Enabled: true } group)
            alpha = group.IgnoreParentGroups ? group.Alpha : alpha * group.Alpha;
        if (rect.Width < Screen.Width * 0.99f || rect.Height < Screen.Height * 0.9f)
            panel ??= rect;
        if (panel is not null && rect.Width < Screen.Width && rect.Graphic is { Enabled: true } graphic && alpha * graphic.Color.A > Faint)
            Add(graphic, rect, panel);
        foreach (var kid in rect.Kids)
            if (kid is RectTransform child)
                Collect(child, alpha, panel);
    }

    private void Add(Graphic graphic, RectTransform rect, RectTransform panel)
    {
        ref readonly var world = ref rect.WorldRef;
        var place = new Matrix3x2(world.M11, world.M12, world.M21, world.M22, world.M41, world.M42);
        if (Math.Abs(place.GetDeterminant()) < 0.01f)
            return;
        _painter.Begin(1);
        // What has slid out waits beyond the edge, and is not painted.
        _painter.Clip = new Rect(Tolerance, Tolerance, Screen.Width - 2 * Tolerance, Screen.Height - 2 * Tolerance);
        _painter.Place = place;
        graphic.Draw(_painter, rect.Area);
        if (_painter.Vertices.Length == 0)
            return;
        _painter.Begin(1);
        _painter.Clip = new Rect(-Screen.Width, -Screen.Height, 3 * Screen.Width, 3 * Screen.Height);
        _painter.Place = place;
        var outline = graphic.Get<Outline>();
        outline?.Enabled = false;
        graphic.Draw(_painter, rect.Area);
        outline?.Enabled = true;
        var corners = _painter.Vertices;
        var parts = new List<Rect>();
        for (var i = 0; i < corners.Length; i += 4)
            parts.Add(Around(corners.Slice(i, 4)));
        _pieces.Add(new Piece(graphic, panel, parts, Around(corners)));
    }

    private static Rect Around(ReadOnlySpan<QuadVertex> corners)
    {
        var low = corners[0].Position;
        var high = corners[0].Position;
        foreach (ref readonly var corner in corners)
        {
            low = Vector2.Min(low, corner.Position);
            high = Vector2.Max(high, corner.Position);
        }
        return new Rect(low, high - low);
    }

    /// <summary>Within a panel only its texts: pictures may lie on each other there.</summary>
    private static bool Touch(Piece one, Piece other) =>
        (one.Panel != other.Panel || one.Graphic is UiText && other.Graphic is UiText)
        && Share(one.Area, other.Area)
        && one.Parts.Exists(part => other.Parts.Exists(opposite => Share(part, opposite)));

    private static bool Share(Rect one, Rect other) => one.Shared(other) is { Width: > Tolerance, Height: > Tolerance };

    private static string Tell(Piece piece)
    {
        var path = piece.Graphic.Name;
        for (var at = piece.Graphic.Transform; at != piece.Panel && at.Parent is { } above; at = above)
            path = above.Name + "/" + path;
        return piece.Panel.Parent is { } board ? board.Name + "/" + path : path;
    }
}
