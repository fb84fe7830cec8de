namespace GameContent;

/// <summary>A desk with squared paper. The end of its ramp is missing, because players draw it.</summary>
internal sealed class DeskCourse() : EditionCourse("Desk")
{
    /// <summary>Usual length of the ramp that players draw, in metres.</summary>
    public const float DrawingLength = 35;

    private const float RampHeight = 9;

    /// <summary>Distance to the wall behind the desk, in metres: beyond the farthest target.</summary>
    private const float RoomWall = 520;

    private static readonly Color Paper = Color.Hex("FBF8EC");
    private static readonly Color Square = Color.Hex("A9CBEA");
    private static readonly Color Margin = Color.Hex("F08A8A");
    private static readonly Color Oak = Color.Hex("A96E42");
    private static readonly Color OakDark = Color.Hex("9A6038");

    private static readonly Daylight Lamp = new("lamplight")
    {
        Horizon = Color.Hex("FFE9C9"),
        Middle = Color.Hex("F6C79A"),
        Top = Color.Hex("7E6FB8"),
        SunColor = Color.Hex("FFE2AC"),
        SunIntensity = 2.4f,
        SunDirection = new Vector3(0.5f, -0.7f, 0.35f),
        HazeEnd = 1600,
    };

    private static readonly Daylight Window = new("window")
    {
        Horizon = Color.Hex("EAFAFF"),
        Middle = Color.Hex("86D0F8"),
        Top = Color.Hex("3C94EC"),
        SunIntensity = 2.2f,
        SunDirection = new Vector3(-0.55f, -0.62f, 0.42f),
        HazeEnd = 1800,
    };

    protected override Daylight[] Lights => [Window, Lamp, Daylight.Dusk];

    /// <summary>Players draw the end of the ramp. With a good drawing, vehicles fly as far as these targets.</summary>
    public override float[] Targets => [200, 240, 232, 268, 274, 280];

    public override CourseLook Look { get; } = new()
    {
        Deck = Color.Hex("3E78C8"),
        DeckLight = Color.Hex("5B92DC"),
        Rail = Palette.Yellow,
        RailLight = Palette.ConeOrange,
        Post = Palette.Yellow,
        Brace = Palette.RailRed,
        Heart = Palette.ConeOrange,
    };

    public override Islet Islet => new(
        Paper,
        Oak,
        (DeskThings.Books(0), new(-0.3f, 0, 0.6f), 0.035f),
        (DeskThings.Cup, new(0.3f, 0, 0.62f), 0.035f),
        (DeskThings.Props.Crate, new(0.2f, 0.07f, -0.55f), 0.15f));

    protected override Landmark Landmark => PiggyBank.OnBooks;

    protected override RampLine Line => new() { Length = 44, Drop = 13, Kicker = 24, KickerAngle = 0, Lip = RampHeight, Kick = 34 };

    protected override float JumpRise => 0;

    protected override Landscape Land { get; } =
        new()
        {
            Height = static (_, z) => Rise(z),
            Paint = Ground,
            Hills = Ground,
            Mountains = static (at, _, _) => Ground(at),
            To = new Vector2(150, FarEnd),
        };

    protected override (GroundCover, float, float)[] Covers { get; } = [(Mat, -150, 0), (Squares, 0, 500)];

    protected override Backstop Backstop => Pile(Props.HeapOfCrates, Shavings) with { Sound = ClipType.woodBreak1, Dust = 40 };

    /// <summary>A soft pile of pencil shavings.</summary>
    private static SoftLayer Shavings =>
        new("shavings", Color.Hex("E8842E"), Color.Hex("FFE2A8"))
        {
            Depth = 0.3f,
            Rough = 0.1f,
            Litter = [Palette.RailRed, Palette.SteelBlue, Palette.Green, Palette.White, Palette.Yellow, Oak],
        };

    protected override PropKit Props => DeskThings.Props;

    private static readonly Color[] Notes = [Color.Hex("FFE45C"), Color.Hex("7FDCF2"), Color.Hex("FFB0CE"), Color.Hex("B2EE84")];

