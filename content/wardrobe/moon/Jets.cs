namespace GameContent;

/// <summary>
/// The pack on an astronaut's back lifts him while the finger is down, as long as it has fuel. A little comes back while the finger
/// is up: he never only falls. Upgrades are more of it, and the bottles that he comes through have some, too.
/// </summary>
internal sealed class Jets : Trick
{
    // Metres a second up and down, how soon he has them, and the most by which they change each second: one feels at once what
    // the finger does.
    private const float Rise = 5;
    private const float Sink = 6;
    private const float Haste = 4;
    private const float Lift = 12;

    /// <summary>How soon he has the speed again that his limbs take from him when he stretches and lets go in quick turns.</summary>
    private const float Steadiness = 3;

    /// <summary>Upward, of the leap out of the vehicle.</summary>
    private const float Leap = 5;

    /// <summary>The share of the strongest leap's speed that is there without any upgrade.</summary>
    private const float Weakest = 0.86f;

    /// <summary>
    /// Seconds in the air before the pack burns anything: who comes from holding the finger down has time to read what it does
    /// now.
    /// </summary>
    private const float Free = 1.2f;

    // Shares of a whole flight that the pack burns: without any upgrade, with all that a level has use for, and from a bottle.
    private const float LeastFuel = 0.03f;
    private const float MostFuel = 0.12f;
    private const float Bottle = 0.058f;

    /// <summary>What comes back in a second, as a share of what it burns in one, and how much of it at most: for one more hop.</summary>
    private const float Recovery = 0.6f;
    private const float MostRecovered = 0.06f;

    /// <summary>What the tries that were lost add: nobody has to buy, and who never learns to let go gets there, too.</summary>
    private static readonly Curve OfTries = Curve.Lines((0, 0), (5, 0.06f), (14, 0.33f));

    /// <summary>The share of his speed.</summary>
    private const float AfterBump = 0.93f;

    /// <summary>Mean upgrades that have a use, by the number of the level.</summary>
    private static readonly Curve Useful = Curve.Lines((0, 3), (1, 8), (2, 13), (8, 26));

    // Metres: how far above the target's middle he comes, and before the target, where he comes down from there.
    private const float Above = 10;
    private const float Home = 70;

    /// <summary>The empty vehicle is faster than he is, and is not to fly along below him.</summary>
    private const float VehicleDrag = 2.5f;

    /// <summary>Bottles in one flight: who has caught so many knows when to hold and when to let go.</summary>
    private const int Lesson = 3;

    /// <summary>Seconds by which a finger comes later than it is told to.</summary>
    private const float Reaction = 0.5f;

    /// <summary>Of the picture's height: a bottle that stands so little above or below him is beside him.</summary>
    private const float Beside = 0.02f;

    private float _flight;
    private float _pace;
    private float _fuel, _tank;
    private float _aloft;
    private int _caught;
    private AirLine? _line;

    public override string Hint => "hold";

    /// <summary>
    /// What leads to the next bottle, and in the end to the target, and why, if one sees it. Whoever has burnt all has to let go,
    /// too: only then some comes back.
    /// </summary>
    public override string Order => (IsToHold, SeenAbove) switch
    {
        _ when Next is null => "hold_to_target",
        (true, > Beside) => "hold_bottle_above",
        (true, _) => "hold",
        _ when !IsTooHigh => "let_go_to_refill",
        (_, < -Beside) => "let_go_bottle_below",
        _ => "let_go",
    };

    /// <summary>How far above him the next bottle stands in the picture, as a share of its height.</summary>
    private float SeenAbove => Next is { } next && Camera.Main is { } eye
        ? eye.WorldToViewport(next.Transform.Position).Y - eye.WorldToViewport(Flier.position).Y
        : 0;

    /// <summary>The finger leads him to the next bottle while it is down.</summary>
    public bool IsToHold => !IsTooHigh && !_isSpent;

    private bool IsTooHigh => Next is { } next && next.Transform.Position.Y < Flier.position.Y + StillToRise(Flier);

    /// <summary>Metres that he goes on up, or down, until a finger does something else.</summary>
    public static float StillToRise(RagdollController flier) => flier.velocity.Y * Reaction;

    /// <summary>The whole flight.</summary>
    protected override float Longest => float.PositiveInfinity;

    public override bool IsPossible => Flier.isAloft && !GameManager.win;

    public bool IsEmpty => _fuel <= 0;

