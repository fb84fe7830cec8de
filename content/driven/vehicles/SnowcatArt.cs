namespace GameContent;

/// <summary>A snowcat with wide tracks, a blade in front and a tiller behind.</summary>
internal sealed class SnowcatArt(CarShape car) : CarArt(car)
{
    private static readonly Color Chain = Color.Hex("3B3F52");

    public static readonly CarShape Shape = new()
    {
        Name = "snowcat",
        Length = 4.4f,
        Width = 2.9f,
        Sill = 0.62f,
        Belt = 1.55f,
        Nose = 1.35f,
        Tail = 1.5f,
        Roof = 2.62f,
        WheelRadius = 0.46f,
        WheelWidth = 0.5f,
        FrontAxle = 1.35f,
        RearAxle = -1.35f,
        Screen = 1.05f,
        RoofFront = 0.75f,
        RoofRear = -0.5f,
        RearScreen = -0.75f,
        Paint = Color.Hex("7A35D8"),
        Accent = Palette.Yellow,
        Hub = Palette.Yellow,
        MakeArt = static shape => new SnowcatArt(shape),
    };

    private static readonly Color Hood = Color.Hex("4A1F96");

    protected override void Build(MeshBuilder mesh)
    {
        mesh.Paint(Car.Paint).Box(new(0, 1, -0.1f), new(1.7f, 0.75f, 3.8f), 0.14f);
        mesh.Box(new(0, 1.5f, -1.25f), new(2.2f, 0.3f, 1.5f), 0.08f);
        mesh.Paint(Car.Accent).Box(new(0, 1.38f, 0.1f), new(1.74f, 0.1f, 3.5f), 0.03f);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            AddTrack(mesh, side * 1.2f);
        Vector2[] cabin = [new(-0.85f, 1.4f), new(-0.7f, 2.5f), new(0.7f, 2.5f), new(1.15f, 1.75f), new(1.1f, 1.4f)];
        mesh.Paint(RaceBodies.Glass, 1).Side(1.74f, 0.08f, cabin).Slot = 0;
        mesh.Paint(Car.Paint).Box(new(0, 2.56f, 0), new(1.9f, 0.16f, 1.7f), 0.06f);
        // The cabin is closed at the back, so that the back can't be mistaken for the front.
        mesh.Push()
            .Move(0, 2.08f, -0.83f)
            .Turn(-7.8f, 0, 0)
            .Box(default, new(1.74f, 0.9f, 0.1f), 0.04f)
            .Paint(Palette.White)
            .Box(new(0, 0.02f, -0.07f), new(0.9f, 0.5f, 0.04f), 0.1f)
            .Pop()
            .Paint(Car.Paint);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            foreach (var (low, high) in (ReadOnlySpan<(float, float)>)[(-0.84f, -0.7f), (0.1f, 0.1f), (1.1f, 0.7f)])
                mesh.Beam(new(side * 0.87f, 1.5f, low), new(side * 0.87f, 2.5f, high), 0.12f);
    }

    private static void AddTrack(MeshBuilder mesh, float x)
    {
        mesh.Push().Move(x, 0, 0).Paint(Chain);
        mesh.Side(0.6f, 0.05f, new(-1.75f, 0.1f), new(-2.1f, 0.5f), new(-1.8f, 0.98f), new(1.8f, 0.98f), new(2.1f, 0.5f), new(1.75f, 0.1f));
        mesh.Paint(Palette.Steel);
        for (var i = 0; i < 9; i++)
            mesh.Box(new(0, 1, (i - 4) * 0.42f), new(0.66f, 0.07f, 0.12f));
        mesh.Pop();
    }

    /// <summary>The engine hood with its pipes.</summary>
    public override Mesh Bonnet => Shared("hood", mesh =>
    {
        mesh.Paint(Hood).Box(new(0, 1.75f, -1.35f), new(1.7f, 0.3f, 1.1f), 0.1f).Paint(Palette.Dark);
        for (var i = 0; i < 4; i++)
            mesh.Box(new(0, 1.91f, -1.05f - i * 0.2f), new(1.1f, 0.03f, 0.08f));
        foreach (var x in (ReadOnlySpan<float>)[-0.6f, 0.6f])
            mesh.Paint(Palette.Dark).Rod(new(x, 1.8f, -1.1f), new(x, 2.5f, -1.2f), 0.1f, 8);
    });

