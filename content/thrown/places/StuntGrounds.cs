namespace GameContent;

/// <summary>The ground in the areas where thrown characters land: ice, grass, paving or sand.</summary>
internal static class StuntGrounds
{
    /// <summary>Distance from the middle of the clinic's drive to its edge, in metres.</summary>
    public const float DriveHalfWidth = 5.4f;

    public static readonly Color Wool = Color.Hex("C9484A");
    public static readonly Color WoolDark = Color.Hex("B53D45");
    private static readonly Color Slab = Color.Hex("F6DDA8");
    private static readonly Color SlabDark = Color.Hex("DDA668");
    private static readonly Color Joint = Color.Hex("B97F4C");
    private static readonly Color Bone = Color.Hex("FFF6E0");
    private static readonly Color Turquoise = Color.Hex("2FA9B4");

    /// <summary>The avenue in front of the tomb: a carpet between stone slabs that are partly covered by sand.</summary>
    public static readonly GroundCover Avenue = new("tomb avenue", static pen =>
    {
        pen.Tiles(Slab, SlabDark, 7.2f, 6, 20, covered: (0, 1.8f));
        pen.Kerb(Palette.Gold, Color.Hex("D9902F"), 1.65f, 0.3f, 40, 2);
        // This carpet continues the carpet on the temple's stairs, with the same pattern.
        const float weave = 1.25f;
        for (var i = 0; i < GroundCover.Length / weave; i++)
        {
            pen.Field(i % 2 == 0 ? Wool : WoolDark, -1.5f, i * weave, 1.5f, (i + 1) * weave, 1);
            for (var x = -1; x <= 1 && !pen.IsFar; x++)
            {
                var at = new Vector2(x * 0.95f, (i + 0.5f) * weave);
                pen.Bar(Palette.Gold, at, new Vector2(0.5f, 0.5f), 45, 2);
                pen.Bar(x == 0 ? Palette.Cyan : WoolDark, at, new Vector2(0.26f, 0.26f), 45, 3);
            }
        }
        pen.Kerb(Turquoise, Palette.RailRed, 7.5f, 0.6f, 50, 2);
        pen.ScatterBeside(8, 2.4f, 6.6f, at => AddSun(pen, at));
        // Scatter sand on the stone slabs.
        pen.ScatterBeside(
            5,
            5,
            9,
            at => pen.Patch(pen.OneOf(Color.Hex("EBC98A"), Color.Hex("F5D9A0")), at, pen.Chance(1.2f, 1.8f), 4, 0.6f)
        );
        pen.ScatterBeside(
            26,
            8,
            26,
            at => pen.Patch(pen.OneOf(Color.Hex("F9E0AE"), Color.Hex("CE9A58"), SlabDark), at, pen.Chance(1.2f, 3.4f), 0, 0.4f)
        );
        pen.ScatterBeside(30, 8, 24, at => pen.Stone(at, pen.Chance(0.2f, 0.5f), pen.OneOf(SlabDark, Joint, Slab)));
        pen.ScatterBeside(44, 7.6f, 24, at => pen.Tuft(at, pen.Chance(0.3f, 0.8f), pen.OneOf(Color.Hex("7FA04A"), Color.Hex("A9A24C"))));
        pen.ScatterBeside(8, 8, 16, at => AddBone(pen, at, pen.Chance(0.8f, 1.2f)));
    })
    { Close = static pen => Details.Grit(pen, 1.6f, Details.HalfWidth, Slab, Joint) };

