namespace GameContent;

/// <summary>Rays in two colours, flat on the ground: they lead the eye to who stands in their middle.</summary>
internal static class Sunburst
{
    /// <param name="middle">As high as the rays lie.</param>
    /// <param name="inner">Metres from the middle to where they begin.</param>
    /// <param name="rays">An even number.</param>
    public static MeshBuilder Add(MeshBuilder mesh, Vector3 middle, float inner, float outer, int rays, Color one, Color other)
    {
        for (var i = 0; i < rays; i++)
        {
            var side = Way(i);
            var next = Way(i + 1);
            mesh.Paint(i % 2 == 0 ? one : other)
                .Face(middle - Vector3.UnitY, middle + side * inner, middle + side * outer, middle + next * outer, middle + next * inner);
        }
        return mesh;

        Vector3 Way(int ray)
        {
            var (sin, cos) = MathF.SinCos(ray * MathF.Tau / rays);
            return new Vector3(sin, 0, cos);
        }
    }
}
