namespace GameContent;

/// <summary>A road along the beach of a pastel-coloured town. Players steer from arrow to arrow. The target is a sundae.</summary>
internal sealed class CoastRoadCourse() : MegaRampCourse("Coast road")
{
    private static readonly Color Sand = Color.Hex("FFD27F");
    private static readonly Color Pink = Color.Hex("FF9FC4");
    private static readonly Color Mint = Color.Hex("6FE0C8");

    private static readonly Color Lawn = Color.Hex("62D08C");

    /// <summary>A pink horizon under a clear blue sky.</summary>
    private static readonly Daylight Seaside = Daylight.Summer with
    {
        Name = "seaside",
        Horizon = Color.Hex("FFC6DC"),
        Middle = Color.Hex("5CC8FA"),
        HazeEnd = 5200,
        Top = Color.Hex("2C82EC"),
        SunDirection = new Vector3(0.5f, -0.66f, 0.46f),
    };

    protected override Daylight[] Lights => [Seaside, Daylight.Summer, Daylight.Dusk];

    public override CourseLook Look { get; } =
        new()
        {
            Deck = Color.Hex("FF86B4"),
            DeckLight = Color.Hex("FFA6C8"),
            Arrow = Palette.White,
            Rail = Color.Hex("2FBFA8"),
            RailLight = Palette.White,
            Post = Palette.White,
            Brace = Pink,
            Heart = Palette.Pink,
            Stage = Color.Hex("16A8A0"),
            Dress = RampDress.Stunt with { Skittle = Skittle.Sundae },
        };

    public override Islet Islet =>
        new(
            Sand,
            Mint,
            (SeaThings.Palm(0), new(-0.4f, 0, 0.6f), 0.09f),
            (SeaThings.Palm(1), new(0.4f, 0, 0.6f), 0.09f),
            (SeaThings.Umbrella(1), new(0.15f, 0, -0.6f), 0.09f)
        );

    protected override CourseLook[] LaterRamps => [RampLooks.Pier, RampLooks.Slide];

    protected override string Aim => "steer_to_arrows";

    /// <summary>
    /// Distance from the end of the ramp to the target in each level, in metres. Each target stands on a straight piece of road between two
    /// bends.
    /// </summary>
    public override float[] Targets => [345, 445, 545, 445, 545, 645];

    /// <summary>The ramp, with a low jump that only leads down to the road.</summary>
    protected override RampLine Line =>
        base.Line with
        {
            Length = 125,
            Drop = 42,
            Kicker = 40,
            KickerAngle = -4,
            Lip = SlopeHeight + 1.5f,
            Width = 16,
            Reach = 5,
        };

    protected override float SlopeStart => 12;

    protected override float SlopeEnd => 220;

    protected override float BendWidth => 3;

    /// <summary>
    /// The road is straight where vehicles land, so that vehicles which aren't steered roll along its middle, between the arrows.
    /// </summary>
    protected override float BendsFrom => 130;

    protected override float SkittlesFrom => ArrowsFrom - 3;

    protected override float SkittleSpacing => ArrowSpacing / 2;

    /// <summary>Palms on the beach below the ramp's end.</summary>
    protected override RampFoot BelowRamp => new() { Higher = 4.2f, Before = 3, Plant = static i => SeaThings.Palm(i % 3) };

    protected override Landmark Landmark => Sundae.OnBeach;

    protected override void DressTarget(SceneBuilder s, SceneObject target)
    {
        VictoryBursts.Put(s, target, Sundae.Sprinkled, 2.5f);
        // Remove the giant ice cream cone behind the target after the hit, because winners drive on through the place where it stands.
        target.Get<SceneTarget>()!.OnHitEvent.Bind(_cone!, static cone => cone.SetActive(false));
    }

    private const float SeaHeight = -0.9f;

    /// <summary>Distance from the middle of the road to the water, in metres.</summary>
    private const float BeachWidth = 17;

