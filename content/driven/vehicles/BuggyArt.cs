namespace GameContent;

/// <summary>A dune buggy: a frame of tubes, an open engine and wide tyres.</summary>
internal sealed class BuggyArt(CarShape car) : CarArt(car)
{
    private static readonly Color Seat = Color.Hex("5A3A2C");

    public static readonly CarShape Shape = new()
    {
        Name = "buggy",
        Length = 3.9f,
        Width = 2.5f,
        Sill = 0.52f,
        Belt = 1.08f,
        Nose = 0.95f,
        Tail = 1.2f,
        Roof = 2,
        WheelRadius = 0.6f,
        WheelWidth = 0.6f,
        FrontAxle = 1.35f,
        RearAxle = -1.25f,
        Screen = 0.6f,
        RoofFront = 0.35f,
        RoofRear = -0.45f,
        RearScreen = -0.8f,
        Paint = Palette.CarRed,
        Accent = Palette.White,
        Hub = Palette.Yellow,
        Open = true,
        MakeArt = static shape => new BuggyArt(shape),
    };

    protected override void Build(MeshBuilder mesh)
    {
        mesh.Paint(Car.Paint)
            .Side(
                1.15f,
                0.1f,
                new(-1.6f, 0.55f),
                new(-1.6f, 0.9f),
                new(-0.7f, 1),
                new(0.5f, 1),
                new(1.5f, 0.9f),
                new(1.95f, 0.7f),
                new(1.9f, 0.5f)
            );
        mesh.Paint(Palette.Dark).Box(new(0, 1, -0.15f), new(1, 0.06f, 1.2f));
        mesh.Paint(Seat);
        foreach (var x in (ReadOnlySpan<float>)[-0.5f, 0.5f])
            mesh.Box(new(x * 0.6f, 1.28f, -0.62f), new(0.44f, 0.7f, 0.14f), 0.05f);
        AddEngine(mesh);
        AddCage(mesh);
        foreach (var z in (ReadOnlySpan<float>)[Car.FrontAxle, Car.RearAxle])
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                mesh.Paint(Palette.Dark).Rod(new(side * 0.4f, 0.68f, z), new(side * 1, 0.6f, z), 0.07f, 6)
                    .Paint(Palette.Yellow).Rod(new(side * 0.85f, 0.65f, z), new(side * 0.5f, 1.25f, z * 0.8f), 0.08f, 6);
        // Add a pane of glass. Every vehicle is drawn with two materials, the second of which is glass, and its mesh must use both.
        mesh.Paint(RaceBodies.Glass, 1).Box(new(0, 1.12f, 0.62f), new(0.9f, 0.14f, 0.04f)).Slot = 0;
    }

    private static void AddEngine(MeshBuilder mesh)
    {
        mesh.Paint(Palette.Steel).Box(new(0, 1.05f, -1.35f), new(0.7f, 0.5f, 0.7f), 0.08f);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            mesh.Paint(Palette.RailRed).Box(new(side * 0.4f, 1.18f, -1.35f), new(0.26f, 0.2f, 0.66f), 0.05f)
                .Paint(Palette.Steel).Rod(new(side * 0.4f, 1.1f, -1.6f), new(side * 0.55f, 1.55f, -2), 0.09f, 7);
        mesh.Paint(Palette.Gold).Cylinder(new(0, 1.3f, -1.35f), 0.2f, 0.2f, 10);
    }

