namespace Stage;

/// <summary>
/// Shows a tree of interface elements in front of everything else. Their sizes depend on the pixel density of the screen.
/// </summary>
public sealed class LayoutDocument : Component
{
    internal static readonly List<LayoutDocument> Shown = [];

    /// <summary>The root element, which fills the screen.</summary>
    public DocumentElement Root { get; set; } = new() { TakesPointer = false };

    /// <summary>The screen's pixel density, in dots per inch, at which one document unit is one pixel.</summary>
    public float ReferenceDpi { get; set; } = 96;

    private float Scale => Screen.Dpi > 0 && ReferenceDpi > 0 ? Screen.Dpi / ReferenceDpi : 1;

    /// <summary>Converts a screen point, relative to the lower left corner, to a document point, relative to the upper left one.</summary>
    public Vector2 ScreenToPanel(Vector2 point) => new Vector2(point.X, Screen.Height - point.Y) / Scale;

    internal override void Entered() => Shown.Add(this);

    internal override void Left() => Shown.Remove(this);

    internal static void ArrangeAll()
    {
        for (var i = 0; i < Shown.Count; i++)
        {
            try
            {
                Shown[i].Root.Arrange(new Rect(Vector2.Zero, Screen.Size / Shown[i].Scale));
            }
            catch (Exception error)
            {
                EngineLog.Failure(Shown[i], error);
            }
        }
    }

    internal static DocumentElement? HitAny(Vector2 point)
    {
        for (var i = Shown.Count - 1; i >= 0; i--)
            if (Shown[i].Root.Hit(Shown[i].ScreenToPanel(point)) is { } found)
                return found;
        return null;
    }

    internal static void PaintAll(Painter painter)
    {
        foreach (var document in Shown)
            Paint(painter, document.Root, document.Scale);
    }

    private static void Paint(Painter painter, DocumentElement element, float scale)
    {
        if (!element.Visible)
            return;
        if (element.Background is { } picture && picture != null)
        {
            var area = element.Area;
            var screen = new Rect(area.X * scale, Screen.Height - area.Top * scale, area.Width * scale, area.Height * scale);
            painter.Picture(picture, screen, new Rect(0, 0, 1, 1), Color.White);
        }
        foreach (var child in element.Children)
            Paint(painter, child, scale);
    }
}