    public override Mesh Door(bool left) => Shared(left ? "left door" : "right door", mesh =>
    {
        var x = left ? -0.92f : 0.92f;
        mesh.Paint(Car.Paint).Box(new(x, 1.72f, 0.5f), new(0.08f, 0.56f, 0.95f), 0.03f);
        mesh.Paint(Palette.White).Box(new(x * 1.05f, 1.72f, 0.5f), new(0.04f, 0.2f, 0.2f), 0.015f);
        mesh.Paint(Palette.Dark)
            .Beam(new(x, 2.3f, 0.9f), new(x * 1.4f, 2.35f, 1.1f), 0.05f)
            .Box(new(x * 1.45f, 2.2f, 1.1f), new(0.26f, 0.4f, 0.08f), 0.03f);
    });

    /// <summary>The snow blade, in place of a front bumper. It is low enough for the headlights to shine over it.</summary>
    public override Mesh FrontBumper => Shared("blade", mesh =>
    {
        mesh.Paint(Palette.Dark);
        foreach (var x in (ReadOnlySpan<float>)[-0.6f, 0.6f])
            mesh.Beam(new(x, 0.8f, 1.7f), new(x, 0.6f, Front + 0.35f), 0.14f);
        mesh.Paint(Car.Accent)
            .Side(
                3.1f,
                0.04f,
                new(Front + 0.3f, 0.14f),
                new(Front + 0.2f, 0.42f),
                new(Front + 0.4f, 0.74f),
                new(Front + 0.52f, 0.74f),
                new(Front + 0.34f, 0.42f),
                new(Front + 0.56f, 0.14f)
            );
        for (var i = 0; i < 5; i++)
            mesh.Paint(Palette.Dark).Box(new((i - 2) * 0.62f, 0.64f, Front + 0.46f), new(0.3f, 0.11f, 0.1f));
    });

    /// <summary>The tiller with its comb, which smooths the snow, in place of a rear bumper.</summary>
    public override Mesh RearBumper => Shared("tiller", mesh =>
    {
        mesh.Paint(Palette.Dark).Beam(new(0, 0.9f, Back + 0.4f), new(0, 0.6f, Back - 0.3f), 0.2f);
        mesh.Box(new(0, 0.55f, Back - 0.4f), new(2.8f, 0.34f, 0.4f), 0.1f);
        for (var i = 0; i < 8; i++)
            mesh.Paint(i % 2 == 0 ? Palette.RailRed : Palette.White)
                .Box(new((i - 3.5f) * 0.34f, 0.58f, Back - 0.61f), new(0.34f, 0.2f, 0.04f));
        mesh.Paint(Palette.Dark).Box(new(0, 0.34f, Back - 0.62f), new(2.8f, 0.06f, 0.34f));
    });

    /// <summary>A light bar for working at night, in place of a rear wing.</summary>
    public override Mesh Wing => Shared("light bar", static mesh =>
    {
        mesh.Paint(Palette.Dark).Box(new(0, 2.74f, 0.72f), new(1.7f, 0.1f, 0.14f), 0.03f);
        for (var i = 0; i < 4; i++)
            mesh.Paint(Palette.Dark).Box(new((i - 1.5f) * 0.46f, 2.9f, 0.72f), new(0.34f, 0.26f, 0.22f), 0.05f)
                .Paint(Color.Hex("FFF4D2")).Box(new((i - 1.5f) * 0.46f, 2.9f, 0.84f), new(0.26f, 0.18f, 0.04f));
        mesh.Paint(Palette.ConeOrange)
            .Cylinder(new(-0.6f, 2.64f, -0.5f), 0.14f, 0.26f, 10)
            .Cylinder(new(0.6f, 2.64f, -0.5f), 0.14f, 0.26f, 10);
    });

    public override Mesh HeadLamps => Shared("head lamps", static mesh =>
    {
        mesh.Paint(Color.Hex("FFF4D2"));
        foreach (var x in (ReadOnlySpan<float>)[-0.6f, 0.6f])
            mesh.Push().Move(x, 1.16f, 1.8f).Turn(90, 0, 0).Cylinder(Vector3.Zero, 0.19f, 0.08f, 10).Pop();
    });

    public override Mesh TailLamps => Shared("tail lamps", static mesh =>
    {
        mesh.Paint(Color.Hex("C01020"));
        foreach (var x in (ReadOnlySpan<float>)[-0.9f, 0.9f])
            mesh.Box(new(x, 1.48f, -2.03f), new(0.42f, 0.26f, 0.08f), 0.03f);
    });
}
