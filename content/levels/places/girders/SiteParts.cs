namespace GameContent;

/// <summary>Meshes of the moving parts on a building site.</summary>
internal static class SiteParts
{
    private static readonly Color Machine = Color.Hex("F6A81C");
    private static readonly Color Concrete = Color.Hex("C9C2BC");
    private static readonly Color Plaster = Color.Hex("FFE9B8");

    /// <summary>The striped arm of a barrier. It reaches from the origin toward +x.</summary>
    public static Mesh Arm => ContentStore.Shared("mesh boom arm", static () =>
    {
        var mesh = new MeshBuilder(641) { Variation = 0.02f };
        for (var i = 0; i < 9; i++)
            mesh.Paint(i % 2 == 0 ? Palette.RailRed : Palette.White).Box(new(0.4f + i * 0.85f, 0, 0), new(0.86f, 0.4f, 0.3f), 0.04f);
        return mesh.Build("boom arm");
    });

    public static Mesh Post =>
        ContentStore.Shared(
            "mesh boom post",
            static () =>
                new MeshBuilder(642) { Variation = 0.02f }
                    .Paint(Machine)
                    .Box(new(0, 0.9f, 0), new(0.9f, 2.2f, 0.9f), 0.12f)
                    .Paint(Palette.RailRed)
                    .Blob(new(0, 2.3f, 0), 0.35f, 0)
                    .Build("boom post")
        );

    /// <summary>Half of a fence gate.</summary>
    public static Mesh Panel(int kind) => ContentStore.Shared($"mesh site panel {kind}", () =>
    {
        var mesh = new MeshBuilder(643) { Variation = 0.03f };
        for (var i = 0; i < 7; i++)
            mesh.Paint((i + kind) % 2 == 0 ? Palette.SteelBlue : Palette.White)
                .Box(new((i - 3) * 1.05f, 1.6f, 0), new(1, 3.2f, 0.22f), 0.04f);
        mesh.Paint(Palette.Yellow).Box(new(0, 3.3f, 0), new(7.5f, 0.3f, 0.4f), 0.06f);
        return mesh.Build($"site panel {kind}");
    });

    /// <summary>A gantry 15 metres high that spans the whole slope. A pendulum hangs from its middle.</summary>
    public static Mesh Gantry => ContentStore.Shared("mesh gantry", static () =>
    {
        var mesh = new MeshBuilder(644) { Variation = 0.03f };
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            mesh.Paint(Machine)
                .Beam(new(side * 9.6f, -1, -2), new(side * 9.2f, 15, 0), 0.8f, 0.8f, 0.1f)
                .Beam(new(side * 9.6f, -1, 2), new(side * 9.2f, 15, 0), 0.8f, 0.8f, 0.1f);
        mesh.Box(new(0, 15.2f, 0), new(20.4f, 1.1f, 1.3f), 0.12f);
        for (var i = 0; i < 9; i++)
            mesh.Paint(i % 2 == 0 ? Palette.Dark : Palette.Yellow).Box(new((i - 4) * 2.2f, 15.2f, -0.7f), new(1.1f, 0.9f, 0.1f));
        return mesh.Build("gantry");
    });

    /// <summary>A hammer that hangs from the origin.</summary>
    public static Mesh Hammer => ContentStore.Shared("mesh hammer", static () =>
    {
        var mesh = new MeshBuilder(645) { Variation = 0.03f };
        mesh.Paint(Palette.Steel).Rod(Vector3.Zero, new(0, -6.4f, 0), 0.22f, 6);
        mesh.Paint(Palette.RailRed).Rod(new(-1.9f, -7.2f, 0), new(1.9f, -7.2f, 0), 1.15f, 10);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            mesh.Paint(Palette.Yellow).Rod(new(side * 1.9f, -7.2f, 0), new(side * 2.4f, -7.2f, 0), 1.3f, 10);
        return mesh.Build("hammer");
    });

