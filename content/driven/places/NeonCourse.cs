/*
 * Describes a night course to its base class through overridden properties, and builds scenery and
 * a guiding road in overridden methods. Dress places the towers from a fixed seed, so their layout
 * is the same each time. BuildGoal completes the surroundings of the goal and hands the level's
 * target distance to AddRoad, which sets the shape of a LightRoad and then asks its At method for
 * points. The coins, the trail and the hoops beyond the ramp take their places from those points,
 * so they follow the bends. LevelVersion selects both distance and bends, and must be a valid
 * index of Targets.
 */
namespace GameContent;

/// <summary>A town at night, with towers and neon signs. A road of light leads to the target, a neon heart.</summary>
internal sealed class NeonCourse() : EditionCourse("Neon")
{
    /// <summary>
    /// Half the width of the roadway, in metres. The slabs beside it in Street begin at this edge
    /// and end at 31, so a change here makes them wider or narrower as well.
    /// </summary>
    private const float StreetHalfWidth = 19;

    /// <summary>How far the road of light bends to each side, in metres.</summary>
    private float BendWidth => LevelVersion switch { 0 => 7, 1 => 7.8f, 2 => 5.4f, 3 => 5.6f, 4 => 5.75f, _ => 6 };

    /// <summary>Length of the straight before the first bend, in metres. Players have to see the bend in time.</summary>
    private const float FirstStraight = 56;

    /// <summary>
    /// Distance between two coins along z, in metres, and also the z of the first coin. Every third
    /// coin has a hoop, which puts the hoops 24 metres apart.
    /// </summary>
    private const float CoinSpacing = 8;
    private const float CoinReach = 3;
    private const float HoopRadius = 5.6f;

    /// <summary>Place of the first hoop on the ramp, as an index of the points of the ramp's line.</summary>
    private const int FirstHoop = 14;

    /// <summary>Distance between two hoops on the ramp, in points of the ramp's line.</summary>
    private const int HoopSpacing = 8;

    /// <summary>
    /// The with expression copies Daylight.Neon and replaces the name and three colours. Whatever
    /// else is set there applies here too.
    /// </summary>
    private static readonly Daylight Emerald = Daylight.Neon with
    {
        Name = "emerald night",
        Horizon = Color.Hex("2FB6A4"),
        Middle = Color.Hex("1C4C86"),
        Top = Color.Hex("0A0F3A"),
    };

    private static readonly Daylight Amber = Daylight.Neon with
    {
        Name = "amber night",
        Horizon = Color.Hex("E88A4A"),
        Middle = Color.Hex("7A2F7C"),
        Top = Color.Hex("160E40"),
    };

    protected override string Aim => "aim_light";

    /// <summary>
    /// AddRoad subtracts 110 or 125 metres from these, so the road ends at 190, 275, 375, 383, 385
    /// or 390 metres. A seventh entry would get the default cases of the switches: bend width 6 and
    /// bend length 185.
    /// </summary>
    public override float[] Targets => [300, 400, 500, 508, 510, 515];

    protected override Daylight[] Lights => [Daylight.Neon, Emerald, Amber];

    public override CourseLook Look { get; } = new()
    {
        Deck = Color.Hex("2A2F5E"),
        DeckLight = Color.Hex("353C78"),
        Arrow = NeonThings.Cyan,
        Rail = NeonThings.Pink,
        RailLight = Color.Hex("2A2F5E"),
        Post = Color.Hex("5A62A8"),
        Brace = Color.Hex("3C4488"),
        Heart = NeonThings.Yellow,
        Shines = true,
        Float = NeonThings.Drone,
    };

    public override Islet Islet => new(
        Color.Hex("2A2F5E"),
        NeonThings.Pink,
        (NeonThings.Tower(0), new(-0.3f, 0, 0.62f), 0.017f),
        (NeonThings.Tower(1), new(0.1f, 0, 0.68f), 0.015f),
        (NeonThings.Tower(2), new(0.45f, 0, 0.52f), 0.013f));

    // Keep the camera straight behind a flying vehicle, instead of turning it toward the target.
    protected override Vector3 AirView => CameraRig.FlightEuler with { Y = 0 };

