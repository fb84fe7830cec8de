/*
 * Extends MeshBuilder with thin shapes that are stacked toward the camera, which means toward
 * smaller z. Disc and Card move the origin behind the given point, so that the front of the shape
 * lands on it, and Pop then restores the transform. Rounded supplies the outline for Card, and
 * Quarters lays coloured sectors over a Disc.
 */
namespace GameContent;

/// <summary>Flat shapes that face a camera looking along +z.</summary>
internal static class Flats
{
    private const int Sides = 24;

    /// <summary>Adds a disc whose front is at the given point.</summary>
    public static MeshBuilder Disc(
        this MeshBuilder mesh,
        Color color,
        Vector3 at,
        float radius,
        float thickness = 0.12f,
        float? backRadius = null
    ) =>
        mesh.Paint(color)
            .Push()
            .Move(at + new Vector3(0, 0, thickness))
            .Turn(-90, 0, 0)
            .Cylinder(Vector3.Zero, backRadius ?? radius, thickness, Sides, radius)
            .Pop();

    public static MeshBuilder Card(
        this MeshBuilder mesh,
        Color color,
        Vector3 at,
        Vector2 size,
        float corner,
        float thickness,
        float bevel = 0
    ) => mesh.Paint(color).Push().Move(at + new Vector3(0, 0, thickness / 2)).Plate(Rounded(size, corner), thickness, bevel).Pop();

    /// <summary>
    /// Walks counterclockwise around four corner arcs with five points each; the straight edges are
    /// the jumps between arcs. Size (2, 1) with corner 0.2 gives inner (0.8, 0.3), so point 0 is
    /// (1, 0.3), point 4 is (0.8, 0.5) and point 5 is (-0.8, 0.5). The corner must not exceed half
    /// of the shorter side, or inner turns negative and the arcs cross.
    /// </summary>
    public static Vector2[] Rounded(Vector2 size, float corner)
    {
        const int steps = 4;
        var outline = new Vector2[4 * (steps + 1)];
        for (var i = 0; i < outline.Length; i++)
        {
            var quarter = i / (steps + 1);
            var (sin, cos) = MathF.SinCos((quarter + i % (steps + 1) / (float)steps) * MathF.PI / 2);
            var inner = size / 2 - new Vector2(corner);
            outline[i] =
                new Vector2(quarter is 1 or 2 ? -inner.X : inner.X, quarter > 1 ? -inner.Y : inner.Y) + new Vector2(cos, sin) * corner;
        }
        return outline;
    }

    /// <summary>Adds the mark of crash test dummies: a circle with four quarters.</summary>
    public static MeshBuilder Quarters(this MeshBuilder mesh, Vector3 at, float radius)
    {
        mesh.Disc(Palette.Dark, at, radius, 0.1f);
        Span<Vector3> corners = stackalloc Vector3[7];
        for (var quarter = 0; quarter < 4; quarter++)
        {
            mesh.Paint(quarter % 2 == 0 ? Palette.White : Palette.Dark);
            // The sectors lie 0.03 in front of the disc, which would hide them otherwise. The six
            // rim points are 18 degrees apart, and at 0.84 of the radius they leave a dark border.
            corners[0] = at - new Vector3(0, 0, 0.03f);
            for (var i = 1; i < corners.Length; i++)
            {
                var (sin, cos) = MathF.SinCos((quarter + (i - 1) / 5f) * MathF.PI / 2);
                corners[i] = corners[0] + new Vector3(cos, sin, 0) * radius * 0.84f;
            }
            mesh.Face(at + Vector3.UnitZ, corners);
        }
        return mesh;
    }
}