    /// <summary>He came down with fuel for one more hop.</summary>
    public bool HasSpared => _fuel >= MostRecovered / 2;

    /// <summary>Until there is enough for a hop again.</summary>
    private bool _isSpent;

    /// <summary>See <see cref="StartingPose.onRoof"/>.</summary>
    private static readonly Vector2 OnRoof = new(1.15f, 0.4f);

    /// <summary>They burn.</summary>
    public bool Lifts { get; private set; }

    public static void AddTo(SceneBuilder _, RearWheelDrive vehicle)
    {
        vehicle.ragdollController!.Object.Add<Jets>();
        vehicle.Get<StartingPose>()!.onRoof = OnRoof;
    }

    /// <summary>Seconds to a target: the farther it is, the faster he flies.</summary>
    public static float TimeTo(float distance) => 6 + 0.01f * distance;

    protected override void OnCreated()
    {
        base.OnCreated();
        JumpTrigger.OnJumpEvent += Fill;
    }

    protected override void OnDestroyed() => JumpTrigger.OnJumpEvent -= Fill;

    private AirBottle? Next => _line.OrNone()?.Next;

    protected override void OnFirstFrame() => _line = Search.First<AirLine>();

    private void Fill()
    {
        if (SceneTarget.Ins is not { } target || LevelUpgrades.Ins is not { } throws || LevelSelectController.Instance is not { } levels)
            return;
        DriverThrow.LetOut(Flier, VehicleDrag);
        var way = target.Transform.Position.Z - Flier.position.Z;
        _flight = TimeTo(way);
        _pace = 0;
        throws.maxUpgradeLvl = DriverThrow.MostUseful(Useful, levels);
        throws.startVelocityMax = new Vector3(0, Leap, way / _flight);
        throws.startVelocityMin = throws.startVelocityMax * Weakest;
        var strength = Maths.Clamp01((CarParameterManager.Instance?.AvgUpgradesLvl ?? 0) / throws.maxUpgradeLvl);
        _fuel = Maths.Lerp(LeastFuel, MostFuel, strength) + OfTries.At(Levels.LostTries);
        _aloft = 0;
        _tank = Math.Max(_fuel, 2 * Bottle);
    }

    /// <summary>Into a rock.</summary>
    public void Bump()
    {
        var speed = Flier.velocity;
        _pace = speed.Z * AfterBump;
        Flier.SetWholeRagdollVelocity(speed with { Z = _pace });
        Search.First<SpeedGain>()?.Show(_pace - speed.Z);
    }

    public void Refill()
    {
        _caught++;
        _fuel = Math.Min(Math.Max(_fuel, 0) + Bottle, 1);
        Search.First<SpeedGain>()?.ShowWay(Bottle * _flight * (1 + Rise / Sink) * Flier.velocity.Z);
    }

    protected override void LateStep()
    {
        if (!Flier.isAloft || GameManager.win || SceneTarget.Ins.OrNone() is not { } target)
        {
            Lifts = false;
            // Until he has come down he is told.
            if (_caught >= Lesson)
                Learn();
            return;
        }
        var at = Flier.position;
        var speed = Flier.velocity;
        _aloft += Time.Delta;
        Lifts = PlayerInput.PointerHeld && _fuel > 0;
        if (Lifts)
        {
            if (_aloft > Free)
                _fuel -= Time.Delta / _flight;
        }
        else if (!PlayerInput.PointerHeld)
        {
            _fuel = Math.Max(_fuel, Math.Min(_fuel + Recovery * Time.Delta / _flight, MostRecovered));
        }
        _isSpent = IsEmpty || _isSpent && _fuel < MostRecovered / 2;
        var middle = Bullseye.MiddleOf(target);
        var highest = middle.Y + Above * Maths.Clamp01((middle.Z - at.Z) / Home);
        var wanted = Lifts ? Math.Min(Rise, highest - at.Y) : -Sink;
        var lift = Maths.Clamp((wanted - speed.Y) * Haste, -Lift, Lift) - PhysicsWorld.Gravity.Y;
        _pace = Math.Max(_pace, speed.Z);
        Flier.SetConstantForce(new Vector3(0, lift, (_pace - speed.Z) * Steadiness) * RagdollRotationHandler.StiffMass);
        BoostBar.Instance?.BarFillAmount(Maths.Clamp01(_fuel / _tank));
    }
}
