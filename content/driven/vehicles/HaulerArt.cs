namespace GameContent;

/// <summary>Eight wheels and a silver tank.</summary>
internal sealed class HaulerArt(CarShape car) : CarArt(car)
{
    public static readonly CarShape Shape = new()
    {
        Name = "hauler", Length = 6.2f, Width = 2.6f, Sill = 0.7f, Belt = 1.7f, Nose = 1.5f, Tail = 1.7f, Roof = 2.9f, WheelRadius = 0.56f, WheelWidth = 0.5f,
        FrontAxle = 2.2f, RearAxle = -2.3f, Screen = 2.5f, RoofFront = 2.3f, RoofRear = 1, RearScreen = 0.9f,
        Paint = Color.Hex("1FA8E8"), Accent = Palette.Yellow, Hub = Palette.Yellow, Spoiler = false, MakeArt = static shape => new HaulerArt(shape),
    };

    protected override void Build(MeshBuilder mesh)
    {
        mesh.Paint(Palette.Dark).Box(new(0, 0.85f, -0.2f), new(1.5f, 0.4f, 5.8f), 0.08f);
        mesh.Paint(Car.Paint).Side(2.4f, 0.14f, new(1, 0.8f), new(1, 2.85f), new(2.5f, 2.85f), new(2.95f, 1.8f), new(3.05f, 0.8f));
        mesh.Paint(RaceBodies.Glass, 1).Push().Move(0, 2.35f, 2.76f).Turn(-23, 0, 0).Box(Vector3.Zero, new(2.1f, 0.8f, 0.08f), 0.03f).Pop();
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            mesh.Box(new(side * 1.21f, 2.3f, 1.9f), new(0.05f, 0.66f, 0.9f), 0.02f);
        mesh.Paint(Palette.Steel, 0).Rod(new(0, 1.95f, -2.9f), new(0, 1.95f, 0.7f), 0.98f, 16);
        foreach (var z in (ReadOnlySpan<float>)[-2.3f, -1.1f, 0.2f])
            mesh.Paint(Car.Accent).Rod(new(0, 1.95f, z - 0.12f), new(0, 1.95f, z + 0.12f), 1.01f, 16);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            mesh.Paint(Palette.Steel).Rod(new(side * 1.05f, 1.2f, 0.85f), new(side * 1.05f, 3.5f, 0.85f), 0.1f, 8);
            // These wheels are carried by the others.
            foreach (var z in (ReadOnlySpan<float>)[0.85f, -1])
                mesh.Push().Move(side * Car.Wheel(left: false, front: true).X, Car.WheelRadius + 0.04f, z).Turn(0, side < 0 ? 180 : 0, 0).Add(Wheel).Pop();
        }
    }

    /// <summary>Horns.</summary>
    public override Mesh Bonnet => Shared("horns", static mesh => mesh.Paint(Palette.Gold).Rod(new(-0.35f, 3, 1.5f), new(-0.35f, 3, 2.4f), 0.07f, 8, 0.14f).Rod(new(0.35f, 3, 1.5f), new(0.35f, 3, 2.4f), 0.07f, 8, 0.14f));

    public override Mesh Door(bool left) => Shared(left ? "left door" : "right door", mesh =>
        mesh.Paint(Car.Accent).Box(new(left ? -1.23f : 1.23f, 1.4f, 1.9f), new(0.06f, 0.9f, 1), 0.02f));

    public override Mesh FrontBumper => Shared("front bumper", mesh => mesh.Paint(Palette.Steel).Box(new(0, 0.8f, Front + 0.05f), new(2.6f, 0.5f, 0.3f), 0.1f).Paint(Palette.Dark).Box(new(0, 1.35f, Front), new(1.4f, 0.5f, 0.1f), 0.03f));

    public override Mesh RearBumper => Shared("rear bumper", mesh => mesh.Paint(Palette.RailRed).Box(new(0, 0.85f, Back), new(2.4f, 0.3f, 0.2f), 0.05f));

    public override Mesh HeadLamps => Shared("head lamps", mesh => mesh.Paint(Color.Hex("FFF4D2")).Box(new(-0.95f, 1.2f, Front - 0.02f), new(0.4f, 0.3f, 0.1f), 0.04f).Box(new(0.95f, 1.2f, Front - 0.02f), new(0.4f, 0.3f, 0.1f), 0.04f));

    public override Mesh TailLamps => Shared("tail lamps", mesh => mesh.Paint(Color.Hex("C01020")).Box(new(-0.9f, 1.1f, Back - 0.02f), new(0.4f, 0.2f, 0.08f), 0.03f).Box(new(0.9f, 1.1f, Back - 0.02f), new(0.4f, 0.2f, 0.08f), 0.03f));
}
