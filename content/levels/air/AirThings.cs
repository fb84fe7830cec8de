namespace GameContent;

/// <summary>Meshes of rings, balloons and other things in the air.</summary>
internal static class AirThings
{
    /// <summary>Three balloons. Their strings meet at the origin.</summary>
    public static Mesh Balloons =>
        ContentStore.Shared(
            "mesh small balloons",
            static () =>
                new MeshBuilder(191) { Variation = 0.03f }.Build(
                    "small balloons",
                    static mesh =>
                    {
                        foreach (
                            var (at, color) in (ReadOnlySpan<(Vector3, Color)>)
                                [
                                    (new(-0.95f, 3.2f, 0), Palette.RailRed),
                                    (new(0.95f, 3.4f, 0.1f), Palette.Yellow),
                                    (new(0.05f, 4.7f, -0.1f), Palette.Cyan),
                                ]
                        )
                        {
                            mesh.Paint(color).Blob(at, new Vector3(0.95f, 1.15f, 0.95f), 0, mesh.Coarse ? 1 : 2);
                            mesh.Paint(Palette.White).Rod(Vector3.Zero, at - new Vector3(0, 1.1f, 0), 0.04f, 3);
                        }
                    }
                )
        );

    /// <summary>The usual ring, in cyan and pink. Only golden rings are yellow.</summary>
    public static Mesh Ring => RingOf("air ring", Palette.Cyan, Palette.Pink, 0.42f);

    /// <summary>A ring for night levels. It glows in a colour that nothing else in the level has.</summary>
    public static Mesh ShiningRing(Color color, float radius) =>
        RingOf($"shining air ring {color} {radius}", color.WithAlpha(0), Color.White.WithAlpha(0), 0.5f, radius);

    /// <summary>The golden ring. It is thick, so that players see it although it is small and hangs farther to the side.</summary>
    public static Mesh GoldRing => RingOf("gold ring", Palette.Gold, Color.Hex("FFAE00"), 0.75f);

    /// <summary>A ring of pale light, which stands out against colourful backgrounds.</summary>
    public static Mesh PaleRing => RingOf("pale ring", Color.White.WithAlpha(0), Color.Hex("FFD6F0").WithAlpha(0), 0.5f);

    /// <summary>Colour of a ring that the vehicle will fly through. Nothing else in the air has it.</summary>
    public static readonly Color Lit = Color.Hex("6CFF2E");

    /// <summary>A glowing tube around the rim of a ring that the vehicle will fly through.</summary>
    public static Mesh LitRing(float thick) => RingOf($"lit ring {thick}", Lit.WithAlpha(0), Color.Hex("C8FF4A").WithAlpha(0), thick);

    /// <summary>
    /// A disc of light with a radius of 1 metre. It is open in the middle, so that the player can see through several discs in a row.
    /// </summary>
    public static Mesh Disc => ContentStore.Shared("mesh disc of light", static () =>
    {
        const int sides = 20;
        ReadOnlySpan<(float Out, float Alpha)> bands = [(1, 0.8f), (0.86f, 0.5f), (0.68f, 0.18f), (0.48f, 0)];
        var mesh = new MeshBuilder { Variation = 0 };
        for (var band = 0; band + 1 < bands.Length; band++)
            for (var i = 0; i < sides; i++)
                mesh.Paint(Color.White.WithAlpha(bands[band].Alpha))
                    .Quad(
                        On(i) * bands[band].Out,
                        On(i + 1) * bands[band].Out,
                        On(i + 1) * bands[band + 1].Out,
                        On(i) * bands[band + 1].Out
                    );
        return mesh.Build("disc of light");

        static Vector3 On(int step)
        {
            var (sin, cos) = MathF.SinCos(step * MathF.Tau / sides);
            return new Vector3(cos, sin, 0);
        }
    });

    /// <summary>Arrows that point up. They mark everything that lifts the vehicle.</summary>
    public static Mesh Up => ContentStore.Shared("mesh up", static () =>
    {
        var mesh = new MeshBuilder { Variation = 0 };
        for (var i = 0; i < 3; i++)
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                mesh.Paint(Palette.ConeOrange).Beam(new(0, i * 1.5f - 1.05f, 0), new(side * 1.1f, i * 1.5f - 1.95f, 0), 0.3f, 0.6f);
        return mesh.Build("up");
    });

    private static Mesh RingOf(string name, Color one, Color other, float thick, float radius = AirRing.Radius) =>
        ContentStore.Shared(
            "mesh " + name,
            () =>
                new MeshBuilder(192) { Variation = 0.02f }.Build(
                    name,
                    mesh =>
                    {
                        var sides = mesh.Coarse ? 10 : 20;
                        for (var i = 0; i < sides; i++)
                            mesh.Paint(i % 4 < 2 ? one : other).Rod(On(i), On(i + 1), thick, mesh.Coarse ? 4 : 7);

                        Vector3 On(int step)
                        {
                            var (sin, cos) = MathF.SinCos(step * MathF.Tau / sides);
                            return new Vector3(cos * radius, sin * radius, 0);
                        }
                    }
                )
        );
}