    protected override float LandBesideRoad(float x, float z) => x < 0
        ? 0.6f - 7 * Maths.Clamp01((-x - BeachWidth + 4) / 24)
        : 0.6f + (4 + 9 * Relief.Rough(x * 0.013f, z * 0.013f, 121)) * Maths.Clamp01((x - 62) / 40);

    protected override Color Asphalt => Color.Hex("5A4CC4");

    protected override float StripeContrast => 0.2f;

    protected override Color LowerAsphalt => Color.Hex("7358DC");

    protected override Func<Vector3, Color> Ground =>
        static at =>
            at.Z < -8 && at.Y > 2
                ? Relief.At(at.X * 0.06f, at.Z * 0.06f, 125) > 0.25f
                    ? Mint
                    : Lawn
                : at.X > 62
                    ? Mint
                    : Relief.At(at.X * 0.05f, at.Z * 0.05f, 122) > 0.2f
                        ? Color.Hex("FFB968")
                        : Sand;

    protected override PropKit Props => RoadThings.Picnic;

    protected override float GroundDragGrowth => LevelVersion switch { 0 => 0.065f, 1 => 0.09f, _ => 0.075f };

    protected override int RampCoins => 0;

    /// <summary>Distance from the first arrow on the ramp to the end of the ramp, in metres.</summary>
    private const float RampArrowsFrom = 72;

    /// <summary>Distance between two arrows on the ramp, in metres.</summary>
    private const float RampArrowSpacing = 46;

    /// <summary>Distance of the arrows on the ramp from the ramp's middle, in metres.</summary>
    private const float RampArrowOffset = 4.6f;

    /// <summary>Distance from the end of the ramp to the first arrow on the road, in metres.</summary>
    private const float ArrowsFrom = 100;

    /// <summary>Distance between two arrows on the road, in metres.</summary>
    private const float ArrowSpacing = 36;

    /// <summary>Distance of the arrows from the middle of the road, in metres.</summary>
    private const float ArrowOffset = 3.7f;

    /// <summary>How far the giant ice cream cone stands behind the target, in metres.</summary>
    private const float ConeBehind = 34;

    private SceneObject? _cone;

    /// <summary>Speed that an arrow adds, in metres per second.</summary>
    private const float ArrowSpeed = 4.5f;

    /// <summary>
    /// How many arrows in a row lie on the same side of the road. Players need time to see the next arrow and to steer to it.
    /// </summary>
    private int ArrowsPerSide => (LevelVersion % 3) switch { 0 => 2, 1 => 1, _ => 3 };

    /// <summary>
    /// How far the arrows move to each side in the second level, in metres. They never reach the middle, where players wouldn't have to
    /// steer.
    /// </summary>
    private const float ArrowDrift = 1.3f;

    /// <summary>Time in which the arrows move to and fro once, in seconds.</summary>
    private const float ArrowDriftPeriod = 2.4f;

