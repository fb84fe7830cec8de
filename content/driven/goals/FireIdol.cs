namespace GameContent;

/// <summary>The stone face of a fire god, round like the sun, with one burning eye and a mane of flames.</summary>
internal static class FireIdol
{
    private const int Blocks = 12;

    private static readonly Color Stone = Color.Hex("F0B070");
    private static readonly Color StoneDark = Color.Hex("D07848");
    private static readonly Color Soot = Color.Hex("2A2430");
    private static readonly Color Fire = Color.Hex("FF4A1E").WithAlpha(0);
    private static readonly Color Core = Color.Hex("FFE36A").WithAlpha(0);

    public static Landmark Face => new(AddPieces)
    {
        Stand = ContentStore.Shared("mesh fire idol foot", Foot),
        Shout = "fire_out",
        Sound = ClipType.wallBricks2,
        TrueWithin = 45,
        // The idol keeps all its pieces until it is hit. Otherwise a vehicle that crashes into the idol's foot could end up inside the
        // idol.
        IsWholeUntilHit = true,
    };

    private static void AddPieces(SceneBuilder s, SceneObject pieces)
    {
        for (var i = 0; i < Blocks; i++)
        {
            var turn = i * 360f / Blocks;
            Around(turn, 5.5f, 0, Block(i % 2));
            // Leave out flames below the chin. Make those on the head larger, so that players see them above the roof of their fire engine.
            var isHigh = i is < 3 or > Blocks - 3;
            if (i is < 5 or > 7)
                Around(turn, isHigh ? 9.8f : 8.9f, 0.6f, Flame(isHigh ? 1.7f : 1));
        }
        Put(new(0, 0, -0.6f), "eye", static mesh =>
        {
            mesh.Push()
                .Turn(-90, 0, 0)
                .Paint(Soot)
                .Cylinder(new(0, -0.8f, 0), 3.9f, 1.4f, 18)
                .Paint(LavaThings.Glow)
                .Cylinder(new(0, 0.5f, 0), 3.2f, 0.4f, 18);
            mesh.Paint(Core).Cylinder(new(0, 0.8f, 0), 2.2f, 0.4f, 16).Pop();
            mesh.Paint(Soot).Push().Move(0, 0, -1.25f).Plate([new(0, -1.9f), new(0.6f, 0), new(0, 1.9f), new(-0.6f, 0)], 0.3f).Pop();
        });
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            Put(
                new(side * 2.6f, 4.2f, -1.7f),
                $"brow {side}",
                mesh => mesh.Paint(StoneDark).Push().Turn(0, 0, side * 24).Box(default, new(5.4f, 1.5f, 1.6f), 0.25f).Pop()
            );
        Put(new(0, -5.5f, -1.8f), "mouth", static mesh =>
        {
            mesh.Paint(Soot)
                .Box(default, new(7, 2.5f, 0.9f), 0.3f)
                .Paint(LavaThings.Glow)
                .Box(new(0, 0, -0.35f), new(6.2f, 1.7f, 0.4f), 0.1f)
                .Paint(Palette.White);
            for (var i = -2; i <= 2; i++)
                mesh.Push().Move(i * 1.25f, 0.95f, -0.6f).Turn(180, 0, 0).Cone(default, 0.55f, 1.5f, 4).Pop();
        });

        void Around(float turn, float radius, float z, Mesh mesh) =>
            Landmark.Put(
                s,
                pieces,
                mesh,
                Vector3.Transform(new Vector3(0, radius, z), Maths.FromEuler(0, 0, turn)),
                new Vector3(0, 0, turn),
                Paints.Shining
            );

        void Put(Vector3 at, string name, Action<MeshBuilder> make) =>
            Landmark.Put(
                s,
                pieces,
                ContentStore.Shared(
                    "mesh fire idol " + name,
                    () => new MeshBuilder(1171) { Variation = 0.03f }.Build("fire idol " + name, make)
                ),
                at,
                default,
                Paints.Shining
            );
    }

    private static Mesh Block(int kind) =>
        ContentStore.Shared(
            $"mesh fire idol block {kind}",
            () =>
                new MeshBuilder((ulong)(1172 + kind)) { Variation = 0.05f }
                    .Paint(kind == 0 ? Stone : StoneDark)
                    .Plate([new(-0.95f, -1.8f), new(0.95f, -1.8f), new(1.9f, 1.85f), new(-1.9f, 1.85f)], 2.6f, 0.25f)
                    .Paint(LavaThings.Glow)
                    .Box(new(0, 0.9f, -1.3f), new(1.5f, 0.35f, 0.16f))
                    .Build($"fire idol block {kind}")
        );

    private static Mesh Flame(float size) => ContentStore.Shared($"mesh fire idol flame {size}", () =>
    {
        Vector2[] tongue = [new(-1.5f, -1.6f), new(1.5f, -1.6f), new(1.2f, 0.3f * size), new(0.5f, 3.4f * size), new(-0.9f, 0.8f * size)];
        return new MeshBuilder { Variation = 0 }.Paint(Fire).Plate(tongue, 0.7f, 0.1f)
            .Paint(Core).Push().Move(0, -0.5f, -0.3f).Scale(0.58f, 0.62f, 1).Plate(tongue, 0.4f).Pop().Build("fire idol flame");
    });

    private static Mesh Foot()
    {
        var mesh = new MeshBuilder(1174) { Variation = 0.06f };
        for (var i = 0; i < 3; i++)
            mesh.Paint(i % 2 == 0 ? StoneDark : Stone).Box(new(0, 0.4f + i * 1.5f, 1.6f), new(12 - i * 2.6f, 1.6f, 4.6f - i * 0.6f), 0.25f);
        return mesh.Build("fire idol foot");
    }
}
