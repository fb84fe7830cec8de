namespace GameContent;

/// <summary>
/// The way over trains that run ahead, one after the other: the engine comes down on the roofs of each, rolls along them and
/// leaps on as the finger lets go. How far decides where on the boards that was, and nobody leaps who never does it.
/// </summary>
internal sealed class RoofRun : Component
{
    // Metres: where the first train waits, and between two.
    private const float First = 42;
    private const float Gap = 30;

    // Metres a second: of a train that is ridden on, of one that has to be where somebody comes down, and of the engine along it.
    private const float Cruise = 15;
    private const float Fast = 42;
    private const float Rolling = 14;

    /// <summary>Off the ramp, at most.</summary>
    private const float Thrown = 46;

    /// <summary>Metres that a leap leads to another roof, by how well the finger let go.</summary>
    private static readonly float[] Ways = [36, 16, 80, 108];

    /// <summary>By how much each upgrade brings the others nearer to the best one, which always leads farthest.</summary>
    private const float ByUpgrade = 0.3f;

    /// <summary>Metres of a leap that comes to the next train at all.</summary>
    private const float Shortest = 22;

    /// <summary>Metres by which the last leap may be too short: nobody is to come down right before the clock.</summary>
    private const float Spare = 21;

    // Metres a second of a leap, and what each of its metres adds: one that leads farther is faster, and higher.
    private const float Slowest = 18;
    private const float ByWay = 0.3f;

    /// <summary>Metres behind a train's rear end to where one comes down on it.</summary>
    private const float Landing = 4.5f;

    /// <summary>Metres to each side that lead onto a roof, too, and seconds in which the engine comes to its middle.</summary>
    private const float Aside = 1;
    private const float Home = 0.9f;

    /// <summary>Metres a second each second.</summary>
    private const float Braking = 45;

    /// <summary>
    /// Metres from the ramp in which everybody comes down, however strong his engine, and how hard that may pull, in metres a
    /// second squared.
    /// </summary>
    private const float Farthest = 118;
    private const float MostPull = 40;

    // Radians a second each second, toward standing upright.
    private const float Righting = 60;
    private const float Calm = 6;

    /// <summary>Metres above the roofs that are safe.</summary>
    private const float High = 40;

    private const int Worth = 30;

    /// <summary>Metres a second each second, of who has come down on the rails: nothing is left to be done there.</summary>
    private const float Halt = 9;

    /// <summary>Seconds before he comes down on a roof in which he is told already what to do there.</summary>
    public const float Notice = 1;

    /// <summary>Metres before the green boards where he is told to let go: a finger takes a while for it.</summary>
    private const float Shown = 4;

    /// <summary>Metres: there the hand does not lie over the engine.</summary>
    private const float HandAside = 2;

    /// <summary>Metres behind the end of a roof where one still leaps as from there.</summary>
    private const float Grace = 1.5f;

    /// <summary>Good leaps after which somebody has the rhythm.</summary>
    private const int Lessons = 6;

    private static RoofRun? _instance;

    public RoofTrain[] trains = [];

    /// <summary>Upgrades with which one comes here for the first time.</summary>
    public float usual;

    private readonly PrefsValue _leaps = new("roofLeaps", 0);
    private FingerOrder _order = null!;
    private FlyingThings _load = null!;
    private int _next;
    private bool _isRiding;
    private bool _isShort;

    /// <summary>Leaps from green boards.</summary>
    private int _best;

    /// <summary>How well the finger has let go on this roof.</summary>
    private TapTiming? _how;

    /// <summary>Seconds to the next roof.</summary>
    private float _landsIn = float.MaxValue;

    /// <summary>Each level has its own.</summary>
    public static RoofRun? Instance => _instance = _instance.OrNone() ?? Search.First<RoofRun>();

    /// <param name="load">What lies on the roofs, and flies up around who comes down there.</param>
    /// <param name="kind">Of the first train: each is made up of other cars than the one before it.</param>
    public static void Build(SceneBuilder s, SceneObject scenery, Heap[] load, int trains, int kind, float usual, float target)
    {
        var way = s.Object("RoofRun", scenery);
        var run = way.Add<RoofRun>();
        TapHint.Put();
        TapAnswer.Put(scenery);
        run._order = FingerOrder.Put();
        run._load = FlyingThings.Build(s, scenery, load, Heap.Sides);
        run._load.deeper = 4;
        run._load.higher = 0.4f;
        run.usual = usual;
        run.trains =
        [
            .. Enumerable
                .Range(0, trains)
                .Select(i => RoofTrain.Put(s, scenery, new Vector3(0, 0, First + i * (RoofTrain.Roof + Gap)), i + kind)),
        ];
        way.AddZone(new Vector3(0, RoofTrain.Height - 1 + High / 2, target / 2 - 10), new Vector3(60, High, target - 30));
        way.Add<UndestroyTrigger>();
    }

