namespace GameContent;

/// <summary>A tanker with eight wheels and a red tank.</summary>
internal sealed class HaulerArt(CarShape car) : CarArt(car)
{
    public static readonly CarShape Shape = new()
    {
        Name = "hauler",
        Length = 6.2f,
        Width = 2.6f,
        Sill = 0.7f,
        Belt = 1.7f,
        Nose = 1.5f,
        Tail = 1.7f,
        Roof = 2.9f,
        WheelRadius = 0.56f,
        WheelWidth = 0.5f,
        FrontAxle = 2.2f,
        RearAxle = -2.3f,
        Screen = 2.5f,
        RoofFront = 2.3f,
        RoofRear = 1,
        RearScreen = 0.9f,
        Paint = Color.Hex("1FA8E8"),
        Accent = Palette.Yellow,
        Hub = Palette.Yellow,
        Spoiler = false,
        MakeArt = static shape => new HaulerArt(shape),
    };

    private static readonly Color Tank = Color.Hex("F0402E");

    /// <summary>Height of the tank's middle above the ground, in metres.</summary>
    private const float TankAt = 1.95f;

    /// <summary>Radius of the tank, in metres.</summary>
    private const float TankRadius = 0.98f;

    /// <summary>Number of lamps around the end of the tank. At night they show how large the truck is.</summary>
    private const int EndLamps = 8;

