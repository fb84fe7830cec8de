namespace GameContent;

internal sealed class SchoolBusArt(CarShape car) : CarArt(car)
{
    private static readonly Color Yellow = Color.Hex("FFB81C");

    public static readonly CarShape Shape = new()
    {
        Name = "school bus",
        Length = 5.6f,
        Width = 2.4f,
        Sill = 0.6f,
        Belt = 1.6f,
        Nose = 1.5f,
        Tail = 1.6f,
        Roof = 2.8f,
        WheelRadius = 0.54f,
        WheelWidth = 0.44f,
        FrontAxle = 1.95f,
        RearAxle = -1.6f,
        Screen = 1.45f,
        RoofFront = 1.2f,
        RoofRear = -2.6f,
        RearScreen = -2.7f,
        Paint = Yellow,
        Accent = Palette.Dark,
        Hub = Palette.White,
        MakeArt = static shape => new SchoolBusArt(shape),
    };

    protected override void Build(MeshBuilder mesh)
    {
        mesh.Paint(Yellow).Side(2.2f, 0.14f, new(-2.75f, 0.75f), new(-2.75f, 2.78f), new(1.25f, 2.78f), new(1.5f, 1.6f), new(1.5f, 0.75f));
        mesh.Side(1.9f, 0.12f, new(1.4f, 0.72f), new(1.4f, 1.62f), new(2.6f, 1.46f), new(2.72f, 0.72f));
        mesh.Paint(Palette.White).Box(new(0, 2.8f, -0.8f), new(1.7f, 0.08f, 3.7f), 0.03f);
        mesh.Paint(Palette.Dark)
            .Box(new(0, 1.48f, -0.65f), new(2.26f, 0.1f, 4.1f))
            .Box(new(0, 1.05f, -0.65f), new(2.26f, 0.1f, 4.1f))
            .Box(new(0, 0.72f, 0), new(1.5f, 0.3f, 4.9f), 0.06f);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            mesh.Paint(RaceBodies.Glass, 1);
            for (var i = 0; i < 5; i++)
                mesh.Box(new(side * 1.1f, 2.12f, -2.3f + i * 0.74f), new(0.06f, 0.66f, 0.58f), 0.03f);
            mesh.Slot = 0;
            foreach (var z in (ReadOnlySpan<float>)[Car.FrontAxle, Car.RearAxle])
                mesh.Paint(Palette.Dark)
                    .Push()
                    .Move(side * (z > 0 ? 0.96f : 1.09f), Car.WheelRadius + 0.06f, z)
                    .Turn(0, 0, 90)
                    .Cylinder(new(0, -0.05f, 0), 0.68f, 0.1f, 14)
                    .Pop();
        }
        mesh.Paint(RaceBodies.Glass, 1)
            .Push()
            .Move(0, 2.16f, 1.42f)
            .Turn(-12, 0, 0)
            .Box(Vector3.Zero, new(1.9f, 0.86f, 0.08f), 0.03f)
            .Pop()
            .Box(new(0, 2.1f, -2.77f), new(1.2f, 0.7f, 0.06f), 0.03f)
            .Slot = 0;
        // Red and amber warning lamps.
        foreach (
            var (x, color) in (ReadOnlySpan<(float, Color)>)
                [(-0.85f, Palette.RailRed), (-0.5f, Palette.ConeOrange), (0.5f, Palette.ConeOrange), (0.85f, Palette.RailRed)]
        )
            foreach (var z in (ReadOnlySpan<float>)[1.3f, -2.78f])
                mesh.Paint(color).Box(new(x, 2.68f, z), new(0.24f, 0.2f, 0.12f), 0.05f);
    }

    public override Mesh Bonnet =>
        Shared(
            "bonnet",
            static mesh =>
                mesh.Push()
                    .Move(0, 1.62f, 2)
                    .Turn(7.5f, 0, 0)
                    .Paint(Yellow)
                    .Box(Vector3.Zero, new(1.6f, 0.1f, 1.1f), 0.04f)
                    .Paint(Palette.Dark)
                    .Box(new(0, 0.05f, 0), new(0.2f, 0.03f, 1))
                    .Pop()
        );

    /// <summary>The bus's stop sign for the left side, and its door for the right side.</summary>
    public override Mesh Door(bool left) => Shared(left ? "stop sign" : "door", mesh =>
    {
        if (left)
            mesh.Paint(Palette.Steel)
                .Box(new(-1.35f, 1.75f, 0.95f), new(0.5f, 0.06f, 0.06f))
                .Paint(Palette.RailRed)
                .Push()
                .Move(-1.75f, 1.75f, 0.95f)
                .Turn(90, 22.5f, 0)
                .Cylinder(new(0, -0.04f, 0), 0.36f, 0.08f, 8)
                .Paint(Palette.White)
                .Cylinder(new(0, -0.05f, 0), 0.22f, 0.1f, 8)
                .Pop();
        else
            mesh.Paint(Palette.Dark)
                .Box(new(1.12f, 1.6f, 1.02f), new(0.07f, 1.6f, 0.62f), 0.02f)
                .Paint(Color.Hex("8FD3F2"))
                .Box(new(1.14f, 1.75f, 0.88f), new(0.07f, 1, 0.22f))
                .Box(new(1.14f, 1.75f, 1.16f), new(0.07f, 1, 0.22f));
    });

    public override Mesh FrontBumper => Shared("front bumper", mesh =>
    {
        mesh.Paint(Palette.Dark)
            .Box(new(0, 0.66f, Front + 0.06f), new(2.2f, 0.3f, 0.24f), 0.06f)
            .Paint(Palette.Steel)
            .Box(new(0, 1.06f, Front - 0.03f), new(1, 0.5f, 0.1f), 0.04f);
        for (var i = 0; i < 4; i++)
            mesh.Paint(Palette.Dark).Box(new(0, 0.9f + i * 0.11f, Front + 0.03f), new(0.9f, 0.04f, 0.02f));
    });

    public override Mesh RearBumper =>
        Shared(
            "rear bumper",
            mesh =>
                mesh.Paint(Palette.Dark)
                    .Box(new(0, 0.7f, Back - 0.04f), new(2.2f, 0.3f, 0.24f), 0.06f)
                    .Paint(Palette.RailRed)
                    .Box(new(0, 1.25f, Back + 0.03f), new(1, 0.9f, 0.06f), 0.02f)
        );

    /// <summary>School bags that were forgotten on the roof, in place of a rear wing.</summary>
    public override Mesh Wing => Shared("satchels", static mesh =>
    {
        foreach (
            var (x, z, color) in (ReadOnlySpan<(float, float, Color)>)
                [(-0.45f, -0.4f, Palette.SteelBlue), (0.4f, -1.1f, Palette.Pink), (-0.3f, -1.8f, Palette.Green)]
        )
            mesh.Paint(color)
                .Box(new(x, 3.04f, z), new(0.6f, 0.4f, 0.5f), 0.12f)
                .Paint(Palette.Yellow)
                .Box(new(x, 3.04f, z - 0.26f), new(0.36f, 0.2f, 0.06f), 0.02f);
    });

    public override Mesh HeadLamps => Shared("head lamps", mesh =>
    {
        mesh.Paint(Color.Hex("FFF4D2"));
        foreach (var x in (ReadOnlySpan<float>)[-0.74f, 0.74f])
            mesh.Push().Move(x, 1.12f, Front - 0.08f).Turn(90, 0, 0).Cylinder(Vector3.Zero, 0.17f, 0.1f, 12).Pop();
    });

    public override Mesh TailLamps => Shared("tail lamps", mesh =>
    {
        mesh.Paint(Color.Hex("C01020"));
        foreach (var x in (ReadOnlySpan<float>)[-0.9f, 0.9f])
            mesh.Box(new(x, 1.2f, Back + 0.03f), new(0.24f, 0.3f, 0.06f), 0.03f);
    });
}