    /// <summary>How well a finger that lets go now does so; none where the engine is on no roof.</summary>
    public TapTiming? Now =>
        !_isRiding ? null
        : ToEdge > trains[_next].bright ? TapTiming.Early
        : ToEdge > trains[_next].green ? TapTiming.Great
        : TapTiming.Perfect;

    /// <summary>What was done too seldom to arrive; none: each time.</summary>
    public (string Key, int Done, int Wanted)? Missing => _best < trains.Length ? ("aim_green_boards", _best, trains.Length) : null;

    /// <summary>Until it comes down on the next one; 0 on a roof, and where none follows.</summary>
    public float SecondsToRoof => _isRiding || _landsIn == float.MaxValue ? 0 : _landsIn;

    /// <summary>
    /// Seconds since the engine last leapt off a roof to another one; endless before that, and on the way to the terminus.
    /// </summary>
    public float SinceLeap { get; private set; } = float.MaxValue;

    private float ToEdge => trains[_next].Rear + RoofTrain.Roof - RearWheelDrive.WorldPos.Z;

    /// <summary>The trains come to where he flies.</summary>
    protected override void OnFirstFrame() => Search.First<SteeringHint>()?.Object.SetActive(false);

    protected override void FrameStep()
    {
        if (!_load.IsOver)
            _load.Transform.Position = RearWheelDrive.WorldPos;
        var isTime = _isRiding && ToEdge < trains[_next].green + Shown;
        if (_how == null && _leaps.ValueInt < Lessons && (_isRiding || _landsIn < Notice))
            Tell(isTime);
        // A finger that was up tells when by coming down. Before the bright boards it is only to be held.
        if (_how == null && Now is { } how && (PlayerInput.PointerUp || PlayerInput.PointerDown && how != TapTiming.Early))
            LetGo(how);
    }

    /// <summary>To hold until the edge, and to let go there: who reads that early would do it early.</summary>
    private void Tell(bool isTime)
    {
        TutorialScreen.EndHand();
        _order.Tell(toHold: !isTime, isNow: true);
        if (isTime)
            TapHint.PointAt(new Vector3(HandAside, RoofTrain.Height, trains[_next].Rear + RoofTrain.Roof - trains[_next].green / 2));
    }

    private void LetGo(TapTiming how)
    {
        _how = how;
        TapAnswer.Say(how);
        _best += how == TapTiming.Perfect ? 1 : 0;
        if (how < TapTiming.Great || NewCarCounterManager.Instance?.CarScript is not { } vehicle)
            return;
        TapHint.Learn();
        _leaps.ValueInt = Math.Min(_leaps.ValueInt + 1, Lessons);
        PipeFire.Feed(vehicle);
        PointsManager.Instance?.ShowHitNotification(vehicle.Rigid.Position, how == TapTiming.Perfect ? 2 * Worth : Worth, true, Object);
    }

    protected override void PhysicsStep()
    {
        if (GameManager.win || NewCarCounterManager.Instance?.CarScript is not { afterJump: true, Rigid.Kinematic: false } vehicle)
            return;
        _landsIn = float.MaxValue;
        SinceLeap += Time.Delta;
        for (var i = _next + 1; i < trains.Length; i++)
            trains[i].wanted = Maths.Clamp(trains[i - 1].speed + 2 * (trains[i - 1].Rear + RoofTrain.Roof + Gap - trains[i].Rear), 0, Fast);
        if (_next >= trains.Length || _isShort || vehicle.braking)
        {
            RollOut(vehicle);
            return;
        }
        ProudLanding.Right(vehicle, Righting, Calm);
        var body = vehicle.Rigid;
        var train = trains[_next];
        if (_isRiding)
            Ride(body, train);
        else
            Approach(body, train);
    }