    private void AddCage(MeshBuilder mesh)
    {
        mesh.Paint(Car.Accent);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            Vector3[] bar =
            [
                new(side * 0.55f, 0.95f, 1.4f),
                new(side * 0.62f, 1.1f, 0.75f),
                new(side * 0.56f, 2, 0.3f),
                new(side * 0.56f, 2.04f, -0.75f),
                new(side * 0.5f, 1, -1.75f),
            ];
            for (var i = 0; i + 1 < bar.Length; i++)
                mesh.Rod(bar[i], bar[i + 1], 0.055f, 7);
            mesh.Rod(bar[3], new(side * 0.62f, 0.95f, -0.7f), 0.05f, 6);
        }
        foreach (var (y, z) in (ReadOnlySpan<(float, float)>)[(2, 0.3f), (2.04f, -0.75f), (1, -1.75f)])
            mesh.Rod(new(-0.56f, y, z), new(0.56f, y, z), 0.055f, 7);
    }

    /// <summary>The buggy's nose with the start number, in place of a bonnet.</summary>
    public override Mesh Bonnet => Shared("nose", mesh =>
    {
        mesh.Push().Move(0, 0.98f, 1.2f).Turn(9, 0, 0);
        mesh.Paint(Car.Paint)
            .Box(Vector3.Zero, new(1.2f, 0.12f, 1), 0.05f)
            .Paint(Palette.White)
            .Cylinder(new(0, 0.05f, 0), 0.34f, 0.03f, 14);
        mesh.Paint(Palette.Dark).Box(new(0, 0.09f, 0), new(0.1f, 0.02f, 0.42f)).Pop();
    });

    /// <summary>A fuel can in place of a door.</summary>
    public override Mesh Door(bool left) => Shared(left ? "left can" : "right can", mesh =>
    {
        var x = left ? -0.76f : 0.76f;
        mesh.Paint(left ? Palette.RailRed : Palette.Yellow).Box(new(x, 0.98f, -0.2f), new(0.26f, 0.5f, 0.62f), 0.05f);
        mesh.Paint(Palette.Dark)
            .Box(new(x, 1.26f, -0.05f), new(0.1f, 0.08f, 0.14f), 0.02f)
            .Box(new(x, 0.98f, -0.2f), new(0.28f, 0.07f, 0.64f));
    });

    public override Mesh FrontBumper => Shared("front bars", mesh =>
    {
        mesh.Paint(Car.Accent);
        foreach (var y in (ReadOnlySpan<float>)[0.55f, 0.85f])
            mesh.Rod(new(-0.6f, y, Front + 0.12f), new(0.6f, y, Front + 0.12f), 0.06f, 7);
        foreach (var x in (ReadOnlySpan<float>)[-0.6f, 0.6f])
            mesh.Rod(new(x, 0.5f, Front + 0.12f), new(x, 0.95f, Front + 0.12f), 0.06f, 7)
                .Rod(new(x, 0.7f, Front + 0.12f), new(x * 0.8f, 0.7f, 1.6f), 0.05f, 6);
    });

    public override Mesh RearBumper => Shared("rear bars", mesh =>
    {
        mesh.Paint(Car.Accent).Rod(new(-0.6f, 0.75f, Back - 0.1f), new(0.6f, 0.75f, Back - 0.1f), 0.06f, 7);
        foreach (var x in (ReadOnlySpan<float>)[-0.45f, 0.45f])
            mesh.Rod(new(x, 0.75f, Back - 0.1f), new(x, 0.8f, -1.5f), 0.05f, 6);
    });

    /// <summary>A roof with a wing behind it, a spare wheel, and a flag that is visible over dunes.</summary>
    public override Mesh Wing => Shared("spare wheel", mesh =>
    {
        mesh.Paint(Car.Paint).Box(new(0, 2.07f, -0.22f), new(1.36f, 0.08f, 1.2f), 0.03f);
        mesh.Push().Move(0, 1.78f, -1.95f).Turn(-12, 0, 0).Box(default, new(2.2f, 0.09f, 0.62f), 0.03f);
        mesh.Paint(Palette.White).Box(new(0, 0.03f, 0), new(0.5f, 0.08f, 0.64f), 0.02f);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            mesh.Paint(Palette.Yellow).Box(new(side * 1.12f, 0.04f, 0), new(0.08f, 0.42f, 0.74f), 0.03f);
        mesh.Pop().Paint(Palette.White);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            mesh.Rod(new(side * 0.5f, 1.05f, -1.7f), new(side * 0.6f, 1.76f, -1.9f), 0.05f, 6);
        mesh.Paint(Palette.Tyre)
            .Cylinder(new(0, 2.06f, -0.25f), 0.46f, 0.28f, 14)
            .Paint(Palette.Yellow)
            .Cylinder(new(0, 2.08f, -0.25f), 0.2f, 0.3f, 8);
        mesh.Paint(Palette.White).Rod(new(0.5f, 1.1f, -1.7f), new(0.56f, 3.5f, -2.1f), 0.03f, 5);
        mesh.Paint(Palette.ConeOrange)
            .Quad(new(0.56f, 3.5f, -2.1f), new(0.6f, 3.3f, -2.8f), new(0.56f, 3, -2), new(0.56f, 3, -2))
            .Quad(new(0.56f, 3, -2), new(0.6f, 3.3f, -2.8f), new(0.56f, 3.5f, -2.1f), new(0.56f, 3.5f, -2.1f));
    });

    public override Mesh HeadLamps => Shared("head lamps", static mesh =>
    {
        mesh.Paint(Color.Hex("FFF4D2"));
        foreach (var x in (ReadOnlySpan<float>)[-0.4f, 0.4f])
            mesh.Push().Move(x, 1.12f, 1.62f).Turn(90, 0, 0).Cylinder(Vector3.Zero, 0.17f, 0.16f, 12).Pop();
    });

    public override Mesh TailLamps => Shared("tail lamps", static mesh =>
    {
        mesh.Paint(Color.Hex("C01020"));
        foreach (var x in (ReadOnlySpan<float>)[-0.5f, 0.5f])
            mesh.Box(new(x, 0.98f, -1.82f), new(0.2f, 0.14f, 0.08f), 0.03f);
    });
}
