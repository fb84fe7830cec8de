namespace GameContent;

/// <summary>
/// Coins lie left and right on the slope, and lead through rings; a line in the middle and lights at the edges help to steer.
/// </summary>
internal sealed class BoulevardCourse() : StreetCourse("Boulevard")
{
    /// <summary>The share of the speed that each ring on the slope adds at the jump.</summary>
    private const float Push = 0.04f;

    // Points of the slope.
    private static readonly int[] RingPlaces = [36, 60];

    /// <summary>Of its middle: its foot is below the road.</summary>
    private const float RingHeight = 2.6f;

    /// <summary>In place of the rings there are walls with sums, and a board shows where they are steered to.</summary>
    public bool HasGates { get; init; }

    public override float[] Targets => [243, 565, 638];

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
    /// Who follows the coins on the slope to its end flies straight through the first ones. The other waits on the other side.
    /// </summary>
    private static readonly Gift RoadEnd = new()
    {
        Rings = [new(5.2f), new(5.2f, 0.35f), new(-Gift.Aside, 1.5f)],
        Trail = AirTrail.Into(-Gift.Aside, worth: 3) with { After = 0.8f },
    };

    protected override Gift[] Gifts => HasGates ? base.Gifts : [RoadEnd];

    protected override int GiftSide => HasGates ? base.GiftSide : Math.Sign(AsideAt(Line.Points().Length - 1));

    protected override Heap[] HeapsBehind { get; } = [Heap.Parcels, Heap.Bales, Heap.Parcels];

    protected override Color[] Awnings { get; } = [Palette.Green, Palette.ConeOrange];

    protected override Backstop Backstop => Backstop.Parcels;

    protected override Punchline Punchline => Punchline.Dog;

    /// <summary>It has rows of its own.</summary>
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
        // Before that they would stand behind the buttons of the menu.
        for (var i = 23; i < line.Length - 2; i += 3)
            AirCoins.Add(s, scenery, line[i] + new Vector3(AsideAt(i), 1.2f, 0), reach: 1.6f, worth: 8, number: i);
        if (HasGates)
        {
            SteeringBoard.Build();
            SumWalls.Put(s, scenery, line);
            return;
        }
        // One sees by the vehicle itself where it is steered to.
        foreach (var i in RingPlaces)
            AddRing(s, scenery, line[i] + new Vector3(AsideAt(i), RingHeight, 0));
    }

    /// <summary>What it gives on the slope counts at the leap.</summary>
    private void AddRing(SceneBuilder s, SceneObject scenery, Vector3 at)
    {
        var ring = AirRing.Build(s, s.Object("RoadRing", scenery, at), new(0)).Get<AirThrow>()!;
        // Its wheels stay on the road.
        ring.lift = 0;
        ring.push = Push;
        ring.isForJump = true;
    }

    /// <summary>Of the row of coins, in metres, at a point of the slope.</summary>
    private static float AsideAt(int point) => MathF.Sin(point * 0.13f) * (Reach - 0.6f);

    /// <summary>As pale as paint on the road while the vehicle is in the middle, red at the edges.</summary>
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
