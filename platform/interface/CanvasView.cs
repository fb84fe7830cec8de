/*
 * Draws each enabled screen canvas by walking its elements depth first through one shared painter.
 * The public Paint takes the canvases in drawing order from CanvasOrder and starts the recursion
 * with alpha 1. Alpha passes down as a parameter, while the clip lives on the painter and is put
 * back after each subtree. Place and alpha are set before every draw and reset at the end.
 */
namespace Stage;

/// <summary>Draws all interface elements. Parents are drawn before their children, so that children appear on top.</summary>
internal static class CanvasView
{
    private static readonly List<Canvas> Canvases = [];

    public static void Paint(Painter painter)
    {
        CanvasOrder.Fill(Canvases);
        foreach (var canvas in Canvases)
            Paint(painter, (RectTransform)canvas.Transform, 1);
        Canvases.Clear();
        painter.Place = Matrix3x2.Identity;
        painter.Alpha = 1;
    }

    private static void Paint(Painter painter, RectTransform rect, float alpha)
    {
        if (!rect.Owner.Active || rect.Canvas is { Enabled: false })
            return;
        // An alpha of 0.5 inside a group of 0.5 gives 0.25, or 0.5 if the inner group ignores its
        // parents.
        if (rect.CanvasGroup is { Enabled: true } group)
            alpha = group.IgnoreParentGroups ? group.Alpha : alpha * group.Alpha;
        if (rect.Graphic is { Enabled: true } graphic && alpha * graphic.Color.A > 0)
        {
            ref readonly var world = ref rect.WorldRef;
            painter.Place = new Matrix3x2(world.M11, world.M12, world.M21, world.M22, world.M41, world.M42);
            painter.Alpha = alpha;
            graphic.Draw(painter, rect.Area);
        }
        if (rect.Particles is { Running: true } particles)
        {
            painter.Place = Matrix3x2.Identity;
            painter.Alpha = alpha;
            particles.Paint(painter);
        }
        // Taken after the element's own drawing, so a scroll view clips only its descendants;
        // restoring it below keeps siblings uncut.
        var clip = painter.Clip;
        if (rect.Scroll is { Enabled: true })
            painter.Clip = clip.Shared(ScreenArea(rect));
        for (var i = 0; i < rect.Kids.Count; i++)
            if (rect.Kids[i] is RectTransform child)
                Paint(painter, child, alpha);
        painter.Clip = clip;
    }

    private static Rect ScreenArea(RectTransform rect)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        rect.GetCorners(corners);
        // A rotated element gets the upright box around its four corners.
        var min = Vector3.Min(Vector3.Min(corners[0], corners[1]), Vector3.Min(corners[2], corners[3]));
        var max = Vector3.Max(Vector3.Max(corners[0], corners[1]), Vector3.Max(corners[2], corners[3]));
        return new Rect(min.X, min.Y, max.X - min.X, max.Y - min.Y);
    }
}
