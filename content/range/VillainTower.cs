namespace GameContent;

/// <summary>Meshes of the villain's tower: a small castle in his colours, with its front toward -z.</summary>
internal static class VillainTower
{
    public const float Height = 5;

    public const float Width = 7;
    public const float Depth = 5;

    /// <summary>Height of the cloth behind the villain, in metres.</summary>
    public const float BackdropHeight = 5.4f;

    /// <summary>Distance from the tower's middle to the lower end of the bridge, in metres.</summary>
    public const float BridgeFoot = 15;

    private static readonly Color Purple = Color.Hex("7A46C0");

    public static Mesh Keep => ContentStore.Shared("mesh villain tower", static () =>
    {
        var mesh = new MeshBuilder(322) { Variation = 0.04f };
        mesh.Paint(Palette.RockDark).Box(new(0, Height / 2, 0), new(Width, Height, Depth), 0.2f);
        mesh.Paint(Palette.Rock);
        for (var i = 0; i < 4; i++)
            mesh.Box(new(i * 2 - 3, Height + 0.35f, Depth / 2 - 0.3f), new(1, 0.9f, 0.6f), 0.08f);
        return mesh.Build("villain tower");
    });

    /// <summary>The parts of the tower that need no collider.</summary>
    public static Mesh Turrets => ContentStore.Shared("mesh villain turrets", static () =>
    {
        var mesh = new MeshBuilder(323) { Variation = 0.04f };
        foreach (var x in (ReadOnlySpan<float>)[-Width / 2, Width / 2])
        {
            AddTurret(mesh, new(x, 0, Depth / 2), Height + 2);
            mesh.Paint(Palette.Rock).Cylinder(new(x, 0, -Depth / 2), 0.75f, Height - 0.2f, 8, 0.65f);
            mesh.Cylinder(new(x, Height - 0.2f, -Depth / 2), 0.85f, 0.4f, 8);
        }
        AddStones(mesh);
        // The villain's carpet and his banner, which shows a large eye.
        mesh.Paint(Purple).Box(new(0, Height + 0.01f, -0.3f), new(3.4f, 0.05f, 3.6f));
        mesh.Paint(Palette.Yellow).Box(new(0, Height * 0.52f, -Depth / 2 - 0.03f), new(2.7f, Height * 0.82f, 0.08f));
        mesh.Paint(Purple).Box(new(0, Height * 0.52f, -Depth / 2 - 0.08f), new(2.4f, Height * 0.76f, 0.08f));
        mesh.Push().Move(0, Height * 0.55f, -Depth / 2 - 0.12f).Turn(-90, 0, 0);
        mesh.Paint(Palette.White)
            .Cylinder(default, 0.85f, 0.06f, 16)
            .Paint(Palette.Green)
            .Cylinder(default, 0.52f, 0.1f, 14)
            .Paint(Palette.Dark)
            .Cylinder(default, 0.24f, 0.14f, 10);
        return mesh.Pop().Build("villain turrets");
    });

    /// <summary>A bridge that curves up to the villain. A character who slides fast enough reaches the villain on it.</summary>
    public static Mesh Bridge => ContentStore.Shared("mesh villain bridge", static () =>
    {
        var mesh = new MeshBuilder(327) { Variation = 0.03f }.Ribbon(
            BridgeLine(0),
            4.6f,
            0.4f,
            static i => i % 2 == 0 ? Palette.Wood : Palette.Sand
        );
        // A carpet with a light edge, and arrows that point to the villain.
        return mesh.Paint(Palette.Yellow)
            .Ribbon(BridgeLine(0.02f), 2.9f)
            .Paint(Purple)
            .Ribbon(BridgeLine(0.04f), 2.5f)
            .Paint(Palette.Yellow)
            .Chevron(BridgeLine(0.06f), 0.8f)
            .Build("villain bridge");
    });

    /// <summary>The bridge's collider. The carpet isn't part of the collider, because its edges would stop a sliding character.</summary>
    public static Mesh BridgeBed =>
        ContentStore.Shared(
            "mesh villain bridge bed",
            static () => new MeshBuilder(327).Ribbon(BridgeLine(0), 4.6f, 0.4f).Build("villain bridge bed")
        );

    /// <summary>Points along the bridge. The first one is below the ground, so that there is no step at the lower end.</summary>
    private static Vector3[] BridgeLine(float above)
    {
        const int planks = 14;
        var line = new Vector3[planks + 2];
        line[0] = new(0, above - 0.6f, -BridgeFoot - 2);
        for (var i = 0; i <= planks; i++)
        {
            var share = i / (float)planks;
            line[i + 1] = new(0, Height * MathF.Pow(share, 1.6f) + above, Maths.Lerp(-BridgeFoot, -Depth / 2, share));
        }
        return line;
    }

    /// <summary>A striped cloth between the turrets, with its lower edge at the origin.</summary>
    public static Mesh Backdrop => ContentStore.Shared("mesh villain backdrop", static () =>
    {
        const int stripes = 9;
        const float width = (Width - 1.6f) / stripes;
        var mesh = new MeshBuilder(325) { Variation = 0.02f };
        for (var i = 0; i < stripes; i++)
            mesh.Paint(i % 2 == 0 ? Palette.Yellow : Palette.White)
                .Box(
                    new((i - (stripes - 1) / 2f) * width, BackdropHeight / 2 + (i % 2 == 0 ? 0 : 0.12f), 0),
                    new(width, BackdropHeight - (i % 2 == 0 ? 0 : 0.24f), 0.1f)
                );
        return mesh.Paint(Palette.Wood).Rod(
            new(-Width / 2, BackdropHeight, 0),
            new(Width / 2, BackdropHeight, 0),
            0.09f
        ).Build("villain backdrop");
    });

    private static void AddTurret(MeshBuilder mesh, Vector3 foot, float height)
    {
        mesh.Paint(Palette.Rock).Cylinder(foot, 0.95f, height, 10, 0.85f);
        mesh.Paint(Palette.RockDark).Cylinder(foot + new Vector3(0, height - 0.3f, 0), 1.1f, 0.45f, 10);
        mesh.Paint(Purple).Cone(foot + new Vector3(0, height + 0.15f, 0), 1.3f, 2.2f, 10);
        mesh.Paint(Palette.White).Rod(foot + new Vector3(0, height + 2.1f, 0), foot + new Vector3(0, height + 3.5f, 0), 0.05f);
        var top = foot + new Vector3(0, height + 3.4f, 0);
        mesh.Paint(Palette.Green)
            .Triangle(top, top + new Vector3(0, -0.8f, 0), top + new Vector3(1.2f, -0.4f, 0))
            .Triangle(top, top + new Vector3(1.2f, -0.4f, 0), top + new Vector3(0, -0.8f, 0));
    }

    /// <summary>Adds single stones that stick out of the walls.</summary>
    private static void AddStones(MeshBuilder mesh)
    {
        var source = new ChanceSource(324);
        mesh.Paint(Palette.Rock);
        for (var row = 0; row < 6; row++)
        {
            var y = 0.5f + row * 0.78f;
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            {
                mesh.Box(new(side * Width / 2, y, source.Range(-1.4f, 1.2f)), new(0.16f, 0.46f, 0.95f), 0.05f);
                mesh.Box(new(side * source.Range(1.85f, 2.3f), y, -Depth / 2), new(0.9f, 0.46f, 0.16f), 0.05f);
            }
        }
    }
}
