namespace GameContent;

/// <summary>A golden gong in a red gate.</summary>
internal static class GiantGong
{
    private const int Rays = 12;
    private const float CoreRadius = 2.4f;
    private const float BossRadius = 1.2f;
    private const float RingRadius = 4.8f;
    private const float RimRadius = 6.8f;

    private static readonly Color Lacquer = Color.Hex("D8322E");
    private static readonly Color Tiles = Color.Hex("243B5A");

    public static Landmark InGate => new(AddPieces)
    {
        Stand = ContentStore.Shared("mesh gong gate", Gate),
        Shout = "arrived",
        TrueWithin = 75,
        StandGrows = true,
        IsWholeUntilHit = true,
        Sound = ClipType.hitmetal,
        Inside = static place => PartyLooks.Starburst(place, Palette.Gold),
    };

    private static void AddPieces(SceneBuilder s, SceneObject pieces)
    {
        var wide = MathF.Tan(MathF.PI / Rays);
        foreach (var (from, to) in (ReadOnlySpan<(float, float)>)[(CoreRadius, RingRadius), (RingRadius, RimRadius)])
            for (var i = 0; i < Rays; i++)
            {
                var high = (to - from) / 2;
                var turn = i * 360f / Rays;
                Put(
                    Vector3.Transform(new Vector3(0, from + high, 0), Maths.FromEuler(0, 0, turn)),
                    turn,
                    $"ray {from} {i % 2}",
                    mesh =>
                        mesh.Paint(i % 2 == 0 ? Palette.Gold : Palette.GoldDark)
                            .Plate([new(-from * wide, -high), new(from * wide, -high), new(to * wide, high), new(-to * wide, high)], 0.6f)
                            .Paint(from > CoreRadius ? Lacquer : Palette.Yellow)
                            .Box(new(0, high, 0), new(2 * to * wide, from > CoreRadius ? 0.9f : 0.3f, 1))
                            // The hammered bumps on the gong.
                            .Paint(from > CoreRadius ? Palette.Yellow : Lacquer)
                            .Blob(new(0, 0, -0.3f), new Vector3(0.36f, 0.36f, 0.3f), 0, 1)
                );
            }
        for (var i = 0; i < 4; i++)
            Put(
                default,
                i * 90,
                "heart",
                static mesh =>
                    mesh.Paint(Lacquer)
                        .Plate([new(0, 0), new(CoreRadius, 0), new(CoreRadius * 0.72f, CoreRadius * 0.72f), new(0, CoreRadius)], 1)
                        .Paint(Palette.Yellow)
                        .Plate([new(0, 0), new(BossRadius, 0), new(BossRadius * 0.72f, BossRadius * 0.72f), new(0, BossRadius)], 1.9f)
            );

        void Put(Vector3 at, float turn, string name, Action<MeshBuilder> make) =>
            Landmark.Put(
                s,
                pieces,
                ContentStore.Shared(
                    "mesh giant gong " + name,
                    () => new MeshBuilder(1646) { Variation = 0.02f }.Build("giant gong " + name, make)
                ),
                at,
                new Vector3(0, 0, turn),
                Paints.Shining
            );
    }

    private static Mesh Gate()
    {
        const float top = Bullseye.Foot + Bullseye.Size + 1.4f;
        var mesh = new MeshBuilder(1647) { Variation = 0.02f };
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            mesh.Paint(Lacquer)
                .Cylinder(new(side * 9, 0, 0), 0.9f, top, 12, 0.75f)
                .Paint(Palette.Dark)
                .Cylinder(new(side * 9, -0.5f, 0), 1.2f, 2.4f, 12);
            // A roof whose ends point up.
            mesh.Paint(Tiles)
                .Beam(new(0, top + 1.6f, 0), new(side * 9.4f, top + 1.7f, 0), 3, 0.9f)
                .Beam(new(side * 9, top + 1.7f, 0), new(side * 13, top + 3.2f, 0), 3, 0.9f);
            mesh.Paint(Palette.Wood).Rod(new(side * 3, top, 0), new(side * 3, Bullseye.Middle + 5.6f, 0), 0.14f, 5);
        }
        return mesh.Paint(Lacquer).Box(new(0, top + 0.5f, 0), new(22, 1.2f, 1.6f), 0.1f).Build("gong gate");
    }
}
