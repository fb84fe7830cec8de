namespace GameContent;

/// <summary>
/// The course over moving trains. The player's vehicle is a locomotive. It lands on the roofs of a train, rolls along them, and jumps to
/// the next train when the player lifts the finger. The colour of the boards below the locomotive shows how high a jump from there would
/// be. If the player doesn't lift the finger, the jump is low. The locomotive always keeps its speed, so a fast one jumps farther.
/// </summary>
internal sealed class RoofRun : Component
{
    // Position of the first train, in metres from the ramp.
    private const float FirstTrain = 42;

    /// <summary>Space between two trains, in metres.</summary>
    private const float Gap = 30;

    /// <summary>Top speed of a train that hurries to the place where the locomotive will land, in metres per second.</summary>
    private const float CatchUpSpeed = 110;

    /// <summary>Speed of the locomotive along the roofs, in metres per second. The train below it adapts its own speed.</summary>
    private const float RollingSpeed = 14;

    /// <summary>Upward speed of a jump for each <see cref="TapTiming"/>, in metres per second.</summary>
    private static readonly float[] JumpSpeeds = [5, 2.5f, 10, 14];

    /// <summary>Distance of the landing from the rear end of a train, in metres.</summary>
    private const float LandingOffset = 4.5f;

    /// <summary>Height of the zone above the roofs in which vehicles take no damage, in metres.</summary>
    private const float SafeHeight = 40;

    /// <summary>Coins for a well-timed jump; a perfect one pays twice as much.</summary>
    private const int JumpReward = 30;

    /// <summary>This many seconds before the locomotive lands on a train, new players are told to hold the finger down.</summary>
    public const float Notice = 1;

    /// <summary>
    /// Distance before the green boards at which players are told to lift the finger, in metres. Players need time to react.
    /// </summary>
    private const float HintDistance = 4;

    /// <summary>Sideways offset of the hint's hand, in metres, so that it doesn't cover the locomotive.</summary>
    private const float HandOffset = 2;

    /// <summary>The player may lift the finger up to this distance past the end of the roof, in metres.</summary>
    private const float Grace = 1.5f;

    /// <summary>Number of a player's first runs in which he is told when to hold the finger down and when to lift it.</summary>
    private const int LessonRuns = 8;

    private static RoofRun? _instance;

    public RoofTrain[] trains = [];

    private FingerPrompt _order = null!;
    private FlyingDebris _load = null!;
    private int _next;
    private bool _isRiding;
    private bool _isShort;

    /// <summary>Number of jumps for which the player lifted the finger while the locomotive was on green boards.</summary>
    private int _perfectJumps;

    /// <summary>How well the player timed the jump on this roof by lifting the finger. Null until the finger is lifted.</summary>
    private TapTiming? _timing;

    /// <summary>Time until the locomotive lands on the next roof, in seconds.</summary>
    private float _landsIn = float.MaxValue;

    public static RoofRun? Instance => _instance = _instance.OrNone() ?? Search.First<RoofRun>();

    /// <param name="load">The things on the roofs, which fly up when the locomotive lands.</param>
    /// <param name="kind">Selects the cars of the first train. Each train differs from the one before it.</param>
    public static void Build(SceneBuilder s, SceneObject scenery, Heap[] load, int trains, int kind, float target)
    {
        var course = s.Object("RoofRun", scenery);
        var run = course.Add<RoofRun>();
        TapHint.Put();
        TapAnswer.Put(scenery);
        run._order = FingerPrompt.Put();
        run._load = FlyingDebris.Build(s, scenery, load, Heap.Sides);
        run._load.deeper = 4;
        run._load.higher = 0.4f;
        run.trains =
        [
            .. Enumerable
                .Range(0, trains)
                .Select(i => RoofTrain.Put(s, scenery, new Vector3(0, 0, FirstTrain + i * (RoofTrain.Roof + Gap)), i + kind)),
        ];
        course.AddZone(new Vector3(0, RoofTrain.Height - 1 + SafeHeight / 2, target / 2 - 10), new Vector3(60, SafeHeight, target - 30));
        course.Add<UndestroyTrigger>();
    }

    /// <summary>How good the timing would be if the player lifted the finger now. Null if the locomotive isn't on a roof.</summary>
    public TapTiming? Now =>
        !_isRiding ? null
        : ToEdge > trains[_next].brightLength ? TapTiming.Early
        : ToEdge > trains[_next].greenLength ? TapTiming.Great
        : TapTiming.Perfect;

    /// <summary>What the player didn't do often enough to reach the terminus. Null if the player did everything often enough.</summary>
    public (string Key, int Done, int Wanted)? Missing =>
        _perfectJumps < trains.Length ? ("aim_green_boards", _perfectJumps, trains.Length) : null;

    /// <summary>
    /// Time until the player's locomotive lands on the roof of the next train, in seconds. 0 while it rolls on a roof, and if no train
    /// follows.
    /// </summary>
    public float SecondsToRoof => _isRiding || _landsIn == float.MaxValue ? 0 : _landsIn;