    /// <summary>Ice with many scratches, and snow at the edges.</summary>
    public static readonly GroundCover Rink = new("rink", static pen =>
    {
        pen.ScatterBeside(
            34,
            0,
            14,
            at =>
                pen.Patch(
                    pen.OneOf(Color.Hex("7CC8F2"), Color.Hex("9BD8F7"), Color.Hex("5FB6EC")),
                    at,
                    pen.Chance(0.8f, 2.8f),
                    0,
                    pen.Chance(0.3f, 0.7f)
                )
        );
        pen.ScatterBeside(12, 4, 12, at => AddFlake(pen, at, pen.Chance(0.9f, 1.6f)));
        pen.ScatterBeside(70, 11.5f, 14.6f, at => pen.Stone(at, pen.Chance(0.3f, 0.9f), pen.OneOf(Palette.Snow, Color.Hex("DCEBFA"))));
        pen.ScatterBeside(
            60,
            0,
            12,
            at =>
                pen.Bar(
                    pen.OneOf(Palette.Pink, Palette.Yellow, Palette.RailRed, Palette.White),
                    at,
                    new Vector2(0.2f, 0.3f),
                    pen.Chance(0f, 90f),
                    4
                )
        );
    })
    {
        Close = static pen =>
        {
            pen.ScatterBeside(
                60,
                0,
                Details.HalfWidth,
                at => pen.Bar(Color.Hex("9CCDEA"), at, new Vector2(0.025f, pen.Chance(0.3f, 1.1f)), pen.Chance(-70f, 70f), 12)
            );
            Details.Grit(pen, 0, Details.HalfWidth, Palette.White, Color.Hex("D5EEFA"));
        },
    };

    /// <summary>A football field: worn grass with confetti on it.</summary>
    public static readonly GroundCover Field = new("football field", static pen =>
    {
        pen.ScatterBeside(
            30,
            0,
            23,
            at =>
                pen.Patch(
                    pen.OneOf(Color.Hex("6FCB62"), Color.Hex("36914A"), Color.Hex("8FD45C")),
                    at,
                    pen.Chance(0.8f, 2.4f),
                    5,
                    pen.Chance(0.4f, 0.8f)
                )
        );
        pen.ScatterBeside(9, 1, 20, at => pen.Patch(Lawn.Earth, at, pen.Chance(0.3f, 0.8f), 6, 0.6f));
        pen.ScatterBeside(220, 0.5f, 24, at => pen.Tuft(at, pen.Chance(0.25f, 0.6f), pen.OneOf(Lawn.Blades, Color.Hex("7FCF50"))));
        pen.ScatterBeside(
            110,
            0.5f,
            24,
            at =>
                pen.Bar(
                    pen.OneOf(Palette.Pink, Palette.Cyan, Palette.Yellow, Palette.White, Palette.RailRed),
                    at,
                    new Vector2(0.22f, 0.34f),
                    pen.Chance(0f, 90f),
                    8
                )
        );
    })
    { Close = Details.Grass };

    /// <summary>The clinic's drive, paved between kerbs, with grass on both sides.</summary>
    public static readonly GroundCover Drive = new("clinic drive", static pen =>
    {
        pen.Tiles(Color.Hex("8FDCD4"), Color.Hex("B5EAE2"), DriveHalfWidth, 6, 25);
        pen.Arrows(Color.Hex("2FA39C"), 3.6f, 2, layer: 1);
        pen.Dashes(Palette.White, 4.3f, 0.3f, 8);
        pen.Kerb(Palette.RailRed, Palette.White, DriveHalfWidth, 0.6f, 30);
        pen.ScatterBeside(4, 3, 4, at => AddPlaster(pen, at, 1.6f));
        pen.ScatterBeside(16, 6.4f, 12, at => Lawn.AddFlowers(pen, at));
        for (var i = 0; i < 10; i++)
            pen.Put(Things.Cone, new Vector2((i % 2 * 2 - 1) * 6.3f, i * 5 + 2), 0.5f, Lawn.Blades, i * 40);
        Lawn.AddMeadow(pen, 6.5f);
    })
    { Close = static pen => Details.Grass(pen, DriveHalfWidth + 0.4f) };

