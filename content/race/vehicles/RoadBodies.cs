/*
 * Defines six road vehicles in two ways. Four pass a CarShape to RaceBodies.Car, which takes the
 * body parts, axles and track from that shape and then runs an optional delegate for extra parts.
 * FormulaF1 and Dragster have no such shape: they state wheels, axles and track themselves and
 * draw the whole body in Build. None of them names an engine sound, so all keep the default of
 * RaceBody.
 */
namespace GameContent;

/// <summary>Race vehicles for asphalt.</summary>
internal static class RoadBodies
{
    /// <summary>
    /// Spoiler is false because the delegate draws its own wing: Car adds the standard one whenever
    /// the flag is set, and the two would then appear together.
    /// </summary>
    public static readonly RaceBody Mustang = RaceBodies.Car(
        CarTypeEnum.Mustang,
        new()
        {
            Name = "mustang",
            Length = 4.7f,
            Width = 2,
            Belt = 1.04f,
            Nose = 0.94f,
            Tail = 1,
            Roof = 1.52f,
            FrontAxle = 1.42f,
            RearAxle = -1.36f,
            Screen = 0.5f,
            RoofFront = -0.1f,
            RoofRear = -0.95f,
            RearScreen = -1.75f,
            Hub = Palette.White,
            Spoiler = false,
        },
        static mesh =>
        {
            // A large pale wing shows which end is the rear.
            mesh.Paint(Palette.Dark)
                .Box(new(-0.72f, 1.22f, -2.05f), new(0.09f, 0.62f, 0.36f), 0.03f)
                .Box(new(0.72f, 1.22f, -2.05f), new(0.09f, 0.62f, 0.36f), 0.03f);
            // The wing's underside is at 1.51 and the posts end at 1.22 + 0.31 = 1.53, so they
            // reach into it and leave no gap.
            mesh.Paint(Palette.White).Box(new(0, 1.56f, -2.15f), new(2.1f, 0.1f, 0.62f), 0.04f);
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                mesh.Paint(Palette.RailRed).Box(new(side * 1.06f, 1.5f, -2.15f), new(0.08f, 0.42f, 0.72f), 0.03f);
        }
    );

    /// <summary>
    /// Passes no delegate, so the shape alone decides the look. In each car here, Screen,
    /// RoofFront, RoofRear and RearScreen fall from front to rear, as 0.72, 0.1, -0.55 and -1.72 do
    /// here. Keep that order when changing one of them.
    /// </summary>
    public static readonly RaceBody Porche = RaceBodies.Car(
        CarTypeEnum.Porche,
        new()
        {
            Name = "porche",
            Length = 4.1f,
            Width = 1.95f,
            Belt = 1.02f,
            Nose = 0.78f,
            Tail = 0.92f,
            Roof = 1.5f,
            FrontAxle = 1.22f,
            RearAxle = -1.16f,
            Screen = 0.72f,
            RoofFront = 0.1f,
            RoofRear = -0.55f,
            RearScreen = -1.72f,
            Paint = Palette.Yellow,
            Accent = Palette.Dark,
            Hub = Palette.Steel,
            Stripe = false,
            Scoop = false,
        }
    );

    /// <summary>
    /// The wider wheels need no matching change elsewhere, since Car asks the shape itself for the
    /// wheel position and sets Track from it.
    /// </summary>
    public static readonly RaceBody Lambo = RaceBodies.Car(
        CarTypeEnum.Lambo,
        new()
        {
            Name = "lambo",
            Length = 4.6f,
            Width = 2.2f,
            Sill = 0.34f,
            Belt = 0.92f,
            Nose = 0.6f,
            Tail = 1,
            Roof = 1.26f,
            FrontAxle = 1.42f,
            RearAxle = -1.32f,
            WheelWidth = 0.46f,
            Screen = 0.95f,
            RoofFront = -0.05f,
            RoofRear = -0.6f,
            RearScreen = -1.85f,
            Paint = Color.Hex("8BE31F"),
            Accent = Palette.Dark,
            Hub = Palette.Dark,
            Stripe = false,
        }
    );

    public static readonly RaceBody Nascar = RaceBodies.Car(
        CarTypeEnum.Nascar,
        new()
        {
            Name = "nascar",
            Length = 4.9f,
            Width = 2.15f,
            Sill = 0.32f,
            Belt = 1,
            Nose = 0.86f,
            Tail = 1.06f,
            Roof = 1.48f,
            FrontAxle = 1.5f,
            RearAxle = -1.45f,
            Screen = 0.65f,
            RoofFront = 0.05f,
            RoofRear = -0.85f,
            RearScreen = -1.7f,
            Paint = Palette.ConeOrange,
            Accent = Palette.White,
            Hub = Palette.White,
            Scoop = false,
        },
        static mesh =>
        {
            // A white field with a number on each door.
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            {
                // The layers are stepped outwards to stay visible: the field's outer face is at
                // 1.17 and that of the bars below at 1.19, while half the car's width is 1.075.
                mesh.Paint(Palette.White).Box(new(side * 1.15f, 0.7f, 0), new(0.04f, 0.56f, 0.9f), 0.015f);
                // Two equal bars at the same distance from the middle look alike from either side,
                // so both doors can share the code. A number without this symmetry would come out
                // mirrored on one of them.
                mesh.Paint(Palette.RailRed)
                    .Box(new(side * 1.175f, 0.7f, -0.16f), new(0.03f, 0.42f, 0.13f))
                    .Box(new(side * 1.175f, 0.7f, 0.16f), new(0.03f, 0.42f, 0.13f));
            }
        }
    );

