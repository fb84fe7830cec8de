/*
 * Holds three vehicles as static RaceBody values, each with a Build delegate that draws the hull
 * and then calls Turret to put a gun on it. The delegates run only when RaceBody.Mesh builds the
 * mesh, while wheels and axles are plain data from which the turning wheels are placed. Tank gives
 * neither, so its tracks and rollers belong to the rigid body.
 */
namespace GameContent;

/// <summary>Armoured race vehicles, which suit track sections with barricades.</summary>
internal static class ArmourBodies
{
    private static readonly Color Olive = Color.Hex("6E8B3D");
    /// <summary>
    /// Must stay above TankWheels, whose initialiser reads it as hub colour: static fields are set
    /// in the order of the text, so further down it would still be unset there.
    /// </summary>
    private static readonly Color Dark = Color.Hex("4F6A2C");

    public static readonly RaceBody Tank = new(CarTypeEnum.Tank)
    {
        Engine = ClipType.engineLoopMedium,
        Build = static mesh =>
        {
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            {
                mesh.Push().Move(side * 1.05f, 0, 0);
                mesh.Paint(Palette.Tyre)
                    .Side(0.62f, 0.05f, new(-2, 0), new(-2.5f, 0.5f), new(-2.2f, 0.95f), new(2.2f, 0.95f), new(2.5f, 0.5f), new(2, 0));
                // Five rollers, 0.85 apart, run from z = -1.7 to 1.7. The turn lays each cylinder
                // across the vehicle, and starting at minus half its length centres it. At 0.68
                // long it shows 0.03 on either side of the 0.62 wide track.
                for (var i = 0; i < 5; i++)
                    mesh.Paint(i % 2 == 0 ? Olive : Palette.Steel)
                        .Push()
                        .Move(0, 0.44f, -1.7f + i * 0.85f)
                        .Turn(0, 0, 90)
                        .Cylinder(new(0, -0.34f, 0), 0.34f, 0.68f, 12)
                        .Pop();
                mesh.Pop();
            }
            mesh.Paint(Olive).Side(2.3f, 0.08f, new(-2.3f, 0.75f), new(-2.2f, 1.35f), new(1.5f, 1.35f), new(2.5f, 0.85f));
            Turret(mesh, 1.35f, 1);
        },
    };

    public static readonly RaceBody TankWheels = new(CarTypeEnum.TankWheels)
    {
        Wheel = RaceBodies.Wheels("armoured", 0.52f, 0.42f, Dark),
        Axles = [1.7f, 0.6f, -0.6f, -1.7f],
        Track = 1,
        Engine = ClipType.engineLoopMedium,
        Build = static mesh =>
        {
            mesh.Paint(Color.Hex("2E8F8A"))
                .Side(1.9f, 0.15f, new(-2.5f, 0.6f), new(-2.6f, 1.1f), new(-2.2f, 1.6f), new(1.6f, 1.6f), new(2.8f, 1), new(2.4f, 0.6f));
            Turret(mesh, 1.6f, 0.75f);
        },
    };

    public static readonly RaceBody TankJeep = new(CarTypeEnum.TankJeep)
    {
        Wheel = RaceBodies.Wheels("gun jeep", 0.6f, 0.5f, Palette.Steel),
        Axles = [1.3f, -1.25f],
        Track = 0.95f,
        Build = static mesh =>
        {
            mesh.Paint(Color.Hex("46608C"))
                .Side(
                    1.8f,
                    0.1f,
                    new(-2, 0.65f),
                    new(-2.1f, 1.3f),
                    new(0.2f, 1.35f),
                    new(0.35f, 1.9f),
                    new(0.5f, 1.9f),
                    new(0.95f, 1.35f),
                    new(2.1f, 1.2f),
                    new(2.2f, 0.65f)
                );
            mesh.Paint(Palette.RailRed).Box(new(0, 1, 0), new(1.84f, 0.12f, 3.9f), 0.02f);
            mesh.Paint(Palette.Steel).Box(new(0, 0.95f, 2.35f), new(2.2f, 0.7f, 0.16f), 0.05f);
            mesh.Paint(Palette.Steel).Cylinder(new(0, 1.2f, -1.05f), 0.3f, 0.8f, 10);
            mesh.Push().Move(0, 0, -0.9f);
            // The gun's base at 1.85 sinks into the post, which ends at 1.2 + 0.8 = 2, so no gap
            // shows.
            Turret(mesh, 1.85f, 0.66f);
            mesh.Pop();
        },
    };

    private static void Turret(MeshBuilder mesh, float height, float size)
    {
        mesh.Push().Move(0, height, -0.2f).Scale(size);
        Vector2[] dome = [new(1, 0), new(1.05f, 0.25f), new(0.8f, 0.7f), new(0.01f, 0.78f)];
        mesh.Lathe(dome, 12, static (ring, _) => ring == 1 ? Olive : Dark);
        // The thicker muzzle lies on the barrel's own line, which rises 0.12 over 2.2: at z = 2.6
        // that gives about 0.485. Change both rods together.
        mesh.Paint(Dark).Rod(new(0, 0.38f, 0.7f), new(0, 0.5f, 2.9f), 0.15f, 10).Rod(new(0, 0.485f, 2.6f), new(0, 0.51f, 3.05f), 0.22f, 10);
        mesh.Paint(Palette.White).Cylinder(new(0.3f, 0.74f, -0.2f), 0.3f, 0.12f, 10);
        mesh.Paint(Palette.Dark).Rod(new(-0.6f, 0.6f, -0.5f), new(-0.7f, 2, -0.8f), 0.03f, 5).Pop();
    }
}
