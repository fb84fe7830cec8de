/*
 * Builds the models for further sprites in the same way as MenuIcons: a callback adds painted
 * shapes to a MeshBuilder, and Portrait.Of makes the picture. Cylinders and cones start at the
 * given base point, while boxes and blobs are placed by their centre, which matters when parts are
 * stacked. Sketch reuses AddPencil, and Ticket reuses the star of MenuIcons; both set a frame with
 * Push first, because these helpers draw at full size around the origin.
 */
namespace GameContent;

/// <summary>Pictures of tools, of prizes, and of the places where prizes are won.</summary>
internal static class ToolIcons
{
    public static Sprite Undo => Portrait.Of("undo", Vector3.Zero, static mesh =>
    {
        mesh.Paint(Palette.White);
        var before = At(-50);
        // The last angle reached is 145, since 160 exceeds the limit, so 13 rods span the arc from
        // -50 to 145 degrees. Afterwards, before holds the arc's end, where the next shape is
        // placed.
        for (var angle = -35; angle <= 150; angle += 15)
        {
            var at = At(angle);
            mesh.Rod(before, at, 0.17f, 8);
            before = at;
        }
        mesh.Push().Move(before).Turn(0, 0, 62).Plate([new(0, 0.72f), new(0.52f, -0.2f), new(-0.52f, -0.2f)], 0.3f).Pop();

        static Vector3 At(float angle)
        {
            var (sin, cos) = MathF.SinCos(angle * Maths.ToRadians);
            return new Vector3(cos * 0.8f, sin * 0.8f, 0);
        }
    });

    public static Sprite Stamp => Portrait.Of("stamp", new Vector3(-14, 18, 0), static mesh =>
    {
        mesh.Paint(Palette.Wood).Cylinder(new(0, -0.35f, 0), 0.2f, 0.9f, 10, 0.26f).Blob(new(0, 0.75f, 0), 0.42f, 0, 2);
        mesh.Paint(Palette.WoodLight).Box(new(0, -0.5f, 0), new(1.3f, 0.3f, 0.9f), 0.08f);
        // The top of this pad is at -0.72 + 0.07 = -0.65, exactly the underside of the wooden
        // plate. Change both heights together.
        mesh.Paint(Palette.RailRed).Box(new(0, -0.72f, 0), new(1.15f, 0.14f, 0.78f), 0.04f);
    });

    public static Sprite Bin => Portrait.Of("bin", new Vector3(-14, 18, 0), static mesh =>
    {
        mesh.Paint(Palette.Steel).Cylinder(new(0, -0.95f, 0), 0.58f, 1.45f, 14, 0.72f);
        mesh.Paint(Palette.SteelBlue);
        for (var i = 0; i < 14; i += 2)
        {
            // Puts 7 ribs around the 14-sided body, each half a side past a multiple of the side
            // angle; the first is at about 12.9 degrees. The radius grows from 0.6 to 0.72 because
            // the body widens towards the top in the same way.
            var (sin, cos) = MathF.SinCos((i + 0.5f) * MathF.Tau / 14);
            mesh.Rod(new(cos * 0.6f, -0.85f, sin * 0.6f), new(cos * 0.72f, 0.42f, sin * 0.72f), 0.06f, 5);
        }
        mesh.Paint(Palette.White).Cylinder(new(0, 0.52f, 0), 0.84f, 0.18f, 14).Box(new(0, 0.8f, 0), new(0.5f, 0.2f, 0.2f), 0.05f);
    });

    /// <summary>A ramp with the pencil that drew it.</summary>
    public static Sprite Sketch => Portrait.Of("sketch", Vector3.Zero, static mesh =>
    {
        // The sheet lies behind the line, at z = 0.5. The Pop keeps its tilt of 6 degrees away
        // from the line and the pencil.
        mesh.Paint(Palette.White).Push().Turn(0, 0, 6).Box(new(-0.15f, 0, 0.5f), new(1.75f, 1.6f, 0.1f), 0.04f).Pop();
        mesh.Paint(Palette.RampDark);
        Vector3[] line = [new(-0.8f, 0.5f, 0), new(-0.6f, 0.05f, 0), new(-0.3f, -0.3f, 0), new(0.1f, -0.42f, 0), new(0.5f, -0.32f, 0)];
        for (var i = 0; i + 1 < line.Length; i++)
            mesh.Rod(line[i], line[i + 1], 0.16f, 8);
        // Brings the pencil's tip to the end of the line: (0, -1.05) scaled by 0.78 and turned by
        // -30 degrees is about (-0.41, -0.71), which the move takes to (0.49, -0.41). Change these
        // values together with the last point of the line.
        mesh.Push().Move(0.9f, 0.3f, -0.4f).Turn(0, 0, -30).Scale(0.78f);
        AddPencil(mesh);
        mesh.Pop();
    });