    public static readonly RaceBody FormulaF1 = new(CarTypeEnum.FormulaF1)
    {
        Wheel = RaceBodies.Wheels("formula", 0.46f, 0.5f, Palette.Yellow),
        Axles = [1.75f, -1.55f],
        Track = 0.95f,
        Build = static mesh =>
        {
            mesh.Paint(Palette.CarRed)
                .Side(
                    0.62f,
                    0.12f,
                    new(-2.2f, 0.3f),
                    new(-2.1f, 0.75f),
                    new(-0.9f, 1.15f),
                    new(-0.55f, 1.12f),
                    new(-0.3f, 0.75f),
                    new(0.6f, 0.72f),
                    new(2.6f, 0.42f),
                    new(2.6f, 0.26f),
                    new(0.5f, 0.22f)
                );
            // Sets no paint and so stays in the red of the hull. It is wider than the hull, 1.5
            // against 0.62, and forms the side pods.
            mesh.Box(new(0, 0.45f, -0.5f), new(1.5f, 0.46f, 1.9f), 0.16f);
            mesh.Paint(Palette.White)
                .Box(new(0, 0.24f, 2.55f), new(2, 0.08f, 0.55f), 0.03f)
                .Box(new(0, 1.12f, -2.2f), new(1.7f, 0.09f, 0.5f), 0.03f);
            mesh.Paint(Palette.Dark);
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            {
                // The end plates sit at half the width of their wings, 1 for the front one and
                // 0.85 for the rear one, and must move if a wing is resized.
                mesh.Box(new(side * 1, 0.34f, 2.55f), new(0.07f, 0.3f, 0.6f), 0.02f)
                    .Box(new(side * 0.85f, 0.95f, -2.2f), new(0.07f, 0.6f, 0.6f), 0.02f);
                // The suspension arms repeat the axle positions 1.75 and -1.55 and end at the
                // wheel radius, 0.46. A static delegate can't read those properties, so change the
                // numbers in both places.
                mesh.Rod(new(0, 0.5f, 1.75f), new(side * 0.8f, 0.46f, 1.75f), 0.05f)
                    .Rod(new(0, 0.5f, -1.55f), new(side * 0.8f, 0.46f, -1.55f), 0.05f);
            }
            mesh.Box(new(0, 0.78f, 0.05f), new(0.46f, 0.12f, 0.7f), 0.04f);
            mesh.Paint(Palette.Yellow).Blob(new(0, 0.98f, 0), 0.24f, 0.02f);
            mesh.Paint(Palette.Dark).Box(new(0, 0.99f, 0.17f), new(0.3f, 0.11f, 0.12f), 0.03f);
        },
    };

    /// <summary>
    /// Only the rear axle is listed, so only the rear wheels are separate objects that can turn.
    /// The thin front wheels are drawn into the body in Build.
    /// </summary>
    public static readonly RaceBody Dragster = new(CarTypeEnum.Dragster)
    {
        Wheel = RaceBodies.Wheels("dragster", 0.62f, 0.66f, Palette.Gold),
        Axles = [-1.8f],
        Track = 0.85f,
        Build = static mesh =>
        {
            mesh.Paint(Color.Hex("8A3FE0"))
                .Side(
                    0.56f,
                    0.1f,
                    new(-2.6f, 0.45f),
                    new(-2.5f, 0.95f),
                    new(-1.2f, 1.05f),
                    new(-0.5f, 0.85f),
                    new(3.2f, 0.42f),
                    new(3.3f, 0.26f),
                    new(-1, 0.26f)
                );
            mesh.Paint(Palette.Steel).Box(new(0, 1.16f, -0.85f), new(0.5f, 0.5f, 0.8f), 0.08f);
            mesh.Paint(Palette.Gold);
            // Four exhaust pipes on each side, 0.2 apart, start just inside the engine block,
            // whose half width is 0.25. Each leans back by 0.2 as well, so the first ends at z =
            // -0.75, level with the foot of the second.
            for (var i = 0; i < 4; i++)
                foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                    mesh.Rod(new(side * 0.22f, 1.1f, -0.55f - i * 0.2f), new(side * 0.55f, 1.5f, -0.75f - i * 0.2f), 0.06f, 6);
            mesh.Paint(Palette.Dark).Rod(new(0, 1, -2.2f), new(0, 1.9f, -2.5f), 0.06f);
            mesh.Paint(Palette.Yellow).Box(new(0, 1.92f, -2.5f), new(1.9f, 0.09f, 0.6f), 0.03f);
            // The centre is as high as the radius, 0.32, so the wheels just touch the ground. The
            // cylinder starts at minus half its length to stay centred once it is turned on its
            // side.
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                mesh.Paint(Palette.Tyre)
                    .Push()
                    .Move(side * 0.42f, 0.32f, 2.9f)
                    .Turn(0, 0, 90)
                    .Cylinder(new(0, -0.07f, 0), 0.32f, 0.14f, 14)
                    .Pop();
            mesh.Paint(Palette.White).Blob(new(0, 1.1f, -1.55f), 0.24f, 0.02f);
        },
    };
}
