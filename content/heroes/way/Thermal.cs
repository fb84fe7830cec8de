namespace GameContent;

/// <summary>Warm air that rises over a rock, with arrows to tap on. They turn green for who is on his way there.</summary>
internal sealed class Thermal : Component
{
    private const float Radius = 3.8f;

    /// <summary>Of the picture's width: from the arrows to a finger that means them, and their own width at the least.</summary>
    private const float Finger = 0.17f, Seen = 0.25f;

    /// <summary>Metres from their middle to their edges, and a little beyond: who meets the tip of one means it.</summary>
    private static readonly Vector3 Edges = new(4, 5.6f, 0);

    /// <summary>Metres from one end of the arrows to the other.</summary>
    private const float Wide = 6.5f;

    /// <summary>Metres from their middle to a hand that points at them and covers none.</summary>
    private static readonly Vector3 Beside = new(1.8f, -3.6f, 0);

    private const float Height = 74;

    // Seconds for which its arrows jump, and by what share of their size.
    private const float Calling = 0.35f, Jump = 0.5f;

    private const int Worth = 40;

    // Metres a second: what it gives everybody, for each that he falls by, and at most.
    private const float Rise = 5;
    private const float Swoop = 0.6f;
    private const float Most = 8;

    /// <summary>The same forward.</summary>
    private const float Push = 2.5f;

    // Metres that he loses on each metre at least and at most, and how soon his arrows follow: a beat of his wings is not to shake them.
    private const float Sink = 0.2f;
    private const float Fall = 0.7f;
    private const float Calm = 2;

    // Metres before him. Nearer arrows would fill the picture, and of many columns one sees none.
    private const float Nearest = 13;
    private const float Farthest = 50;

    /// <summary>From there on they are not seen any larger.</summary>
    private const float Full = 26;

    /// <summary>The same for the green ones.</summary>
    private const float Reached = 11;

    /// <summary>From farther off, a beat would come long before he sinks: seconds, and metres for who hardly gets ahead.</summary>
    private const float Reach = 2.6f, Near = 35;

    /// <summary>Metres behind the edge: there the eye is behind him.</summary>
    private const float Edge = 9;

    /// <summary>Metres beside him for each ahead: farther out the picture would cut the arrows off.</summary>
    private const float Sight = 0.3f;

    /// <summary>Metres by which they stand higher than he comes: his wings are wide, and would cover them.</summary>
    private const float OverWings = 1.8f;

    /// <summary>Metres above the ground: nobody taps on what is in it.</summary>
    private const float Lowest = 6;

    // Metres to each side, and seconds, of those in later levels.
    private const float Drift = 3;
    private const float DriftTime = 5;

    private List<Thermal> _all = [];
    private SceneObject _arrows = null!;
    private MeshRenderer _air = null!;
    private Mesh _answer = null!;
    private bool _isUsed, _isFollowed;
    private float _called;
    private float _sink = Sink;

    public static void Build(SceneBuilder s, SceneObject stop, int side)
    {
        var at = stop.Transform.Position;
        var thermal = s.Object("Thermal", stop.Transform.Parent!.Object, at with { Y = 0 });
        var air = s.Put("Air", s.Shared("mesh thermal", Column), WaterPaints.Threads(0.2f, 0.05f), thermal)
            .WithoutShadow()
            .Get<MeshRenderer>()!;
        var flow = thermal.Add<WaterUVAnim>();
        flow.speed = new Vector2(0, -1.1f);
        flow.renderers = [air];
        var arrows = s.Put(
                "Arrows",
                s.Shared("mesh thermal arrows", static () => ArrowsOf(Palette.Cyan, Palette.SteelBlue)),
                Paints.Shining,
                thermal
            )
            .WithoutShadow();
        if (LevelSelectController.CurrentLevelIndex > 0)
        {
            var drift = thermal.Add<Swaying>();
            drift.way = new Vector3(Drift, 0, 0);
            drift.period = DriftTime;
            drift.phase = Chance.Value;
        }
        thermal.AddZone(new Vector3(2 * Radius, 2 * Height, 3));
        var column = thermal.Add<Thermal>();
        column._arrows = arrows;
        column._air = air;
        column._answer = s.Shared("mesh thermal arrows followed", static () => ArrowsOf(Palette.Green, Palette.White));
        thermal.Add<CoinsTriggerAdd>().pointsToAdd = new PointsRange(Worth, Worth);
    }

    protected override void OnFirstFrame() => _all = Above<FlightWay>()!.AllBelow<Thermal>();

    public bool IsAhead =>
        RagdollController.Ins is { IsSteered: true } hero && !_isUsed && Transform.Position.Z - hero.position.Z is > 0 and < Farthest;

