/*
 * Builds off-road cars, monster trucks and a bus as static RaceBody values. The three off-roaders
 * come from OffRoader, which derives their lengthwise measures from one length. The two monster
 * trucks go through Monster, which has RaceBodies.Car build the car and then replaces the engine
 * sound. MonsterBus is described in full by itself. Extra parts use fixed coordinates, so they
 * have to be adjusted by hand when the shape beneath them changes.
 */
namespace GameContent;

/// <summary>Race vehicles for mud and for heaps of wrecks.</summary>
internal static class TerrainBodies
{
    public static readonly RaceBody Jeep = OffRoader(CarTypeEnum.Jeep, Color.Hex("5E8F3A"), Palette.Sand, length: 4);
    public static readonly RaceBody YellowJeep = OffRoader(CarTypeEnum.YellowJeep, Palette.Yellow, Palette.Dark, length: 4);
    public static readonly RaceBody Hummer = OffRoader(CarTypeEnum.Hummer, Color.Hex("1F9BE0"), Palette.White, length: 4.8f);

    public static readonly RaceBody MonsterTruck = Monster(
        CarTypeEnum.MonsterTruck,
        CarShapes.Brute with
        {
            Name = "monster",
            WheelRadius = 1,
            Sill = 1.42f,
            Belt = 2.24f,
            Nose = 2.1f,
            Tail = 2.2f,
            Roof = 3.02f,
            WheelWidth = 0.8f,
        }
    );

    /// <summary>
    /// The measures equal those of MonsterTruck. The flames at y 1.55 to 2.08 fit between Sill and
    /// Belt, and the pipes rise from just below Belt to above Roof, so check them when these values
    /// change.
    /// </summary>
    public static readonly RaceBody MonsterFlameTruck = Monster(
        CarTypeEnum.MonsterFlameTruck,
        CarShapes.Brute with
        {
            Name = "flame",
            WheelRadius = 1,
            Sill = 1.42f,
            Belt = 2.24f,
            Nose = 2.1f,
            Tail = 2.2f,
            Roof = 3.02f,
            WheelWidth = 0.8f,
            Paint = Color.Hex("2B2B36"),
            Accent = Palette.ConeOrange,
            Hub = Palette.ConeOrange,
        },
        static mesh =>
        {
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                for (var i = 0; i < 4; i++)
                {
                    // The flames start from z 1.9, 1.28, 0.66 and 0.04. Each reaches from z + 0.3
                    // to its tip at z - 0.75, so the first covers 2.2 to 1.15 and overlaps the
                    // second, which begins at 1.58. The alternating colours tell them apart.
                    var z = 1.9f - i * 0.62f;
                    mesh.Paint(i % 2 == 0 ? Palette.ConeOrange : Palette.Yellow);
                    mesh.Face(
                        new(0, 1.9f, z),
                        new(side * 1.31f, 1.55f, z + 0.3f),
                        new(side * 1.31f, 2.08f, z + 0.2f),
                        new(side * 1.31f, 1.82f, z - 0.75f)
                    );
                }
            mesh.Paint(Palette.Steel);
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                mesh.Rod(new(side * 0.95f, 2.2f, 0.7f), new(side * 0.95f, 3.4f, 0.5f), 0.11f, 8);
        }
    );

    public static readonly RaceBody MonsterBus = new(CarTypeEnum.MonsterBus)
    {
        Wheel = RaceBodies.Wheels("bus", 1, 0.8f, Palette.RailRed),
        Axles = [1.75f, -1.75f],
        Track = 1.05f,
        Engine = ClipType.engineLoopMedium,
        Build = static mesh =>
        {
            mesh.Paint(Palette.Gold)
                .Side(2.1f, 0.18f, new(-3, 1.4f), new(-3, 3.5f), new(2.1f, 3.5f), new(2.35f, 2.5f), new(3.1f, 2.4f), new(3.15f, 1.4f));
            mesh.Paint(Palette.Dark).Box(new(0, 1.75f, -0.1f), new(2.16f, 0.12f, 5.7f)).Box(new(0, 1.3f, 0), new(1.1f, 0.25f, 5), 0.06f);
            mesh.Paint(RaceBodies.Glass, 1);
            // Each box makes a window on both sides at once, because it is 2.15 wide and the body
            // 2.1. The windows are 0.62 long at a spacing of 0.82, which leaves posts of 0.2
            // between them, from z -2.55 to 1.55.
            for (var i = 0; i < 6; i++)
                mesh.Box(new(0, 2.85f, -2.55f + i * 0.82f), new(2.15f, 0.62f, 0.62f), 0.04f);
            mesh.Box(new(0, 2.9f, 2.16f), new(1.7f, 0.75f, 0.2f), 0.04f);
            // A rear window, because the camera sees the bus from behind.
            mesh.Box(new(0, 2.85f, -3), new(1.5f, 0.72f, 0.1f), 0.04f);
            // The 0 ends the glass slot that the windows above used. Without it, the painted trim
            // would land in slot 1.
            mesh.Paint(Palette.White, 0)
                .Box(new(0, 1.95f, 3.12f), new(1.5f, 0.35f, 0.1f), 0.04f)
                .Box(new(0, 2.2f, -0.15f), new(2.17f, 0.3f, 5.72f), 0.03f)
                .Box(new(0, 1.42f, -3.08f), new(2.1f, 0.26f, 0.24f), 0.05f);
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                mesh.Paint(Palette.RailRed).Box(new(side * 0.8f, 1.86f, -3.02f), new(0.34f, 0.24f, 0.1f), 0.04f);
            mesh.Paint(Palette.RailRed).Box(new(0, 3.58f, 1.9f), new(1.2f, 0.16f, 0.2f), 0.04f);
        },
    };

