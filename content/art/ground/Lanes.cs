/*
 * Draws a stretch of sea with two rows of floats, foam, animals, boats and swimmers as one ground
 * cover. The drawing code in Ropes sets the floats and drifting things at fixed places and
 * scatters the rest, calling one Add method for each. Most of these move the shared mesh between
 * Push and Pop and build around the origin, so each Push needs its Pop or later shapes would be
 * displaced. A far pen gets half the floats, empty boats, and no gulls, dolphins or swimmers.
 */
namespace GameContent;

/// <summary>Ropes with floats that mark a course on the sea, and what else swims there.</summary>
internal static class Lanes
{
    /// <summary>Metres above the water, which is flat between its corners.</summary>
    private const float Crest = 0.26f;

    private static readonly Color Skin = Color.Hex("F2B98C");

    public static readonly GroundCover Ropes = new("lanes", static pen =>
    {
        // Both counts are even, so red and white still alternate where pieces are laid end to end:
        // the last float is white, the next one red. The half step below leaves half a gap at
        // either end, which keeps the spacing even there too.
        var count = pen.IsFar ? 12 : 24;
        for (var i = 0; i < count; i++)
            foreach (var x in (ReadOnlySpan<float>)[-13, 13])
                AddFloat(pen, new Vector3(x, 0.1f, (i + 0.5f) * GroundCover.Length / count), i % 2 == 0 ? Palette.RailRed : Palette.White, 0.42f);
        // Calm water below the flight: what is small swims beside the course.
        pen.ScatterBeside(3, 15, 28, at => AddGull(pen, at));
        pen.Scatter(12, -30, 30, at => AddFoam(pen, at));
        pen.ScatterBeside(1, 6, 11, at => AddDolphin(pen, at));
        // Below the flight, and clear of the numbers that are painted there.
        foreach (var (number, z) in (ReadOnlySpan<(int, float)>)[(0, 2), (1, 11), (2, 20), (3, 43)])
            AddDrifting(pen, new Vector2(number % 2 * 10 - 5, z), number);
        pen.ScatterBeside(3, 16, 27, at => AddRowers(pen, at));
        pen.ScatterBeside(2, 15, 24, at => AddSwimmer(pen, at));
    })
    { Swims = true };

    /// <summary>A turtle just below the water, or what somebody has left on it.</summary>
    private static void AddDrifting(GroundPen pen, Vector2 at, int number)
    {
        // The pictures are drawn around the origin, so the mesh is moved and turned first. Numbers
        // 0 to 3 lie at x -5, 5, -5, 5, turned by -30, -7, 16 and 39 degrees; 0 and 3 are turtles,
        // 1 and 2 air beds.
        pen.Mesh.Push().Move(at.X, Crest, at.Y).Turn(0, number * 23 - 30, 0);
        if (number % 3 == 0)
            GroundPictures.Turtle(pen, 2.6f);
        else
            GroundPictures.AirBed(pen, Palette.Pink, Palette.White);
        pen.Mesh.Pop();
    }

    private static void AddFloat(GroundPen pen, Vector3 at, Color color, float size) =>
        pen.Mesh.Paint(color).Blob(at, new Vector3(size, size * 0.8f, size), 0, 0);

    /// <summary>The crest of a wave that has just broken, across the way.</summary>
    private static void AddFoam(GroundPen pen, Vector2 at)
    {
        var (half, bend) = (pen.Chance(1.2f, 3), pen.Chance(0.3f, 0.8f));
        // Both ends lie behind the middle, the right one less, so the crest is bowed and uneven.
        // With a bend of 0.5 they are 0.5 and 0.3 behind.
        var (left, right) = (new Vector3(at.X - half, Crest, at.Y - bend), new Vector3(at.X + half, Crest, at.Y - bend * 0.6f));
        var (top, foot) = (new Vector3(at.X, Crest, at.Y + 0.22f), new Vector3(at.X, Crest, at.Y - 0.18f));
        // The triangles share the edge from top to foot and run the same way round, so that both
        // face the same side.
        pen.Mesh.Paint(Color.Hex("D9FBFF")).Triangle(left, top, foot).Triangle(foot, top, right);
    }

