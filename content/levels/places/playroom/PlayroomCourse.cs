/*
 * Sets up a course in a child's room: its light, colours, ground, the toys beside it and the
 * flight past falling dominoes. The properties hand data to the base class, while Dress and
 * BuildGoal put objects into the scene. Dress lines both sides with large toys. BuildGoal picks
 * the target distance for the current level version, asks FlightStops for places, and sets a
 * domino at each, with coins and a ring on the side that the domino leaves free. Meshes and floor
 * colours come from PlayroomThings, and Domino does the falling during the run.
 */
namespace GameContent;

/// <summary>
/// The floor of a child's room in the evening. Dominoes as high as towers fall across the course, and vehicles have to fly around
/// them.
/// </summary>
internal sealed class PlayroomCourse() : FarCourse("Playroom")
{
    /// <summary>Distance from a falling domino to the ring behind it, in metres.</summary>
    private const float RingBehind = 14;

    /// <summary>
    /// How hard the ring behind a domino pushes the vehicle, and how many coins the ring pays, as a fraction of the usual values.
    /// </summary>
    private const float RingShare = 0.45f;

    private static readonly Daylight Lamp = new("lamp")
    {
        Horizon = Color.Hex("FFD9A0"),
        Middle = Color.Hex("F59A86"),
        Top = Color.Hex("5A4FA8"),
        SunColor = Color.Hex("FFE0AE"),
        SunIntensity = 2.3f,
        SunDirection = new Vector3(0.5f, -0.62f, 0.45f),
        Ambient = Color.Hex("B49AC0"),
        HazeStart = 300,
        HazeEnd = 1900,
    };

    /// <summary>
    /// BuildGoal reads this with LevelVersion as the index, so there must be an entry for each
    /// version that can be selected.
    /// </summary>
    public override float[] Targets => [706, 710, 714];

    protected override Punchline Punchline => Punchline.WindUpKey;

    public override Daylight Light => Lamp;

    protected override float JumpRise => 20;

    public override CourseLook Look { get; } = new()
    {
        Dress = RampDress.Rubber,
        Deck = Color.Hex("2F9BE8"),
        DeckLight = Color.Hex("4DB0F5"),
        Arrow = Palette.White,
        Rail = Palette.RailRed,
        RailLight = Palette.Yellow,
        Post = Palette.Yellow,
        Brace = Color.Hex("2FA866"),
        Heart = Color.Hex("2F9BE8"),
    };

    /// <summary>
    /// The blocks have their origin in the middle, so their heights 0.14 and 0.11 are half of their
    /// sizes 0.28 and 0.22. The pencil and the bear have their origin at the bottom and stand at
    /// height 0.
    /// </summary>
    public override Islet Islet => new(
        PlayroomThings.Floor,
        PlayroomThings.FloorDark,
        (PlayroomThings.Block(0), new(-0.4f, 0.14f, 0.6f), 0.28f),
        (PlayroomThings.Block(1), new(-0.12f, 0.11f, 0.66f), 0.22f),
        (PlayroomThings.Pencil(0), new(0.42f, 0, 0.58f), 0.02f),
        (PlayroomThings.Bear, new(0.2f, 0, -0.58f), 0.034f));

    /// <summary>
    /// Plant takes the method itself and not a finished mesh, so the code that uses it chooses the
    /// kind of pencil.
    /// </summary>
    protected override RampFoot BelowRamp =>
        new() { Large = [PlayroomThings.Block(0), PlayroomThings.Books, PlayroomThings.Block(1)], Plant = PlayroomThings.Pencil };

    protected override Landscape Land { get; } = new()
    {
        Height = HeightAt,
        Paint = Quilt,
        Hills = Quilt,
        Mountains = static (at, _, _) => Quilt(at),
        To = new Vector2(150, FarEnd),
    };

    protected override (GroundCover, float, float)[] Covers { get; } = [(Boards, 0, 640)];

    protected override PropKit Props => PlayroomThings.Props;

    private static readonly GroundCover Boards = new("playroom floor", static pen =>
    {
        for (var i = 0; i < 10; i++)
        {
            // Ten boards of 3.4 metres fill the floor from -17 to 17, which matches ClosedHalf
            // below. If the number or width of the boards changes, the start at -17 and ClosedHalf
            // have to change too. The joints are staggered: they lie at 0.5, 17.5, 34.5 and 1.5 on
            // the first four boards.
            var left = i * 3.4f - 17;
            pen.Field(i % 2 == 0 ? PlayroomThings.Floor : PlayroomThings.FloorDark, left, 0, left + 3.4f, GroundCover.Length);
            // Draw the joint between two floorboards.
            pen.Bar(PlayroomThings.Gap, new(left + 1.7f, i * 17 % 50 + 0.5f), new(3.4f, 0.25f), 0, 1);
        }
        pen.Kerb(Palette.RailRed, Palette.White, 16.4f, 0.8f, 12);
        pen.ScatterBeside(
            10,
            17,
            31,
            at =>
                pen.Block(at, new(1.2f, 1.2f, 1.2f), pen.OneOf(Palette.RailRed, Palette.Yellow, Color.Hex("2F9BE8"), Color.Hex("2FA866")))
        );
        pen.ScatterBeside(
            24,
            4,
            31,
            at =>
                pen.Bar(
                    pen.OneOf(Palette.Yellow, Palette.RailRed, Color.Hex("7B4FD0"), Palette.White),
                    at,
                    new(0.3f, 1.5f),
                    pen.Chance(0, 180),
                    4
                )
        );
    })
    { ClosedHalf = 17 };

