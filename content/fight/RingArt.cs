/*
 * Builds the meshes of the boxing ring and of a few signs for a fight from simple shapes. Each
 * mesh is a property that passes its own key and a building function to ContentStore.Shared. The
 * function works on a new MeshBuilder, where paint and transforms come before the shapes they
 * apply to. Stage and Fence share HalfWidth, so the corner posts stand on the corners of the
 * canvas if both meshes are placed at the same origin.
 */
namespace GameContent;

/// <summary>
/// Meshes of the boxing ring. Its floor is at the origin. The side toward +x has no ropes, because the camera looks in from
/// there.
/// </summary>
internal static class RingArt
{
    public const float HalfWidth = 3.6f;
    /// <summary>
    /// Depth of the platform below the floor, which is at height 0: the cloth around it ends at
    /// -1.1.
    /// </summary>
    public const float Height = 1.1f;

    private static readonly Color Canvas = Color.Hex("3FA0F0");
    private static readonly Color CanvasDark = Color.Hex("2273DC");
    private static readonly Color[] Papers = [Palette.Pink, Palette.Yellow, Palette.White, Palette.RailRed, Palette.SteelBlue];
    private static readonly Color[] Ropes = [Palette.RailRed, Palette.White, Palette.SteelBlue];

    public static Mesh Stage => ContentStore.Shared("mesh ring stage", static () =>
    {
        var mesh = new MeshBuilder(301) { Variation = 0.02f };
        const float rim = HalfWidth + 0.55f;
        mesh.Paint(Palette.SteelBlue).Box(new(0, -0.14f, 0), new(2 * rim, 0.2f, 2 * rim), 0.06f);
        // The canvas is 0.12 thick around -0.06, so its top is exactly at 0. The wider platform
        // below it ends at -0.04.
        mesh.Paint(Canvas).Box(new(0, -0.06f, 0), new(2 * HalfWidth, 0.12f, 2 * HalfWidth));
        PaintCanvas(mesh);
        // Hang cloth around the sides of the ring's platform.
        const int fields = 12;
        for (var side = 0; side < 4; side++)
        {
            // Push and Pop keep each turn to its own side. Otherwise the turns would add up, and
            // the third side would be turned by 0 + 90 + 180 = 270 degrees.
            mesh.Push().Turn(0, side * 90, 0);
            for (var i = 0; i < fields; i++)
            {
                const float width = 2 * rim / fields;
                mesh.Paint(i % 2 == 0 ? Palette.RailRed : Palette.White);
                // The middles of the strips run from -5.5 to 5.5 widths, which centres the row on
                // its side.
                mesh.Box(new((i - (fields - 1) / 2f) * width, -0.2f - (Height - 0.2f) / 2, rim - 0.08f), new(width, Height - 0.2f, 0.06f));
            }
            mesh.Pop();
        }
        return mesh.Build("ring stage");
    });

    /// <summary>Paints the ring's floor: a star in a circle, with rays from the circle to a white border.</summary>
    private static void PaintCanvas(MeshBuilder mesh)
    {
        // Paint at height 0 would flicker against the canvas. Rays, then lines and stars, then
        // confetti each lie a few millimetres higher, so they cover each other in that order.
        const float low = 0.006f;
        const float high = 0.012f;
        const float border = HalfWidth - 0.3f;
        mesh.Paint(CanvasDark);
        // Eight wedges of 22.5 degrees start in the middle, below the star and the circle. The
        // square's corners are at 45, 135 degrees and so on, where a wedge begins. No wedge spans
        // a corner, so its straight outer edge follows the border.
        for (var i = 0; i < 360; i += 45)
            mesh.Face(-Vector3.UnitY, new(0, low, 0), At(i, ToEdge(i), low), At(i + 22.5f, ToEdge(i + 22.5f), low));
        mesh.Paint(Palette.White);
        for (var i = 0; i < 360; i += 10)
            mesh.Face(-Vector3.UnitY, At(i, 1.55f, high), At(i, 1.7f, high), At(i + 10, 1.7f, high), At(i + 10, 1.55f, high));
        // The corners of a square with half width 3.3 are 3.3 * sqrt(2) from the middle. The
        // strips reach from 3.3 to 3.44 and meet at the corners.
        for (var side = 0; side < 360; side += 90)
            mesh.Face(
                -Vector3.UnitY, At(side - 45, border * MathF.Sqrt(2), high), At(side - 45, (border + 0.14f) * MathF.Sqrt(2), high),
                At(side + 45, (border + 0.14f) * MathF.Sqrt(2), high), At(side + 45, border * MathF.Sqrt(2), high));
        // Stars around the circle, and confetti.
        for (var i = 0; i < 360; i += 30)
        {
            mesh.Paint(i % 60 == 0 ? Palette.RailRed : Palette.Yellow);
            // Five kites make a star, each with its tip between two notches 36 degrees away. The
            // offsets have height 0, because the star's middle already includes the height.
            for (var point = 0; point < 360; point += 72)
                mesh.Face(
                    -Vector3.UnitY,
                    At(i, 2.3f, high),
                    At(i, 2.3f, high) + At(point - 36, 0.13f, 0),
                    At(i, 2.3f, high) + At(point, 0.32f, 0),
                    At(i, 2.3f, high) + At(point + 36, 0.13f, 0)
                );
        }
        var chance = new ChanceSource(307);
        for (var i = 0; i < 150; i++)
        {
            var at = new Vector3(chance.Range(-border, border), high + 0.004f, chance.Range(-border, border));
            var turn = chance.Range(0f, 90f);
            // Corners at 0, 60, 180 and 240 degrees on a circle make a rectangle, here about 0.05
            // by 0.087.
            mesh.Paint(Papers[i % Papers.Length])
                .Face(
                    -Vector3.UnitY,
                    at + At(turn, 0.05f, 0),
                    at + At(turn + 60, 0.05f, 0),
                    at + At(turn + 180, 0.05f, 0),
                    at + At(turn + 240, 0.05f, 0)
                );
        }
        mesh.Paint(Palette.Yellow);
        // The tips reach 1.25 and stay inside the circle at 1.55. The first one points to -x, so
        // the star looks upright from the open side.
        for (var i = 0; i < 360; i += 72)
            mesh.Face(-Vector3.UnitY, new(0, high, 0), At(i - 36, 0.5f, high), At(i, 1.25f, high), At(i + 36, 0.5f, high));

        // Distance from the middle to the border square in a direction: 3.3 at 0 degrees, 3.3 /
        // 0.707 = 4.67 at 45. Sine and cosine are never both 0, so the divisor isn't 0 either.
        static float ToEdge(float degrees)
        {
            var (sin, cos) = MathF.SinCos(degrees * Maths.ToRadians);
            return border / Math.Max(Math.Abs(sin), Math.Abs(cos));
        }

        // Point on the floor at an angle and a distance from the middle: 0 degrees is -x, 90 is
        // +z. With height 0 it serves as an offset to another point.
        static Vector3 At(float degrees, float radius, float height)
        {
            var (sin, cos) = MathF.SinCos(degrees * Maths.ToRadians);
            return new(-cos * radius, height, sin * radius);
        }
    }