    private bool IsNext()
    {
        if (!IsAhead)
            return false;
        foreach (var other in _all)
            if (other.IsAhead && other.Transform.Position.Z < Transform.Position.Z)
                return false;
        return true;
    }

    /// <summary>Its arrows wait for a finger.</summary>
    public bool IsToTap { get; private set; }

    public Vector3 ArrowsAt => _arrows.Transform.Position;

    /// <summary>A tap there leads to it.</summary>
    public bool IsTapped(Vector2 finger)
    {
        if (!IsToTap || Camera.Main is not { } eye)
            return false;
        var seen = eye.WorldToScreen(ArrowsAt);
        var edge = eye.WorldToScreen(ArrowsAt + Edges * _arrows.Transform.LocalScale.X);
        var off = Vector2.Abs(new Vector2(seen.X, seen.Y) - finger);
        var half = Vector2.Abs(new(edge.X - seen.X, edge.Y - seen.Y));
        return off.Length() < Finger * Screen.Width || off.X < half.X && off.Y < half.Y;
    }

    /// <summary>Somebody has tapped beside its arrows: they jump, to be seen.</summary>
    public void Call() => _called = Calling;

    /// <summary>He is on his way.</summary>
    public void Follow()
    {
        _isFollowed = true;
        _arrows.Get<MeshRenderer>()!.Mesh = _answer;
        Call();
    }

    protected override void FrameStep()
    {
        var isNext = IsNext();
        _air.Enabled = isNext;
        IsToTap = false;
        if (!isNext || RagdollController.Ins is not { } hero)
        {
            _arrows.SetActive(false);
            return;
        }
        // At the height at which he will come by, or nearly.
        var ahead = Transform.Position.Z - hero.position.Z;
        _sink = Maths.Lerp(_sink, Maths.Clamp(-hero.velocity.Y / Math.Max(hero.velocity.Z, 1), Sink, Fall), Calm * Time.Delta);
        var aside = Maths.Clamp(Transform.Position.X - hero.position.X, -Sight * ahead, Sight * ahead);
        var at = new Vector3(hero.position.X + aside, Math.Max(hero.position.Y - _sink * ahead, Lowest) + OverWings, Transform.Position.Z);
        IsToTap =
            !_isFollowed
            && hero.position.Z > Edge
            && ahead > Nearest
            && ahead < Math.Max(Near, Reach * hero.velocity.Z)
            && TapHint.IsClear(at);
        _arrows.Transform.Position = at;
        _arrows.Transform.LocalScale = new Vector3(
            TapHint.ScaleAt(at, Wide, Seen) * Math.Min(ahead / Full, 1) * (1 + Jump * MathF.Sin(_called / Calling * MathF.PI))
        );
        _called = Math.Max(_called - Time.RealDelta, 0);
        _arrows.SetActive(IsToTap || _isFollowed && ahead > Reached);
        if (IsToTap)
            TapHint.OfferAt(at + Beside * _arrows.Transform.LocalScale.X);
    }

    protected override void TriggerBegan(Collider other)
    {
        if (_isUsed || AirThrow.FlierOf(other) is not { } flier)
            return;
        _isUsed = true;
        var rise = Math.Min(Rise - Math.Min(flier.Velocity.Y, 0) * Swoop, Most) * MathF.Sqrt(HeroWay.Strength);
        var wings = flier.Get<Flap>();
        flier.Velocity = flier.Velocity with
        {
            Y = wings is { IsHigh: true } ? flier.Velocity.Y : rise,
            Z = flier.Velocity.Z + Push * HeroWay.Strength,
        };
        TapHint.Learn();
        wings?.Rest();
        SfxManager.Instance?.PlaySound(ClipType.boostStart);
    }

    /// <summary>Seen from all sides.</summary>
    private static Mesh Column()
    {
        var mesh = new MeshBuilder { Variation = 0 };
        Vector3[] way = [default, new(0, Height / 2, 0.01f), new(0, Height, 0.02f)];
        for (var turn = 0; turn < 180; turn += 45)
            mesh.Push().Turn(0, turn, 0).Ribbon(way, 2 * Radius).Pop();
        return mesh.Build("thermal");
    }

    /// <summary>They tell where it leads.</summary>
    private static Mesh ArrowsOf(Color outer, Color middle)
    {
        var mesh = new MeshBuilder { Variation = 0 };
        for (var i = -1; i <= 1; i++)
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                mesh.Paint(i == 0 ? middle : outer).Beam(new(0, 3.2f * i + 1.4f, 0), new(side * 3, 3.2f * i - 0.9f, 0), 0.4f, 1.5f);
        return mesh.Build("thermal arrows");
    }
}