    /// <summary>
    /// Puts arrows on one side of the road, things to smash on the other, and coins that lead from one arrow to the next.
    /// </summary>
    protected override void LayProps(SceneBuilder s, SceneObject goal)
    {
        var target = Targets[LevelVersion];
        var coins = CoinParent(s, goal);
        goal.Add<SteeringAim>().key = "steer_to_arrows";
        FinishField.Strew(s, goal);
        _cone = s.Put("Cone", Sundae.Cone, Paints.Banner, goal, new Vector3(MiddleAt(target), 0, ConeBehind));
        _cone.Add<LargeFromAfar>();
        var drifts = LevelVersion % 3 == 1;
        var side = drifts ? -1 : 1;
        for (var (z, lane) = (-RampArrowsFrom, side); z < 0; z += RampArrowSpacing, lane = -lane)
        {
            var row = AddRampRow(s, goal, z, lane * RampArrowOffset);
            RoadBooster.PutSignedStrip(s, row, new Vector3(lane * RampArrowOffset, 0, 0), 0, ArrowSpeed);
            // In later levels an obstacle blocks vehicles that don't steer.
            if (LevelVersion > 0)
                PropField.Put(s, row, default, LevelVersion % 2 == 1 ? Props.HeapOfBarrels : Props.HeapOfCrates, Props);
        }
        // The first arrow on the road is on the same side as the last one on the ramp.
        side = -side;
        for (var (z, stop) = (ArrowsFrom, 1); z < target - 40; z += ArrowSpacing, stop++)
        {
            var isLast = stop % ArrowsPerSide == 0;
            var next = isLast ? -side : side;
            if (drifts)
                PutDrifting(s, goal, On(side * ArrowOffset, z), SlopeAt(z), stop);
            else
                RoadBooster.PutSignedStrip(s, goal, On(side * ArrowOffset, z), SlopeAt(z), ArrowSpeed);
            var heap = (int)(z / ArrowSpacing) % 2 == 0 ? Props.HeapOfCrates : Props.HeapOfBarrels;
            // Nothing stands where vehicles land.
            if (stop > 1)
                PropField.Put(s, goal, On(-side * (ArrowOffset + 1), z), heap, Props);
            for (var i = 1; i <= 3; i++)
                AirCoins.Add(
                    s,
                    coins,
                    On(Maths.Lerp(side, next, i / 4f) * ArrowOffset, z + i / 4f * ArrowSpacing) + Vector3.UnitY,
                    1.8f,
                    5,
                    i
                );
            side = next;
        }

        Vector3 On(float x, float z) => new(MiddleAt(z) + x, RoadAt(z) + 0.05f, z - target);
    }

    private static void PutDrifting(SceneBuilder s, SceneObject goal, Vector3 at, float slope, int number)
    {
        var place = s.Object("Drifting", goal, at);
        var drift = place.Add<Swaying>();
        drift.reach = new Vector3(ArrowDrift, 0, 0);
        drift.period = ArrowDriftPeriod;
        drift.phase = number * 0.3f;
        RoadBooster.PutSignedStrip(s, place, default, slope, ArrowSpeed);
    }

    protected override void AddAmbience(SceneBuilder s, SceneObject scenery) => Ambience.Surf(s, scenery);

    /// <summary>Palms and sundaes replace the usual flags at the start.</summary>
    protected override void DressStart(SceneBuilder s, SceneObject track, RampArt ramp, string look)
    {
        for (var i = 0; i < 6; i++)
        {
            var side = i % 2 * 2 - 1;
            s.Put(
                "Palm",
                SeaThings.Palm(i % 3),
                Paints.Airy,
                track,
                ramp.OnDeck(side * 11.5f, 6 + i * 4, -1.2f),
                new Vector3(0, i * 73, 0),
                0.9f
            );
            s.Put(
                "Sundae",
                Props.Barrels[i % 3],
                Paints.Matte,
                track,
                ramp.OnDeck(side * 4.4f, 1 + i * 1.4f, 0.6f),
                new Vector3(0, i * 40, 0),
                1.1f
            );
        }
        s.Put("Umbrella", SeaThings.Umbrella(1), Paints.Matte, track, ramp.OnDeck(-4.3f, 8, 0), new Vector3(0, 30, 0), 0.9f);
    }

    private Mesh RampSprinkles() =>
        Sprinkles("ramp", 420, 0.6f, new(-118, -3), z => new(0, SlopeBetween(z) + 0.07f, z), Color.Hex("7A3FD0"));

    /// <summary>
    /// Sugar sprinkles on the road. Vehicles are faster here than on the ramp, and players would hardly see small sprinkles.
    /// </summary>
    private Mesh RoadSprinkles() =>
        Sprinkles("road", 620, 1.1f, new(SlopeStart + 4, FarEnd - 30), z => new(MiddleAt(z), RoadAt(z) + Rise(z) + 0.06f, z), Pink);