    private static void RollOut(RearWheelDrive vehicle)
    {
        var body = vehicle.Rigid;
        if (body.Position.Y > RoofTrain.Height / 2)
            return;
        // Nothing that he touches between the trains counts as the end of a flight.
        vehicle.EnableBraking();
        body.Velocity = body.Velocity with { Z = Maths.MoveTowards(body.Velocity.Z, 0, Halt * Time.Delta) };
    }

    /// <summary>The train runs to where he will come down.</summary>
    private void Approach(Body body, RoofTrain train)
    {
        var at = body.Position;
        var speed = body.Velocity;
        if (at.Y <= RoofTrain.Height && speed.Y < 0)
        {
            _isRiding = at.Z > train.Rear - 1 && at.Z < train.Rear + RoofTrain.Roof;
            _isShort = !_isRiding;
            if (_isRiding)
            {
                SfxManager.Instance?.PlaySound(ClipType.hitmetal);
                _load.Play(RoofTrain.Height);
            }
            return;
        }
        if (_next == 0)
            body.Velocity = speed = Hasten(at, speed with { Z = Math.Min(speed.Z, Thrown) });
        var seconds = Math.Max(SecondsTo(RoofTrain.Height, at.Y, speed.Y), Time.Delta);
        _landsIn = seconds;
        train.wanted = Maths.Clamp((at.Z + speed.Z * seconds - Landing - train.Rear) / seconds, 0, Fast);
        if (seconds < Home)
            body.Velocity = speed with { X = (Maths.Clamp(at.X + speed.X * seconds, -Aside, Aside) - at.X) / seconds };
    }

    private static Vector3 Hasten(Vector3 at, Vector3 speed)
    {
        var seconds = Math.Max((Farthest - at.Z) / Math.Max(speed.Z, 1), Time.Delta);
        var pull = 2 * (at.Y + speed.Y * seconds - RoofTrain.Height) / (seconds * seconds) + PhysicsWorld.Gravity.Y;
        return speed with { Y = speed.Y - Maths.Clamp(pull, 0, MostPull) * Time.Delta };
    }

    private void Ride(Body body, RoofTrain train)
    {
        train.wanted = Cruise;
        var at = body.Position;
        var speed = body.Velocity;
        body.Velocity = new Vector3(
            -3 * at.X,
            (RoofTrain.Height - at.Y) / (4 * Time.Delta),
            Maths.MoveTowards(speed.Z, train.speed + Rolling, Braking * Time.Delta)
        );
        // Who let go early has lost his swing, and comes to the end all the same.
        if (_how < TapTiming.Great ? ToEdge > 0 : _how == null && ToEdge > -Grace)
            return;
        if (_how == null)
            TapAnswer.Say(TapTiming.Late);
        train.wanted = 0;
        _next++;
        body.Velocity = Leap(at, _how ?? TapTiming.Late);
        _isRiding = false;
        _how = null;
        // To the terminus he sees where he flies.
        SinceLeap = _next < trains.Length ? 0 : float.MaxValue;
        SfxManager.Instance?.PlaySound(ClipType.boostStart);
    }

    private Vector3 Leap(Vector3 at, TapTiming how)
    {
        var upgrades = Math.Max((CarParameterManager.Instance?.AvgUpgradesLvl ?? 0) - usual, 0);
        var way = Maths.Lerp(Ways[(int)TapTiming.Perfect], Ways[(int)how], MathF.Exp(-ByUpgrade * upgrades));
        var pull = -PhysicsWorld.Gravity.Y;
        if (_next < trains.Length)
        {
            // Whoever does not reach it runs into it.
            _isShort = way < Shortest;
            trains[_next].wanted = 0;
            way = _isShort ? way : Math.Max(way, trains[_next].Rear + Landing - at.Z);
        }
        else if (SceneTarget.Ins.OrNone() is { } target && Bullseye.MiddleOf(target) - at is var last && last.Z <= way + Spare)
        {
            var time = last.Z / SpeedOf(last.Z);
            return new Vector3(0, last.Y / time + pull / 2 * time, last.Z / time);
        }
        return new Vector3(0, pull / 2 * way / SpeedOf(way), SpeedOf(way));

        static float SpeedOf(float way) => Slowest + ByWay * way;
    }

    private static float SecondsTo(float height, float from, float rise)
    {
        var pull = -PhysicsWorld.Gravity.Y;
        return (rise + MathF.Sqrt(Math.Max(rise * rise + 2 * pull * (from - height), 0))) / pull;
    }
}
