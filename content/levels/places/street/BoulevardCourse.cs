namespace GameContent;

/// <summary>
/// A slope with a row of coins that winds from side to side and leads through rings. A line in the middle and lights at the edges
/// help to steer.
/// </summary>
internal sealed class BoulevardCourse() : StreetCourse("Boulevard")
{
    /// <summary>
    /// Speed that a vehicle gains at take-off for each ring that it drove through on the slope, as a fraction of its speed.
    /// </summary>
    private const float PushPerRing = 0.04f;

    // Indices of the points along the slope that have a ring.
    private static readonly int[] RingPlaces = [36, 60];

    /// <summary>Height of a ring's middle above the slope, in metres. The ring's lower edge is below the road.</summary>
    private const float RingHeight = 2.6f;

    /// <summary>
    /// True if vehicles drive through walls with sums on the slope, such as "+5" or "x2". If false, the slope has rings instead.
    /// </summary>
    public bool HasGates { get; init; }

    public override float[] Targets { get; init; } = [243, 727, 731];

    public override Daylight Light => Daylight.Forenoon;

    protected override RampLine Line => base.Line with { Drop = 38 };

    protected override bool HasLakes => true;

    protected override CourseLook RampLook => RampLooks.Street;

    public override Islet Islet => new(
        Color.Hex("9AA0AE"),
        Color.Hex("7C8090"),
        (Things.House(0), new(-0.3f, 0, 0.66f), 0.055f),
        (Things.House(1), new(0.3f, 0, 0.68f), 0.055f),
        (Things.Coin, new(0.1f, 0.16f, -0.6f), 0.16f),
        (Things.Coin, new(0.42f, 0.16f, -0.5f), 0.16f));

    protected override string Aim => HasGates ? "aim_gates" : "aim_slope";

    protected override bool TellsAim => HasGates || base.TellsAim;

    /// <summary>
    /// The coins on the slope lead straight into the first two rings. The third ring is on the opposite side of the course.
    /// </summary>
    private static readonly Gift RoadEnd = new()
    {
        Rings = [new(5.2f), new(5.2f, 0.35f), new(-Gift.RingDistance, 1.5f)],
        Trail = AirTrail.Into(-Gift.RingDistance, worth: 3) with { After = 0.8f },
    };

    protected override Gift[] Gifts => HasGates ? base.Gifts : [RoadEnd];

    protected override int GiftSide => HasGates ? base.GiftSide : Math.Sign(CoinRowAt(Line.Points().Length - 1));

    protected override Heap[] HeapsBehind { get; } = [Heap.Parcels, Heap.Bales, Heap.Parcels];

    protected override Color[] Awnings { get; } = [Palette.Green, Palette.ConeOrange];

    protected override Backstop Backstop => Backstop.Parcels;

    protected override Punchline Punchline => Punchline.Dog;

    /// <summary>The usual coins on the slope are left out, because this level has its own row of coins.</summary>
    protected override int RampCoins => 0;

    protected override Mesh[] BesideStart => [PileThings.Parcel(0), Things.Barrel(2), PileThings.Parcel(1)];

    protected override void Dress(SceneBuilder s, SceneObject scenery)
    {
        base.Dress(s, scenery);
        var line = Line.Points();
        AddGuide(s, scenery, line);
        var barriers = s.Object("Barriers", scenery).Add<RigidMoveBarrier>();
        barriers.barrierColor = Palette.Cyan;
        barriers.leftBarrier = Edge(s, barriers.Object, line, -1);
        barriers.rightBarrier = Edge(s, barriers.Object, line, 1);
        // Leave out coins near the start, where the menu's buttons would cover them.
        for (var i = 23; i < line.Length - 2; i += 3)
            AirCoins.Add(s, scenery, line[i] + new Vector3(CoinRowAt(i), 1.2f, 0), reach: 1.6f, worth: 8, number: i);
        if (HasGates)
        {
            SteeringDisplay.Build();
            SumWalls.Put(s, scenery, line);
            return;
        }
        // Add rings instead of walls. Players need no steering display here, because the vehicle itself shows where it is steered.
        foreach (var i in RingPlaces)
            AddRing(s, scenery, line[i] + new Vector3(CoinRowAt(i), RingHeight, 0));
    }

    /// <summary>Adds a ring on the slope. Its push takes effect when the vehicle leaves the ramp.</summary>
    private void AddRing(SceneBuilder s, SceneObject scenery, Vector3 at)
    {
        var ring = AirRing.Build(s, s.Object("RoadRing", scenery, at), new(0)).Get<AirThrow>()!;
        // The ring doesn't push vehicles up, so that their wheels stay on the road.
        ring.lift = 0;
        ring.push = PushPerRing;
        ring.isForJump = true;
    }

    /// <summary>Sideways position of the row of coins at this point of the slope, in metres.</summary>
    private static float CoinRowAt(int point) => MathF.Sin(point * 0.13f) * (Reach - 0.6f);

    /// <summary>A line on the slope that shows the steering: it is pale while the vehicle is in the middle and red at the edges.</summary>
    private static void AddGuide(SceneBuilder s, SceneObject scenery, Vector3[] line)
    {
        var start = line[10];
        var end = line[^1];
        var guide = s.Object("Guide", scenery).Add<LineRendererDrawer>();
        guide.line = Thread(s, guide.Object, 0.25f);
        guide.correctColor = Color.White.WithAlpha(0.6f);
        guide.wrongColor = Palette.RailRed;
        guide.startTransPos = s.Object("From", guide.Object, start).Transform;
        guide.endTransPos = s.Object("To", guide.Object, end).Transform;
        guide.linePoints = line.Length - 10;
        guide.lineHeightCurve = Curve.Lines([.. line[10..].Select((point, i) => (i / (line.Length - 11f), point.Y - start.Y + 0.12f))]);
        guide.correctTolerance = Reach;
        guide.Calculate();
        guide.Object.Add<HiddenAfterJump>();
    }

    private static Transform Edge(SceneBuilder s, SceneObject parent, Vector3[] line, int side)
    {
        var edge = s.Object(side < 0 ? "Left" : "Right", parent, new Vector3(side * Reach, 0, 0));
        var thread = Thread(s, edge, 0.35f);
        thread.SetPoints(Array.ConvertAll(line, point => point + new Vector3(side * (Reach + 1.4f), 0.5f, 0)));
        return edge.Transform;
    }

    public static LineRenderer Thread(SceneBuilder s, SceneObject parent, float width)
    {
        var thread = s.Object("Line", parent).Add<LineRenderer>();
        thread.SharedMaterial = ContentStore.Shared("guide line", static () => new Surface
        {
            Light = SurfaceLight.Unlit,
            Colors = SurfaceColor.MaterialAndVertex,
            Blend = SurfaceBlend.Fade,
            TwoSided = true,
        }.Make("guide line"));
        thread.StartWidth = thread.EndWidth = width;
        return thread;
    }
}