    /// <param name="size">Half a sprinkle's length, in metres.</param>
    /// <param name="middle">Returns the middle of the road or ramp at a given distance.</param>
    private static Mesh Sprinkles(string name, int count, float size, Vector2 range, Func<float, Vector3> middle, Color last)
    {
        Color[] colors = [Palette.RailRed, Palette.Yellow, Palette.Cyan, Palette.White, last];
        var mesh = new MeshBuilder(1635) { Variation = 0.02f };
        var chance = new ChanceSource(1636);
        for (var i = 0; i < count; i++)
        {
            var x = chance.Range(-6.4f, 6.4f);
            var z = chance.Range(range.X, range.Y);
            var (sin, cos) = MathF.SinCos(chance.Range(0, MathF.PI));
            var along = new Vector2(sin, cos) * size;
            var across = new Vector2(cos, -sin) * size / 4;
            mesh.Paint(colors[i % colors.Length]).Quad(On(-along - across), On(along - across), On(along + across), On(across - along));

            Vector3 On(Vector2 off) => middle(z + off.Y) + new Vector3(x + off.X, 0, 0);
        }
        return mesh.Build(name + " sprinkles");
    }

    protected override void DressLand(SceneBuilder s, SceneObject scenery)
    {
        if (LevelVersion == 0)
            s.Put("Sprinkles", s.Shared("mesh ramp sprinkles", RampSprinkles), Paints.Matte, scenery).WithoutShadow();
        s.Put("Sprinkles", s.Shared("mesh road sprinkles", RoadSprinkles), Paints.Matte, scenery).WithoutShadow();
        foreach (
            var piece in s.Shared(
                "mesh coast road sea",
                () => new SeaSurface(at => -at.X - BeachWidth - MiddleAt(at.Y)).Build("coast road sea", 70, -60, 640)
            )
        )
            s.Put("Water", piece, Paints.Sea, scenery, new Vector3(0, SeaHeight, 0)).WithoutShadow();
        for (var i = 0; i < 34; i++)
        {
            var z = 8 + i * 19f;
            PutOnLand("Palm", SeaThings.Palm(i % 3), Paints.Airy, 12 + i % 2, z, i * 73, 1.4f);
            if (i % 2 == 0)
                PutOnLand("Palm", SeaThings.Palm(i % 3), Paints.Airy, -12.5f, z + 6, i * 51, 1.2f);
            else
                PutOnLand("Umbrella", SeaThings.Umbrella(i), Paints.Matte, -13.5f, z, i * 50, 1.3f);
            if (i % 2 == 0)
                PutOnLand("Hotel", RoadThings.Hotel(i / 2), Paints.Matte, 27, z, 90, 1);
        }
        // Palms on the mountain beside the ramp.
        for (var i = 0; i < 18; i++)
            PutOnLand("Palm", SeaThings.Palm(i % 3), Paints.Airy, (i % 2 * 2 - 1) * (13 + i * 7 % 16), -14 - i * 6.5f, i * 73, 1.3f);
        for (var i = 0; i < 12; i++)
            BayCourse.Float(
                s.Put(
                    "Boat",
                    SeaThings.SailBoat(i),
                    Paints.Floating,
                    scenery,
                    new Vector3(-38 - i * 7 % 30, SeaHeight, 30 + i * 50),
                    new Vector3(0, i * 71, 0),
                    1.5f
                ),
                i
            );
        Dressing.Birds(s, scenery, (-24, 12, 120, 30), (-28, 10, 300, 34));

        void PutOnLand(string name, Mesh mesh, Material paint, float offset, float z, float turn, float size)
        {
            var x = MiddleAt(z) + offset;
            s.Put(name, mesh, paint, scenery, new Vector3(x, HeightAt(x, z) - 0.2f, z), new Vector3(0, turn, 0), size);
        }
    }
}