    /// <summary>
    /// Without more, the car gets no extra parts. The with expression takes everything but the
    /// engine sound from the body that RaceBodies.Car returns.
    /// </summary>
    private static RaceBody Monster(CarTypeEnum type, CarShape shape, Action<MeshBuilder>? more = null) =>
        RaceBodies.Car(type, shape, more) with { Engine = ClipType.engineLoopMedium };

    /// <summary>
    /// The axles lie at 0.31 of the length from the middle, which is 1.24 for a length of 4 and
    /// 1.488 for 4.8. The wheels are named after the type, so the two jeeps, equal in size but not
    /// in trim, have different wheel names. Build captures the parameters and therefore can't be a
    /// static lambda.
    /// </summary>
    private static RaceBody OffRoader(CarTypeEnum type, Color paint, Color trim, float length) => new(type)
    {
        Wheel = RaceBodies.Wheels(type.ToString(), 0.58f, 0.46f, trim),
        Axles = [length * 0.31f, -length * 0.31f],
        Track = 0.9f,
        Build = mesh =>
        {
            var front = length / 2;
            var back = -length / 2;
            mesh.Paint(paint).Box(new(0, 0.98f, 0), new(1.75f, 0.62f, length), 0.09f);
            mesh.Box(new(0, 1.34f, front - length * 0.17f), new(1.5f, 0.16f, length * 0.32f), 0.06f);
            // At length 4 the roof spans z -1.88 to 0.52. Heights and widths don't scale with
            // length.
            mesh.Box(new(0, 2.12f, back + length * 0.33f), new(1.7f, 0.13f, length * 0.6f), 0.05f);
            mesh.Paint(RaceBodies.Glass, 1)
                .Side(
                    1.56f,
                    0.05f,
                    new(back + 0.12f, 1.25f),
                    new(back + 0.16f, 2.08f),
                    new(back + length * 0.58f, 2.08f),
                    new(back + length * 0.66f, 1.25f)
                );
            mesh.Paint(paint, 0);
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            {
                // Each pair holds the z of a post at its foot, y 1.25, and at its head, y 2.08.
                // The first and last pairs repeat the glass corners above, so the posts frame the
                // glass, and the middle post is upright.
                foreach (
                    var (low, high) in (ReadOnlySpan<(float, float)>)
                        [
                            (back + 0.12f, back + 0.16f),
                            (back + length * 0.33f, back + length * 0.33f),
                            (back + length * 0.66f, back + length * 0.58f),
                        ]
                )
                    mesh.Beam(new(side * 0.8f, 1.25f, low), new(side * 0.78f, 2.08f, high), 0.11f);
                mesh.Paint(trim);
                // These are the same positions as in Axles, so that the mudguards stay above the
                // wheels.
                foreach (var axle in (ReadOnlySpan<float>)[length * 0.31f, -length * 0.31f])
                    mesh.Box(new(side * 0.92f, 1.24f, axle), new(0.42f, 0.11f, 1.3f), 0.04f);
                mesh.Paint(Color.Hex("FFF4D2"))
                    .Push()
                    .Move(side * 0.56f, 1.08f, front)
                    .Turn(90, 0, 0)
                    .Cylinder(new(0, -0.05f, 0), 0.15f, 0.12f, 10)
                    .Pop();
                // Trim and lamp colours have replaced the body paint by now. Without this line,
                // the posts of the second side would get the lamp colour.
                mesh.Paint(paint);
            }
            mesh.Paint(Palette.Dark)
                .Box(new(0, 1.05f, front + 0.01f), new(0.66f, 0.36f, 0.06f), 0.02f)
                .Box(new(0, 0.74f, front + 0.12f), new(1.7f, 0.2f, 0.22f), 0.06f);
            // The spare wheel's cylinder runs from 0.24 behind the rear end up to it, so it hangs
            // outside the body.
            mesh.Paint(Palette.Tyre).Push().Move(0, 1.25f, back).Turn(90, 0, 0).Cylinder(new(0, -0.24f, 0), 0.5f, 0.24f, 14).Pop();
            mesh.Paint(trim).Box(new(0, 2.24f, back + length * 0.33f), new(1.3f, 0.14f, length * 0.4f), 0.05f);
        },
    };
}