    /// <summary>One jaw of a trap. It lies open toward +x and closes around the z axis.</summary>
    public static Mesh Jaw => ContentStore.Shared("mesh trap jaw", static () =>
    {
        var mesh = new MeshBuilder(646) { Variation = 0.02f };
        mesh.Paint(Palette.Dark).Rod(new(0, 0.2f, -2.6f), new(0, 0.2f, 2.6f), 0.32f, 8);
        mesh.Paint(Palette.RailRed).Box(new(1.4f, 0.2f, 0), new(2.6f, 0.34f, 5), 0.1f);
        for (var i = 0; i < 6; i++)
            mesh.Push().Move(2.6f, 0.2f, (i - 2.5f) * 0.86f).Turn(0, 0, -60).Paint(Palette.White).Cone(Vector3.Zero, 0.36f, 1.2f, 5).Pop();
        return mesh.Build("trap jaw");
    });

    public static Mesh SpringPlate => ContentStore.Shared("mesh spring plate", static () =>
    {
        var mesh = new MeshBuilder(659) { Variation = 0.02f };
        for (var i = 0; i < 10; i++)
            mesh.Paint(i % 2 == 0 ? Palette.Cyan : Palette.White).Box(new((i - 4.5f) * 1.3f, 0.28f, 0), new(1.3f, 0.24f, 4.6f), 0.05f);
        for (var i = 0; i < 12; i++)
            mesh.Paint(Palette.Steel).Cylinder(new((i / 2 - 2.5f) * 2.4f, 0, i % 2 * 3.4f - 1.7f), 0.32f, 0.2f, 8);
        return mesh.Build("spring plate");
    });

    public static Mesh Board(int kind) =>
        ContentStore.Shared(
            $"mesh thin board {kind}",
            () =>
                new MeshBuilder(648) { Variation = 0.03f }
                    .Paint(kind % 2 == 0 ? Palette.WoodLight : Palette.Yellow)
                    .Box(Vector3.Zero, new(2.9f, 1.9f, 0.22f), 0.05f)
                    .Paint(Palette.Wood)
                    .Box(new(0, 0, -0.14f), new(2.5f, 0.3f, 0.08f))
                    .Build($"thin board {kind}")
        );

    /// <summary>
    /// An unfinished house with an open passage through the middle. Its storeys are 7 metres high and stand on a high base. Half a gable
    /// stands on each side of the passage.
    /// </summary>
    /// <param name="halfPassage">Half the width of the passage.</param>
    public static Mesh House(int storeys, float foot, float halfPassage = 5.3f) =>
        ContentStore.Shared(
            $"mesh open house {storeys} {foot} {halfPassage}",
            () =>
            {
                const float half = 3.1f,
                    gable = 4,
                    front = -7.2f;
                var mesh = new MeshBuilder(649) { Variation = 0.03f };
                var top = foot + storeys * 7;
                foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                {
                    mesh.Push().Move(side * (halfPassage + half), 0, 0);
                    foreach (var z in (ReadOnlySpan<float>)[0, 6.8f])
                        mesh.Paint(Palette.RailRed).Box(new(side * 2.5f, top / 2, z), new(0.9f, top, 0.9f), 0.08f);
                    for (var storey = 0; storey <= storeys; storey++)
                        mesh.Paint(Concrete).Box(new(0, foot + storey * 7, 0), new(2 * half, 0.5f, 15), 0.08f);
                    mesh.Paint(Plaster)
                        .Box(new(0, top / 2, front), new(2 * half, top, 0.5f))
                        .Box(new(side * half, top / 2, 0), new(0.4f, top, 14.8f));
                    mesh.Sweep(
                        [new(0, top, front - 0.25f), new(0, top, front + 0.25f)],
                        [new(-half, 0), new(half, 0), new(-side * half, gable)]
                    );
                    for (var y = 3f; y < top - 1; y += 4.6f)
                        foreach (var x in (ReadOnlySpan<float>)[-1.45f, 1.45f])
                            mesh.Paint(Palette.White)
                                .Box(new(x, y, front - 0.3f), new(2.1f, 3, 0.2f))
                                .Paint(Palette.SteelBlue)
                                .Box(new(x, y, front - 0.42f), new(1.5f, 2.4f, 0.1f));
                    mesh.Paint(Palette.RailRed)
                        .Beam(new(side * (half + 1), top - 0.4f, 0), new(-side * half, top + gable + 0.2f, 0), 16.4f, 0.6f);
                    mesh.Pop();
                }
                return mesh.Build($"open house {storeys}");
            }
        );

    public const float GirderLength = 23;