    /// <summary>As it leaps, in a ring of foam.</summary>
    private static void AddDolphin(GroundPen pen, Vector2 at)
    {
        if (pen.IsFar)
            return;
        pen.Mesh.Push().Move(at.X, 0, at.Y).Turn(0, pen.Chance(-50f, 50f), 0);
        // Six blobs, 60 degrees apart, form an oval 0.9 to the side and 1.3 along, centred 0.8
        // behind the origin. They are added before the body is tilted, so the ring stays level on
        // the water.
        for (var i = 0; i < 6; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 6);
            pen.Mesh.Paint(Palette.White).Blob(new Vector3(sin * 0.9f, 0.1f, cos * 1.3f - 0.8f), new Vector3(0.45f, 0.2f, 0.45f), 0.2f, 0);
        }
        // This tilt applies to all that follows until Pop: body, snout, fin and tail. The snout
        // sets no colour of its own and keeps that of the body.
        pen.Mesh.Turn(-24, 0, 0).Paint(Color.Hex("4A6FB8")).Blob(new Vector3(0, 0.7f, 0.2f), new Vector3(0.55f, 0.5f, 1.7f), 0, 1);
        pen.Mesh.Rod(new Vector3(0, 0.6f, 1.6f), new Vector3(0, 0.5f, 2.3f), 0.2f, 5, 0.08f);
        pen.Mesh.Paint(Color.Hex("3A5A9E")).Beam(new Vector3(0, 1, 0), new Vector3(0, 1.7f, -0.6f), 0.12f, 0.5f).Box(new Vector3(0, 0.6f, -1.7f), new Vector3(1.3f, 0.1f, 0.45f)).Pop();
    }

    /// <summary>Two in a boat, who wave.</summary>
    private static void AddRowers(GroundPen pen, Vector2 at)
    {
        var color = pen.One(Palette.RailRed, Palette.Yellow, Palette.ConeOrange, Palette.Pink);
        pen.Mesh.Push().Move(at.X, 0, at.Y).Turn(0, pen.Chance(-60f, 60f), 0);
        // Three cross-sections from stern to bow, where the half width shrinks to 0.05. Edge 3
        // runs from the fourth point of a section back to the first, which is the top of the boat,
        // so the order of points in Section decides what becomes wood.
        pen.Mesh.Paint(color).Loft(
            [Section(-1.9f, 0.6f), Section(0.4f, 0.85f), Section(2.2f, 0.05f)], true, static (_, edge) => edge == 3 ? Palette.WoodLight : null);
        // The two sit at -1.1 and 0.4 along the boat, in its own coordinates, since the mesh is
        // still moved and turned here.
        for (var i = 0; i < 2 && !pen.IsFar; i++)
            AddWaving(pen, new Vector3(0, 0.5f, i * 1.5f - 1.1f), i == 0 ? Palette.White : Palette.SteelBlue);
        pen.Mesh.Pop();

        static Vector3[] Section(float z, float half) => [new(-half, 0.6f, z), new(-half * 0.6f, -0.3f, z), new(half * 0.6f, -0.3f, z), new(half, 0.6f, z)];
    }

    private static void AddSwimmer(GroundPen pen, Vector2 at)
    {
        if (pen.IsFar)
            return;
        pen.Mesh.Push().Move(at.X, 0.1f, at.Y).Scale(1.1f).Add(SeaThings.Lifebuoy).Pop();
        // The mesh is already back in place after Pop, so the position is given in full. The foot
        // at -0.2 sinks the body into the lifebuoy.
        AddWaving(pen, new Vector3(at.X, -0.2f, at.Y), Palette.Pink);
    }

    private static void AddWaving(GroundPen pen, Vector3 foot, Color shirt)
    {
        pen.Mesh.Paint(shirt).Box(foot + new Vector3(0, 0.45f, 0), new Vector3(0.55f, 0.8f, 0.35f));
        // The head's lower end, 1.12 - 0.28 = 0.84, just meets the top of the shirt at 0.85. The
        // raised arms below take the skin colour from here.
        pen.Mesh.Paint(Skin).Blob(foot + new Vector3(0, 1.12f, 0), 0.28f, 0, 0);
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            pen.Mesh.Beam(foot + new Vector3(side * 0.3f, 0.75f, 0), foot + new Vector3(side * 0.65f, 1.5f, 0), 0.16f);
    }

    /// <summary>One that rests.</summary>
    private static void AddGull(GroundPen pen, Vector2 at)
    {
        if (pen.IsFar)
            return;
        pen.Mesh.Push().Move(at.X, 0.25f, at.Y).Turn(0, pen.Chance(0f, 360f), 0);
        // Body first, then the head, set forward and higher; the beak below points the same way,
        // so the random turn moves them together.
        pen.Mesh.Paint(Palette.White).Blob(Vector3.Zero, new Vector3(0.3f, 0.26f, 0.6f), 0, 0).Blob(new Vector3(0, 0.38f, 0.42f), 0.2f, 0, 0);
        pen.Mesh.Paint(Color.Hex("8C97AC")).Box(new Vector3(0, 0.16f, -0.2f), new Vector3(0.5f, 0.14f, 0.7f));
        pen.Mesh.Paint(Palette.ConeOrange).Box(new Vector3(0, 0.36f, 0.66f), new Vector3(0.08f, 0.07f, 0.2f)).Pop();
    }
}
