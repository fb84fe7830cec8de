namespace GameContent;

/// <summary>Where winners come to rest: a chequered field, and people who cheer beside it.</summary>
internal static class FinishField
{
    private const float Half = 17;
    private const float Length = 102;
    private const float Tile = 34 / 12f;

    // Metres: behind the target, and above small things on the ground.
    private const float Begins = 5;
    private const float Above = 0.09f;

    private const int StandCount = 3;

    // What was thrown for those who came before lies where one comes to rest: metres to each side, and along the way.
    private const float Thrown = 14;
    private const float ThrownTo = 74;
    private const int Papers = 620;
    private const int Streamers = 30;

    private static readonly Color[] Party = [Palette.Pink, Palette.Yellow, Palette.Cyan, Palette.White, Palette.Green, Palette.ConeOrange];

    /// <param name="low">Metres by which the ground beside the way is lower.</param>
    public static void Put(SceneBuilder s, SceneObject goal, Color one, Color other, float low = 0)
    {
        Lay(s, goal, one, other);
        // A winner is seen from the right.
        for (var i = 0; i < StandCount; i++)
            Stands.Put(s, goal, new Vector3(-Half - 2, -low, Begins + (i + 0.5f) * (Stands.Length + 2)), -90, i);
    }

    /// <summary>The field alone.</summary>
    public static void Lay(SceneBuilder s, SceneObject goal, Color one, Color other)
    {
        s.Put("Field", s.Shared($"mesh finish field {one} {other}", () =>
        {
            var mesh = new MeshBuilder(1701) { Variation = 0.03f };
            for (var (z, row) = (0f, 0); z < Length; z += Tile, row++)
                for (var (x, column) = (-Half, 0); x < Half - 0.1f; x += Tile, column++)
                    mesh.Paint((row + column) % 2 == 0 ? one : other)
                        .Quad(new(x, 0, z), new(x, 0, z + Tile), new(x + Tile, 0, z + Tile), new(x + Tile, 0, z));
            return mesh.Build("finish field");
        }), Paints.Matte, goal, new Vector3(0, Above, Begins)).WithoutShadow();
        Strew(s, goal);
    }

    /// <summary>Paper on whatever ground there is.</summary>
    public static void Strew(SceneBuilder s, SceneObject goal) =>
        s.Put(
                "Paper",
                s.Shared(
                    "mesh finish paper",
                    static () =>
                        new MeshBuilder(1702) { Variation = 0 }.Build(
                            "finish paper",
                            static mesh =>
                            {
                                if (mesh.Coarse)
                                    return;
                                var chance = new ChanceSource(1702);
                                for (var i = 0; i < Papers; i++)
                                {
                                    var (sin, cos) = MathF.SinCos(chance.Range(0, MathF.PI));
                                    var at = new Vector3(chance.Range(-Thrown, Thrown), 0, chance.Range(0, ThrownTo));
                                    var size = chance.Range(0.16f, 0.3f);
                                    var along = new Vector3(sin, 0, cos) * size;
                                    var across = new Vector3(cos, 0, -sin) * size * 0.6f;
                                    mesh.Paint(Party[i % Party.Length])
                                        .Quad(at - along - across, at + along - across, at + along + across, at - along + across);
                                }
                                for (var i = 0; i < Streamers; i++)
                                {
                                    const float step = 0.55f,
                                        wide = 0.14f;
                                    var at = new Vector3(chance.Range(-Thrown, Thrown), 0.01f, chance.Range(0, ThrownTo));
                                    var way = chance.Range(0, MathF.Tau);
                                    // Not the last one: as orange as a driver, they would look like one who lies there.
                                    mesh.Paint(Party[i % (Party.Length - 1)]);
                                    for (var j = 0; j < 9; j++)
                                    {
                                        way += 1.1f * MathF.Sin(j * 1.3f + i);
                                        var (sin, cos) = MathF.SinCos(way);
                                        var next = at + new Vector3(sin, 0, cos) * step;
                                        var side = new Vector3(cos, 0, -sin) * wide;
                                        mesh.Quad(at - side, next - side, next + side, at + side);
                                        at = next;
                                    }
                                }
                            }
                        )
                ),
                Paints.Matte,
                goal,
                new Vector3(0, Above + 0.04f, Begins)
            )
            .WithoutShadow();
}