    /// <summary>The sandy street of a film set, with a carpet for the actors.</summary>
    public static readonly GroundCover Street = new("film street", static pen =>
    {
        pen.Tiles(Color.Hex("F2C684"), Color.Hex("E8B56E"), 12, 6, 10);
        pen.Kerb(Color.Hex("B9794A"), Palette.White, 12.3f, 0.7f, 30);
        for (var i = 0; i < 20; i++)
            pen.Field(Color.Hex(i % 2 == 0 ? "8C55D6" : "9F6AE6"), -2, i * 2.5f, 2, (i + 1) * 2.5f, 1);
        pen.Kerb(Palette.Yellow, Palette.White, 2.15f, 0.3f, 25, 2);
        for (var i = 0; i < 20; i++)
            if (!pen.IsFar)
                AddMark(pen, new Vector2(0, (i + 0.5f) * 2.5f), 1.25f);
        pen.ScatterBeside(8, 4, 11, at => pen.Patch(pen.OneOf(Color.Hex("FBDDA6"), Color.Hex("D69F5C")), at, pen.Chance(1.4f, 2), 1, 0.5f));
        pen.Tracks(Color.Hex("C98F52"), -6.5f, 0.4f, 0.6f, 2);
        pen.Tracks(Color.Hex("C98F52"), 7, 0.4f, -0.5f, 2);
        Lawn.AddMeadow(pen, 13.5f);
    })
    { Close = static pen => Details.Grit(pen, 2.2f, 12, Color.Hex("FBDDA6"), Color.Hex("D9A868")) };

    /// <summary>Adds a star on the ground, of the kind that marks where an actor has to stand.</summary>
    private static void AddMark(GroundPen pen, Vector2 at, float size)
    {
        for (var i = 0; i < 5; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 5);
            pen.Bar(Palette.Yellow, at + new Vector2(sin, cos) * (size * 0.4f), new Vector2(size * 0.34f, size * 0.9f), i * 72, 3);
        }
    }

    private static void AddSun(GroundPen pen, Vector2 at)
    {
        pen.Patch(Turquoise, at, 0.95f, 1);
        for (var i = 0; i < 4 && !pen.IsFar; i++)
            pen.Bar(Palette.Gold, at, new Vector2(0.16f, 1.5f), i * 45, 2);
        pen.Patch(Palette.Gold, at, 0.42f, 3);
    }

    private static void AddBone(GroundPen pen, Vector2 at, float size)
    {
        if (pen.IsFar)
            return;
        var (sin, cos) = MathF.SinCos(pen.Chance(0f, MathF.PI));
        var middle = new Vector3(at.X, 0.09f * size, at.Y);
        var half = new Vector3(sin, 0, cos) * (0.45f * size);
        var sideways = new Vector3(half.Z, 0, -half.X) * 0.22f;
        pen.Mesh.Paint(Bone).Rod(middle - half, middle + half, 0.07f * size, 5);
        foreach (var end in (ReadOnlySpan<Vector3>)[half + sideways, half - sideways, sideways - half, -half - sideways])
            pen.Mesh.Blob(middle + end, 0.13f * size, 0, 0);
    }

    private static void AddFlake(GroundPen pen, Vector2 at, float size)
    {
        for (var i = 0; i < 3; i++)
            pen.Bar(Palette.White, at, new Vector2(0.14f, 2 * size), i * 60, 2);
        for (var i = 0; i < 6 && !pen.IsFar; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 6);
            pen.Bar(Palette.White, at + new Vector2(sin, cos) * (size * 0.66f), new Vector2(0.6f * size, 0.12f), i * 60, 3);
        }
    }

    /// <summary>Adds a sticking plaster that a patient has lost.</summary>
    private static void AddPlaster(GroundPen pen, Vector2 at, float size)
    {
        var turn = pen.Chance(0f, 180f);
        pen.Bar(Color.Hex("F3A877"), at, new Vector2(0.34f, 1.1f) * size, turn, 5);
        pen.Bar(Color.Hex("FFE3CB"), at, new Vector2(0.34f, 0.38f) * size, turn, 7);
    }
}
