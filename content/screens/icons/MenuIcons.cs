/*
 * Models small 3D shapes in code and has Portrait.Of turn them into sprites: each property passes
 * a name, a vector of angles and a callback that fills a MeshBuilder. X points right, y up, and a
 * smaller z is nearer to the viewer, so details get a lower z than the body they lie on. A Paint
 * colour holds for the shapes after it until the next Paint. Push and Pop must stay paired, or
 * later shapes would be drawn in a moved frame.
 */
namespace GameContent;

/// <summary>Pictures for the buttons of menus.</summary>
internal static class MenuIcons
{
    public static Sprite Gear => Portrait.Of("gear", new Vector3(-12, 14, 0), static mesh =>
    {
        const int teeth = 8;
        // Each tooth of the gear wheel has two corners at its tip and two at its base.
        (float Turn, float Radius)[] tooth = [(-0.31f, 0.74f), (-0.2f, 1), (0.2f, 1), (0.31f, 0.74f)];
        var outline = new Vector2[teeth * tooth.Length];
        for (var i = 0; i < outline.Length; i++)
        {
            var (turn, radius) = tooth[i % tooth.Length];
            // Turn is measured in tooth pitches of 45 degrees, and the integer division gives the
            // tooth. For i = 5 that is corner 1 of tooth 1: (1 - 0.2) * 45 = 36 degrees at radius
            // 1.
            var (sin, cos) = MathF.SinCos((i / tooth.Length + turn) * MathF.Tau / teeth);
            outline[i] = new Vector2(cos, sin) * radius;
        }
        mesh.Paint(Palette.Steel).Plate(outline, 0.34f, 0.06f);
        Disc(mesh, Palette.SteelBlue, 0.44f, -0.2f);
        Disc(mesh, Palette.Navy, 0.24f, -0.24f);
    });