    /// <summary>
    /// Height ignores x, so the ground is level from side to side and changes only along z, by
    /// Rise.
    /// </summary>
    protected override Landscape Land { get; } = new()
    {
        IsDark = true,
        Height = static (_, z) => Rise(z),
        Paint = static _ => Color.Hex("2B3158"),
        Hills = static _ => Color.Hex("2F3870"),
        Mountains = static (_, height, _) => Color.Lerp(Color.Hex("2F3870"), Color.Hex("4B3F8C"), height),
        To = new Vector2(150, FarEnd),
    };

    protected override (GroundCover, float, float)[] Covers { get; } = [(Street, -150, 500)];

    protected override Landmark Landmark => NeonHeart.InRing;

    protected override PropKit Props => NeonThings.Props;

    protected override Gift[] Gifts => [];

    /// <summary>
    /// The lambda is static and has no instance, so Backstop.Width in it means a member of the
    /// type, not of this property. DanceFloor extends toward -z and needs a positive depth, hence
    /// the minus sign: front is expected to be negative.
    /// </summary>
    protected override Backstop Backstop => Pile(Props.HeapOfCrates) with
    {
        Sound = ClipType.bounceCartoon,
        Rows = 1,
        Behind = static (s, place, front) =>
            BouncyFloor.Put(s, place, NeonThings.DanceFloor(Backstop.Width, -front), Paints.Shining, front),
    };

    /// <summary>
    /// Colour of the distance numbers on the street. They are as large as houses. If they shone, players who fall off the road of light
    /// would see nothing else.
    /// </summary>
    private static readonly Color Numbers = Color.Hex("5660A8");

    private static readonly GroundCover Street = new(
        "neon street",
        static pen =>
        {
            pen.Field(Color.Hex("343B66"), -StreetHalfWidth, 0, StreetHalfWidth, GroundCover.Length);
            pen.ScatterBeside(16, 0, 17, at => pen.Patch(pen.OneOf(Color.Hex("3E4676"), Color.Hex("2B3158")), at, pen.Chance(1.5f, 4), 1));
            pen.Dashes(Color.Hex("8C95D8"), 5.5f, 0.3f, 6);
            pen.Kerb(Color.Hex("D04C9C"), Color.Hex("3AA8C8"), 16.4f, 0.7f, 20);
            // Pedestrian crossings, and advertisements on the ground.
            for (var i = -6; i <= 6; i++)
                pen.Field(Color.Hex("8C95D8"), i * 2.3f - 0.6f, 21, i * 2.3f + 0.6f, 25, 2);
            foreach (
                var (x, z, color) in (ReadOnlySpan<(float, float, Color)>)
                    [
                        (-10, 8, Color.Hex("A84CC0")),
                        (10.5f, 13, Color.Hex("2F8FC0")),
                        (-10.5f, 35, Color.Hex("2F8FC0")),
                        (10, 42, Color.Hex("A84CC0")),
                    ]
            )
            {
                pen.Patch(color, new(x, z), 3.2f, 2);
                // The colour of the street covers the middle of the larger patch and leaves a ring
                // 0.7 wide, from 2.5 to 3.2. The next patch puts a dot into it. The last argument
                // rises from 2 to 4 to keep this order.
                pen.Patch(Color.Hex("343B66"), new(x, z), 2.5f, 3);
                pen.Patch(color, new(x, z), 1.4f, 4);
            }
            pen.ScatterBeside(
                90,
                0,
                16,
                at =>
                    pen.Bar(
                        pen.OneOf(Color.Hex("D04C9C"), Color.Hex("3AA8C8"), Color.Hex("8C95D8"), Color.Hex("C8B04C")),
                        at,
                        new(0.3f, 0.42f),
                        pen.Chance(0f, 90f),
                        5
                    )
            );
            // Ten pairs of slabs, each 5 metres long, cover 50 metres on both sides. The left side
            // needs its own bounds because the smaller x comes first.
            for (var i = 0; i < 10; i++)
                foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                    pen.Field(
                        i % 2 == 0 ? Color.Hex("4A5290") : Color.Hex("565FA4"),
                        side > 0 ? StreetHalfWidth : -31,
                        i * 5,
                        side > 0 ? 31 : -StreetHalfWidth,
                        i * 5 + 5
                    );
            pen.ScatterBeside(
                8,
                20,
                29,
                at => pen.Block(at, new(1.1f, 1.3f, 0.9f), pen.OneOf(Color.Hex("7C4CC8"), Color.Hex("2F9CB8"), Color.Hex("C84C8C")))
            );
        }
    )
    {
        IsWet = true,
        Close = static pen => Details.Litter(pen, 16, Color.Hex("8C95D8"), Color.Hex("D04C9C"), Color.Hex("3AA8C8"), Color.Hex("C8B04C")),
    };

