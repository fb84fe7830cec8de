/*
 * Builds three snow vehicles as static RaceBody values. Snowmobile describes its whole body and
 * sets no wheels or axles, while the two cars pass an altered CarShape to RaceBodies.Car with a
 * delegate that adds parts. The delegates capture nothing and write to the MeshBuilder they
 * receive. Paint, slot and transform hold from one call to the next there, so the order of the
 * calls matters.
 */
namespace GameContent;

/// <summary>Race vehicles for snow.</summary>
internal static class SnowBodies
{
    public static readonly RaceBody Snowmobile = new(CarTypeEnum.Snowmobile)
    {
        Engine = ClipType.bikeEngineLoop,
        Build = static mesh =>
        {
            // Side takes the full width across x first, and its points are pairs of z and y, with
            // the front at positive z.
            mesh.Paint(Palette.Dark)
                .Side(0.9f, 0.1f, new(-2, 0.05f), new(-2.1f, 0.45f), new(-1.7f, 0.7f), new(0.3f, 0.7f), new(0.6f, 0.05f));
            mesh.Paint(Palette.Cyan)
                .Side(1.05f, 0.14f, new(-0.1f, 0.5f), new(0, 1.25f), new(0.7f, 1.3f), new(1.9f, 0.8f), new(2.1f, 0.45f));
            // The stripe is 1.08 wide on a cowl of 1.05, so it stands out by 0.015 on each side
            // instead of vanishing inside.
            mesh.Paint(Palette.White).Side(1.08f, 0.05f, new(0.2f, 0.95f), new(0.2f, 1.1f), new(1.5f, 0.92f), new(1.7f, 0.8f));
            mesh.Paint(Palette.Dark).Box(new(0, 0.92f, -1), new(0.6f, 0.28f, 1.7f), 0.1f);
            mesh.Paint(Palette.Steel)
                .Rod(new(-0.55f, 1.5f, 0.1f), new(0.55f, 1.5f, 0.1f), 0.06f)
                .Rod(new(0, 1.2f, 0.4f), new(0, 1.5f, 0.1f), 0.07f);
            // Glass goes into slot 1. Slot returns to 0 at the end, because the skis below call
            // Paint without naming a slot.
            mesh.Paint(RaceBodies.Glass, 1)
                .Side(0.8f, 0.02f, new(0.35f, 1.25f), new(0.05f, 1.8f), new(0.15f, 1.82f), new(0.7f, 1.28f))
                .Slot = 0;
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            {
                mesh.Paint(Palette.Yellow)
                    .Push()
                    .Move(side * 0.72f, 0, 0)
                    .Side(0.3f, 0.03f, new(0.6f, 0), new(0.6f, 0.1f), new(2.1f, 0.1f), new(2.6f, 0.45f), new(2.65f, 0.36f), new(2.2f, 0))
                    .Pop();
                mesh.Paint(Palette.Steel).Rod(new(side * 0.72f, 0.1f, 1.5f), new(side * 0.35f, 0.7f, 1.3f), 0.07f);
            }
        },
    };

    public static readonly RaceBody SnowWrc = RaceBodies.Car(
        CarTypeEnum.SnowWRC,
        CarShapes.Rally with { Name = "snow rally", Paint = Palette.SteelBlue, Accent = Palette.Yellow, Hub = Palette.Gold },
        static mesh =>
        {
            for (var i = 0; i < 4; i++)
            {
                // The four lamps sit at x -0.54, -0.18, 0.18 and 0.54. Turning by 90 degrees
                // points the cylinder's Y axis forward, so the housing ends at z 2.18 and the lens
                // at 2.2, just in front of it.
                mesh.Paint(Palette.Dark)
                    .Push()
                    .Move(-0.54f + i * 0.36f, 0.98f, 2.1f)
                    .Turn(90, 0, 0)
                    .Cylinder(new(0, -0.06f, 0), 0.17f, 0.14f, 10)
                    .Pop();
                mesh.Paint(Color.Hex("FFF4D2"))
                    .Push()
                    .Move(-0.54f + i * 0.36f, 0.98f, 2.15f)
                    .Turn(90, 0, 0)
                    .Cylinder(new(0, 0, 0), 0.13f, 0.05f, 10)
                    .Pop();
            }
        });

    /// <summary>An old car with skis on its roof.</summary>
    public static readonly RaceBody SnowOldCar = RaceBodies.Car(
        CarTypeEnum.SnowOldCar,
        CarShapes.Pixie with
        {
            Name = "old snow car",
            Length = 3.6f,
            Paint = Color.Hex("D9483B"),
            Accent = Palette.White,
            Hub = Palette.White,
            FrontAxle = 1.12f,
            RearAxle = -1.1f,
            RearScreen = -1.5f,
        },
        static mesh =>
        {
            // The pattern below compares with the same float literals as this list. If an outer
            // position is changed only here, it no longer matches and that ski turns yellow.
            foreach (var x in (ReadOnlySpan<float>)[-0.42f, -0.2f, 0.2f, 0.42f])
                mesh.Paint(x is -0.42f or 0.42f ? Palette.Cyan : Palette.Yellow)
                    .Push()
                    .Move(x, 1.95f, -0.3f)
                    .Side(
                        0.13f,
                        0.02f,
                        new(-1.5f, 0),
                        new(-1.5f, 0.06f),
                        new(1.3f, 0.06f),
                        new(1.65f, 0.26f),
                        new(1.68f, 0.2f),
                        new(1.34f, 0)
                    )
                    .Pop();
            mesh.Paint(Palette.Dark).Box(new(0, 1.9f, -0.8f), new(1.2f, 0.08f, 0.1f)).Box(new(0, 1.9f, 0.1f), new(1.2f, 0.08f, 0.1f));
        }
    );
}