    /// <summary>Height of the ground: pillows and blankets rise beside the flat floor.</summary>
    private static float HeightAt(float x, float z) => (4 + 13 * Relief.Rough(x * 0.016f, z * 0.016f, 271)) * Beside(x, 74, 40) + Rise(z);

    /// <summary>Colour of the ground: a quilt of coloured patches.</summary>
    private static Color Quilt(Vector3 at)
    {
        var column = (int)MathF.Floor(at.X / 24);
        var row = (int)MathF.Floor(at.Z / 24);
        return Math.Abs(at.X) < 68 ? PlayroomThings.Carpet : ((column * 3 + row * 5) % 5 + 5) switch
        {
            0 => Color.Hex("F6B8C6"),
            1 => Color.Hex("A9D8EE"),
            2 => Color.Hex("FFE3A6"),
            3 => Color.Hex("C9B6EC"),
            _ => Color.Hex("B6E2BE"),
        };
    }

    // There are no background sounds, because nobody is in the room.
    protected override void AddAmbience(SceneBuilder s, SceneObject scenery)
    {
    }

    protected override void Dress(SceneBuilder s, SceneObject scenery)
    {
        AddHills(s, scenery, () => Land.Ring("playroom ring", 150));
        Dressing.Balloons(s, scenery, (34, 40, 110, 0.9f), (-38, 52, 250, 1), (36, 44, 400, 0.9f));
        PutDistances(s, scenery, Signs.Distances("playroom", 50, 550, 50, 2 * CourseHalfWidth - 2));
        foreach (var (i, side, z) in SidesOfCourse(16, 42))
        {
            // Towers and books come twice in each cycle of six, with another distance or angle, so
            // that the repetition is harder to see.
            var (x, mesh, turn) = (i % 6) switch
            {
                0 => (56f, PlayroomThings.Bear, 90f),
                1 => (53, PlayroomThings.Tower, 20),
                2 => (52, PlayroomThings.Books, 12),
                3 => (50, PlayroomThings.Cup, 0),
                4 => (53, PlayroomThings.Tower, 70),
                _ => (54, PlayroomThings.Books, -20),
            };
            // Both the position and the angle change sign with the side, so the two sides mirror
            // each other. The bear's mesh faces along the course, and its 90 degrees make it look
            // across the course instead.
            s.Put("Toy", mesh, Paints.Matte, scenery, new Vector3(side * x, 0, z), new Vector3(0, side * -turn, 0));
        }
    }

    protected override void BuildGoal(SceneBuilder s, SceneObject goal)
    {
        base.BuildGoal(s, goal);
        Stands.Frame(s, goal, CourseHalfWidth + 4, 16, 3);
        PropField.Lay(s, goal, 20, 70, Heaps, Props);
        var target = Targets[LevelVersion];
        var flight = FlightStops.Begin(s, target);
        // The start may be any number that isn't negative, because Domino wraps it to its own
        // kinds. Counting up from there gives neighbouring dominoes different dots.
        var number = Chance.Range(0, 12);
        // Turns 0 or 1 into -1 or 1, the two values that Domino expects for a side.
        var side = Chance.Range(0, 2) * 2 - 1;
        foreach (var z in flight.Places(target))
        {
            // The domino is a child of the goal, so its distance is relative to the target, while
            // the flight stops below take z unchanged. The coins lie on the other side in a curve:
            // 3.2 metres from the middle at 28 metres before the domino, 8 metres beside it, and
            // 5.3 metres at 21 metres behind it.
            Domino.Put(s, goal, z - target, side, number++);
            // Coins that lead around the domino.
            for (var i = -4; i < 4; i++)
                AirCoins.Add(
                    s,
                    flight.AddStop(s, new Vector3(-side * (8 - 0.3f * i * i), Line.Lip, z + i * 7)),
                    default,
                    AirCoins.Reach,
                    9,
                    i + 4
                );
            // Lies at the widest point of the coins' curve, on the same free side. The coin at the
            // same distance is 6.8 metres from the middle, so the line leads through the ring near
            // its centre.
            AirRing.Build(s, flight.AddStop(s, new Vector3(-side * 8, Line.Lip, z + RingBehind)), new AirPlace(0, 0, RingShare));
            // Must come last in the loop, because the domino, coins and ring of one place have to
            // agree on the side. The change applies to the next domino.
            side = Chance.Value < FlightStops.SideChangeChance ? -side : side;
        }
    }
}
