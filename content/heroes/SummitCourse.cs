namespace GameContent;

/// <summary>The course leads down a mountain, low over the snow, and out over the valley at its foot.</summary>
internal sealed class SummitCourse() : Course("Summit")
{
    private const float Top = 74;
    private const float CliffEdge = -4;

    private const float SlopeFrom = 8;
    private const float SlopeTo = SlopeFrom + 3 * GroundCover.Length;

    /// <summary>
    /// Heights of the slope in metres, one ground tile apart. The slope begins steep and ends at the height of the valley.
    /// </summary>
    private static readonly float[] Slope = [46, 23, 8, 0];

    /// <summary>
    /// A hero's speed and sink rate by upgrade level. A hero with all upgrades still hits the nearest target if the finger stays down.
    /// </summary>
    private static readonly (float Level, float Speed, float Sink)[] Glide =
    [
        (0, 27, 6.6f),
        (3, 32.5f, 5.2f),
        (10, 34.5f, 4.5f),
        (17, 36.5f, 4.1f),
        (30, 38, 3.9f),
        (CarParameterManager.MaxUpgradesLevels, 38.8f, 3.82f),
    ];

    private static readonly Color Ice = Color.Hex("BFE3F7");
    private static readonly Color Sunlit = Color.Hex("D4E6FF");
    private static readonly Color Shade = Color.Hex("6BA6F6");

    public override float[] Targets => [285, 360, 405, 467, 477, 485];

    public override Daylight Light { get; } = Daylight.Winter with
    {
        Name = "summit",
        Horizon = Color.Hex("9ADCFF"),
        Middle = Color.Hex("3FA2F8"),
        Top = Color.Hex("1450D0"),
        SunColor = Color.Hex("FFE0B0"),
        SunIntensity = 2.2f,
        SunDirection = new Vector3(0.72f, -0.5f, 0.16f),
        Ambient = Color.Hex("6E92E6"),
    };

    /// <summary>Moonlight that is brighter than in other places, because snow reflects it.</summary>
    private static readonly Daylight Night = Daylight.Moonlight with
    {
        Name = "summit night",
        SunIntensity = 3.4f,
        SunColor = Color.Hex("FFF0E0"),
        Ambient = Color.Hex("CCC8E8"),
    };

    public override Daylight LightOf(int version) => (version % 3) switch { 0 => Light, 1 => Night, _ => Daylight.Evening };

    public override Islet Islet =>
        new(
            Palette.Snow,
            Ice,
            (Plants.Pine(0), new(-0.4f, 0, 0.6f), 0.08f),
            (Plants.Pine(1), new(0.2f, 0, 0.66f), 0.07f),
            (Plants.Pine(2), new(0.1f, 0, -0.6f), 0.07f)
        );

    protected override RampLine Line => TakeOff.Edge(Top);

    public override CourseLook Look { get; } = new()
    {
        Deck = Palette.Snow,
        DeckLight = Color.Hex("DCE8F6"),
        Rail = Color.Hex("2450C8"),
        Post = Palette.WoodLight,
        Brace = Palette.Wood,
        Heart = Palette.Cyan,
    };

    protected override bool BeginsOnPad => false;

    protected override float SlowMotionLength => 7;

    protected override Landmark Landmark => IceCave.Closed;

    protected override Heap[] Heaps { get; } = [WinterThings.Props.HeapOfCrates, WinterThings.Props.HeapOfBarrels];

    protected override Landscape Land { get; } =
        new()
        {
            Height = HeightAt,
            Paint = Ground,
            Mountains = Peaks,
            To = new Vector2(150, FarEnd),
        };

    protected override (GroundCover, float, float)[] Covers { get; } = [(Glacier, SlopeTo, 700)];

