using static Game.TrainGameManager;

namespace GameContent;

/// <summary>A steam engine that has left the rails for good.</summary>
internal sealed class LocomotiveArt(CarShape car) : CarArt(car)
{
    public static readonly CarShape Shape = new()
    {
        Name = "locomotive", Length = 4.5f, Width = 2, Sill = 0.5f, Belt = 1.45f, Nose = 1.5f, Tail = 1.4f, Roof = 2.4f, WheelRadius = 0.5f, WheelWidth = 0.34f,
        FrontAxle = 1.35f, RearAxle = -1.35f, Screen = -0.3f, RoofFront = -0.4f, RoofRear = -1.9f, RearScreen = -2,
        Paint = Color.Hex("2466E0"), Accent = Palette.Gold, Hub = Palette.Gold, Spoiler = false, MakeArt = static shape => new LocomotiveArt(shape),
    };

    public static readonly Vector3 Chimney = new(0, 2.65f, 1.36f);

    protected override void Build(MeshBuilder mesh)
    {
        mesh.Push().Move(0, 0.1f, 0).Scale(0.72f, 0.62f, 0.61f).Add(RailcarArt.Body(RailcarType.locomotive).InBlue()).Pop();
        // The second slot, as all vehicles have it.
        mesh.Paint(Color.Hex("2B4A74"), 1).Box(new Vector3(0, 1.9f, -0.56f), new Vector3(1.3f, 0.5f, 0.04f)).Slot = 0;
    }

    /// <summary>A bell.</summary>
    public override Mesh Bonnet => Shared("bell", static mesh =>
    {
        Vector2[] bell = [new(0.2f, 0), new(0.13f, 0.1f), new(0.11f, 0.22f), new(0.02f, 0.28f)];
        mesh.Paint(Palette.Dark).Box(new Vector3(0, 1.92f, 0.95f), new Vector3(0.5f, 0.08f, 0.1f), 0.02f);
        mesh.Push().Move(0, 1.95f, 0.95f).Paint(Palette.Gold).Lathe(bell, 10).Pop();
    });

    /// <summary>A water tank along the boiler.</summary>
    public override Mesh Door(bool left) => Shared(left ? "left tank" : "right tank", mesh =>
    {
        var x = (left ? -1 : 1) * (Half - 0.12f);
        mesh.Paint(Car.Paint).Box(new Vector3(x, 1.2f, 0.25f), new Vector3(0.3f, 0.6f, 1.5f), 0.06f);
        mesh.Paint(Car.Accent).Box(new Vector3(x, 1.38f, 0.25f), new Vector3(0.34f, 0.07f, 1.52f), 0.02f).Box(new Vector3(x, 1.02f, 0.25f), new Vector3(0.34f, 0.07f, 1.52f), 0.02f);
    });

    public override Mesh FrontBumper => Shared("buffers", mesh => Buffers(mesh, Front));

    public override Mesh RearBumper => Shared("rear buffers", mesh => Buffers(mesh, Back));

    private void Buffers(MeshBuilder mesh, float z)
    {
        var way = MathF.Sign(z);
        mesh.Paint(Palette.Dark).Box(new Vector3(0, Car.Sill + 0.22f, z - way * 0.05f), new Vector3(Car.Width * 0.94f, 0.26f, 0.14f), 0.04f);
        foreach (var x in (ReadOnlySpan<float>)[-0.6f, 0.6f])
            mesh.Paint(Palette.Steel).Rod(new Vector3(x, Car.Sill + 0.22f, z), new Vector3(x, Car.Sill + 0.22f, z + way * 0.2f), 0.07f, 8)
                .Rod(new Vector3(x, Car.Sill + 0.22f, z + way * 0.2f), new Vector3(x, Car.Sill + 0.22f, z + way * 0.26f), 0.16f, 10);
    }

    public override Mesh HeadLamps => Shared("head lamps", mesh =>
    {
        mesh.Paint(Color.Hex("FFF4D2"));
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            mesh.Push().Move(side * 0.62f, Car.Sill + 0.5f, Front - 0.1f).Turn(90, 0, 0).Cylinder(Vector3.Zero, 0.13f, 0.12f, 10).Pop();
    });

    public override Mesh TailLamps => Shared("tail lamps", mesh =>
    {
        mesh.Paint(Color.Hex("C01020"));
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            mesh.Box(new Vector3(side * 0.66f, Car.Sill + 0.52f, Back + 0.08f), new Vector3(0.24f, 0.16f, 0.08f), 0.03f);
    });
}