    /// <summary>A pencil with its tip at the lower left.</summary>
    public static Sprite Pencil => Portrait.Of("pencil", new Vector3(0, 0, -42), AddPencil);

    private static void AddPencil(MeshBuilder mesh)
    {
        mesh.Paint(Palette.Yellow).Cylinder(new(0, -0.5f, 0), 0.3f, 1.3f, 6);
        mesh.Paint(Palette.Steel).Cylinder(new(0, 0.8f, 0), 0.32f, 0.16f, 10);
        mesh.Paint(Palette.Pink).Cylinder(new(0, 0.96f, 0), 0.3f, 0.26f, 10);
        mesh.Paint(Palette.Sand).Cone(new(0, -0.5f, 0), 0.3f, -0.55f, 6);
        // Both cones end at y = -1.05. At y = -0.85 the sand cone is 0.3 * 0.2 / 0.55 = 0.109 wide
        // in radius, so a radius of 0.11 just covers it.
        mesh.Paint(Palette.Dark).Cone(new(0, -0.85f, 0), 0.11f, -0.2f, 6);
    }

    public static Sprite Gem => Portrait.Of("gem", new Vector3(-16, 20, 0), static mesh =>
    {
        Vector2[] profile = [new(0.01f, -0.95f), new(0.95f, 0.22f), new(0.62f, 0.62f), new(0.01f, 0.62f)];
        // Four profile points give three bands, numbered from the bottom. The lower two alternate
        // between two shades, and the flat top has one. The number of sides has to be even, or two
        // neighbours with the same shade would meet where the circle closes.
        mesh.Lathe(profile, 8, static (ring, side) => Color.Hex((ring, side % 2) switch
        {
            (0, 0) => "2BC5F0",
            (0, _) => "1B9FE0",
            (1, 0) => "8DEBFF",
            (1, _) => "5FDCFB",
            _ => "C6F6FF",
        }));
    });

    public static Sprite Ticket => Portrait.Of("ticket", new Vector3(0, 0, 14), static mesh =>
    {
        mesh.Paint(Palette.Pink).Box(Vector3.Zero, new(2, 1.15f, 0.14f), 0.05f);
        mesh.Paint(Palette.White).Box(new(0.28f, 0, -0.08f), new(1.12f, 0.8f, 0.04f));
        // Makes five dashes, from y = -0.45 to 0.43, as the tear line beside the white field.
        for (var y = -0.45f; y < 0.5f; y += 0.22f)
            mesh.Box(new(-0.52f, y, -0.08f), new(0.06f, 0.12f, 0.04f));
        // Shrinks the star to a radius of 0.32, so that it fits the field's height of 0.8, and
        // flattens it from 0.35 to 0.07.
        mesh.Push().Move(0.28f, 0, -0.16f).Scale(0.32f, 0.32f, 0.2f);
        MenuIcons.AddStar(mesh);
        mesh.Pop();
    });

    /// <summary>A wheel of fortune on its stand.</summary>
    public static Sprite Wheel => Portrait.Of("wheel", new Vector3(-6, 14, 0), static mesh =>
    {
        Color[] fields = [Palette.RailRed, Palette.Yellow, Palette.Green, Palette.SteelBlue];
        mesh.Paint(Palette.Wood).Box(new(0, -0.98f, 0.1f), new(1.1f, 0.2f, 0.5f), 0.05f);
        mesh.Push().Turn(-90, 0, 0).Paint(Palette.Gold).Cylinder(new(0, -0.12f, 0), 1, 0.16f, 24).Pop();
        // The four colours repeat once around the wheel. On(8) is a full turn and meets On(0),
        // which closes it. The fields lie at z = -0.08, in front of the gold disc that ends at
        // -0.04, and leave its rim visible from 0.86 to 1.
        for (var i = 0; i < 8; i++)
            mesh.Paint(fields[i % 4]).Triangle(new(0, 0, -0.08f), On(i), On(i + 1));
        mesh.Push().Turn(-90, 0, 0).Paint(Palette.White).Cylinder(new(0, 0.08f, 0), 0.2f, 0.12f, 14).Pop();
        mesh.Paint(Palette.RailRed).Plate([new(-0.2f, 1.18f), new(0.2f, 1.18f), new(0, 0.74f)], 0.5f);

        static Vector3 On(int corner)
        {
            var (sin, cos) = MathF.SinCos(corner * MathF.Tau / 8);
            return new Vector3(sin * 0.86f, cos * 0.86f, -0.08f);
        }
    });

