/*
 * Builds two rovers and a flying saucer as static RaceBody values. The rovers give wheels, three
 * axle positions and a track, and the saucer gives none of these. Each Build delegate assembles
 * the fixed body from simple shapes, and each Push needs its Pop, or the parts that follow would
 * be moved and turned too.
 */
namespace GameContent;

/// <summary>Race vehicles for the moon.</summary>
internal static class SpaceBodies
{
    public static readonly RaceBody MoonRover = new(CarTypeEnum.MoonRover)
    {
        Wheel = RaceBodies.Wheels("moon", 0.52f, 0.42f, Palette.Gold),
        Axles = [1.5f, 0, -1.5f],
        Track = 1.05f,
        Engine = ClipType.engineElectricLoop,
        Build = static mesh =>
        {
            mesh.Paint(Palette.White).Box(new(0, 0.85f, 0), new(1.6f, 0.3f, 4), 0.1f);
            mesh.Paint(Palette.Gold).Box(new(0, 1.15f, -1), new(1.5f, 0.45f, 1.5f), 0.1f);
            mesh.Paint(Palette.ConeOrange)
                .Box(new(0, 1.25f, 0.55f), new(1.2f, 0.14f, 0.6f), 0.05f)
                .Box(new(0, 1.65f, 0.25f), new(1.2f, 0.8f, 0.14f), 0.05f);
            mesh.Paint(Palette.White).Blob(new(0, 2.05f, 0.55f), 0.38f, 0.02f, 2).Box(new(0, 1.55f, 0.55f), new(0.66f, 0.66f, 0.5f), 0.15f);
            // The visor's front is at z 0.98 and the helmet's at 0.93, so the glass shows. Slot 0
            // is restored for the antenna.
            mesh.Paint(RaceBodies.Glass, 1).Blob(new(0, 2.07f, 0.72f), new Vector3(0.28f, 0.24f, 0.26f), 0.02f).Slot = 0;
            // The dish antenna points up and back.
            mesh.Paint(Palette.Steel).Rod(new(0, 1.3f, -1.4f), new(0, 2.3f, -1.6f), 0.06f);
            // The negative turn about x tips the Y axis backward. This transform stays in force
            // until the Pop after the dish and its red tip, so both are placed along the tilted
            // axis.
            mesh.Push().Move(0, 2.35f, -1.62f).Turn(-35, 0, 0);
            // Points are radius and height. They run up the outside of the bowl and back down the
            // inside, which gives the dish a thickness.
            Vector2[] dish = [new(0.05f, 0), new(0.5f, 0.16f), new(0.8f, 0.42f), new(0.74f, 0.44f), new(0.46f, 0.22f), new(0.01f, 0.08f)];
            mesh.Paint(Palette.White).Lathe(dish, 14).Paint(Palette.RailRed).Blob(new(0, 0.6f, 0), 0.1f, 0).Pop();
        },
    };

    public static readonly RaceBody MarsRover = new(CarTypeEnum.MarsRover)
    {
        Wheel = RaceBodies.Wheels("mars", 0.46f, 0.4f, Palette.Steel),
        Axles = [1.6f, 0.1f, -1.5f],
        Track = 1.15f,
        Engine = ClipType.engineElectricLoop,
        Build = static mesh =>
        {
            mesh.Paint(Color.Hex("E9D9B8")).Box(new(0, 1.15f, 0), new(1.5f, 0.5f, 2.7f), 0.1f);
            mesh.Paint(Color.Hex("2D4FA8")).Box(new(0, 1.48f, -0.4f), new(2.9f, 0.08f, 2.1f), 0.03f);
            // One Paint serves all five strips. They lie at x -1.12 to 1.12 in steps of 0.56, and
            // their undersides are at y 1.52, exactly the top of the blue panel.
            mesh.Paint(Palette.White);
            for (var i = -2; i <= 2; i++)
                mesh.Box(new(i * 0.56f, 1.53f, -0.4f), new(0.03f, 0.02f, 2.1f));
            // The legs end at z 1.6, -1.5 and 0.1, the same values as in Axles. Change both
            // together, or the legs miss the wheels.
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                mesh.Paint(Palette.Steel)
                    .Rod(new(side * 0.85f, 1.1f, 0.8f), new(side * 0.95f, 0.5f, 1.6f), 0.08f)
                    .Rod(new(side * 0.85f, 1.1f, -0.4f), new(side * 0.95f, 0.5f, -1.5f), 0.08f)
                    .Rod(new(side * 0.85f, 1.1f, -0.4f), new(side * 0.95f, 0.5f, 0.1f), 0.08f);
            mesh.Paint(Palette.White)
                .Rod(new(0.4f, 1.3f, 1.1f), new(0.4f, 2.5f, 1.1f), 0.08f)
                .Box(new(0.4f, 2.6f, 1.15f), new(0.8f, 0.34f, 0.4f), 0.08f);
            mesh.Paint(Palette.Dark);
            foreach (var x in (ReadOnlySpan<float>)[0.2f, 0.6f])
                mesh.Push().Move(x, 2.6f, 1.32f).Turn(90, 0, 0).Cylinder(Vector3.Zero, 0.11f, 0.08f, 10).Pop();
        },
    };

    public static readonly RaceBody Ufo = new(CarTypeEnum.Ufo)
    {
        Engine = ClipType.engineElectricLoop,
        Build = static mesh =>
        {
            Vector2[] hull = [new(0.5f, 0.25f), new(1.3f, 0.45f), new(2.2f, 0.8f), new(2.2f, 0.95f), new(1.2f, 1.3f), new(0.9f, 1.35f)];
            // The callback colours the hull band by band, where ring 2 is the upright rim between
            // the third and fourth points. Rings 0 and 1 are the darker underside, and the rest is
            // the pale top. The 20 sides are an even number, so yellow and pink also alternate
            // where the circle closes.
            mesh.Lathe(
                hull,
                20,
                static (ring, side) =>
                    ring == 2
                        ? side % 2 == 0
                            ? Palette.Yellow
                            : Palette.Pink
                        : ring < 2
                            ? Color.Hex("7A55E8")
                            : Color.Hex("B9A6FF")
            );
            mesh.Paint(Color.Hex("4FE08A")).Blob(new(0, 1.65f, 0), new Vector3(0.4f, 0.5f, 0.36f), 0.02f, 2);
            mesh.Paint(Palette.Dark).Blob(new(-0.16f, 1.75f, 0.28f), 0.11f, 0, 1).Blob(new(0.16f, 1.75f, 0.28f), 0.11f, 0, 1);
            mesh.Paint(Palette.White).Rod(new(0, 2.1f, 0), new(0, 2.5f, 0), 0.04f).Paint(Palette.RailRed).Blob(new(0, 2.55f, 0), 0.12f, 0);
            // An open dome, so that the pilot is seen.
            mesh.Paint(Color.Hex("9BE6FF"), 1).Push().Move(0, 1.3f, 0);
            // The glass wall ends at y 1.55, while the pilot's head reaches 2.15 and so rises out
            // of it.
            Vector2[] dome = [new(0.95f, 0), new(0.9f, 0.25f), new(0.88f, 0.25f), new(0.93f, 0)];
            mesh.Lathe(dome, 18).Pop().Slot = 0;
        },
    };
}
