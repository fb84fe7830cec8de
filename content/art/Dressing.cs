namespace GameContent;

/// <summary>Sets scenery into a scene: still things share one object each kind of piece, so that little is left to cull.</summary>
internal static class Dressing
{
    public static SceneObject Put(this SceneBuilder s, string name, Mesh mesh, Material paint, SceneObject? parent = null, Vector3 at = default, Vector3 euler = default, float size = 1)
    {
        var thing = s.Object(name, parent, at, euler, size == 1 ? null : new Vector3(size));
        thing.Add<MeshRenderer>().Show(mesh, paint);
        return thing;
    }

    /// <summary>A wood on both sides of the course, thinner near it. Trees are merged into pieces of some 60 m.</summary>
    public static void Wood(SceneBuilder s, string name, Landscape land, SceneObject parent, int trees, float clear, Func<float, float, bool>? free = null)
    {
        foreach (var piece in ContentStore.Shared($"mesh {name} wood", () => WoodPieces(land, trees, clear, free)))
            s.Put("Wood", piece, Paints.Matte, parent);
    }

    private static Mesh[] WoodPieces(Landscape land, int trees, float clear, Func<float, float, bool>? free)
    {
        var source = new ChanceSource(77);
        var pieces = new Dictionary<(int, int), MeshBuilder>();
        for (var i = 0; i < trees; i++)
        {
            var x = source.Range(land.From.X + 4, land.To.X - 4);
            var z = source.Range(land.From.Y + 4, land.To.Y - 4);
            var turn = source.Range(0f, 360f);
            var size = source.Range(0.8f, 1.45f);
            var kind = source.Range(0, Plants.Kinds);
            var pine = Relief.At(x * 0.02f, z * 0.02f, 12) + source.Range(-0.4f, 0.4f) > -0.15f;
            if (Math.Abs(x) < clear + source.Range(0f, 26f) || free is not null && !free(x, z))
                continue;
            if (!pieces.TryGetValue(((int)MathF.Floor(x / 75), (int)MathF.Floor(z / 75)), out var piece))
                pieces[((int)MathF.Floor(x / 75), (int)MathF.Floor(z / 75))] = piece = new MeshBuilder((ulong)(i + 1)) { Variation = 0.04f };
            var mesh = i % 9 == 0 ? Plants.Rock(kind) : i % 7 == 0 ? Plants.Bush(kind) : pine ? Plants.Pine(kind) : Plants.Round(kind);
            piece.Push().Move(x, land.Height(x, z) - 0.1f, z).Turn(0, turn, 0).Scale(size).Add(mesh).Pop();
        }
        return [.. pieces.Select(static piece => piece.Value.Build($"wood {piece.Key}"))];
    }

    /// <summary>Clouds all around, in three heights.</summary>
    public static void Clouds(SceneBuilder s, SceneObject parent, Vector3 center, int count = 26)
    {
        var source = new ChanceSource(78);
        for (var i = 0; i < count; i++)
        {
            var angle = i * 360f / count + source.Range(-6f, 6f);
            var way = Vector3.Transform(Vector3.UnitZ, Maths.FromEuler(0, angle, 0));
            var far = source.Range(330f, 620f);
            var at = center + way * far + new Vector3(0, far * source.Range(0.2f, 0.62f), 0);
            s.Put("Cloud", SkyThings.Cloud(i % SkyThings.CloudKinds), Paints.Cloud, parent, at, new Vector3(0, angle + source.Range(-25f, 25f), 0), source.Range(1.5f, 3.2f) * far / 480)
                .Get<MeshRenderer>()!.CastsShadow = false;
        }
    }
}
