namespace GameContent;

/// <summary>Marks that point along a way.</summary>
internal static class Chevrons
{
    private const float Thick = 0.45f;

    /// <summary>One on every other piece of a line, in the colour that the mesh is painted with.</summary>
    /// <param name="half">To each side.</param>
    public static MeshBuilder Chevron(this MeshBuilder mesh, ReadOnlySpan<Vector3> line, float half)
    {
        for (var i = 1; i + 2 < line.Length; i += 2)
        {
            var way = line[i + 1] - line[i];
            var aside = Maths.Normalise(new Vector3(way.Z, 0, -way.X)) * half;
            var thick = way * Thick;
            var tip = line[i] + way;
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                mesh.Face(tip - 9 * Vector3.UnitY, tip, tip + thick, line[i] + side * aside + thick, line[i] + side * aside);
        }
        return mesh;
    }
}
