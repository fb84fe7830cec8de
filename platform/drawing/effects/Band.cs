/*
 * Builds a strip of quads that face the camera from a row of points. A caller first calls Begin,
 * multiplies the returned colour into the point colours itself, and then calls Paint, which gets
 * the two edges at each point from Side.
 */
namespace Stage;

/// <summary>Draws a strip through points, with its flat side toward the camera.</summary>
internal static class Band
{
    public readonly record struct Point(Vector3 Place, float Width, uint Color);

    /// <summary>Selects the shader and texture of the material, and returns its colour.</summary>
    public static Color Begin(SoftPass pass, Material? material)
    {
        var look = material is null ? null : MaterialLook.Of(material);
        pass.Begin(look?.Kind ?? ShaderKind.Soft, GpuCopies.Of(look?.Main));
        return look?.Color ?? Color.White;
    }

    public static void Paint(SoftPass pass, ReadOnlySpan<Point> points)
    {
        if (points.Length < 2)
            return;
        ref readonly var view = ref pass.View;
        var before = Side(points, 0, view);
        for (var i = 1; i < points.Length; i++)
        {
            var side = Side(points, i, view);
            ref readonly var a = ref points[i - 1];
            ref readonly var b = ref points[i];
            var frame = new Vector4((i - 1f) / (points.Length - 1), 0, (float)i / (points.Length - 1), 1);
            pass.Quad(a.Place - before, a.Place + before, b.Place + side, b.Place - side, frame, a.Color, b.Color);
            before = side;
        }
    }

    private static Vector3 Side(ReadOnlySpan<Point> points, int i, in View view)
    {
        // Runs from the previous point to the next, so that neighbouring quads share an edge and
        // leave no gap at a bend. At either end, the point itself replaces the missing neighbour.
        var direction = points[Math.Min(i + 1, points.Length - 1)].Place - points[Math.Max(i - 1, 0)].Place;
        var toCamera = view.Orthographic ? view.Forward : points[i].Place - view.CameraPosition;
        return Maths.Normalise(Vector3.Cross(direction, toCamera)) * (points[i].Width / 2);
    }
}
