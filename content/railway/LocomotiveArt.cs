/*
 * Models a steam locomotive out of boxes, rods and lathed outlines, with Z pointing forward and
 * heights measured from the ground. `Shape` holds the measures, and its `MakeArt` creates the art
 * object that reads them back through `Car`. `Build` makes the body with the help of `Ring` and
 * `Cab`, while wheels, lamps, buffers and upgrades are meshes of their own. Paint and material
 * slot stay set on the mesh builder until they are changed, so the order of calls decides the
 * colours. Many positions are plain numbers tuned to the boiler, so moving it means moving the
 * parts on top too.
 */
using static Game.TrainGameManager;

namespace GameContent;

/// <summary>The model of a steam locomotive that drives on roads.</summary>
internal sealed class LocomotiveArt(CarShape car) : CarArt(car)
{
    /// <summary>
    /// In this class `Paint` colours the boiler and the cab, but `Accent` only the stripe on the
    /// water tanks. The other gold parts use `Palette.Gold` directly and don't follow a change
    /// here.
    /// </summary>
    public static readonly CarShape Shape = new()
    {
        Name = "locomotive",
        Length = 4.5f,
        Width = 2,
        Sill = 0.5f,
        Belt = 1.45f,
        Nose = 1.5f,
        Tail = 1.4f,
        Roof = 2.4f,
        WheelRadius = 0.5f,
        WheelWidth = 0.34f,
        FrontAxle = 1.35f,
        RearAxle = -1.35f,
        Screen = -0.3f,
        RoofFront = -0.4f,
        RoofRear = -1.9f,
        RearScreen = -2,
        Paint = Color.Hex("2466E0"),
        Accent = Palette.Gold,
        Hub = Palette.Gold,
        Spoiler = false,
        MakeArt = static shape => new LocomotiveArt(shape),
    };

    /// <summary>
    /// A point 0.03 m above the chimney's rim. `Build` takes only its Z, because the heights of the
    /// chimney's outline are fixed there: a change of Y would move this point but not the chimney.
    /// </summary>
    public static readonly Vector3 Chimney = new(0, 3.35f, 1.5f);

    /// <summary>Height of the boiler's middle above the ground, in metres.</summary>
    private const float BoilerY = 1.5f;

    /// <summary>Radius of the boiler, in metres.</summary>
    private const float BoilerRadius = 0.72f;

    private static readonly Color Smoky = Color.Hex("343A4E");

    /// <summary>The round boiler and the chimney above the cab make it a locomotive even when seen from behind.</summary>
    protected override void Build(MeshBuilder mesh)
    {
        mesh.Paint(Smoky).Box(new Vector3(0, 0.7f, 0), new Vector3(1.5f, 0.24f, 4.3f), 0.06f);
        mesh.Paint(Palette.RailRed).Box(new Vector3(0, 0.86f, 0), new Vector3(1.9f, 0.1f, 4.3f), 0.03f);
        // The sections overlap or meet along Z, and the radius grows toward the front from 0.72 to
        // 0.75 and 0.78, so no gap shows between them.
        Ring(mesh, Car.Paint, BoilerRadius, -0.6f, 1.3f);
        // The last band reaches from 1.2 to 1.32. With a radius of 0.77 it stands out over both
        // sections and covers their joint at 1.3.
        foreach (var z in (ReadOnlySpan<float>)[-0.2f, 0.5f, 1.2f])
            Ring(mesh, Palette.Gold, BoilerRadius + 0.05f, z, z + 0.12f);
        Ring(mesh, Smoky, BoilerRadius + 0.03f, 1.3f, 2.05f);
        Ring(mesh, Palette.RailRed, BoilerRadius + 0.06f, 1.98f, 2.12f);
        Ring(mesh, Palette.Gold, 0.3f, 2.1f, 2.22f);
        // Each point is a radius and a height above the ground, so the chimney is moved only along
        // Z. It starts at 2.1, below the boiler's top at 2.25, to leave no gap on the curved
        // surface. The colours below go by ring number: an added point would shift them.
        Vector2[] chimney = [new(0.25f, 2.1f), new(0.23f, 2.65f), new(0.5f, 3.1f), new(0.54f, 3.32f), new(0.32f, 3.32f)];
        mesh.Push()
            .Move(0, 0, Chimney.Z)
            .Lathe(
                chimney,
                12,
                static (ring, _) =>
                    ring == 2 ? Palette.Gold
                    : ring == 1 ? Palette.RailRed
                    : Smoky
            )
            .Pop();
        Vector2[] dome = [new(0.3f, 2.1f), new(0.3f, 2.42f), new(0.18f, 2.6f), new(0.02f, 2.66f)];
        mesh.Push().Move(0, 0, 0.15f).Paint(Palette.Gold).Lathe(dome, 10).Pop();
        Cab(mesh);
        // The windscreen uses material slot 1, as on all vehicles.
        mesh.Paint(Color.Hex("2B4A74"), 1).Box(new Vector3(0, 2.08f, -0.56f), new Vector3(1.4f, 0.42f, 0.04f)).Slot = 0;
    }

