/*
 * Defines the bodies of three aircraft as RaceBody values, each with an engine sound and a Build
 * callback that draws it into a MeshBuilder; two also have spinning propellers or rotors. The nose
 * points to positive z, and the profiles given to Side are pairs of z and y. A colour set with
 * Paint lasts until the next Paint, so the order of the calls decides what colour a part gets.
 * Cessna and Jetplane get their wheels from Undercarriage, while Helicopter draws its own skids.
 */
namespace GameContent;

/// <summary>Race vehicles that fly, for places without ground.</summary>
internal static class AirBodies
{
    public static readonly RaceBody Cessna = new(CarTypeEnum.Cessna)
    {
        Engine = ClipType.planeCessna,
        Spinners = [new(new(0, 1.15f, 2.75f), new(90, 0, 0), 0.95f, 3)],
        Build = static mesh =>
        {
            mesh.Paint(Palette.White)
                .Side(
                    1.1f,
                    0.2f,
                    new(-3, 1.35f),
                    new(-3, 1.6f),
                    new(-1, 1.9f),
                    new(0.9f, 1.95f),
                    new(1.5f, 1.5f),
                    new(2.6f, 1.4f),
                    new(2.65f, 0.9f),
                    new(1, 0.65f),
                    new(-0.8f, 0.8f)
                );
            mesh.Paint(Palette.RailRed).Box(new(0, 1.16f, 0.3f), new(1.14f, 0.2f, 4.3f), 0.03f);
            // This box has no Paint of its own and takes the red of the stripe above. The white
            // box over it is shorter and 0.02 thicker and longer in z, so it covers the middle and
            // leaves red tips of 1.2 on each side.
            mesh.Box(new(0, 2.02f, 0.3f), new(7, 0.14f, 1.25f), 0.05f)
                .Paint(Palette.White)
                .Box(new(0, 2.03f, 0.3f), new(4.6f, 0.16f, 1.27f), 0.05f);
            mesh.Paint(Palette.RailRed)
                .Box(new(0, 1.6f, -2.75f), new(2.4f, 0.1f, 0.75f), 0.03f)
                .Side(0.12f, 0.02f, new(-3.2f, 1.5f), new(-3.3f, 2.75f), new(-2.8f, 2.75f), new(-2, 1.6f));
            // At 1.14 the glass is 0.04 wider than the cabin and stands out 0.02 on each side
            // instead of lying in the same plane. It is drawn with slot 1, and Slot goes back to 0
            // afterwards so that the wheels don't end up there as well.
            mesh.Paint(RaceBodies.Glass, 1)
                .Side(1.14f, 0.03f, new(-0.8f, 1.42f), new(-0.7f, 1.82f), new(0.85f, 1.85f), new(1.35f, 1.45f))
                .Slot = 0;
            Undercarriage(mesh, 1.5f, 0);
        },
    };

    public static readonly RaceBody Helicopter = new(CarTypeEnum.Helicopter)
    {
        Engine = ClipType.planeHelicopter,
        Spinners = [new(new(0, 2.75f, 0.3f), Vector3.Zero, 3, 4), new(new(0.22f, 2.05f, -3.5f), new(0, 0, 90), 0.62f, 3)],
        Build = static mesh =>
        {
            mesh.Paint(Palette.Green).Blob(new(0, 1.45f, 0.6f), new Vector3(0.95f, 0.95f, 1.6f), 0.01f, 2);
            // The glass is a smaller blob than the body, but its centre is 0.55 further forward
            // and a little higher, so it comes through only at the nose.
            mesh.Paint(RaceBodies.Glass, 1).Blob(new(0, 1.6f, 1.15f), new Vector3(0.85f, 0.75f, 1.16f), 0.01f, 2).Slot = 0;
            mesh.Paint(Palette.Green).Rod(new(0, 1.7f, -0.6f), new(0, 1.95f, -3.5f), 0.36f, 8, 0.12f);
            mesh.Paint(Palette.White)
                .Side(0.12f, 0.02f, new(-3.1f, 1.9f), new(-3.7f, 2.8f), new(-3.9f, 2.8f), new(-3.7f, 1.7f))
                .Box(new(0, 1.9f, -2.7f), new(1.3f, 0.08f, 0.4f), 0.03f);
            mesh.Paint(Palette.Dark).Cylinder(new(0, 2.2f, 0.3f), 0.2f, 0.55f, 8, 0.1f);
            // The skids and their struts keep the dark paint of the mast.
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                mesh.Rod(new(side * 0.8f, 0.1f, -0.9f), new(side * 0.8f, 0.1f, 2), 0.07f)
                    .Rod(new(side * 0.8f, 0.1f, 0), new(side * 0.4f, 0.8f, 0.1f), 0.06f)
                    .Rod(new(side * 0.8f, 0.1f, 1.2f), new(side * 0.4f, 0.8f, 1.1f), 0.06f);
        },
    };

