namespace GameContent;

/// <summary>
/// The course over moving trains. The player's vehicle is a locomotive. It lands on the roofs of a train, rolls along them, and jumps to
/// the next train when the player lifts the finger. The colour of the boards below the locomotive shows how long a jump from there would
/// be. If the player doesn't lift the finger, the jump is short.
/// </summary>
internal sealed class RoofRun : Component
{
    // Position of the first train, in metres from the ramp.
    private const float FirstTrain = 42;

    /// <summary>Space between two trains, in metres.</summary>
    private const float Gap = 30;

    // The player's locomotive rolls along the roofs of a train. This is the speed of that train, in metres per second.
    private const float Cruise = 15;

    /// <summary>Top speed of a train that hurries to the place where the locomotive will land, in metres per second.</summary>
    private const float CatchUpSpeed = 42;

    /// <summary>Speed of the locomotive along the roofs, in metres per second.</summary>
    private const float RollingSpeed = 14;

    /// <summary>Maximum speed of the locomotive when it leaves the ramp, in metres per second.</summary>
    private const float MaxRampSpeed = 46;

    /// <summary>Length of a jump in metres, for each <see cref="TapTiming"/>.</summary>
    private static readonly float[] JumpDistances = [36, 16, 56, 108];

    /// <summary>
    /// How much each upgrade brings badly timed jumps closer to the perfect one, as a fraction. The perfect jump is
    /// always the longest.
    /// </summary>
    private const float GainPerUpgrade = 0.15f;

    /// <summary>A jump shorter than this doesn't reach the next train, in metres.</summary>
    private const float ShortestJump = 22;

    /// <summary>Forward speed of the shortest jump, in metres per second.</summary>
    private const float MinJumpSpeed = 18;

    /// <summary>Increase of the forward speed for each metre of a jump's length. Longer jumps are faster and higher.</summary>
    private const float SpeedPerMetre = 0.3f;

    /// <summary>Distance of the landing from the rear end of a train, in metres.</summary>
    private const float LandingOffset = 4.5f;

    /// <summary>The player's locomotive lands at most this far from the middle of a train's roof, in metres.</summary>
    private const float RoofHalfWidth = 1;

    /// <summary>
    /// The player's locomotive is steered toward the middle of a train's roof during this many seconds before it lands there.
    /// </summary>
    private const float CentringTime = 0.9f;

    /// <summary>How fast the locomotive changes to its rolling speed after landing on a roof, in m/s².</summary>
    private const float RoofAcceleration = 45;

    /// <summary>
    /// Largest distance from the ramp to the first landing, in metres. Locomotives that would fly farther are pulled down.
    /// </summary>
    private const float FirstLanding = 118;

    /// <summary>Largest downward acceleration of locomotives that would otherwise land too far from the ramp, in m/s².</summary>
    private const float MaxPull = 40;

    /// <summary>
    /// Acceleration that turns the locomotive upright, in radians per second squared. It is smaller if the locomotive is nearly upright.
    /// </summary>
    private const float Righting = 60;

    /// <summary>How strongly the turning of the locomotive into its upright position is damped, per second.</summary>
    private const float RightingDamping = 6;

    /// <summary>Height of the zone above the roofs in which vehicles take no damage, in metres.</summary>
    private const float SafeHeight = 40;

    /// <summary>Coins for a well-timed jump; a perfect one pays twice as much.</summary>
    private const int JumpReward = 30;

    /// <summary>How fast the player's locomotive brakes on the ground after it has missed the next train, in m/s².</summary>
    private const float GroundBraking = 9;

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

    /// <summary>Number of good jumps, over all runs, after which the hints are no longer shown.</summary>
    private const int JumpsToLearn = 6;

    private static RoofRun? _instance;

    public RoofTrain[] trains = [];

    private readonly PrefsValue _goodJumps = new("roofLeaps", 0);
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

    /// <summary>
    /// Turns off the steering hint. Players don't have to steer, because the trains move to where the locomotive will land.
    /// </summary>
    protected override void OnFirstFrame() => Search.First<SteeringHint>()?.Object.SetActive(false);