    private void Cab(MeshBuilder mesh)
    {
        mesh.Paint(Car.Paint).Box(new Vector3(0, 1.3f, -1.25f), new Vector3(1.84f, 0.84f, 1.44f), 0.06f);
        mesh.Paint(Palette.Gold).Box(new Vector3(0, 1.7f, -1.25f), new Vector3(1.92f, 0.09f, 1.52f), 0.03f);
        // The ledge has left gold as the current colour, and the corner posts need the body colour
        // again.
        mesh.Paint(Car.Paint);
        foreach (var x in (ReadOnlySpan<float>)[-0.84f, 0.84f])
            foreach (var z in (ReadOnlySpan<float>)[-1.87f, -0.62f])
                mesh.Box(new Vector3(x, 2.05f, z), new Vector3(0.14f, 0.7f, 0.16f));
        // An arched roof.
        mesh.Paint(Palette.RailRed).Box(new Vector3(0, 2.62f, -1.25f), new Vector3(1, 0.13f, 1.85f), 0.04f);
        // Each side panel tilts down outward by 27 degrees. Its inner edge lies about 0.46 m from
        // the middle, under the edge of the flat panel at 0.5, which closes the roof.
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            mesh.Push()
                .Move(side * 0.78f, 2.48f, -1.25f)
                .Turn(0, 0, side * -27)
                .Box(Vector3.Zero, new Vector3(0.72f, 0.13f, 1.85f), 0.04f)
                .Pop();
    }

    /// <summary>
    /// Lays a rod along the boiler's axis between two Z positions. It serves for the boiler itself
    /// as well as for thin bands: a larger radius hides what lies inside.
    /// </summary>
    private static void Ring(MeshBuilder mesh, Color color, float radius, float from, float to) =>
        mesh.Paint(color).Rod(new Vector3(0, BoilerY, from), new Vector3(0, BoilerY, to), radius, 14);

    /// <summary>Steel wheels with red spokes.</summary>
    protected override void AddWheel(MeshBuilder mesh)
    {
        var radius = Car.WheelRadius;
        var half = Car.WheelWidth / 2;
        // Runs from the inner side over the tread to the outer side, then in to a recessed disc.
        // The turn by -90 degrees lays the axis along X, so that positive values face +X.
        Vector2[] profile =
        [
            new(radius * 0.8f, -half),
            new(radius, -half),
            new(radius, half),
            new(radius * 0.8f, half),
            new(radius * 0.78f, half * 0.3f),
            new(0.01f, half * 0.3f),
        ];
        mesh.Push().Turn(0, 0, -90).Paint(Color.Hex("A9B2C6")).Lathe(profile, 16, static (ring, _) => ring > 2 ? Smoky : null).Pop();
        mesh.Paint(Palette.RailRed);
        // Four bars through the centre, 45 degrees apart, give eight spokes. Each is 1.62 radii
        // long and so ends just inside the rim, whose inner edge is at 0.8 of the radius.
        for (var i = 0; i < 4; i++)
            mesh.Push()
                .Move(half * 0.6f, 0, 0)
                .Turn(i * 45, 0, 0)
                .Box(Vector3.Zero, new Vector3(half * 0.5f, radius * 1.62f, 0.085f))
                .Pop();
        mesh.Paint(Palette.Gold).Push().Turn(0, 0, -90).Cylinder(new Vector3(0, half * 0.4f, 0), radius * 0.26f, half * 0.75f, 10).Pop();
    }