    /// <summary>
    /// Time since the locomotive last jumped from one train to another, in seconds. `float.MaxValue` before the first such jump, and on the
    /// jump to the terminus.
    /// </summary>
    public float SinceJump { get; private set; } = float.MaxValue;

    private float ToEdge => trains[_next].Rear + RoofTrain.Roof - RearWheelDrive.WorldPos.Z;

    /// <summary>Turns off the steering hint, because players can't steer here.</summary>
    protected override void OnFirstFrame() => Search.First<SteeringHint>()?.Object.SetActive(false);

    protected override void FrameStep()
    {
        if (!_load.IsOver)
            _load.Transform.Position = RearWheelDrive.WorldPos;
        var isTime = _isRiding && ToEdge < trains[_next].greenLength + HintDistance;
        if (
            _timing == null
            && !GameManager.win
            && GameManager.Instance is { AttemptsCounter: <= LessonRuns }
            && (_isRiding || _landsIn < Notice)
        )
            Tell(isTime);
        // The player makes the locomotive jump by lifting the finger. If the finger is already up, a new press does it instead, but only on
        // the yellow and green boards near the end of the roof.
        if (_timing == null && Now is { } how && (PlayerInput.PointerUp || PlayerInput.PointerDown && how != TapTiming.Early))
            LetGo(how);
    }

    /// <summary>
    /// Tells the player to hold the finger down until the end of the roof is close, and only then to lift it. Players who are told earlier
    /// to lift the finger would do so at once.
    /// </summary>
    private void Tell(bool isTime)
    {
        TutorialScreen.EndHand();
        _order.Tell(toHold: !isTime, isNow: true);
        if (isTime)
            TapHint.PointAt(new Vector3(HandOffset, RoofTrain.Height, trains[_next].Rear + RoofTrain.Roof - trains[_next].greenLength / 2));
    }

    private void LetGo(TapTiming how)
    {
        _timing = how;
        TapAnswer.Say(how);
        _perfectJumps += how == TapTiming.Perfect ? 1 : 0;
        if (how < TapTiming.Great || NewCarCounterManager.Instance?.CarScript is not { } vehicle)
            return;
        TapHint.Learn();
        PipeFire.Feed(vehicle);
        PointsManager.Instance?.ShowHitNotification(
            vehicle.Rigid.Position,
            how == TapTiming.Perfect ? 2 * JumpReward : JumpReward,
            true,
            Object
        );
    }

    protected override void PhysicsStep()
    {
        if (GameManager.win || NewCarCounterManager.Instance?.CarScript is not { afterJump: true, Rigid.Kinematic: false } vehicle)
            return;
        vehicle.Get<AirSteering>()?.speed = 0;
        _landsIn = float.MaxValue;
        SinceJump += Time.Delta;
        for (var i = _next + 1; i < trains.Length; i++)
            trains[i].wantedSpeed = Maths.Clamp(
                trains[i - 1].speed + 2 * (trains[i - 1].Rear + RoofTrain.Roof + Gap - trains[i].Rear),
                0,
                CatchUpSpeed
            );
        if (_next >= trains.Length || _isShort || vehicle.braking)
        {
            // Brake a vehicle that has landed between the trains, because the run ends only when the vehicle brakes.
            if (vehicle.Rigid.Position.Y < RoofTrain.Height / 2)
                vehicle.EnableBraking();
            return;
        }
        var body = vehicle.Rigid;
        var train = trains[_next];
        if (_isRiding)
            Ride(body, train);
        else
            Approach(body, train);
    }

    /// <summary>Moves the train to the place where the player's locomotive will land on its roof.</summary>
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
        var seconds = Math.Max(SecondsTo(RoofTrain.Height, at.Y, speed.Y), Time.Delta);
        _landsIn = seconds;
        train.wantedSpeed = Maths.Clamp((at.Z + speed.Z * seconds - LandingOffset - train.Rear) / seconds, 0, CatchUpSpeed);
    }

    private void Ride(Body body, RoofTrain train)
    {
        var speed = body.Velocity.Z;
        train.wantedSpeed = speed - RollingSpeed;
        body.Velocity = new Vector3(0, (RoofTrain.Height - body.Position.Y) / (4 * Time.Delta), speed);
        // If the finger lifts early, the locomotive still rolls to the end of the roof before it jumps.
        if (_timing < TapTiming.Great ? ToEdge > 0 : _timing == null && ToEdge > -Grace)
            return;
        if (_timing == null)
            TapAnswer.Say(TapTiming.Late);
        train.wantedSpeed = 0;
        _next++;
        body.Velocity = new Vector3(0, JumpSpeeds[(int)(_timing ?? TapTiming.Late)], speed);
        _isRiding = false;
        _timing = null;
        // The last jump isn't shown from the front, because the player has to see the terminus.
        SinceJump = _next < trains.Length ? 0 : float.MaxValue;
        SfxManager.Instance?.PlaySound(ClipType.boostStart);
    }

    private static float SecondsTo(float height, float from, float rise)
    {
        var pull = -PhysicsWorld.Gravity.Y;
        return (rise + MathF.Sqrt(Math.Max(rise * rise + 2 * pull * (from - height), 0))) / pull;
    }
}