    private static readonly GroundCover Squares = new("squares", static pen =>
    {
        const float step = GroundCover.Length / 20;
        // Cover the ground with sheets of paper in several colours.
        pen.Field(pen.OneOf(Paper, Color.Hex("FFEC9C"), Color.Hex("BDE9FA"), Color.Hex("FFD2E0")), -31, 0, 31, GroundCover.Length);
        for (var i = 0; i < (pen.IsFar ? 10 : 20); i++)
        {
            var z = i * (pen.IsFar ? 2 * step : step);
            pen.Field(Square, -31, z, 31, z + 0.12f, 1);
        }
        for (var x = -12; x <= 12; x += pen.IsFar ? 2 : 1)
            pen.Field(Square, x * step - 0.06f, 0, x * step + 0.06f, GroundCover.Length, 1);
        pen.Field(Margin, -17.2f, 0, -16.8f, GroundCover.Length, 2);
        pen.Field(Margin, 16.8f, 0, 17.2f, GroundCover.Length, 2);
        // Put no doodles at the seams between two pieces of the ground, where the distance signs stand.
        var first = (int)pen.Chance(0, Doodles.Kinds);
        foreach (
            var (i, x, z, size) in (ReadOnlySpan<(int, float, float, float)>)
                [
                    (0, -10, 20, 5),
                    (3, 7.5f, 22, 5.6f),
                    (6, -5.5f, 37, 5.4f),
                    (1, 10.5f, 40, 5),
                    (5, -23.5f, 32, 5.4f),
                    (2, 24, 14, 5.4f),
                ]
        )
        {
            if (i % 3 != 0)
                pen.Bar(Notes[(first + i) % Notes.Length], new Vector2(x, z), new Vector2(2.4f * size), x, 2.5f);
            Doodles.Draw(pen, first + i, new Vector2(x, z), size);
        }
    })
    { Close = Shreds };

    /// <summary>Scraps of paper and crayon.</summary>
    private static void Shreds(GroundPen pen)
    {
        pen.Scatter(
            46,
            -14,
            14,
            at =>
                pen.Bar(
                    pen.OneOf(Palette.RailRed, Palette.Yellow, Palette.Green, Palette.SteelBlue, Palette.Pink),
                    at,
                    new Vector2(pen.Chance(0.07f, 0.16f), pen.Chance(0.2f, 0.6f)),
                    pen.Chance(0, 180),
                    6
                )
        );
        pen.Scatter(
            14,
            -14,
            14,
            at =>
                pen.Block(
                    at,
                    new Vector3(0.16f, 0.1f, 0.3f) * pen.Chance(0.7f, 1.6f),
                    pen.OneOf(Palette.White, Palette.Pink, Palette.ConeOrange, Palette.Cyan)
                )
        );
    }

    /// <summary>The cutting mat on which the ramp stands.</summary>
    private static readonly GroundCover Mat = new("cutting mat", static pen =>
    {
        var green = Color.Hex("21A583");
        var line = Color.Hex("8FE3C8");
        pen.Field(green, -31, 0, 31, GroundCover.Length);
        for (var i = 0; i < 5; i++)
            pen.Field(line, -31, i * 10, 31, i * 10 + 0.3f, 1);
        for (var i = -3; i <= 3; i++)
            pen.Field(line, i * 10 - 0.15f, 0, i * 10 + 0.15f, GroundCover.Length, 1);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            pen.Field(Palette.Yellow, side * 30 - 0.4f, 0, side * 30 + 0.4f, GroundCover.Length, 2);
        pen.ScatterBeside(
            30,
            8,
            28,
            at =>
                pen.Bar(
                    pen.OneOf(Palette.RailRed, Palette.Yellow, Palette.White, Palette.Pink, Palette.Cyan),
                    at,
                    new Vector2(pen.Chance(0.5f, 1.4f), pen.Chance(1, 3)),
                    pen.Chance(0, 180),
                    3
                )
        );
    });

    private static Color Ground(Vector3 at) => Math.Abs(at.X) < 24 ? Paper : MathF.Floor(at.X / 24) % 2 == 0 ? Oak : OakDark;

    /// <summary>Crayons and rubbers on the left of the start. The right stays free for the view of the drawn ramp.</summary>
    protected override void DressStart(SceneBuilder s, SceneObject track, RampArt ramp, string look)
    {
        for (var i = 0; i < 5; i++)
            s.Put(
                "Crayon",
                Props.Barrels[i % 3],
                Paints.Matte,
                track,
                ramp.OnDeck(-4.2f, i * 2.4f - 3, 0.9f),
                new Vector3(0, i * 40, 0),
                1.6f
            );
        s.Put("Rubber", Props.Crate, Paints.Matte, track, ramp.OnDeck(-2.9f, 7.5f, 0.6f), new Vector3(0, 24, 0), 1.2f);
        s.Put("Rubber", Props.Crate, Paints.Matte, track, ramp.OnDeck(-2.6f, 11, 0.6f), new Vector3(0, -35, 0), 1.2f);
    }