    private static readonly GroundCover Glacier = new("glacier", static pen =>
    {
        // Paint a frozen stream between the borders of a race track. It leads to the ice cave, which is the target.
        for (var i = 0; i < 6; i++)
            pen.Field(i % 2 == 0 ? Color.Hex("2F8FEA") : Color.Hex("49A6F4"), (i - 3) * 2.4f, 0, (i - 2) * 2.4f, GroundCover.Length, 1);
        pen.Kerb(Palette.RailRed, Palette.White, 7.7f, 1, 12);
        pen.Scatter(9, -5, 5, at => pen.Bar(Color.Hex("9FDCFF"), at, new(0.2f, 2.4f), pen.Chance(-40, 40), 3));
        pen.ScatterBeside(12, 9, 30, at => pen.Patch(pen.OneOf(Palette.Snow, Shade), at, pen.Chance(1.4f, 4), 0));
        pen.ScatterBeside(9, 9, 30, at =>
        {
            pen.Patch(Color.Hex("7FC4EE"), at, pen.Chance(1.2f, 2.6f), 1, 1.6f);
            pen.Bar(Palette.White, at, new(0.2f, 2.4f), pen.Chance(0, 180), 2);
        });
        pen.ScatterBeside(26, 9, 31, at => pen.Stone(at, pen.Chance(0.3f, 1.1f), pen.OneOf(Palette.RockDark, Palette.Rock, Palette.Snow)));
        // Arrows give a sense of speed to a hero who slides over the ground.
        pen.Arrows(Palette.Yellow, 2.6f, 0.9f, count: 5, layer: 3);
        if (pen.IsFar)
            return;
        pen.Scatter(50, -3, 3, at => pen.Bar(Palette.White, at, new(0.05f, pen.Chance(0.5f, 1.2f)), pen.Chance(-70, 70), 4));
        pen.Scatter(40, -3, 3, at => pen.Patch(Palette.Snow, at, pen.Chance(0.15f, 0.7f), 5, 1.5f));
    });

    private static float HeightAt(float x, float z)
    {
        var rough = Relief.Rough(x * 0.02f, z * 0.02f, 51);
        var side = Maths.Clamp01((Math.Abs(x) - 34) / 116);
        return z < CliffEdge
            ? Top - 1.4f + rough * 2 * side + side * 40
            : side * side * 95 + (rough * 9 + 3) * Maths.Clamp01(side * 4) + Rise(z) + SlopeAt(z);
    }

    private static float SlopeAt(float z)
    {
        var tile = Maths.Clamp((z - SlopeFrom) / GroundCover.Length, 0, Slope.Length - 1.001f);
        return Maths.Lerp(Slope[(int)tile], Slope[(int)tile + 1], tile % 1);
    }

    // The colour of the ground. A frozen river runs through the middle of the valley.
    private static Color Ground(Vector3 at)
    {
        var patch = Relief.At(at.X * 0.05f, at.Z * 0.05f, 52);
        if (at.Y < 2 && Math.Abs(at.X - 6 * MathF.Sin(at.Z * 0.02f)) < 8)
            return patch > 0.2f ? Sunlit : Ice;
        return at.Y > 14 && patch < -0.1f ? Color.Hex("4F92EE") : patch > 0.2f ? Sunlit : Shade;
    }

    private static Color Peaks(Vector3 middle, float height, float steep) =>
        steep > 0.4f ? Color.Hex("4F8AE0")
        : height > 0.3f ? Palette.Snow
        : Shade;

    protected override void Dress(SceneBuilder s, SceneObject scenery)
    {
        AddHills(s, scenery, () => Land.Ring("summit ring", 190));
        Dressing.Wood(s, Name, Land, scenery, 600, 24, static (_, z) => z > 6, plant: WinterThings.Pine, size: 1.9f);
        // Firs without snow, close to the course, mark its edges.
        Dressing.Wood(
            s,
            "summit firs",
            Land,
            scenery,
            700,
            15,
            static (x, z) => z > 16 && Math.Abs(x) < 38,
            plant: static (i, far) => Plants.Pine(i % Plants.Kinds, far),
            size: 1.4f
        );
        // Chalets beside the course, with roofs as red as the hero's suit.
        foreach (
            var (x, z, turn) in (ReadOnlySpan<(float, float, float)>)
                [(43, 72, 70), (46, 96, 100), (-45, 134, -80), (43, 158, 80), (45, 236, 95), (-46, 300, -75), (44, 390, 85)]
        )
            s.Put(
                "Chalet",
                WinterThings.Chalet,
                Paints.Matte,
                scenery,
                new Vector3(x, HeightAt(x, z) - 0.4f, z),
                new Vector3(0, turn, 0),
                1.3f
            );
        AddNeedles(s, scenery);
        AddLift(s, scenery);
        for (var i = 0; i + 1 < Slope.Length; i++)
        {
            var steep = MathF.Atan2(Slope[i] - Slope[i + 1], GroundCover.Length) / Maths.ToRadians;
            Glacier.Lay(
                s,
                s.Object("Slope", scenery, new Vector3(0, Slope[i] + 0.1f, SlopeFrom + i * GroundCover.Length), new Vector3(steep, 0, 0)),
                0,
                GroundCover.Length
            );
        }
        Dressing.Clouds(s, scenery, new Vector3(0, 60, 200));
        Dressing.Balloons(s, scenery, (-30, 58, 150, 0.9f), (34, 66, 260, 1));
        PutDistances(s, scenery, Signs.Distances("summit", 250, 700, 50, 2 * CourseHalfWidth - 2));
        TakeOff.Build(s, new Vector3(0, Top, -1.3f));
        s.Put("Mat", s.Shared("mesh summit mat", Mat), Paints.Matte, scenery, new Vector3(0, Top + 0.03f, -1.3f)).WithoutShadow();
        new HeroFlightPath(First: 36, Spacing: 38, Sideways: 5.8f, SlalomGate.Build)
        {
            CoinRowSpacing = 4.5f,
            BeginsInMiddle = true,
            CoinsOnlyDistance = 120,
        }.Build(s, Top, Targets[LevelVersion]);
        FlightStrength.Put(s, Glide);
    }

