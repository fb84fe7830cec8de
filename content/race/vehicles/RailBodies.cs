/*
 * Defines three locomotives, each a RaceBody with wheel data and a Build delegate that stacks
 * simple shapes from the chassis upwards. Colour and material slot are state of the MeshBuilder
 * and carry over from one shape to the next, so the order of the statements matters. Slot 1 is
 * glass, and each delegate goes back to slot 0 once its windows are done.
 */
namespace GameContent;

/// <summary>Race vehicles for rails.</summary>
internal static class RailBodies
{
    /// <summary>
    /// Shared by Train and TrainSpeed, and therefore declared before them: static fields are set
    /// from top to bottom, and a null wheel would make RaceBody.AddWhole fail on their axles.
    /// </summary>
    private static readonly CarShape Disc = RaceBodies.Wheels("rail", 0.42f, 0.24f, Palette.RailRed);

    public static readonly RaceBody Train = new(CarTypeEnum.Train)
    {
        Wheel = Disc,
        Axles = [2, 1, -1, -2],
        Track = 0.75f,
        Engine = ClipType.engineLoopMedium,
        Build = static mesh =>
        {
            mesh.Paint(Palette.Dark).Box(new(0, 0.75f, 0), new(1.7f, 0.24f, 6), 0.05f);
            mesh.Paint(Palette.SteelBlue)
                .Side(
                    1.9f,
                    0.12f,
                    new(-3, 0.85f),
                    new(-3, 2.5f),
                    new(-2.5f, 2.7f),
                    new(0.8f, 2.7f),
                    new(1.3f, 2.7f),
                    new(1.9f, 1.9f),
                    new(3, 1.75f),
                    new(3.05f, 0.85f)
                );
            // At 1.95 wide against the hull's 1.9, the stripe stands out by 0.025 on each side.
            // Equal widths would put both surfaces in one plane and make them flicker. The windows
            // use the same margin.
            mesh.Paint(Palette.Yellow).Box(new(0, 1.35f, 0), new(1.95f, 0.26f, 6.05f), 0.03f);
            mesh.Paint(RaceBodies.Glass, 1).Box(new(0, 2.2f, 0.6f), new(1.95f, 0.5f, 0.9f), 0.04f);
            // These boxes set no paint, so they take the glass colour and slot 1 from the line
            // above. The lamp after them passes 0 to return to the painted slot.
            for (var i = 0; i < 3; i++)
                mesh.Box(new(0, 2.1f, -2.3f + i * 0.85f), new(1.95f, 0.42f, 0.55f), 0.04f);
            mesh.Paint(Color.Hex("FFF4D2"), 0).Push().Move(0, 1.5f, 3).Turn(90, 0, 0).Cylinder(Vector3.Zero, 0.2f, 0.12f, 12).Pop();
            mesh.Paint(Palette.RailRed).Box(new(0, 0.55f, 3.1f), new(1.8f, 0.3f, 0.2f), 0.06f);
        },
    };

    public static readonly RaceBody TrainSteam = new(CarTypeEnum.TrainSteam)
    {
        Wheel = RaceBodies.Wheels("steam", 0.6f, 0.24f, Palette.RailRed),
        Axles = [1.7f, 0.35f, -1],
        Track = 0.75f,
        Engine = ClipType.engineLoopMedium,
        Build = static mesh =>
        {
            mesh.Paint(Palette.RailRed).Box(new(0, 0.85f, 0), new(1.5f, 0.26f, 5.6f), 0.05f);
            // The quarter turn lays the upright axis along the train, so heights in the profile
            // below become distances forward from z = -0.9. The boiler's tip at 3.6 thus lies at z
            // = 2.7.
            mesh.Paint(Color.Hex("2E3A4A")).Push().Move(0, 1.65f, -0.9f).Turn(90, 0, 0);
            Vector2[] boiler =
            [
                new(0.7f, 0),
                new(0.72f, 1.1f),
                new(0.72f, 1.25f),
                new(0.7f, 2.3f),
                new(0.7f, 2.45f),
                new(0.66f, 3.5f),
                new(0.01f, 3.6f),
            ];
            // Rings 1 and 3 are the short stretches from 1.1 to 1.25 and from 2.3 to 2.45, which
            // become gold bands. Null leaves the other rings in the current paint.
            mesh.Lathe(boiler, 14, static (ring, _) => ring is 1 or 3 ? Palette.Gold : null).Pop();
            mesh.Paint(Color.Hex("2E3A4A"))
                .Cylinder(new(0, 2.25f, 2), 0.2f, 0.8f, 10, 0.34f)
                .Paint(Palette.Gold)
                .Cylinder(new(0, 3.02f, 2), 0.38f, 0.12f, 10);
            mesh.Paint(Palette.Gold).Cylinder(new(0, 2.25f, 0.7f), 0.3f, 0.35f, 10, 0.14f);
            mesh.Paint(Palette.RailRed).Box(new(0, 1.9f, -1.85f), new(1.7f, 1.9f, 1.5f), 0.1f);
            mesh.Paint(Color.Hex("2E3A4A")).Box(new(0, 2.95f, -1.85f), new(2.05f, 0.16f, 1.95f), 0.06f);
            mesh.Paint(Palette.Yellow, 1).Box(new(0, 2.3f, -1.85f), new(1.74f, 0.6f, 0.8f), 0.04f).Slot = 0;
            mesh.Paint(Palette.Gold).Side(1.5f, 0.02f, new(2.7f, 0.9f), new(2.8f, 0.9f), new(3.4f, 0.2f), new(2.7f, 0.2f));
        },
    };

    public static readonly RaceBody TrainSpeed = new(CarTypeEnum.TrainSpeed)
    {
        Wheel = Disc,
        Axles = [1.5f, 0.7f, -1.7f, -2.5f],
        Track = 0.75f,
        Engine = ClipType.engineElectricLoop,
        Build = static mesh =>
        {
            mesh.Paint(Palette.White)
                .Side(
                    1.9f,
                    0.22f,
                    new(-3.4f, 0.5f),
                    new(-3.4f, 2.4f),
                    new(0.6f, 2.4f),
                    new(1.8f, 2.05f),
                    new(3.2f, 1.2f),
                    new(3.8f, 0.75f),
                    new(3.6f, 0.5f)
                );
            mesh.Paint(Palette.RailRed)
                .Box(new(0, 0.95f, -0.5f), new(1.94f, 0.3f, 5.8f), 0.04f)
                .Box(new(0, 2.42f, -1.4f), new(1, 0.1f, 3.8f), 0.04f);
            // The upper edge of the windscreen follows the slope of the nose a little above it. At
            // z = 0.9 the hull is about 2.31 high and the glass 2.36, so a new nose outline needs
            // new points here.
            mesh.Paint(RaceBodies.Glass, 1).Side(1.5f, 0.05f, new(0.9f, 1.95f), new(0.9f, 2.36f), new(1.85f, 2.1f), new(2.55f, 1.66f));
            mesh.Box(new(0, 1.75f, -1.4f), new(1.95f, 0.42f, 3.6f), 0.05f).Slot = 0;
        },
    };
}
