namespace GameContent;

/// <summary>The wingsuit pilots' target: the mouth of a cave in a glacier, closed by ice that breaks.</summary>
internal static class IceCave
{
    private const int Blocks = 18;
    private const float MouthRadius = 5.6f;
    private const float HeartRadius = 2.2f;

    /// <summary>Number of panes in each ring of the ice that closes the cave.</summary>
    private const int Panes = 10;

    private static readonly Color Deep = Color.Hex("12358A");
    private static readonly Color Blue = Color.Hex("2A6FD6");
    private static readonly Color Ice = Color.Hex("A9DDF7");

    public static Landmark Closed => new(AddPieces)
    {
        Stand = ContentStore.Shared("mesh ice cave rock", Rock),
        BeyondDisc = Bullseye.WideFoot,
        Shout = "crash",
        Sound = ClipType.glassBreak1,
        Inside = static place => DebrisLooks.Debris(place, Ice, 60),
    };

    private static void AddPieces(SceneBuilder s, SceneObject pieces)
    {
        for (var i = 0; i < Blocks; i++)
            Put(
                new Vector3(0, MouthRadius + 1.2f, 0.8f),
                i * 360f / Blocks,
                $"block {i % 2}",
                mesh => mesh.Paint(i % 2 == 0 ? Ice : Palette.Snow).Blob(default, new Vector3(1.5f, 1.5f + i % 2 * 0.4f, 1.6f), 0.14f)
            );
        foreach (
            var (from, to, light, dark) in (ReadOnlySpan<(float, float, Color, Color)>)
                [(3.9f, MouthRadius + 0.2f, Deep, Blue), (HeartRadius, 3.9f, Palette.White, Ice)]
        )
            for (var i = 0; i < Panes; i++)
            {
                var wide = MathF.Tan(MathF.PI / Panes);
                var high = (to - from) / 2;
                Put(
                    new Vector3(0, from + high, 0.6f),
                    i * 360f / Panes,
                    $"pane {from} {i % 2}",
                    mesh =>
                        mesh.Paint(i % 2 == 0 ? light : dark)
                            .Plate([new(-from * wide, -high), new(from * wide, -high), new(to * wide, high), new(-to * wide, high)], 0.5f)
                );
            }
        for (var i = 0; i < 6; i++)
            Put(
                new Vector3(0, 1.3f, 0.4f),
                i * 60,
                "heart",
                static mesh => mesh.Paint(Palette.RailRed).Blob(default, new Vector3(0.9f, 1.3f, 0.7f), 0.05f)
            );
        for (var i = -2; i <= 2; i++)
            Put(new Vector3(i * 1.9f, MouthRadius - 1 - Math.Abs(i) * 0.6f, -0.8f), 0, $"icicle {Math.Abs(i) % 2}", mesh =>
                mesh.Paint(Palette.Snow).Push().Turn(180, 0, 0).Cone(new(0, -1, 0), 0.7f, i % 2 == 0 ? 3.4f : 2.4f, 6).Pop());

        void Put(Vector3 at, float turn, string name, Action<MeshBuilder> make) =>
            Landmark.Put(
                s,
                pieces,
                ContentStore.Shared(
                    "mesh ice cave " + name,
                    () => new MeshBuilder(1642) { Variation = 0.03f }.Build("ice cave " + name, make)
                ),
                Vector3.Transform(at, Maths.FromEuler(0, 0, turn)),
                new Vector3(0, 0, turn),
                Paints.Shining
            );
    }

    private static Mesh Rock()
    {
        var mesh = new MeshBuilder(1643) { Variation = 0.05f };
        mesh.Paint(Palette.Snow).Blob(new(0, 1, 3), new Vector3(9, 4, 4), 0.1f, 2);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            mesh.Paint(Palette.RockDark)
                .Blob(new(side * 11, 3, 4), new Vector3(4, 9, 4), 0.16f, 2)
                .Paint(Palette.Snow)
                .Blob(new(side * 11, 10.5f, 4), new Vector3(2.9f, 2.6f, 2.9f), 0.1f);
        return mesh.Build("ice cave rock");
    }
}
