namespace GameContent;

/// <summary>What is round and hollow, in pieces that fall apart like those of a barrel.</summary>
/// <param name="Low">Height and radius of its lower edge.</param>
/// <param name="High">The same of its upper edge.</param>
/// <param name="Colors">Of the pieces, in turn.</param>
internal sealed record Staves(Vector2 Low, Vector2 High, params Color[] Colors)
{
    private const int Count = 12;

    /// <summary>Of the radius, where a piece ends inside.</summary>
    private const float Hollow = 0.8f;

    /// <param name="name">Of the landmark.</param>
    /// <param name="middle">Where its axis meets the height 0.</param>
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
        var inside = new Vector3(0, (Low.X + High.X) / 2, -(Low.Y + High.Y) / 2 * (1 + Hollow) / 2);
        mesh.Face(inside, At(Low, -1, 1), At(High, -1, 1), At(High, 1, 1), At(Low, 1, 1));
        mesh.Face(inside, At(Low, -1, Hollow), At(High, -1, Hollow), At(High, 1, Hollow), At(Low, 1, Hollow));
        foreach (var edge in (ReadOnlySpan<Vector2>)[Low, High])
            mesh.Face(inside, At(edge, -1, Hollow), At(edge, -1, 1), At(edge, 1, 1), At(edge, 1, Hollow));
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            mesh.Face(inside, At(Low, side, Hollow), At(High, side, Hollow), At(High, side, 1), At(Low, side, 1));

        static Vector3 At(Vector2 edge, int side, float part)
        {
            var (sin, cos) = MathF.SinCos(side * MathF.PI / Count);
            return new Vector3(sin * edge.Y * part, edge.X, -cos * edge.Y * part);
        }
    }
}