    /// <summary>A girder that crosses the open passage through a house.</summary>
    public static Mesh Girder(int storey) =>
        ContentStore.Shared(
            $"mesh house girder {storey % 2}",
            () =>
                new MeshBuilder(653)
                    .Paint(storey % 2 == 0 ? Palette.ConeOrange : Palette.Yellow)
                    .Box(default, new(GirderLength, 0.7f, 0.6f), 0.08f)
                    .Build("house girder")
        );

    /// <summary>A storey of an unfinished house, with furniture. A passage leads through the middle, where the origin is.</summary>
    public static Mesh Inside(int kind, float halfPassage) => ContentStore.Shared($"mesh house inside {kind} {halfPassage}", () =>
    {
        var mesh = new MeshBuilder(650) { Variation = 0.03f };
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            mesh.Push().Move(side * (halfPassage - 5.3f), 0, 0);
            mesh.Paint(kind % 2 == 0 ? Color.Hex("7FD0F0") : Color.Hex("FFB0C4")).Box(new(side * 8, -3.1f, 0), new(5, 0.15f, 13.4f));
            mesh.Paint(Palette.Sand).Box(new(side * 10.2f, 0, 0), new(0.3f, 6, 13.4f));
            mesh.Paint(Palette.Pink)
                .Box(new(side * 8.2f, -2.3f, -2), new(2, 1.1f, 4.4f), 0.3f)
                .Box(new(side * 9.2f, -1.5f, -2), new(0.7f, 2, 4.4f), 0.25f);
            mesh.Paint(Palette.Wood)
                .Box(new(side * 7.6f, -1.9f, 3.6f), new(3.4f, 0.25f, 2), 0.06f)
                .Box(new(side * 7.6f, -2.5f, 3.6f), new(0.4f, 1.1f, 0.4f));
            mesh.Paint(Palette.Yellow)
                .Cylinder(new(side * 6.2f, 1.6f, 0), 1.1f, 0.8f, 10, 0.5f)
                .Paint(Palette.Dark)
                .Rod(new(side * 6.2f, 2.3f, 0), new(side * 6.2f, 3.2f, 0), 0.06f, 4);
            mesh.Paint(Palette.Leaf)
                .Blob(new(side * 9, -1.3f, 5.6f), 0.9f, 0.15f)
                .Paint(Palette.RailRed)
                .Cylinder(new(side * 9, -2.9f, 5.6f), 0.5f, 1, 8, 0.65f);
            mesh.Paint(Palette.SteelBlue).Box(new(side * 10, 0.8f, 2.4f), new(0.2f, 1.6f, 2.4f), 0.06f);
            mesh.Pop();
        }
        return mesh.Build($"house inside {kind}");
    });

    public static Mesh SpikePlate => ContentStore.Shared("mesh spike plate", static () =>
    {
        var mesh = new MeshBuilder(651) { Variation = 0.02f };
        mesh.Paint(Palette.Dark).Box(new(0, 0.3f, 0), new(6.4f, 0.6f, 6.4f), 0.12f);
        for (var i = 0; i < 25; i++)
            mesh.Paint(i % 2 == 0 ? Palette.Steel : Palette.White).Cone(new((i % 5 - 2) * 1.2f, 0.6f, (i / 5 - 2) * 1.2f), 0.42f, 1.5f, 5);
        return mesh.Build("spike plate");
    });

    public static Mesh Shaft => ContentStore.Shared("mesh lift shaft", static () =>
    {
        var mesh = new MeshBuilder(652) { Variation = 0.02f };
        foreach (var x in (ReadOnlySpan<float>)[-3.7f, 3.7f])
            foreach (var z in (ReadOnlySpan<float>)[-3.7f, 3.7f])
                mesh.Paint(Machine).Box(new(x, 5, z), new(0.45f, 10, 0.45f), 0.05f);
        mesh.Box(new(0, 10, -3.7f), new(7.8f, 0.5f, 0.5f)).Box(new(0, 10, 3.7f), new(7.8f, 0.5f, 0.5f));
        return mesh.Build("lift shaft");
    });

    /// <summary>The block of a press, which crushes what is under it.</summary>
    public static Mesh Press => ContentStore.Shared("mesh press", static () =>
    {
        var mesh = new MeshBuilder(653) { Variation = 0.02f };
        mesh.Paint(Palette.RailRed)
            .Box(new(0, 1.2f, 0), new(6.4f, 2.4f, 6.4f), 0.2f)
            .Paint(Palette.Steel)
            .Cylinder(new(0, 2.4f, 0), 0.8f, 6, 10);
        for (var i = 0; i < 6; i++)
            mesh.Paint(i % 2 == 0 ? Palette.Yellow : Palette.Dark).Box(new((i - 2.5f) * 1.05f, 1.2f, -3.25f), new(0.6f, 2, 0.1f));
        return mesh.Build("press");
    });

    public static Mesh Brick(int kind) =>
        ContentStore.Shared(
            $"mesh target brick {kind}",
            () =>
                new MeshBuilder(654) { Variation = 0.03f }
                    .Paint(
                        (kind % 3) switch
                        {
                            0 => Palette.ConeOrange,
                            1 => Palette.Sand,
                            _ => Palette.RailRed,
                        }
                    )
                    .Box(Vector3.Zero, new(1.9f, 0.96f, 1), 0.07f)
                    .Build($"target brick {kind}")
        );

    /// <summary>The wall of a site hut, with a window.</summary>
    public static Mesh HutWall(int kind) => ContentStore.Shared($"mesh hut wall {kind}", () =>
    {
        var mesh = new MeshBuilder(655) { Variation = 0.02f };
        mesh.Paint(kind % 2 == 0 ? Palette.Cyan : Palette.Yellow).Box(Vector3.Zero, new(4.8f, 3, 0.2f), 0.05f);
        mesh.Paint(Palette.White)
            .Box(new(0, 0.3f, 0), new(1.9f, 1.3f, 0.26f), 0.04f)
            .Paint(Palette.Navy)
            .Box(new(0, 0.3f, 0), new(1.6f, 1, 0.3f));
        return mesh.Build($"hut wall {kind}");
    });

    /// <summary>A paper wall, 15 metres wide and 12 high. Its blend shapes make it dent first and then burst in the middle.</summary>
    public static Mesh PaperWall => ContentStore.Shared("mesh paper wall", static () =>
    {
        const int sides = 8;
        const float hole = 4.6f;
        var mesh = new MeshBuilder(656) { Variation = 0.02f };
        ReadOnlySpan<float> reach = [0.02f, 1.5f, 3, hole, 6.2f];
        for (var ring = 0; ring + 1 < reach.Length; ring++)
            for (var i = 0; i < sides * 2; i++)
            {
                var a = At(reach[ring], i);
                var b = At(reach[ring], i + 1);
                var c = At(reach[ring + 1], i + 1);
                var d = At(reach[ring + 1], i);
                // Paint rays: with rings, the wall would look like a second target.
                mesh.Paint(i % 2 == 0 ? Palette.ConeOrange : Palette.White).Quad(a, b, c, d).Quad(d, c, b, a);
            }
        mesh.Shape("dent", static at => at with { Z = at.Z + 5 * Maths.Clamp01(1 - new Vector2(at.X, at.Y).Length() / 5.5f) });
        mesh.Shape("hole", static at =>
        {
            var flat = new Vector2(at.X, at.Y);
            var far = flat.Length();
            if (far >= hole - 0.01f)
                return at;
            var open = flat / Math.Max(far, 0.001f) * (hole - 0.1f);
            return new Vector3(open, at.Z + (hole - far) * 0.6f);
        });
        return mesh.Build("paper wall");

        static Vector3 At(float reach, int step)
        {
            var (sin, cos) = MathF.SinCos((step + 0.5f) * MathF.Tau / (sides * 2));
            return new Vector3(cos * reach, sin * reach, 0);
        }
    });

    public static Mesh PaperFrame => ContentStore.Shared("mesh paper frame", static () =>
    {
        var mesh = new MeshBuilder(657) { Variation = 0.02f };
        for (var i = 0; i < 16; i++)
            mesh.Paint(i % 2 == 0 ? Palette.Yellow : Palette.Dark).Rod(On(i), On(i + 1), 0.5f, 6);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            mesh.Paint(Machine).Beam(new(side * 4.6f, -4.4f, 0), new(side * 6.4f, -8, 0), 0.7f, 0.7f, 0.08f);
        return mesh.Build("paper frame");

        static Vector3 On(int step)
        {
            var (sin, cos) = MathF.SinCos((step + 0.5f) * MathF.Tau / 16);
            return new Vector3(cos * 6.3f, sin * 6.3f, 0);
        }
    });
}
