namespace GameContent;

/// <summary>A round, hollow wall built of separate pieces, like a barrel. The pieces can fall apart.</summary>
/// <param name="Low">Height (X) and radius (Y) of the lower edge.</param>
/// <param name="High">Height (X) and radius (Y) of the upper edge.</param>
/// <param name="Colors">Colours of the pieces, in turn.</param>
internal sealed record Staves(Vector2 Low, Vector2 High, params Color[] Colors)
{
    private const int Count = 12;

    /// <summary>Inner radius of the wall, as a fraction of its outer radius.</summary>
    private const float InnerRadius = 0.8f;

    /// <param name="name">Name of the building or other target that the wall belongs to, used to name the meshes.</param>
    /// <param name="middle">Middle of the round wall, at height 0.</param>
    public void Put(SceneBuilder s, SceneObject pieces, string name, Vector3 middle, Material? paint = null)
    {
        var at = new Vector3(0, (Low.X + High.X) / 2, -(Low.Y + High.Y) / 2);
        for (var i = 0; i < Count; i++)
        {
            var color = Colors[i % Colors.Length];
            var mesh = ContentStore.Shared(
                $"mesh stave {name} {Low} {color}",
                () => new MeshBuilder(1620) { Variation = 0.02f }.Build($"{name} stave", mesh => Add(mesh.Paint(color).Move(-at)))
            );
            var turn = new Vector3(0, i * 360f / Count, 0);
            Landmark.Put(s, pieces, mesh, middle + Vector3.Transform(at, Maths.FromEuler(turn.X, turn.Y, turn.Z)), turn, paint);
        }
    }

    private void Add(MeshBuilder mesh)
    {
        var inside = new Vector3(0, (Low.X + High.X) / 2, -(Low.Y + High.Y) / 2 * (1 + InnerRadius) / 2);
        mesh.Face(inside, At(Low, -1, 1), At(High, -1, 1), At(High, 1, 1), At(Low, 1, 1));
        mesh.Face(inside, At(Low, -1, InnerRadius), At(High, -1, InnerRadius), At(High, 1, InnerRadius), At(Low, 1, InnerRadius));
        foreach (var edge in (ReadOnlySpan<Vector2>)[Low, High])
            mesh.Face(inside, At(edge, -1, InnerRadius), At(edge, -1, 1), At(edge, 1, 1), At(edge, 1, InnerRadius));
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            mesh.Face(inside, At(Low, side, InnerRadius), At(High, side, InnerRadius), At(High, side, 1), At(Low, side, 1));

        static Vector3 At(Vector2 edge, int side, float part)
        {
            var (sin, cos) = MathF.SinCos(side * MathF.PI / Count);
            return new Vector3(sin * edge.Y * part, edge.X, -cos * edge.Y * part);
        }
    }
}
