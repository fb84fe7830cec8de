namespace GameContent;

/// <summary>An airport fire engine: high, square and red, with a ladder and a nozzle.</summary>
internal sealed class FireEngineArt(CarShape car) : CarArt(car)
{
    private static readonly Color Chrome = Color.Hex("D9DEE8");
    private static readonly Color Blue = Color.Hex("2A6BFF");

    public static readonly CarShape Shape = new()
    {
        Name = "fire engine",
        Length = 5.4f,
        Width = 2.5f,
        Sill = 0.6f,
        Belt = 1.7f,
        Nose = 1.3f,
        Tail = 1.6f,
        Roof = 2.7f,
        WheelRadius = 0.58f,
        WheelWidth = 0.5f,
        FrontAxle = 1.7f,
        RearAxle = -1.5f,
        Screen = 2.3f,
        RoofFront = 2,
        RoofRear = 0.6f,
        RearScreen = 0.4f,
        Paint = Color.Hex("EC2A2E"),
        Accent = Palette.White,
        Hub = Palette.Yellow,
        MakeArt = static shape => new FireEngineArt(shape),
    };

    protected override void Build(MeshBuilder mesh)
    {
        // Place the body above the wheels, with dark arches around them.
        mesh.Paint(Car.Paint).Side(2.3f, 0.1f, new(-2.6f, 0.95f), new(-2.6f, 2.5f), new(0.7f, 2.5f), new(0.7f, 0.95f));
        mesh.Side(2.34f, 0.12f, new(0.75f, 0.75f), new(0.75f, 2.62f), new(2.1f, 2.62f), new(2.6f, 1.75f), new(2.66f, 0.75f));
        mesh.Paint(Palette.Dark).Box(new(0, 0.8f, -0.2f), new(1.5f, 0.4f, 5), 0.08f);
        mesh.Paint(Car.Accent).Box(new(0, 1.42f, -0.95f), new(2.34f, 0.26f, 3.34f)).Box(new(0, 1.42f, 1.7f), new(2.38f, 0.26f, 1.86f));
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            // Shutters over the compartments for hoses.
            for (var i = 0; i < 3; i++)
            {
                mesh.Paint(Chrome)
                    .Box(new(side * 1.16f, 2, -2.05f + i * 1.05f), new(0.05f, 0.78f, 0.92f), 0.015f)
                    .Paint(Color.Hex("A9B0C0"));
                for (var j = 0; j < 4; j++)
                    mesh.Box(new(side * 1.19f, 1.74f + j * 0.18f, -2.05f + i * 1.05f), new(0.03f, 0.03f, 0.88f));
            }
            mesh.Paint(RaceBodies.Glass, 1).Box(new(side * 1.18f, 2.14f, 1.5f), new(0.05f, 0.62f, 0.95f), 0.02f).Slot = 0;
            foreach (var z in (ReadOnlySpan<float>)[Car.FrontAxle, Car.RearAxle])
                mesh.Paint(Palette.Dark)
                    .Push()
                    .Move(side * 1.14f, Car.WheelRadius + 0.05f, z)
                    .Turn(0, 0, 90)
                    .Cylinder(new(0, -0.05f, 0), 0.74f, 0.1f, 14)
                    .Pop();
        }
        mesh.Paint(RaceBodies.Glass, 1)
            .Push()
            .Move(0, 2.2f, 2.36f)
            .Turn(-29.9f, 0, 0)
            .Box(Vector3.Zero, new(2.1f, 0.86f, 0.08f), 0.03f)
            .Pop()
            .Slot = 0;
        mesh.Paint(Blue);
        foreach (var x in (ReadOnlySpan<float>)[-0.7f, 0.7f])
            mesh.Box(new(x, 2.76f, 1.8f), new(0.6f, 0.24f, 0.34f), 0.08f);
    }

    /// <summary>The water nozzle on the roof, in place of a bonnet.</summary>
    public override Mesh Bonnet =>
        Shared(
            "nozzle",
            static mesh =>
                mesh.Paint(Palette.Yellow)
                    .Cylinder(new(0, 2.6f, 1.1f), 0.26f, 0.34f, 10)
                    .Rod(new(0, 3, 0.9f), new(0, 3.2f, 2.3f), 0.15f, 8, 0.09f)
                    .Paint(Chrome)
                    .Rod(new(0, 3.18f, 2.2f), new(0, 3.22f, 2.5f), 0.14f, 8)
        );

    /// <summary>A door of the cab.</summary>
    public override Mesh Door(bool left) => Shared(left ? "left door" : "right door", mesh =>
    {
        var x = left ? -1.2f : 1.2f;
        mesh.Paint(Car.Paint)
            .Box(new(x, 1.2f, 1.5f), new(0.06f, 0.8f, 1), 0.02f)
            .Paint(Car.Accent)
            .Box(new(x * 1.01f, 1.42f, 1.5f), new(0.06f, 0.26f, 1));
        mesh.Paint(Palette.Dark)
            .Beam(new(x, 2.4f, 2.1f), new(x * 1.25f, 2.35f, 2.4f), 0.06f)
            .Box(new(x * 1.28f, 2.15f, 2.42f), new(0.2f, 0.5f, 0.1f), 0.03f);
    });

    public override Mesh FrontBumper => Shared("front bumper", mesh =>
    {
        mesh.Paint(Chrome).Box(new(0, 0.72f, Front + 0.08f), new(2.5f, 0.42f, 0.34f), 0.1f);
        for (var i = 0; i < 6; i++)
            mesh.Paint(i % 2 == 0 ? Palette.RailRed : Palette.White)
                .Box(new((i - 2.5f) * 0.4f, 0.72f, Front + 0.26f), new(0.4f, 0.2f, 0.02f));
    });

    /// <summary>A hose on a reel, in place of a rear bumper.</summary>
    public override Mesh RearBumper => Shared("reel", mesh =>
    {
        mesh.Paint(Chrome).Box(new(0, 0.75f, Back - 0.05f), new(2.3f, 0.3f, 0.3f), 0.08f);
        mesh.Paint(Palette.RailRed).Rod(new(-0.5f, 1.3f, Back - 0.25f), new(0.5f, 1.3f, Back - 0.25f), 0.36f, 12).Paint(Palette.Yellow);
        foreach (var x in (ReadOnlySpan<float>)[-0.56f, 0.56f])
            mesh.Rod(new(x - 0.04f, 1.3f, Back - 0.25f), new(x + 0.04f, 1.3f, Back - 0.25f), 0.46f, 14);
    });

    /// <summary>The ladder on the roof, in place of a rear wing.</summary>
    public override Mesh Wing => Shared("ladder", static mesh =>
    {
        mesh.Paint(Chrome);
        foreach (var x in (ReadOnlySpan<float>)[-0.42f, 0.42f])
            mesh.Beam(new(x, 2.78f, 0.9f), new(x, 3.1f, -3.1f), 0.1f, 0.18f);
        for (var i = 0; i < 11; i++)
            mesh.Rod(new(-0.42f, 2.8f + i * 0.03f, 0.6f - i * 0.36f), new(0.42f, 2.8f + i * 0.03f, 0.6f - i * 0.36f), 0.05f, 5);
        mesh.Paint(Palette.RailRed).Cylinder(new(0, 2.5f, -1.2f), 0.5f, 0.26f, 12);
    });

    public override Mesh HeadLamps => Shared("head lamps", mesh =>
    {
        mesh.Paint(Color.Hex("FFF4D2"));
        foreach (var x in (ReadOnlySpan<float>)[-0.8f, 0.8f])
            mesh.Box(new(x, 1.14f, Front - 0.02f), new(0.5f, 0.24f, 0.1f), 0.04f);
    });

    public override Mesh TailLamps => Shared("tail lamps", mesh =>
    {
        mesh.Paint(Color.Hex("C01020"));
        foreach (var x in (ReadOnlySpan<float>)[-0.95f, 0.95f])
            mesh.Box(new(x, 1.05f, Back + 0.07f), new(0.24f, 0.4f, 0.08f), 0.03f);
    });
}