    public static readonly RaceBody Jetplane = new(CarTypeEnum.Jetplane)
    {
        Engine = ClipType.planeFalcon,
        Build = static mesh =>
        {
            mesh.Paint(Color.Hex("7D8FA8"))
                .Side(0.95f, 0.22f, new(-3, 0.95f), new(-3, 1.65f), new(0.2f, 1.75f), new(2.2f, 1.45f), new(3.7f, 1.12f), new(2, 0.9f));
            mesh.Paint(Palette.RailRed).Side(0.5f, 0.05f, new(3, 1.02f), new(3, 1.24f), new(4.1f, 1.1f));
            mesh.Paint(Color.Hex("5F7190"));
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            {
                Vector2[] wing = [new(0.3f, 1.3f), new(3, -1.6f), new(3, -2.2f), new(0.3f, -2.2f)];
                Vector2[] tail = [new(0.3f, -2), new(1.5f, -3), new(1.5f, -3.4f), new(0.3f, -3.2f)];
                // The outlines are pairs of x and z for one side; the turn of 90 degrees about x
                // lays the upright plate flat. Multiplying x by side mirrors it for the other
                // wing, which also reverses the direction of the outline, so Plate receives both
                // directions.
                foreach (var plate in (Vector2[][])[wing, tail])
                    mesh.Push()
                        .Move(0, 1.25f, 0)
                        .Turn(90, 0, 0)
                        .Plate(Array.ConvertAll(plate, p => new Vector2(p.X * side, p.Y)), 0.12f, 0.02f)
                        .Pop();
                // The sign of side leans the two fins by 14 degrees in opposite directions.
                mesh.Push()
                    .Move(side * 0.4f, 0, 0)
                    .Turn(0, 0, side * -14)
                    .Side(0.1f, 0.02f, new(-3.2f, 1.6f), new(-3.4f, 2.9f), new(-2.9f, 2.9f), new(-1.7f, 1.6f))
                    .Pop();
            }
            mesh.Paint(Palette.Dark).Push().Move(0, 1.3f, -3).Turn(-90, 0, 0).Cylinder(Vector3.Zero, 0.42f, 0.4f, 12, 0.34f).Pop();
            // The turn of -90 degrees points the flame backwards. The nozzle ends at z -3.4, so a
            // flame starting at -3.38 sits 0.02 inside it and leaves no gap.
            mesh.Paint(Palette.ConeOrange).Push().Move(0, 1.3f, -3.38f).Turn(-90, 0, 0).Cone(Vector3.Zero, 0.3f, 0.9f, 10).Pop();
            mesh.Paint(Palette.Gold, 1).Blob(new(0, 1.72f, 1.2f), new Vector3(0.36f, 0.36f, 0.95f), 0.01f, 2).Slot = 0;
            Undercarriage(mesh, 2, -0.9f);
        },
    };

    /// <summary>
    /// Takes the z of the single front wheel and of the rear pair, 1.8 apart. Cessna passes 1.5 and
    /// 0, Jetplane 2 and -0.9.
    /// </summary>
    private static void Undercarriage(MeshBuilder mesh, float front, float back)
    {
        foreach (var (x, z) in (ReadOnlySpan<(float, float)>)[(0, front), (-0.9f, back), (0.9f, back)])
        {
            // The leg starts at 0.4 of the wheel's x, so rear legs spread from 0.36 to 0.9 while
            // the front leg, with x 0, stays upright. The wheel's radius equals its height of
            // 0.25, so it just touches y 0; a larger wheel needs a higher axle.
            mesh.Paint(Palette.Steel).Rod(new(x * 0.4f, 0.9f, z), new(x, 0.25f, z), 0.06f);
            mesh.Paint(Palette.Tyre).Push().Move(x, 0.25f, z).Turn(0, 0, 90).Cylinder(new(0, -0.08f, 0), 0.25f, 0.16f, 12).Pop();
        }
    }
}