    protected override void AddAmbience(SceneBuilder s, SceneObject scenery) => Ambience.Crowd(s, scenery, new Vector3(0, 0, 60));

    protected override float GroundDrag => 3;

    protected override void Dress(SceneBuilder s, SceneObject scenery)
    {
        s.Put("Ring", s.Shared("mesh neon ring", () => Land.Ring("neon ring", 70)), Paints.Matte, scenery).WithoutShadow();
        NightDecoration.AddStars(s, scenery);
        PutDistances(s, scenery, Signs.Distances("neon", 50, 500, 50, 2 * CourseHalfWidth - 2, paint: Numbers));
        // A fixed seed gives the same town each time. Every tower draws its offset, kind and size
        // in this order, so an additional draw would change all the towers after it.
        var source = new ChanceSource(1131);
        for (var i = 0; i < 48; i++)
        {
            // Four towers form a block: left and right, in a near and a far row. For i = 7, side
            // is 1, row is 1 and block is 1, so the tower stands at x between 72 and 77 and at z =
            // 48 - 60 + 20 = 8.
            var side = i % 2 * 2 - 1;
            var row = i / 2 % 2;
            var block = i / 4;
            var at = new Vector3(side * (40 + row * 32 + source.Range(0f, 5f)), 0, block * 48 - 60 + row * 20);
            s.Put(
                "Tower",
                NeonThings.Tower(source.Range(0, NeonThings.Towers)),
                Paints.Shining,
                scenery,
                at,
                new Vector3(0, side * 90, 0),
                source.Range(0.85f, 1.2f)
            );
        }
        for (var i = 0; i < 12; i++)
        {
            // Even numbers stand on the left, odd ones on the right. The turn has the sign of the
            // side, so that the fronts, which face -z, point inward to the street.
            var side = i % 2 * 2 - 1;
            s.Put("Sign", NeonThings.Sign(i), Paints.Shining, scenery, new Vector3(side * 28, 0, 22 + i * 40), new Vector3(0, side * 24, 0))
                .WithoutShadow();
        }
        // The mesh is 100 metres long and begins at its origin, so the step has to be 100 as well.
        // Six copies cover z from -100 to 500 without a gap.
        for (var z = -100f; z < 500; z += 100)
            s.Put("Lines", NeonThings.Lines, Paints.Shining, scenery, new Vector3(0, 0, z)).WithoutShadow();
        foreach (var (x, y, z, turn) in (ReadOnlySpan<(float, float, float, float)>)[(-30, 46, 150, 20), (34, 58, 300, -30)])
        {
            var ship = s.Put("Airship", NightThings.Airship, Paints.Matte, scenery, new Vector3(x, y, z), new Vector3(0, turn, 0))
                .Add<Swaying>();
            ship.reach = new Vector3(9, 2, 0);
            ship.turn = new Vector3(0, 10, 2);
            ship.period = 14;
        }
        var lamps = s.Object("Lamps", scenery, new Vector3(15, 8, 0)).Add<Light>();
        lamps.Kind = LightKind.Rows;
        lamps.Apart = 25;
        lamps.Range = 19;
        lamps.Color = Color.Hex("E07CFF");
        lamps.Intensity = 2.4f;
    }

    protected override void DressTarget(SceneBuilder s, SceneObject target) => BurstBehind.Put(s, target);

    protected override void BuildGoal(SceneBuilder s, SceneObject goal)
    {
        base.BuildGoal(s, goal);
        // The neon colours have alpha 0, which makes them shine in a mesh. Here they are passed on
        // with alpha 1.
        Stands.Frame(s, goal, CourseHalfWidth + 4, 16, 3, [NeonThings.Pink.WithAlpha(1), NeonThings.Cyan.WithAlpha(1)]);
        FinishField.Strew(s, goal);
        AddRoad(s, Targets[LevelVersion]);
    }

