/*
 * Builds a motor boat, a yacht and a submarine as static RaceBody values. The first two start from
 * Hull, which joins cross-sections into a hull scaled by half length, half width and deck height,
 * and then set their decks and cabins on top. The submarine turns a profile around its long axis
 * instead and adds a Spinner as its propeller.
 */
namespace GameContent;

/// <summary>Race vehicles for water. Their origin is at the water's surface, and their keels are below it.</summary>
internal static class WaterBodies
{
    public static readonly RaceBody Boat = new(CarTypeEnum.Boat)
    {
        Engine = ClipType.bikeEngineLoop,
        Build = static mesh =>
        {
            Hull(mesh, 2.5f, 0.95f, 0.95f, Palette.RailRed, Palette.White);
            mesh.Paint(Palette.WoodLight).Box(new(0, 0.98f, -0.6f), new(1.4f, 0.1f, 2.6f), 0.03f);
            mesh.Paint(Palette.White)
                .Box(new(0, 1.2f, -1.1f), new(1.3f, 0.4f, 0.5f), 0.1f)
                .Box(new(0, 1.2f, 0.1f), new(1.3f, 0.4f, 0.4f), 0.1f);
            // The point is 0.04 below the top of the front seat, which is at 1.4. Move it along
            // with the seat.
            RaceBodies.AddDriver(mesh, new(0, 1.36f, 0.08f));
            mesh.Paint(RaceBodies.Glass, 1).Side(1.5f, 0.03f, new(0.55f, 1), new(0.2f, 1.65f), new(0.32f, 1.68f), new(1.1f, 1)).Slot = 0;
            mesh.Paint(Palette.Dark)
                .Box(new(0, 0.95f, -2.55f), new(0.6f, 0.8f, 0.55f), 0.12f)
                .Paint(Palette.Yellow)
                .Box(new(0, 1.4f, -2.55f), new(0.56f, 0.16f, 0.6f), 0.05f);
        },
    };

    public static readonly RaceBody Yacht = new(CarTypeEnum.Yacht)
    {
        Engine = ClipType.engineLoopMedium,
        Build = static mesh =>
        {
            Hull(mesh, 3.4f, 1.1f, 1.15f, Palette.White, Palette.Navy);
            mesh.Paint(Palette.WoodLight).Box(new(0, 1.18f, -0.5f), new(1.7f, 0.1f, 5), 0.03f);
            mesh.Paint(Palette.White)
                .Side(1.6f, 0.1f, new(-2.2f, 1.2f), new(-2, 1.95f), new(0.7f, 1.95f), new(1.6f, 1.2f))
                .Side(1.3f, 0.1f, new(-1.7f, 1.95f), new(-1.5f, 2.6f), new(-0.1f, 2.6f), new(0.5f, 1.95f));
            // The boxes are 0.06 wider than the cabins around them, so each shows as a window on
            // both sides.
            mesh.Paint(RaceBodies.Glass, 1)
                .Box(new(0, 1.62f, -0.6f), new(1.66f, 0.3f, 2.4f), 0.03f)
                .Box(new(0, 2.3f, -0.75f), new(1.36f, 0.28f, 1.2f), 0.03f)
                .Slot = 0;
            mesh.Paint(Palette.Steel)
                .Rod(new(0, 2.6f, -0.9f), new(0, 3.5f, -1.1f), 0.05f)
                .Paint(Palette.RailRed)
                .Box(new(0, 3.3f, -1.35f), new(0.04f, 0.35f, 0.55f));
        },
    };

    /// <summary>
    /// A Spinner turns about its own Y axis. The 90 degrees about x lay that axis along the hull,
    /// and z -3.3 is 0.3 behind the stern.
    /// </summary>
    public static readonly RaceBody Submarine = new(CarTypeEnum.Submarine)
    {
        Engine = ClipType.engineElectricLoop,
        Spinners = [new(new(0, 0.9f, -3.3f), new(90, 0, 0), 0.6f, 4)],
        Build = static mesh =>
        {
            mesh.Push().Move(0, 0.9f, -3).Turn(90, 0, 0);
            Vector2[] hull = [new(0.15f, 0), new(0.7f, 0.9f), new(1, 2), new(1.05f, 3.2f), new(1, 4.6f), new(0.7f, 5.6f), new(0.01f, 6.1f)];
            // The profile's heights become z from -3 to 3.1 through the turn above. Ring 2 is the
            // red band from z -1 to 0.2, and null keeps the yellow paint for the others.
            mesh.Paint(Palette.Yellow).Lathe(hull, 16, static (ring, _) => ring == 2 ? Palette.RailRed : null).Pop();
            mesh.Paint(Palette.Yellow).Side(0.8f, 0.12f, new(-0.6f, 1.7f), new(-0.4f, 2.75f), new(0.7f, 2.75f), new(1, 1.7f));
            mesh.Paint(Palette.RailRed)
                .Rod(new(0.1f, 2.7f, 0.3f), new(0.1f, 3.6f, 0.3f), 0.08f, 8)
                .Rod(new(0.1f, 3.55f, 0.3f), new(0.1f, 3.55f, 0.75f), 0.1f, 8);
            mesh.Box(new(0, 0.9f, -2.6f), new(2, 0.1f, 0.6f), 0.03f).Box(new(0, 0.9f, -2.6f), new(0.1f, 2, 0.6f), 0.03f);
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                for (var i = 0; i < 3; i++)
                {
                    // The turn points the Y axis outward on either side. The steel rim therefore
                    // ends at 1.07 from the middle and the pane at 1.11, in front of it.
                    mesh.Push().Move(side * 0.93f, 1.15f, -0.6f + i * 1.05f).Turn(0, 0, side * -90);
                    mesh.Paint(Palette.Steel, 0)
                        .Cylinder(Vector3.Zero, 0.3f, 0.14f, 12)
                        .Paint(Color.Hex("8FD3F2"))
                        .Cylinder(new(0, 0.1f, 0), 0.2f, 0.08f, 12)
                        .Pop();
                }
        },
    };

    /// <summary>
    /// With a half of 2.5, the sections lie at z -2.5, -0.5, 1.25 and 2.7. The shares narrow the
    /// width to 0.06 at the bow, which makes it pointed.
    /// </summary>
    private static void Hull(MeshBuilder mesh, float half, float width, float height, Color paint, Color rim)
    {
        var sections = new List<Vector3[]>();
        foreach (
            var (z, share) in (ReadOnlySpan<(float, float)>)[(-half, 0.85f), (-half * 0.2f, 1), (half * 0.5f, 0.78f), (half * 1.08f, 0.06f)]
        )
        {
            var out_ = width * share;
            // Only the bow section lies beyond 0.9 of half. Its lower edge rises to 0.45 above the
            // water, while the others stay 0.45 below.
            var keel = z > half * 0.9f ? 0.45f : -0.45f;
            sections.Add([
                new(-out_, height, z),
                new(-out_, height * 0.7f, z),
                new(-out_ * 0.6f, keel, z * 0.94f),
                new(out_ * 0.6f, keel, z * 0.94f),
                new(out_, height * 0.7f, z),
                new(out_, height, z),
            ]);
        }
        // Edge n starts at point n of a section, so 0 and 4 are the upper side strips and 5, from
        // the last point back to the first, is the deck. Reordering the points would move these
        // colours.
        mesh.Paint(paint).Loft(sections, true, (_, edge) => edge is 0 or 4 ? rim : edge == 5 ? Palette.White : null);
    }
}