    protected override void Dress(SceneBuilder s, SceneObject scenery)
    {
        AddHills(s, scenery, () => Land.Ring("desk ring", 7));
        s.Put("Wall", DeskThings.BedroomWall, Paints.Matte, scenery, new Vector3(0, 0, RoomWall)).WithoutShadow();
        // The wall and the bookcase behind the ramp are seen when the camera looks back at a jump.
        s.Put("Wall", DeskThings.BedroomWall, Paints.Matte, scenery, new Vector3(0, 0, -RoomWall / 2), new Vector3(0, 180, 0))
            .WithoutShadow();
        s.Put("Bookcase", DeskThings.Bookcase, Paints.Matte, scenery, new Vector3(0, 0, -RoomWall / 2), new Vector3(0, 180, 0))
            .WithoutShadow();
        PutDistances(s, scenery, Signs.Distances("desk", 50, 500, 50, 2 * CourseHalfWidth - 2, paint: Look.Deck));
        Dressing.Fence(s, Name, scenery, CourseHalfWidth + 2, 20, FarEnd - 240, 5, static _ => DeskThings.Ruler, perPiece: 6);
        for (var i = 0; i < 12; i++)
        {
            var side = i % 2 * 2 - 1;
            var z = i * 42 + 24;
            s.Put(
                "Books",
                DeskThings.Books(i % 3),
                Paints.Matte,
                scenery,
                new Vector3(side * (36 + i % 3 * 4), 0, z),
                new Vector3(0, i * 67, 0)
            );
            s.Put(
                "Cup",
                DeskThings.Cup,
                Paints.Matte,
                scenery,
                new Vector3(-side * (31 + i % 4 * 5), 0, z + 6),
                new Vector3(0, i * 50, 0),
                1.1f
            );
            s.Put(
                "Pencil",
                DeskThings.Pencil(i),
                Paints.Matte,
                scenery,
                new Vector3(side * 24, 0.9f, z + 20),
                new Vector3(90, i * 37, 0),
                1.7f
            );
        }
        s.Put("Sheets", s.Shared("mesh craft paper", CraftPaper), Paints.Matte, scenery).WithoutShadow();
        foreach (var (x, z, turn) in (ReadOnlySpan<(float, float, float)>)[(58, -24, 150), (-62, 96, 160), (64, 200, 205), (-58, 318, 150)])
            s.Put("Bear", PlayroomThings.Bear, Paints.Matte, scenery, new Vector3(x, 0, z), new Vector3(0, turn, 0));
        foreach (var (x, z) in (ReadOnlySpan<(float, float)>)[(-54, -30), (57, 110), (-60, 190), (60, 300)])
            s.Put("Tower", PlayroomThings.Tower, Paints.Matte, scenery, new Vector3(x, 0, z), new Vector3(0, z * 1.3f, 0));
        for (var i = 0; i < 9; i++)
        {
            var plane = s.Put(
                "Plane",
                DeskThings.PaperPlane,
                Paints.Matte,
                scenery,
                new Vector3((i * 7 % 5 - 2) * 13 + 5, 24 + i * 5 % 4 * 7, 50 + i * 42),
                new Vector3(-6, i * 83, 14),
                1.5f
            );
            var wind = plane.Add<Swaying>();
            wind.reach = new Vector3(5, 2.5f, 3);
            wind.turn = new Vector3(6, 20, 12);
            wind.period = 8 + i % 3;
            wind.phase = i * 0.3f;
        }
    }

