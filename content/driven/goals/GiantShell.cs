namespace GameContent;

/// <summary>An open shell as large as a house, with a pearl.</summary>
internal static class GiantShell
{
    private const int Ribs = 4;

    /// <summary>The large pearl breaks into this many slices.</summary>
    private const int Slices = 6;

    private static readonly Color Coral = Color.Hex("FF6FA6").WithAlpha(0.7f);
    private static readonly Color Cream = Color.Hex("FFE3D2").WithAlpha(0.7f);
    private static readonly Color Flesh = Color.Hex("8A4CC8").WithAlpha(0.7f);
    private static readonly Color Shine = Color.Hex("FFFBEA").WithAlpha(0.1f);

    /// <summary>Where the two halves of the shell meet.</summary>
    private static readonly Vector3 Hinge = new(0, -6, 1.8f);

    public static Landmark WithPearl => new(AddPieces)
    {
        Stand = ContentStore.Shared("mesh giant shell rock", Rock),
        StandGrows = true,
        TrueWithin = 45,
        // The shell's lower lip. Sinking submarines reach it first.
        BeyondDisc = Bounds.Between(new(-4, -7.3f, -4), new(4, -5.7f, 0)),
        Shout = "treasure",
        Sound = ClipType.glassBreak1,
        Inside = static place => PartyLooks.Starburst(place, Palette.Gold),
    };

    private static void AddPieces(SceneBuilder s, SceneObject pieces)
    {
        for (var i = -Ribs; i <= Ribs; i++)
        {
            // The outer ribs are shorter, which gives the fan-shaped shell a round edge.
            var turn = i * 17f;
            var length = 13.6f - Math.Abs(i);
            for (var part = 0; part < 2; part++)
                Landmark.Put(
                    s,
                    pieces,
                    Rib(Math.Abs(i) % 2, part),
                    Hinge + Vector3.Transform(new Vector3(0, length * (part == 0 ? 0.3f : 0.7f), 0), Maths.FromEuler(0, 0, turn)),
                    new Vector3(0, 0, turn),
                    Paints.Shining
                );
            if (Math.Abs(i) < Ribs)
                Landmark.Put(
                    s,
                    pieces,
                    Lip(Math.Abs(i) % 2),
                    Hinge + Vector3.Transform(new Vector3(0, -0.6f, -2.9f), Maths.FromEuler(0, i * 24, 0)),
                    new Vector3(0, i * 24, 0),
                    Paints.Shining
                );
        }
        Landmark.Put(
            s,
            pieces,
            ContentStore.Shared(
                "mesh giant shell flesh",
                static () =>
                    new MeshBuilder(1581) { Variation = 0.02f }
                        .Paint(Flesh)
                        .Blob(default, new Vector3(5, 1.7f, 1.7f), 0.05f, 2)
                        .Build("giant shell flesh")
            ),
            new Vector3(0, -4.2f, -0.2f),
            default,
            Paints.Shining
        );
        for (var i = 0; i < Slices; i++)
            Landmark.Put(s, pieces, Slice, new Vector3(0, 0, -1.4f), new Vector3(0, i * 360f / Slices, 0), Paints.Shining);
        for (var i = 0; i < 6; i++)
            Landmark.Put(s, pieces, Pearl, new Vector3((i - 2.5f) * 1.5f, -3.1f + i % 2 * 0.3f, -1.8f), default, Paints.Shining);
    }

    private static Mesh Rib(int kind, int part) =>
        ContentStore.Shared(
            $"mesh giant shell rib {kind} {part}",
            () =>
                new MeshBuilder((ulong)(1582 + kind)) { Variation = 0.02f }.Build(
                    "giant shell rib",
                    mesh => mesh.Paint(kind == 0 ? Coral : Cream).Blob(default, new Vector3(1.1f + part * 0.65f, 4.1f, 0.9f), 0.01f, 2)
                )
        );

    private static Mesh Lip(int kind) =>
        ContentStore.Shared(
            $"mesh giant shell lip {kind}",
            () =>
                new MeshBuilder((ulong)(1587 + kind)) { Variation = 0.02f }.Build(
                    "giant shell lip",
                    mesh => mesh.Paint(kind == 0 ? Coral : Cream).Blob(default, new Vector3(1.35f, 0.9f, 3.2f), 0.01f)
                )
        );

    private static Mesh Pearl => ContentStore.Shared("mesh small pearl", static () => new MeshBuilder { Variation = 0 }
        .Build("small pearl", static mesh => mesh.Paint(Shine).Blob(default, 0.7f, 0, 2)));

    private static Mesh Slice => ContentStore.Shared("mesh pearl slice", static () =>
    {
        const int rings = 8;
        const float radius = 2.9f;
        var sections = new Vector3[rings - 1][];
        for (var i = 1; i < rings; i++)
        {
            var (wide, up) = MathF.SinCos(i * MathF.PI / rings);
            sections[i - 1] = [new(0, up * radius, 0), .. Enumerable.Range(0, 4).Select(step => Rim(step, wide, up))];
        }
        return new MeshBuilder { Variation = 0 }.Paint(Shine).Loft(sections).Build("pearl slice");

        static Vector3 Rim(int step, float wide, float up)
        {
            var (sin, cos) = MathF.SinCos(step * MathF.Tau / Slices / 3);
            return new Vector3(cos * wide, up, sin * wide) * radius;
        }
    });

    private static Mesh Rock()
    {
        var mesh = new MeshBuilder(1589) { Variation = 0.05f };
        mesh.Paint(Color.Hex("3E7FA6")).Blob(new(0, 1.2f, 2.2f), new Vector3(5.4f, 3.4f, 3), 0.1f, 2);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            mesh.Paint(Color.Hex("E07A3E"))
                .Blob(new(side * 5.4f, 0.6f, 1.4f), new Vector3(2.3f, 1.9f, 2), 0.14f)
                .Paint(Color.Hex("CC4A88"))
                .Blob(new(side * 7.6f, 0.2f, 2), new Vector3(1.6f, 1.3f, 1.5f), 0.14f);
        return mesh.Build("giant shell rock");
    }
}
