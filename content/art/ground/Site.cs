namespace GameContent;

/// <summary>The dusty ground of a building site.</summary>
internal static class Site
{
    private const float HalfWidth = 17;
    private const float RoadHalfWidth = 9.1f;

    private static readonly Color Dust = Color.Hex("EBC98C");
    private static readonly Color Trodden = Color.Hex("DDB274");
    private static readonly Color Tar = Color.Hex("5470B2");
    private static readonly Color TarLight = Color.Hex("6180C2");
    private static readonly Color Shade = Color.Hex("B88E5E");
    private static readonly Color DryBlades = Color.Hex("A39A3E");
    private static readonly Color Weeds = Color.Hex("B4B552");
    private static readonly Color Brick = Color.Hex("C9694A");
    private static readonly Color Concrete = Color.Hex("D3CCC4");

    /// <summary>A road that was swept for the jump, with cones and pipes in rows beside it.</summary>
    public static readonly GroundCover Street = new("site street", static pen =>
    {
        pen.Bands(Tar, TarLight, RoadHalfWidth, 8);
        pen.Beds(Dust, RoadHalfWidth, HalfWidth, 0);
        pen.Arrows(Palette.Yellow, 5.2f, 2.2f, count: 3);
        pen.Dashes(Palette.White, 6.6f, 0.32f, 8, 2);
        pen.Kerb(Palette.Yellow, Palette.Dark, RoadHalfWidth, 0.8f, 24, 2);
        // Drifts of sand against the fence.
        pen.ScatterBeside(6, 12, 16, at => pen.Patch(Trodden, at, pen.Chance(1.4f, 2.2f), 1, 2.4f));
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            for (var i = 0; i < 4; i++)
                pen.Put(Things.Cone, new Vector2(side * 11, (i + 0.5f) * GroundCover.Length / 4), 0.6f, Shade, i * 40, 1.3f);
            AddPipes(pen, new Vector2(side * 14.4f, side * 12.5f + 25));
        }
    })
    {
        ClosedHalf = HalfWidth,
        Close = static pen =>
        {
            Details.Spots(pen, 0, RoadHalfWidth, 30, 0.5f, 1.4f, Tar, TarLight);
            AddDust(pen, 9.6f);
        },
    };

    /// <summary>Ground with tracks of machines, and painted places for what will be built.</summary>
    public static readonly GroundCover Yard = new("site yard", static pen =>
    {
        pen.ScatterBeside(9, 1, 14, at => pen.Patch(pen.OneOf(Trodden, Color.Hex("F4D69C")), at, pen.Chance(1.6f, 3.6f), 0));
        AddTreads(pen, -4.2f);
        AddTreads(pen, 5.4f);
        pen.ScatterBeside(4, 2, 13, at => AddSteelPlate(pen, at));
        // Weeds and tarpaulins where nobody works. If everything were brown, players would get no sense of speed.
        pen.ScatterBeside(9, 3, 30, at => pen.Patch(pen.OneOf(Weeds, Color.Hex("8FA845")), at, pen.Chance(1.2f, 3.2f), 1, 1.5f));
        pen.ScatterBeside(3, 7, 26, at => AddCloth(pen, at));
        for (var i = 0; i < 2; i++)
            AddPaintedPlace(pen, new Vector2(i * 18 - 9, 10 + i * 24));
        AddYard(pen, 2);
    })
    { Close = static pen => AddDust(pen, 0) };

    /// <summary>Adds spots, grit and tufts of grass to the ground.</summary>
    private static void AddDust(GroundPen pen, float from)
    {
        Details.Spots(pen, from, Details.HalfWidth, 40, 0.3f, 1.1f, Trodden, Color.Hex("F4D69C"), Shade);
        Details.Grit(pen, from, Details.HalfWidth, Concrete, Trodden);
        pen.ScatterBeside(50, from, Details.HalfWidth, at => pen.Tuft(at, pen.Chance(0.1f, 0.3f), DryBlades));
    }

    /// <summary>Three pipes with a fourth on top.</summary>
    private static void AddPipes(GroundPen pen, Vector2 at)
    {
        pen.Bar(pen.IsFar ? Palette.Cyan : Shade, at, new Vector2(4, 5.4f), 0, 2);
        for (var i = 0; i < 4 && !pen.IsFar; i++)
        {
            var foot = new Vector3(at.X + (i < 3 ? i - 1 : 0.5f) * 1.1f, i < 3 ? 0.55f : 1.5f, at.Y - 2.4f);
            pen.Mesh.Paint(i % 2 == 0 ? Palette.Cyan : Palette.SteelBlue).Rod(foot, foot + new Vector3(0, 0, 4.8f), 0.54f, 6);
        }
    }

    /// <summary>Tracks of a digger.</summary>
    private static void AddTreads(GroundPen pen, float x)
    {
        var count = pen.IsFar ? 12 : 50;
        var step = GroundCover.Length / count;
        for (var i = 0; i < count; i++)
            foreach (var side in (ReadOnlySpan<float>)[-1.1f, 1.1f])
                pen.Field(Shade, x + side - 0.35f, i * step, x + side + 0.35f, (i + 0.45f) * step, 1);
    }

    /// <summary>A tarpaulin.</summary>
    private static void AddCloth(GroundPen pen, Vector2 at)
    {
        var color = pen.OneOf(Palette.SteelBlue, Palette.Cyan, Palette.Green, Palette.ConeOrange);
        var turn = pen.Chance(-35f, 35f);
        pen.Bar(Shade, at + new Vector2(0.2f, -0.2f), new Vector2(3.6f, 5), turn, 2);
        pen.Bar(color, at, new Vector2(3.4f, 4.8f), turn, 3);
        pen.Bar(Color.Lerp(color, Palette.White, 0.3f), at, new Vector2(0.9f, 4.8f), turn, 4);
    }

    private static void AddSteelPlate(GroundPen pen, Vector2 at)
    {
        var turn = pen.Chance(-20f, 20f);
        pen.Bar(Shade, at + new Vector2(0.12f, -0.12f), new Vector2(3.4f, 2.4f), turn, 2);
        pen.Bar(Color.Hex("8D93A6"), at, new Vector2(3.3f, 2.3f), turn, 3);
        pen.Bar(Color.Hex("A9AFC0"), at, new Vector2(2.7f, 1.7f), turn, 4);
    }

    /// <summary>A painted square with a cross.</summary>
    private static void AddPaintedPlace(GroundPen pen, Vector2 at)
    {
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            pen.Bar(Palette.White, at + new Vector2(side * 2.5f, 0), new Vector2(0.25f, 5.2f), 0, 2);
            pen.Bar(Palette.White, at + new Vector2(0, side * 2.5f), new Vector2(5.2f, 0.25f), 0, 2);
            pen.Bar(Palette.ConeOrange, at, new Vector2(0.3f, 5.6f), side * 45, 2);
        }
    }

    /// <summary>Adds puddles, dry grass, rubble and cones on both sides, from the given distance outward.</summary>
    private static void AddYard(GroundPen pen, float from)
    {
        pen.ScatterBeside(8, from, 30, at => pen.Patch(pen.OneOf(Trodden, Color.Hex("F4D69C")), at, pen.Chance(1, 2.8f), 1));
        pen.ScatterBeside(3, from, 15, at => pen.Puddle(at, pen.Chance(0.7f, 1.3f), Shade));
        pen.ScatterBeside(24, from, 30, at => pen.Tuft(at, pen.Chance(0.4f, 0.8f), DryBlades));
        // Rubble lies in heaps, because single bricks would flicker in the distance.
        pen.ScatterBeside(7, Math.Max(from, 10) + 2, 28, at => AddRubble(pen, at));
        for (var i = 0; i < 8; i++)
        {
            var at = new Vector2((i % 2 * 2 - 1) * 13.4f, i * 6.25f + 2);
            pen.Put(Things.Cone, at, 0.5f, Shade, i * 40, 1.2f);
            if (i % 4 == 1)
                pen.Put(Things.Tyres(i), at + new Vector2(Math.Sign(at.X) * 1.6f, 2.5f), 1.1f, Shade, i * 30);
        }
    }

    /// <summary>A heap of bricks with a board.</summary>
    private static void AddRubble(GroundPen pen, Vector2 at)
    {
        pen.Patch(Shade, at, 2, 2);
        for (var i = 0; i < 9; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 2.4f);
            pen.Block(at + new Vector2(cos, sin) * (0.45f * MathF.Sqrt(i)), new Vector3(0.7f, 0.34f, 0.4f), Brick);
        }
        pen.Block(at + new Vector2(1.7f, 0), new Vector3(0.4f, 0.2f, 3), Palette.WoodLight);
    }
}