    public static Mesh Fence => ContentStore.Shared("mesh ring fence", static () =>
    {
        var mesh = new MeshBuilder(302) { Variation = 0.02f };
        // The order matters: ropes join neighbours in this list, and the first two corners, at -z,
        // get the red pads.
        Vector3[] corners =
            [new(HalfWidth, 0, -HalfWidth), new(-HalfWidth, 0, -HalfWidth), new(-HalfWidth, 0, HalfWidth), new(HalfWidth, 0, HalfWidth)];
        for (var i = 0; i < corners.Length; i++)
        {
            mesh.Paint(Palette.Dark).Cylinder(corners[i] - new Vector3(0, 0.1f, 0), 0.09f, 1.5f, 8);
            mesh.Paint(i < 2 ? Palette.RailRed : Palette.SteelBlue)
                .Box(corners[i] + new Vector3(0, 0.84f, 0), new(0.26f, 0.95f, 0.26f), 0.06f);
        }
        // Three sides for four corners: the gap from the last corner back to the first is the open
        // side at +x.
        for (var side = 0; side < 3; side++)
            for (var rope = 0; rope < Ropes.Length; rope++)
            {
                // The ropes are at 0.48, 0.85 and 1.22, within the pads' range of 0.365 to 1.315,
                // so their ends are hidden in the pads.
                var up = new Vector3(0, 0.48f + rope * 0.37f, 0);
                mesh.Paint(Ropes[rope]).Rod(corners[side] + up, corners[side + 1] + up, 0.035f, 6);
            }
        return mesh.Build("ring fence");
    });

    /// <summary>An arrow that points down at the enemy.</summary>
    public static Mesh Arrow => ContentStore.Shared("mesh enemy arrow", static () =>
    {
        Vector2[] outline =
        [
            new(0, -0.3f),
            new(0.26f, 0),
            new(0.11f, 0),
            new(0.11f, 0.26f),
            new(-0.11f, 0.26f),
            new(-0.11f, 0),
            new(-0.26f, 0),
        ];
        return new MeshBuilder(303) { Variation = 0 }.Paint(Palette.RailRed).Scale(0.6f).Plate(outline, 0.12f, 0.03f).Build("enemy arrow");
    });

    /// <summary>An exclamation mark that warns of the opponent's next hit.</summary>
    public static Mesh Warning => ContentStore.Shared("mesh blow warning", static () =>
    {
        var mesh = new MeshBuilder(306) { Variation = 0 }.Scale(0.72f);
        Vector2[] stroke = [new(-0.07f, 0), new(0.07f, 0), new(0.13f, 0.42f), new(-0.13f, 0.42f)];
        // Runs about 0.05 outside the stroke as its dark edge. It overlaps the dark box of the dot
        // slightly, so both form one background.
        Vector2[] around = [new(-0.12f, -0.05f), new(0.12f, -0.05f), new(0.19f, 0.47f), new(-0.19f, 0.47f)];
        mesh.Paint(Palette.Navy).Plate(around, 0.08f, 0.02f).Box(new(0, -0.16f, 0), new(0.26f, 0.24f, 0.08f), 0.04f);
        return mesh.Paint(Palette.Yellow)
            .Plate(stroke, 0.14f, 0.02f)
            .Box(new(0, -0.16f, 0), new(0.15f, 0.14f, 0.14f), 0.03f)
            .Build("blow warning");
    });

    /// <summary>A camera flash in the audience: a star of light that faces +x.</summary>
    public static Mesh Flash => ContentStore.Shared("mesh camera flash", static () =>
    {
        var mesh = new MeshBuilder(304) { Variation = 0 };
        var outline = new Vector2[16];
        for (var i = 0; i < outline.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / outline.Length);
            // Odd points are the notches. Of the tips between them, every second one is long,
            // which gives four long and four short rays.
            outline[i] = new Vector2(cos, sin) * (i % 2 == 1 ? 0.12f : i % 4 == 0 ? 0.7f : 0.4f);
        }
        return mesh.Push().Turn(0, 90, 0).Paint(Color.White).Plate(outline, 0.03f).Pop().Build("camera flash");
    });
}