    /// <summary>A box with a ribbon.</summary>
    public static Sprite Gift => Portrait.Of("gift", new Vector3(-24, 34, 0), static mesh =>
    {
        mesh.Paint(Color.Hex("8A4FD0")).Box(new(0, -0.3f, 0), new(1.5f, 1.1f, 1.5f), 0.06f);
        mesh.Paint(Color.Hex("A873E6")).Box(new(0, 0.36f, 0), new(1.7f, 0.32f, 1.7f), 0.06f);
        // The ribbon is 0.04 longer than the box, so it stands out by 0.02 on each side. With
        // equal sizes the faces would coincide, and the gold wouldn't show reliably.
        mesh.Paint(Palette.Gold).Box(new(0, -0.3f, 0), new(0.34f, 1.12f, 1.54f)).Box(new(0, -0.3f, 0), new(1.54f, 1.12f, 0.34f));
        mesh.Box(new(0, 0.36f, 0), new(0.36f, 0.36f, 1.74f)).Box(new(0, 0.36f, 0), new(1.74f, 0.36f, 0.36f));
        mesh.Blob(new(-0.3f, 0.72f, 0), new Vector3(0.34f, 0.22f, 0.2f), 0, 2)
            .Blob(new(0.3f, 0.72f, 0), new Vector3(0.34f, 0.22f, 0.2f), 0, 2);
    });

    public static Sprite Camera => Portrait.Of("camera", new Vector3(-12, 18, 0), static mesh =>
    {
        mesh.Paint(Palette.White).Box(new(0, -0.1f, 0), new(2, 1.3f, 0.6f), 0.14f).Box(new(0, 0.62f, 0), new(0.8f, 0.3f, 0.5f), 0.08f);
        mesh.Paint(Palette.RailRed).Box(new(0.72f, 0.6f, 0), new(0.3f, 0.16f, 0.3f), 0.04f);
        mesh.Push().Move(0, -0.12f, -0.3f).Turn(-90, 0, 0);
        mesh.Paint(Palette.Navy).Cylinder(Vector3.Zero, 0.5f, 0.2f, 24);
        // In the turned frame, y points at the viewer, so a base at 0.2 puts the glass on the
        // front end of the lens barrel.
        mesh.Paint(Palette.SteelBlue).Cylinder(new(0, 0.2f, 0), 0.34f, 0.04f, 24).Pop();
    });

    public static Sprite Flame => Portrait.Of("flame", Vector3.Zero, static mesh =>
    {
        Vector2[] outline =
        [
            new(0.1f, 1.05f), new(0.3f, 0.45f), new(0.52f, 0.62f), new(0.78f, 0.05f), new(0.72f, -0.5f), new(0.35f, -0.95f),
            new(-0.35f, -0.95f), new(-0.74f, -0.45f), new(-0.72f, 0.1f), new(-0.42f, 0.4f), new(-0.3f, 0.1f),
        ];
        mesh.Paint(Palette.ConeOrange).Plate(outline, 0.3f, 0.06f);
        // Draws the same outline again as the inner flame. Its base comes to -0.95 * 0.55 - 0.36 =
        // -0.88, just above the outer base at -0.95.
        mesh.Push().Move(0, -0.36f, -0.2f).Scale(0.5f, 0.55f, 0.4f);
        mesh.Paint(Palette.Yellow).Plate(outline, 0.3f, 0.06f).Pop();
    });

    public static Sprite Plus => Portrait.Of("plus", Vector3.Zero, static mesh =>
        mesh.Paint(Palette.White).Box(Vector3.Zero, new(1.7f, 0.56f, 0.4f), 0.1f).Box(Vector3.Zero, new(0.56f, 1.7f, 0.4f), 0.1f));
}