    public static Sprite Lock => Portrait.Of("lock", new Vector3(-10, 16, 0), static mesh =>
    {
        mesh.Paint(Palette.Steel);
        // The first rod runs from here to the arc's start at (0.42, 0.5), which makes the right
        // leg. Both legs end at y = 0.1, inside the body, whose top is at 0.175.
        var before = new Vector3(0.42f, 0.1f, 0);
        for (var i = 0; i <= 8; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / 8);
            var at = new Vector3(cos * 0.42f, 0.5f + sin * 0.42f, 0);
            mesh.Rod(before, at, 0.11f, 8);
            before = at;
        }
        mesh.Rod(before, new Vector3(-0.42f, 0.1f, 0), 0.11f, 8);
        mesh.Paint(Palette.Gold).Box(new(0, -0.35f, 0), new(1.4f, 1.05f, 0.5f), 0.12f);
        // Disc sets only a z, so the height of the keyhole comes from this move. The slot below
        // uses unmoved coordinates and therefore follows the Pop.
        mesh.Push().Move(0, -0.22f, 0);
        Disc(mesh, Palette.Navy, 0.16f, -0.27f);
        mesh.Pop();
        mesh.Paint(Palette.Navy).Box(new(0, -0.46f, -0.26f), new(0.13f, 0.4f, 0.04f));
    });

    public static Sprite Check => Portrait.Of("check", new Vector3(0, 0, 0), static mesh =>
    {
        Vector2[] outline =
        [
            new(-0.95f, 0.02f),
            new(-0.62f, 0.34f),
            new(-0.25f, -0.04f),
            new(0.62f, 0.82f),
            new(0.95f, 0.5f),
            new(-0.25f, -0.7f),
        ];
        mesh.Paint(Palette.Green).Plate(outline, 0.3f, 0.07f);
    });

    public static Sprite Star => Portrait.Of("star", Vector3.Zero, AddStar);

    public static void AddStar(MeshBuilder mesh)
    {
        var outline = new Vector2[10];
        for (var i = 0; i < outline.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / outline.Length);
            // With sine as x, point 0 is at the top. Even points are tips and odd ones notches:
            // point 5 is at (0, -0.52), between the two lower tips.
            outline[i] = new Vector2(sin, cos) * (i % 2 == 0 ? 1 : 0.52f);
        }
        mesh.Paint(Palette.Gold).Plate(outline, 0.35f, 0.12f);
    }

    public static Sprite Play => Portrait.Of("play", Vector3.Zero, static mesh =>
        mesh.Paint(Palette.White).Plate([new(-0.6f, 0.8f), new(0.85f, 0), new(-0.6f, -0.8f)], 0.3f, 0.08f));

    /// <summary>The icon on offers for which the player watches a video.</summary>
    public static Sprite Video => Portrait.Of("video", new Vector3(0, 0, 0), static mesh =>
    {
        mesh.Paint(Palette.Dark).Box(Vector3.Zero, new(2, 1.5f, 0.3f), 0.12f);
        mesh.Paint(Palette.White);
        // Runs for x = -0.8, -0.4, 0, 0.4 and 0.8. The limit is above 0.8, so rounding in the sum
        // can't drop the last pair of holes.
        for (var x = -0.8f; x < 0.9f; x += 0.4f)
            foreach (var y in new[] { -0.58f, 0.58f })
                mesh.Box(new(x, y, -0.15f), new(0.2f, 0.16f, 0.04f));
        mesh.Push().Move(0.05f, 0, -0.17f).Scale(0.5f, 0.5f, 0.2f);
        mesh.Paint(Palette.Gold).Plate([new(-0.6f, 0.8f), new(0.85f, 0), new(-0.6f, -0.8f)], 0.3f).Pop();
    });

    public static Sprite Clock => Portrait.Of("clock", Vector3.Zero, static mesh =>
    {
        Disc(mesh, Palette.Gold, 1, 0.1f);
        Disc(mesh, Palette.White, 0.78f, -0.05f);
        // The white face ends at z = -0.17 and the hands at -0.18, so they stand out by 0.01. They
        // show three o'clock.
        mesh.Paint(Palette.Navy).Box(new(0, 0.26f, -0.16f), new(0.14f, 0.6f, 0.04f)).Box(new(0.2f, 0, -0.16f), new(0.5f, 0.14f, 0.04f));
    });

    /// <summary>A white glove with an outstretched forefinger.</summary>
    public static Sprite Hand => Portrait.Of("hand", new Vector3(-12, 18, 24), static mesh =>
    {
        mesh.Paint(Palette.White);
        mesh.Box(new(0, -0.2f, 0), new(0.98f, 0.86f, 0.46f), 0.16f);
        Finger(mesh, -0.34f, 0.2f, 1.15f);
        Finger(mesh, -0.08f, 0.2f, 0.42f);
        Finger(mesh, 0.16f, 0.2f, 0.38f);
        Finger(mesh, 0.38f, 0.16f, 0.28f);
        mesh.Rod(new(-0.36f, -0.36f, -0.1f), new(-0.78f, 0.12f, -0.14f), 0.15f, 10).Blob(new(-0.78f, 0.12f, -0.14f), 0.16f, 0, 2);
        mesh.Paint(Palette.RailRed).Box(new(0, -0.74f, 0), new(0.92f, 0.24f, 0.5f), 0.08f);
        mesh.Paint(Palette.SteelBlue).Box(new(0, -1.02f, 0), new(0.76f, 0.4f, 0.42f), 0.06f);
    });

    /// <summary>
    /// The ball is slightly wider than the rod, 0.155 against 0.15, so it covers the rod's flat
    /// end. Let from lie inside the palm, which reaches up to y = 0.23, to leave no gap.
    /// </summary>
    private static void Finger(MeshBuilder mesh, float x, float from, float to) =>
        mesh.Rod(new(x, from, 0), new(x, to, 0), 0.15f, 10).Blob(new(x, to, 0), 0.155f, 0, 2);

    /// <summary>
    /// A cylinder grows upwards from its base. The turn points that axis at the viewer, so the disc
    /// fills the depth from z to z - 0.12.
    /// </summary>
    private static void Disc(MeshBuilder mesh, Color color, float radius, float z)
    {
        mesh.Push().Move(0, 0, z).Turn(-90, 0, 0);
        mesh.Paint(color).Cylinder(Vector3.Zero, radius, 0.12f, 24).Pop();
    }
}