    /// <summary>
    /// Adds the road of light that winds to the target. Coins lie along the road. Hoops around it make it look like a pipe.
    /// </summary>
    private void AddRoad(SceneBuilder s, float target)
    {
        var road = s.Object("LightRoad").Add<LightRoad>();
        road.startHeight = Line.Lip;
        road.straightLength = FirstStraight;
        // The road stops short of the target, and the last stretch is flown without it. In the
        // first level that is 300 - 110 = 190 metres of road.
        road.end = target - (LevelVersion == 0 ? 110 : 125);
        road.bendLength = LevelVersion switch { 0 => 190, 1 => 175, _ => 185 };
        // Range gives 0 or 1, which becomes -1 or 1, so chance decides whether the first bend goes
        // left or right.
        road.bendWidth = (Chance.Range(0, 2) * 2 - 1) * BendWidth;
        // The key contains the signed bend width, so the two mirrored roads don't share a mesh.
        // The bend length can be left out, because each end belongs to one level. Set the shape
        // before this line, as the key reads it.
        road.lights = s.Put("Lights", s.Shared($"mesh light road {road.end} {road.bendWidth}", road.RoadMesh), Paints.Shining, road.Object)
            .WithoutShadow();
        road.ramp = s.Put("Ramp", LightRoad.RampMesh, Paints.Shining, road.Object).WithoutShadow();
        RoadBooster.PutSign(s, road.ramp, new Vector3(0, 5, 2));
        // The ramp and the sign on it start out inactive. Nothing in this class activates them.
        road.ramp.SetActive(false);
        AddTrail(s, road);
        var coins = FlightStops.Begin(s, target).Object;
        // A coin at road.end itself is left out. With an end of 190, the coins lie at 8, 16 and so
        // on up to 184, which makes 23 coins and 8 hoops.
        for (var (z, i) = (CoinSpacing, 0); z < road.end; z += CoinSpacing, i++)
        {
            AirCoins.Add(s, coins, road.At(z) + new Vector3(0, 1.2f, 0), CoinReach, 6, i);
            if (i % 3 == 0)
                AddHoop(s, road.lights, road.At(z), i / 3);
        }
        // Put hoops on the ramp, too, beginning where the car waits for the start.
        var slope = Line.Points();
        // The index steps by 8 from 14, so i / HoopSpacing gives 1, 2, 3 and so on, and the
        // colours alternate. A ramp line with 14 points or fewer gets no hoops.
        for (var i = FirstHoop; i < slope.Length; i += HoopSpacing)
            AddHoop(s, road.lights, slope[i], i / HoopSpacing);
    }

    /// <summary>A thread of light in the middle of the road, ahead of the car. It shows players the bends in time to steer.</summary>
    private static void AddTrail(SceneBuilder s, LightRoad road)
    {
        const float pitch = 9;
        const float lift = 0.85f;
        var trail = s.Object("Trail", road.lights).Add<Trajectory>();
        trail.lineRenderer = BoulevardCourse.Thread(s, trail.Object, 0.3f);
        trail.usedMaterial = trail.lineRenderer.SharedMaterial;
        trail.lineSegmentSize = 2;
        trail.maxVisibleSegments = 24;
        trail.matNormalColor = Color.White.WithAlpha(0.8f);
        var line = new List<Vector3>();
        // Points every 9 metres are enough to follow the wide bends. They lie 0.85 below the
        // points that At returns, while the coins lie 1.2 above them.
        for (var z = 1f; z < road.end; z += pitch)
            line.Add(road.At(z) - lift * Vector3.UnitY);
        // The loop stops before the end, so this adds the exact end point. For an end of 275 the
        // last regular point is at 271, and the final piece is only 4 metres long.
        line.Add(road.At(road.end) - lift * Vector3.UnitY);
        // Comes last, after the renderer, the material and the segment settings have been
        // assigned.
        trail.Initialize(line);
    }

    /// <summary>
    /// Hoops are children of the road's lights, so they are hidden and shown together with them.
    /// The colour goes into the paint instead of the mesh, so all hoops use the same mesh request
    /// and differ by number only in paint.
    /// </summary>
    private static void AddHoop(SceneBuilder s, SceneObject lights, Vector3 at, int number) =>
        s.Put(
                "Hoop",
                NightThings.Hoop(HoopRadius),
                NightThings.Neon((number % 2 == 0 ? NeonThings.Cyan : NeonThings.Pink).WithAlpha(1)),
                lights,
                at + new Vector3(0, 2, 0)
            )
            .WithoutShadow();
}
