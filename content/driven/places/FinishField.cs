namespace GameContent;

/// <summary>The chequered field where winners stop, with cheering spectators beside it.</summary>
internal static class FinishField
{
    private const float HalfWidth = 17;
    private const float Length = 102;
    private const float Tile = 34 / 12f;

    /// <summary>Distance from the target to the beginning of the field behind it, in metres.</summary>
    private const float FieldStart = 5;

    /// <summary>Height of the field above the ground, in metres. It covers small things on the ground.</summary>
    private const float FieldHeight = 0.09f;

    private const int StandCount = 3;

    /// <summary>Confetti is spread this far to each side of the field, in metres.</summary>
    private const float PaperReach = 14;

    /// <summary>Confetti is spread over this length of the field, where winners stop, in metres.</summary>
    private const float PaperLength = 74;

    private const int PaperCount = 620;
    private const int StreamerCount = 30;

    private static readonly Color[] ConfettiColors =
    [
        Palette.Pink,
        Palette.Yellow,
        Palette.Cyan,
        Palette.White,
        Palette.Green,
        Palette.ConeOrange,
    ];

    /// <param name="low">How much lower the ground beside the field is, in metres.</param>
    public static void Put(SceneBuilder s, SceneObject goal, Color one, Color other, float low = 0)
    {
        Lay(s, goal, one, other);
        // Put grandstands only on the left, because the camera films winners from the right.
        for (var i = 0; i < StandCount; i++)
            Stands.Put(s, goal, new Vector3(-HalfWidth - 2, -low, FieldStart + (i + 0.5f) * (Stands.Length + 2)), -90, i);
    }

    /// <summary>Adds the chequered field with its confetti, but no grandstands.</summary>
    public static void Lay(SceneBuilder s, SceneObject goal, Color one, Color other)
    {
        s.Put("Field", s.Shared($"mesh finish field {one} {other}", () =>
        {
            var mesh = new MeshBuilder(1701) { Variation = 0.03f };
            for (var (z, row) = (0f, 0); z < Length; z += Tile, row++)
                for (var (x, column) = (-HalfWidth, 0); x < HalfWidth - 0.1f; x += Tile, column++)
                    mesh.Paint((row + column) % 2 == 0 ? one : other)
                        .Quad(new(x, 0, z), new(x, 0, z + Tile), new(x + Tile, 0, z + Tile), new(x + Tile, 0, z));
            return mesh.Build("finish field");
        }), Paints.Matte, goal, new Vector3(0, FieldHeight, FieldStart)).WithoutShadow();
        Strew(s, goal);
    }

    /// <summary>Strews confetti behind the target, on any kind of ground.</summary>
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
                                for (var i = 0; i < PaperCount; i++)
                                {
                                    var (sin, cos) = MathF.SinCos(chance.Range(0, MathF.PI));
                                    var at = new Vector3(chance.Range(-PaperReach, PaperReach), 0, chance.Range(0, PaperLength));
                                    var size = chance.Range(0.16f, 0.3f);
                                    var along = new Vector3(sin, 0, cos) * size;
                                    var across = new Vector3(cos, 0, -sin) * size * 0.6f;
                                    mesh.Paint(ConfettiColors[i % ConfettiColors.Length])
                                        .Quad(at - along - across, at + along - across, at + along + across, at - along + across);
                                }
                                for (var i = 0; i < StreamerCount; i++)
                                {
                                    const float step = 0.55f,
                                        wide = 0.14f;
                                    var at = new Vector3(chance.Range(-PaperReach, PaperReach), 0.01f, chance.Range(0, PaperLength));
                                    var heading = chance.Range(0, MathF.Tau);
                                    // Leave out the last colour. It is the orange of the drivers' suits, and a streamer would look like a
                                    // driver who lies on the ground.
                                    mesh.Paint(ConfettiColors[i % (ConfettiColors.Length - 1)]);
                                    for (var j = 0; j < 9; j++)
                                    {
                                        heading += 1.1f * MathF.Sin(j * 1.3f + i);
                                        var (sin, cos) = MathF.SinCos(heading);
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
                new Vector3(0, FieldHeight + 0.04f, FieldStart)
            )
            .WithoutShadow();
}