    protected override void FrameStep()
    {
        if (!_load.IsOver)
            _load.Transform.Position = RearWheelDrive.WorldPos;
        var isTime = _isRiding && ToEdge < trains[_next].greenLength + HintDistance;
        if (_timing == null && _goodJumps.ValueInt < JumpsToLearn && (_isRiding || _landsIn < Notice))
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
        _goodJumps.ValueInt = Math.Min(_goodJumps.ValueInt + 1, JumpsToLearn);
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
            RollOut(vehicle);
            return;
        }
        TurnUpright.Step(vehicle, Righting, RightingDamping);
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
        // Brake a vehicle that has landed between the trains, because the run ends only when the vehicle brakes.
        vehicle.EnableBraking();
        body.Velocity = body.Velocity with { Z = Maths.MoveTowards(body.Velocity.Z, 0, GroundBraking * Time.Delta) };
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
        if (_next == 0)
            body.Velocity = speed = Hasten(at, speed with { Z = Math.Min(speed.Z, MaxRampSpeed) });
        var seconds = Math.Max(SecondsTo(RoofTrain.Height, at.Y, speed.Y), Time.Delta);
        _landsIn = seconds;
        train.wantedSpeed = Maths.Clamp((at.Z + speed.Z * seconds - LandingOffset - train.Rear) / seconds, 0, CatchUpSpeed);
        if (seconds < CentringTime)
            body.Velocity = speed with { X = (Maths.Clamp(at.X + speed.X * seconds, -RoofHalfWidth, RoofHalfWidth) - at.X) / seconds };
    }

    private static Vector3 Hasten(Vector3 at, Vector3 speed)
    {
        var seconds = Math.Max((FirstLanding - at.Z) / Math.Max(speed.Z, 1), Time.Delta);
        var pull = 2 * (at.Y + speed.Y * seconds - RoofTrain.Height) / (seconds * seconds) + PhysicsWorld.Gravity.Y;
        return speed with { Y = speed.Y - Maths.Clamp(pull, 0, MaxPull) * Time.Delta };
    }

    private void Ride(Body body, RoofTrain train)
    {
        train.wantedSpeed = Cruise;
        var at = body.Position;
        var speed = body.Velocity;
        body.Velocity = new Vector3(
            -3 * at.X,
            (RoofTrain.Height - at.Y) / (4 * Time.Delta),
            Maths.MoveTowards(speed.Z, train.speed + RollingSpeed, RoofAcceleration * Time.Delta)
        );
        // If the finger lifts early, the locomotive still rolls to the end of the roof before it jumps.
        if (_timing < TapTiming.Great ? ToEdge > 0 : _timing == null && ToEdge > -Grace)
            return;
        if (_timing == null)
            TapAnswer.Say(TapTiming.Late);
        train.wantedSpeed = 0;
        _next++;
        body.Velocity = Jump(at, _timing ?? TapTiming.Late);
        _isRiding = false;
        _timing = null;
        // The last jump isn't shown from the front, because the player has to see the terminus.
        SinceJump = _next < trains.Length ? 0 : float.MaxValue;
        SfxManager.Instance?.PlaySound(ClipType.boostStart);
    }

    private Vector3 Jump(Vector3 at, TapTiming how)
    {
        var upgrades = CarParameterManager.Instance?.AvgUpgradesLvl ?? 0;
        var distance = Maths.Lerp(JumpDistances[(int)TapTiming.Perfect], JumpDistances[(int)how], MathF.Exp(-GainPerUpgrade * upgrades));
        var pull = -PhysicsWorld.Gravity.Y;
        if (_next < trains.Length)
        {
            // The locomotive runs into the next train if the jump is too short.
            _isShort = distance < ShortestJump;
            trains[_next].wantedSpeed = 0;
            distance = _isShort ? distance : Math.Max(distance, trains[_next].Rear + LandingOffset - at.Z);
        }
        else if (
            SceneTarget.Ins.OrNone() is { } target
            && Bullseye.MiddleOf(target) - at is var last
            && last.Z <= distance
        )
        {
            var time = last.Z / SpeedOf(last.Z);
            return new Vector3(0, last.Y / time + pull / 2 * time, last.Z / time);
        }
        return new Vector3(0, pull / 2 * distance / SpeedOf(distance), SpeedOf(distance));

        static float SpeedOf(float distance) => MinJumpSpeed + SpeedPerMetre * distance;
    }

    private static float SecondsTo(float height, float from, float rise)
    {
        var pull = -PhysicsWorld.Gravity.Y;
        return (rise + MathF.Sqrt(Math.Max(rise * rise + 2 * pull * (from - height), 0))) / pull;
    }
}