    /// <summary>Cars get a new bonnet as an upgrade. The locomotive gets a bell instead.</summary>
    public override Mesh Bonnet => Shared("bell", static mesh =>
    {
        // These heights count from the bell's own foot, unlike those of chimney and dome. The bell
        // stands at Z 0.85, in the free space between the two.
        Vector2[] bell = [new(0.2f, 0), new(0.13f, 0.1f), new(0.11f, 0.22f), new(0.02f, 0.28f)];
        mesh.Paint(Palette.Dark).Box(new Vector3(0, 2.26f, 0.85f), new Vector3(0.5f, 0.08f, 0.1f), 0.02f);
        mesh.Push().Move(0, 2.29f, 0.85f).Paint(Palette.Gold).Lathe(bell, 10).Pop();
    });

    /// <summary>Cars get new doors as an upgrade. The locomotive gets water tanks along its boiler instead.</summary>
    public override Mesh Door(bool left) => Shared(left ? "left tank" : "right tank", mesh =>
    {
        var x = (left ? -1 : 1) * (Half - 0.12f);
        // The water tanks are lower than the boiler, which stays visible above them.
        mesh.Paint(Palette.RailRed).Box(new Vector3(x, 1.03f, 0.25f), new Vector3(0.28f, 0.26f, 1.5f), 0.05f);
        mesh.Paint(Car.Accent).Box(new Vector3(x, 1.03f, 0.25f), new Vector3(0.32f, 0.07f, 1.52f), 0.02f);
    });

    public override Mesh FrontBumper => Shared("buffers", mesh => Buffers(mesh, Front));

    public override Mesh RearBumper => Shared("rear buffers", mesh => Buffers(mesh, Back));

    private void Buffers(MeshBuilder mesh, float z)
    {
        // Turns one description into both ends: at a Z of -2.2 the rods run back to -2.4 and their
        // plates to -2.46. Z must not be 0, or the buffers would have no length.
        var outward = MathF.Sign(z);
        mesh.Paint(Palette.Dark)
            .Box(new Vector3(0, Car.Sill + 0.22f, z - outward * 0.05f), new Vector3(Car.Width * 0.94f, 0.26f, 0.14f), 0.04f);
        foreach (var x in (ReadOnlySpan<float>)[-0.6f, 0.6f])
            mesh.Paint(Palette.Steel)
                .Rod(new Vector3(x, Car.Sill + 0.22f, z), new Vector3(x, Car.Sill + 0.22f, z + outward * 0.2f), 0.07f, 8)
                .Rod(
                    new Vector3(x, Car.Sill + 0.22f, z + outward * 0.2f),
                    new Vector3(x, Car.Sill + 0.22f, z + outward * 0.26f),
                    0.16f,
                    10
                );
    }

    /// <summary>
    /// A single lamp at a height of 2.38, standing on the front rim of the boiler. The turn points
    /// its flat face forward.
    /// </summary>
    public override Mesh HeadLamps =>
        Shared(
            "head lamps",
            static mesh =>
                mesh.Paint(Color.Hex("FFF4D2"))
                    .Push()
                    .Move(0, BoilerY + BoilerRadius + 0.16f, 2.12f)
                    .Turn(90, 0, 0)
                    .Cylinder(Vector3.Zero, 0.2f, 0.14f, 12)
                    .Pop()
        );

    public override Mesh TailLamps => Shared("tail lamps", mesh =>
    {
        mesh.Paint(Color.Hex("C01020"));
        // The rear end has a negative Z, so adding 0.08 moves the lamps inward.
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            mesh.Box(new Vector3(side * 0.66f, Car.Sill + 0.52f, Back + 0.08f), new Vector3(0.24f, 0.16f, 0.08f), 0.03f);
    });
}
