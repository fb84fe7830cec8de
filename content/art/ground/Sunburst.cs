namespace GameContent;

/// <summary>Rays in two colours, flat on the ground. They draw attention to the figure in their middle.</summary>
internal static class Sunburst
{
    /// <param name="middle">Middle of the rays, at the height at which they lie.</param>
    /// <param name="inner">Distance from the middle at which the rays begin, in metres.</param>
    /// <param name="rays">Number of rays. Must be even.</param>
    public static MeshBuilder Add(MeshBuilder mesh, Vector3 middle, float inner, float outer, int rays, Color one, Color other)
    {
        for (var i = 0; i < rays; i++)
        {
            var side = Direction(i);
            var next = Direction(i + 1);
            mesh.Paint(i % 2 == 0 ? one : other)
                .Face(middle - Vector3.UnitY, middle + side * inner, middle + side * outer, middle + next * outer, middle + next * inner);
        }
        return mesh;

        Vector3 Direction(int ray)
        {
            var (sin, cos) = MathF.SinCos(ray * MathF.Tau / rays);
            return new Vector3(sin, 0, cos);
        }
    }
}
