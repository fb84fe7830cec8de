/*
 * Builds the sand as `GroundCover` objects, whose drawing callbacks run only when `GroundCover`
 * asks for a mesh. `GroundCover` stores finished meshes under the cover's name, so `Beside` puts
 * the pool's width into that name to keep different shores apart. Both covers end in the `Strew`
 * that takes a pen, which scatters things over level ground through the small `Add` helpers. The
 * other `Strew` works without a pen: it covers a slope and takes its random numbers from the
 * caller's seed.
 */
namespace GameContent;

/// <summary>Sand with shells, towels and other things that the water and visitors have left on it.</summary>
internal static class Beach
{
    public static readonly Color Dry = Color.Hex("E3B76C");

    public static readonly Color Wet = Color.Hex("D3A867");
    private static readonly Color Pale = Color.Hex("F3D493");
    private static readonly Color Shade = Color.Hex("BF9150");
    private static readonly Color Raked = Color.Hex("EBC27C");

    /// <summary>Sand beside a pool, given half the pool's width.</summary>
    public static GroundCover Beside(float poolHalfWidth) =>
        new($"shore {poolHalfWidth}", pen => Strew(pen, poolHalfWidth + 0.8f, poolHalfWidth + 16));

    public static readonly GroundCover Sand = new("beach", static pen =>
    {
        // The sand is raked in bands across the course. Smaller details can't be seen from above.
        pen.Bands(Raked, Dry, 8.5f, 10);
        pen.Dashes(Palette.White, 6.6f, 0.32f, 8);
        // Field counts are even, also after `Kerb` halves them for distant ground (24 to 12), so
        // the colours still alternate where one 50 m piece meets the next.
        pen.Kerb(Palette.Cyan, Palette.White, 13.8f, 0.8f, 24);
        // Boardwalks, with large starfish between them.
        pen.Kerb(Color.Hex("C98A52"), Color.Hex("DDA268"), 10, 3, 32);
        GroundPictures.Lay(pen, static (pen, at, i) => pen.Star(i % 2 == 0 ? Color.Hex("F2603E") : Color.Hex("2FB8C8"), at, 2.9f, 3));
        // Sides alternate and only the colour is random. For i = 3 the parasol stands at x = 15.6,
        // z = 17.5. With z from 2.5 to 47.5, the cloth of 2 m radius stays within the piece.
        for (var i = 0; i < 10; i++)
            pen.Parasol(
                new Vector2((i % 2 * 2 - 1) * (15.6f + i % 3), i * 5 + 2.5f),
                pen.OneOf(Palette.RailRed, Palette.SteelBlue, Palette.ConeOrange, Palette.Pink),
                Shade
            );
        Strew(pen, 18, 30);
    })
    {
        Close = static pen =>
        {
            Details.Spots(pen, 0, Details.HalfWidth, 26, 0.4f, 1.3f, Wet, Pale);
            Details.Ripples(pen, Pale, Shade);
            Details.Grit(pen, 0, Details.HalfWidth, Palette.White, Shade);
            pen.ScatterBeside(7, 0, Details.HalfWidth, at => AddStar(pen, at, pen.Chance(0.2f, 0.32f)));
            pen.ScatterBeside(4, 0, Details.HalfWidth, at => AddFootprints(pen, at));
        },
    };

    /// <summary>Scatters shells and small ridges of sand over a slope.</summary>
    public static void Strew(MeshBuilder mesh, Vector3 a, Vector3 b, Vector3 c, Vector3 d, int seed)
    {
        if (mesh.Coarse)
            return;
        var chance = new ChanceSource((ulong)seed);
        // The cross product may point down, depending on the order of the corners. Its sign turns
        // it up, so that the offset below lifts things out of the slope.
        var normal = Maths.Normalise(Vector3.Cross(b - a, d - a));
        normal *= MathF.Sign(normal.Y);
        for (var i = 0; i < 70; i++)
        {
            // Chooses a random point on the slope, which consists of two triangles.
            var u = chance.Range(0.02f, 0.98f);
            var v = chance.Range(0.02f, 0.98f);
            // The weights of the three corners add up to 1, so the point stays on the slope even
            // if it is no parallelogram. With u = 0.8 and v = 0.3 it is 0.2a + 0.5d + 0.3c.
            var at = u > v ? a + (d - a) * u + (c - d) * v : a + (b - a) * v + (c - b) * u;
            at += normal * 0.03f;
            if (i % 4 == 0)
                mesh.Paint(i % 8 == 0 ? Palette.White : Color.Hex("FFB7A8")).Cone(at, 0.12f, 0.1f, 4);
            else
            {
                var along = Maths.Normalise(b - a) * chance.Range(0.4f, 1);
                var up = Maths.Normalise(d - a) * 0.05f;
                mesh.Paint(i % 2 == 0 ? Pale : Shade).Quad(at - along - up, at - along + up, at + along + up, at + along - up);
            }
        }
    }