    protected override void Build(MeshBuilder mesh)
    {
        mesh.Paint(Palette.Dark).Box(new(0, 0.85f, -0.2f), new(1.5f, 0.4f, 5.8f), 0.08f);
        mesh.Paint(Car.Paint).Side(2.4f, 0.14f, new(1, 0.8f), new(1, 2.85f), new(2.5f, 2.85f), new(2.95f, 1.8f), new(3.05f, 0.8f));
        mesh.Paint(RaceBodies.Glass, 1).Push().Move(0, 2.35f, 2.76f).Turn(-23, 0, 0).Box(Vector3.Zero, new(2.1f, 0.8f, 0.08f), 0.03f).Pop();
        // Add a grille behind the parts that the truck can lose in a crash.
        mesh.Paint(Palette.White, 0)
            .Box(new(0, 1.78f, 2.97f), new(2.42f, 0.16f, 0.1f), 0.03f)
            .Paint(Palette.Dark)
            .Box(new(0, 1.3f, 3.02f), new(1.34f, 0.62f, 0.1f), 0.04f)
            .Paint(Palette.Steel);
        for (var i = 0; i < 3; i++)
            mesh.Box(new(0, 1.12f + i * 0.18f, 3.07f), new(1.2f, 0.07f, 0.05f), 0.02f);
        mesh.Paint(Car.Accent).Box(new(0, 0.76f, 3.08f), new(2.44f, 0.26f, 0.14f), 0.04f).Paint(RaceBodies.Glass, 1);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            mesh.Box(new(side * 1.21f, 2.3f, 1.9f), new(0.05f, 0.66f, 0.9f), 0.02f);
        mesh.Paint(Tank, 0).Rod(new(0, TankAt, -2.9f), new(0, TankAt, 0.7f), TankRadius, 16);
        foreach (
            var (z, half, color) in (ReadOnlySpan<(float, float, Color)>)
                [(-2.72f, 0.1f, Car.Accent), (-1.1f, 0.42f, Palette.White), (0.4f, 0.1f, Car.Accent)]
        )
            mesh.Paint(color).Rod(new(0, TankAt, z - half), new(0, TankAt, z + half), TankRadius + 0.03f, 16);
        // Add round signs with a drop of petrol at the back and on both sides.
        AddSign(mesh, new(0, TankAt, -2.9f), 0, 0.72f);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            AddSign(mesh, new(side * (TankRadius + 0.02f), TankAt + 0.1f, -1.1f), side * -90, 0.4f);
        mesh.Paint(Palette.Steel).Box(new(0, TankAt + TankRadius + 0.02f, -1.1f), new(0.5f, 0.14f, 3), 0.04f);
        foreach (var z in (ReadOnlySpan<float>)[-2, -0.4f])
            mesh.Paint(Palette.Dark).Cylinder(new(0, TankAt + TankRadius, z), 0.26f, 0.2f, 10);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            mesh.Paint(Palette.Steel).Rod(new(side * 1.05f, 1.2f, 0.85f), new(side * 1.05f, 3.5f, 0.85f), 0.1f, 8);
            // These extra wheels are only for show. The truck's other wheels carry it.
            foreach (var z in (ReadOnlySpan<float>)[0.85f, -1])
                mesh.Push()
                    .Move(side * Car.Wheel(left: false, front: true).X, Car.WheelRadius + 0.04f, z)
                    .Turn(0, side < 0 ? 180 : 0, 0)
                    .Add(Wheel)
                    .Pop();
        }
    }

    private static void AddSign(MeshBuilder mesh, Vector3 at, float turn, float size)
    {
        mesh.Push()
            .Move(at)
            .Turn(0, turn, 0)
            .Push()
            .Turn(-90, 0, 0)
            .Paint(Palette.White)
            .Cylinder(default, size, 0.05f, 16)
            .Paint(Palette.Yellow)
            .Cylinder(new(0, 0.05f, 0), size * 0.88f, 0.02f, 16)
            .Pop();
        mesh.Paint(Tank).Push().Move(0, size * -0.1f, -0.09f).Scale(size * 0.5f, size * 0.5f, 1).Plate(GiantPump.Drop, 0.04f).Pop().Pop();
    }

    /// <summary>Signal horns on the roof, in place of a bonnet.</summary>
    public override Mesh Bonnet =>
        Shared(
            "horns",
            static mesh =>
                mesh.Paint(Palette.Gold)
                    .Rod(new(-0.35f, 3, 1.5f), new(-0.35f, 3, 2.4f), 0.07f, 8, 0.14f)
                    .Rod(new(0.35f, 3, 1.5f), new(0.35f, 3, 2.4f), 0.07f, 8, 0.14f)
        );

    public override Mesh Door(bool left) => Shared(left ? "left door" : "right door", mesh =>
        mesh.Paint(Car.Accent).Box(new(left ? -1.23f : 1.23f, 1.4f, 1.9f), new(0.06f, 0.9f, 1), 0.02f));

    public override Mesh FrontBumper =>
        Shared(
            "front bumper",
            mesh =>
                mesh.Paint(Palette.Steel)
                    .Box(new(0, 0.8f, Front + 0.05f), new(2.6f, 0.5f, 0.3f), 0.1f)
                    .Paint(Palette.Dark)
                    .Box(new(0, 1.35f, Front), new(1.4f, 0.5f, 0.1f), 0.03f)
        );

    public override Mesh RearBumper =>
        Shared("rear bumper", mesh => mesh.Paint(Palette.RailRed).Box(new(0, 0.85f, Back), new(2.4f, 0.3f, 0.2f), 0.05f));

    public override Mesh HeadLamps =>
        Shared(
            "head lamps",
            mesh =>
                mesh.Paint(Color.Hex("FFF4D2"))
                    .Box(new(-0.95f, 1.2f, Front - 0.02f), new(0.4f, 0.3f, 0.1f), 0.04f)
                    .Box(new(0.95f, 1.2f, Front - 0.02f), new(0.4f, 0.3f, 0.1f), 0.04f)
        );

    public override Mesh TailLamps => Shared("tail lamps", mesh =>
    {
        mesh.Paint(Color.Hex("C01020"));
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            mesh.Box(new(side * 0.9f, 0.9f, Back - 0.12f), new(0.5f, 0.22f, 0.08f), 0.03f);
        for (var i = 0; i < EndLamps; i++)
        {
            var (sin, cos) = MathF.SinCos((i + 0.5f) * MathF.Tau / EndLamps);
            mesh.Box(new(sin * 0.87f, TankAt + cos * 0.87f, -2.92f), new(0.13f, 0.13f, 0.08f), 0.03f);
        }
    });
}