    /// <summary>The mat on which the hero waits, in the colours of the slope's track.</summary>
    private static Mesh Mat()
    {
        var pen = new GroundPen(new MeshBuilder(1651) { Variation = 0.02f }, 1651);
        pen.Field(Palette.RailRed, -5, -9, 5, 0.9f);
        pen.Field(Palette.White, -4.7f, -9, 4.7f, 0.75f, 1);
        pen.Field(Color.Hex("2F8FEA"), -4.4f, -9, 4.4f, 0.6f, 2);
        foreach (var side in (ReadOnlySpan<float>)[-1.9f, 1.9f])
            pen.Field(Palette.White, side - 0.09f, -9, side + 0.09f, 0.6f, 3);
        return pen.Mesh.Build("summit mat");
    }

    /// <summary>Rock needles on both sides, as high as the hero flies. As they pass by, the player sees how fast the hero is.</summary>
    private void AddNeedles(SceneBuilder s, SceneObject scenery)
    {
        var source = new ChanceSource(52);
        for (var (z, i) = (46f, 0); z < Targets[LevelVersion] - 40; z += 44, i++)
        {
            var x = (i % 2 * 2 - 1) * source.Range(23f, 31f);
            var foot = HeightAt(x, z) - 2;
            var high = Maths.Lerp(Top, Bullseye.Middle, z / Targets[LevelVersion]) - foot + source.Range(-6f, 5f);
            s.Put(
                "Needle",
                WinterThings.Needle(i % 3),
                Paints.Matte,
                scenery,
                new Vector3(x, foot, z),
                new Vector3(0, i * 70, 0)
            ).Transform.LocalScale = new Vector3(0.75f + high * 0.02f, high / 10, 0.75f + high * 0.02f);
        }
    }

    /// <summary>A ski lift that carries chairs up on one side and down on the other.</summary>
    private static void AddLift(SceneBuilder s, SceneObject scenery)
    {
        const float liftX = -20;
        const float chairSpacing = 18;
        const int chairs = 24;
        for (var i = 0; i < 10; i++)
            s.Put("Post", WinterThings.LiftPost, Paints.Matte, scenery, new Vector3(liftX, 0, SlopeTo + i * 45));
        var lift = s.Object("Lift", scenery, new Vector3(liftX, 14, SlopeTo - 10));
        var ride = new AnimationClip("Ride", ClipWrap.Loop);
        foreach (
            var (name, x, movement) in (ReadOnlySpan<(string, float, float)>)[("Up", 2.2f, -chairSpacing), ("Down", -2.2f, chairSpacing)]
        )
        {
            var row = s.Object(name, lift, new Vector3(x, 0, 0));
            for (var i = 0; i < chairs; i++)
                s.Put(
                        "Chair",
                        WinterThings.Chair,
                        Paints.Matte,
                        row,
                        new Vector3(0, 0, i * chairSpacing),
                        new Vector3(0, movement < 0 ? 180 : 0, 0)
                    )
                    .WithoutShadow();
            // Each chair moves to the place of the next one, so the animation can repeat without a visible jump.
            ride.Move(name, (0, new Vector3(x, 0, 0)), (5, new Vector3(x, 0, movement)));
        }
        lift.Add<ClipPlayer>().AddClip(ride);
    }

    protected override void BuildGoal(SceneBuilder s, SceneObject goal)
    {
        WinnersStage
            .Put(s, goal, Land.Height(0, Targets[LevelVersion] + WinnersStage.Behind), HeroStands.Plate, Palette.SteelBlue, Palette.White)
            .shown = (0.62f, 10);
        PropField.Build(s, goal, new Vector3(0, 0, -24), 3, WinterThings.Props);
        LayHeaps(s, goal, 72, -30);
    }
}