    /// <summary>Sheets of coloured paper all over the desk.</summary>
    private static Mesh CraftPaper()
    {
        var mesh = new MeshBuilder(1463) { Variation = 0.02f };
        Color[] colors = [Color.Hex("FFD24A"), Color.Hex("4FC3E8"), Color.Hex("FF8FB4"), Color.Hex("7ED36A"), Color.Hex("FF9A4A")];
        for (var i = 0; i < 22; i++)
        {
            var side = i % 2 * 2 - 1;
            var z = i / 2 * 46f - 70;
            foreach (var (offset, turn, y) in (ReadOnlySpan<(float, float, float)>)[(44, 12, 0.05f), (92, -20, 0.09f)])
                mesh.Push()
                    .Move(side * offset, y, z + i * 17 % 23)
                    .Turn(0, side * turn + i * 31 % 40, 0)
                    .Paint(colors[(i + (int)offset) % colors.Length])
                    .Box(default, new(26, 0.06f, 36))
                    .Pop();
        }
        return mesh.Build("craft paper");
    }

    /// <summary>Best angle for the end of the drawn ramp, in degrees. The example on the drawing sheet ends at the same angle.</summary>
    private const float BestAngle = 30;

    /// <summary>
    /// There are no rings or other things to steer for in the air. The ramp that the player draws decides how far the vehicle flies.
    /// </summary>
    protected override Gift[] Gifts => [];

    protected override void DressTarget(SceneBuilder s, SceneObject target) =>
        VictoryBursts.Put(
            s,
            target,
            static place => EffectLooks.WithBurst(50, DebrisLooks.Splinters(place, [Palette.Gold, Palette.Yellow])),
            2.5f
        );

    protected override void BuildGoal(SceneBuilder s, SceneObject goal)
    {
        base.BuildGoal(s, goal);
        FinishField.Lay(s, goal, Color.Hex("3FC4C8"), Color.Hex("FFDC6A"));
        for (var i = 0; i < 4; i++)
            s.Put(
                "Bear",
                PlayroomThings.Bear,
                Paints.Matte,
                goal,
                new Vector3(-26, 0, 14 + i * 17),
                new Vector3(0, 90 + i % 2 * 24, 0),
                0.5f
            );
        if (LevelVersion == 0)
        {
            Stapler.Put(s, goal, new Vector3(-StaplerOffset, 0, -StaplerDistance), 0);
            return;
        }
        for (var i = -1; i <= 1; i++)
        {
            var pile = s.Put(
                "WallOfBooks",
                DeskThings.Books(LevelVersion % 3),
                Paints.Matte,
                goal,
                new Vector3(i * PileSpacing, 0, -WallDistance),
                new Vector3(0, i * 9, 0),
                WallScale
            );
            pile.Add<MeshCollider>().Mesh = DeskThings.Books(LevelVersion % 3);
            // Add bookmarks in many colours. A vehicle would be hard to see in front of a book of its own colour.
            s.Put("Bookmarks", DeskThings.Bookmarks(LevelVersion % 3), Paints.Matte, pile).WithoutShadow();
        }
    }

    /// <summary>
    /// Distance from a wall of books to the target, in metres. Players can't steer around the wall, only draw a ramp that leads over
    /// it.
    /// </summary>
    private const float WallDistance = 36;

    /// <summary>Distance between two piles of books in a wall of books, in metres.</summary>
    private const float PileSpacing = 17;
    private const float WallScale = 1.2f;

    /// <summary>Distance from the stapler to the target, in metres.</summary>
    private const float StaplerDistance = 62;

    /// <summary>Distance of the stapler from the middle of the course, in metres.</summary>
    private const float StaplerOffset = 5;

    /// <summary>A stapler that throws vehicles up again if they land on it because their ramp was drawn too low.</summary>
    private static Cushion Stapler => new(DeskThings.Stapler) { Hop = 12 };

    protected override void AddRampEnd(SceneBuilder s, Vector3 lip)
    {
        // This area detects where the vehicle leaves the ramp. Players draw the ramp, so the area is large enough for the highest and the
        // lowest ramp. The code for drawn ramps reads the depth of this area from the object's scale.
        var end = s.Object("RampEnd", null, lip, default, new Vector3(40, 160, 3));
        end.Add<BoxCollider>().IsTrigger = true;
        var flight = end.Add<DrawnFlight>();
        flight.first = DrawnRamp.Build(s, lip, Look).Get<Renderer>()!;
        end.Add<JumpTrigger>().OnTriggeredEvent.Bind(flight, static f => f.EndSpeedLimit());
        FlightSketch.Put(s, flight);
        CoinArc.Put(s, lip, BestAngle, 10, new AirPlace(0, 0) { IsGold = true });
    }
}
