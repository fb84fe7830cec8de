namespace GameContent;

/// <summary>Arrows that are painted along a line.</summary>
internal static class Chevrons
{
    private const float Thickness = 0.45f;

    /// <summary>Adds an arrow at every second section of a line, in the mesh's current colour.</summary>
    /// <param name="halfWidth">Distance from the middle of an arrow to each side, in metres.</param>
    public static MeshBuilder Chevron(this MeshBuilder mesh, ReadOnlySpan<Vector3> line, float halfWidth)
    {
        for (var i = 1; i + 2 < line.Length; i += 2)
        {
            var step = line[i + 1] - line[i];
            var sideways = Maths.Normalise(new Vector3(step.Z, 0, -step.X)) * halfWidth;
            var thick = step * Thickness;
            var tip = line[i] + step;
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                mesh.Face(tip - 9 * Vector3.UnitY, tip, tip + thick, line[i] + side * sideways + thick, line[i] + side * sideways);
        }
        return mesh;
    }
}