    /// <summary>Scatters towels, shells, sandcastles and the like on both sides of a course.</summary>
    public static void Strew(GroundPen pen, float from, float to)
    {
        // Each scatter call advances the pen's group seed, so adding or moving a call rearranges
        // everything after it. Helpers test `IsFar` themselves, which keeps the calls equal in
        // near and distant meshes.
        pen.ScatterBeside(16, from, to, at => pen.Patch(pen.OneOf(Wet, Pale), at, pen.Chance(0.8f, 2.4f), 0, 0.6f));
        pen.ScatterBeside(14, from, to, at => Plaza.AddTowel(pen, at));
        pen.ScatterBeside(10, from, to, at => AddFootprints(pen, at));
        pen.ScatterBeside(8, from, to, at => AddStar(pen, at, pen.Chance(0.3f, 0.5f)));
        pen.ScatterBeside(
            12,
            from,
            to,
            at => pen.Stone(at, pen.Chance(0.1f, 0.24f), pen.OneOf(Palette.White, Color.Hex("FFB7A8"), Palette.Rock))
        );
        pen.ScatterBeside(6, from, to, at => AddCastle(pen, at));
        pen.ScatterBeside(12, from, to, at => pen.Tuft(at, pen.Chance(0.3f, 0.7f), Color.Hex("7FAE4E")));
    }

    private static void AddFootprints(GroundPen pen, Vector2 at)
    {
        var drift = pen.Chance(-0.4f, 0.4f);
        // Feet alternate by 0.4 m while the trail drifts sideways. With a drift of 0.2, step 3
        // lands 1 m across and 2.1 m ahead.
        for (var i = 0; i < 8 && !pen.IsFar; i++)
            pen.Bar(Shade, at + new Vector2(i % 2 * 0.4f + i * drift, i * 0.7f), new Vector2(0.2f, 0.42f), 0, 1);
    }

    private static void AddStar(GroundPen pen, Vector2 at, float size)
    {
        if (pen.IsFar)
            return;
        var color = pen.OneOf(Palette.ConeOrange, Palette.RailRed, Palette.Pink);
        for (var i = 0; i < 5; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 5 + at.X);
            // Each arm is centred half its length out, so it starts in the middle. `Bar` wants
            // degrees and `SinCos` radians: both angles must stay equal, including the turn taken
            // from `at.X`.
            pen.Bar(color, at + new Vector2(sin, cos) * size * 0.5f, new Vector2(size * 0.36f, size), (i * 72) + at.X * Maths.ToDegrees, 5);
        }
    }

    private static void AddCastle(GroundPen pen, Vector2 at)
    {
        pen.Patch(Shade, at, 1.2f, 2);
        // Must follow `Patch`, which sets its own paint. This colour then serves the towers and
        // the box.
        pen.Mesh.Paint(Wet);
        for (var i = 0; i < 4; i++)
            pen.Mesh.Cylinder(
                new Vector3(at.X + i % 2 * 0.9f - 0.45f, 0, at.Y + i / 2 * 0.9f - 0.45f),
                0.32f,
                0.5f + i % 3 * 0.15f,
                6,
                0.24f
            );
        pen.Mesh.Box(new Vector3(at.X, 0.2f, at.Y), new Vector3(0.9f, 0.4f, 0.9f));
    }
}
