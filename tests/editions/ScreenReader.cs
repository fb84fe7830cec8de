namespace Editions.Tests;

/// <summary>Checks the texts and panels on the screen, and collects those that overlap or leave the screen.</summary>
internal sealed class ScreenReader
{
    /// <summary>Frames between two checks.</summary>
    public const int CheckInterval = 6;

    /// <summary>
    /// A fault counts after this many checks in a row. Panels that only slide past each other overlap for a shorter time.
    /// </summary>
    private const int ChecksUntilFault = 3;

    /// <summary>Overlaps of at most this many pixels are ignored.</summary>
    private const float Tolerance = 5;

    /// <summary>Elements with a lower alpha are hardly visible and are ignored.</summary>
    private const float MinAlpha = 0.25f;

    /// <summary>Canvases with decoration, such as broken glass. They have no texts and are ignored.</summary>
    private static readonly string[] Scenery = ["Canvas-Glass", "Canvas-Confetti"];

    private static readonly Rect WholeScreen = new(Vector2.Zero, Screen.Size);

    private readonly Painter _painter = new();
    private readonly List<Canvas> _canvases = [];
    private readonly List<Piece> _pieces = [];
    private readonly Dictionary<string, int> _looks = [];

    public SortedSet<string> Faults { get; } = [];

    /// <summary>A visible element of the screen.</summary>
    /// <param name="Panel">The outermost element around it that is smaller than the screen.</param>
    /// <param name="Parts">The bounds of each letter of a text. Those of a whole tilted line would include neighbours that it doesn't
    /// touch.</param>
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
            var inset = new Vector2(Tolerance);
            if (!WholeScreen.Contains(piece.Area.Min + inset) || !WholeScreen.Contains(piece.Area.Max - inset))
                faults.Add($"{Tell(piece)} leaves the screen");
            foreach (var other in _pieces.Take(i))
                if (Touch(piece, other))
                    faults.Add($"{Tell(other)} and {Tell(piece)}");
        }
        foreach (var gone in _looks.Keys.Except(faults).ToArray())
            _looks.Remove(gone);
        foreach (var fault in faults)
            if ((_looks[fault] = _looks.GetValueOrDefault(fault) + 1) == ChecksUntilFault)
                Faults.Add(fault);
    }

    /// <summary>Collects the visible elements in the order in which they are drawn.</summary>
    private void Collect(RectTransform rect, float alpha, RectTransform? panel)
    {
        if (!rect.Owner.Active || rect.Canvas is { Enabled: false })
            return;
        if (rect.CanvasGroup is { Enabled: true } group)
            alpha = group.IgnoreParentGroups ? group.Alpha : alpha * group.Alpha;
        if (rect.Width < Screen.Width * 0.99f || rect.Height < Screen.Height * 0.9f)
            panel ??= rect;
        if (
            panel is not null
            && rect.Width < Screen.Width
            && rect.Graphic is { Enabled: true } graphic
            && alpha * graphic.Color.A > MinAlpha
        )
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
        // Panels that have slid out wait beyond the screen's edge. They draw nothing and are skipped.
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

    /// <summary>
    /// Whether two elements overlap although they must not. Within one panel only texts are compared, because its pictures may overlap.
    /// </summary>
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
