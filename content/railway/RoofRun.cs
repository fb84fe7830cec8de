namespace GameContent;

/// <summary>
/// The way over trains that run ahead, one after the other: the engine comes down on the roofs of each, rolls along them and
/// leaps on. Who does so at the front end leaps the farthest.
/// </summary>
internal sealed class RoofRun : Component
{
    // Metres: where the first train waits, from one to the next, and between two that run.
    private const float First = 42;
    private const float Pitch = 150;
    private const float Gap = 44;

    // Metres a second: of a train that is ridden on, of one that has to be where somebody comes down, and of the engine along it.
    private const float Cruise = 15;
    private const float Fast = 42;
    private const float Rolling = 14;

    /// <summary>Of a leap.</summary>
    private const float Leaping = 46;

    /// <summary>Of the last one, for who does not reach the target by it.</summary>
    private const float Failing = 32;

    /// <summary>Metres behind a train's rear end to where one comes down on it.</summary>
    private const float Landing = 4.5f;

    /// <summary>Metres to each side that lead onto a roof, too, and seconds in which the engine comes to its middle.</summary>
    private const float Aside = 1;
    private const float Home = 0.9f;

    /// <summary>Metres a second each second.</summary>
    private const float Braking = 45;

    /// <summary>Metres from the ramp in which everybody comes down, however strong his engine, and how hard that may pull, in metres a second squared.</summary>
    private const float Farthest = 118;
    private const float MostPull = 40;

    // Radians a second each second, toward standing upright.
    private const float Righting = 60;
    private const float Calm = 6;

    /// <summary>Metres above the roofs that are safe.</summary>
    private const float High = 40;

    /// <summary>The share of a whole leap that leads to the next train.</summary>
    private const float EasyLeap = 0.5f;

    /// <summary>Of the usual share: who leaps at the very end of each roof comes to the target with nothing bought.</summary>
    private const float BySkill = 1.25f;

    /// <summary>What a leap from the edge counts that came early.</summary>
    private const float AtAll = 0.75f;

    /// <summary>Metres before a train that one comes down who has leapt too short.</summary>
    private const float Short = 12;

    private const int Worth = 60;

    /// <summary>Metres a second each second, of who has come down on the rails: nothing is left to be done there.</summary>
    private const float Halt = 9;

    /// <summary>Seconds before he comes down on a roof in which he is told already what to do there.</summary>
    private const float Notice = 1;

    /// <summary>Metres before the bright boards where he is told to let go: a finger takes a while for it.</summary>
    private const float Shown = 4;

    /// <summary>Good leaps after which somebody has the rhythm.</summary>
    private const int Lessons = 6;

    public RoofTrain[] trains = [];

    /// <summary>Upgrades with which one comes here for the first time.</summary>
    public float usual;

    private readonly PrefsValue _leaps = new("roofLeaps", 0);
    private FingerOrder _order = null!;
    private int _next;
    private float _skill;
    private bool _isRiding;
    private bool _isTapped;
    private bool _isShort;

    /// <summary>Seconds to the next roof.</summary>
    private float _landsIn = float.MaxValue;

    /// <param name="kind">Of the first train: each is made up of other cars than the one before it.</param>
    public static void Build(SceneBuilder s, SceneObject scenery, int trains, int kind, float usual, float target)
    {
        var way = s.Object("RoofRun", scenery);
        var run = way.Add<RoofRun>();
        TapHint.Put();
        run._order = FingerOrder.Put();
        (run.usual, run.trains) = (usual, [.. Enumerable.Range(0, trains).Select(i => RoofTrain.Put(s, scenery, new Vector3(0, 0, First + i * Pitch), i + kind))]);
        way.AddZone(new Vector3(0, RoofTrain.Height - 1 + High / 2, target / 2 - 10), new Vector3(60, High, target - 30));
        way.Add<UndestroyTrigger>();
    }

    /// <summary>The engine rolls over the bright boards, from which one leaps.</summary>
    public bool IsAtEdge => _isRiding && ToEdge < RoofTrain.Board;

    private float ToEdge => trains[_next].Rear + RoofTrain.Roof - RearWheelDrive.WorldPos.Z;

    /// <summary>The trains come to where he flies.</summary>
    protected override void OnFirstFrame() => Search.First<SteeringHint>()?.Object.SetActive(false);

    protected override void FrameStep()
    {
        var isTime = _isRiding && ToEdge < RoofTrain.Board + Shown;
        if (_leaps.ValueInt < Lessons && (_isRiding || _landsIn < Notice))
            Tell(isTime);
        // Held or not, the finger tells when.
        _isTapped |= isTime && (PlayerInput.PointerUp || PlayerInput.PointerDown);
        if (_isRiding && !isTime && PlayerInput.PointerUp)
            Search.First<SpeedGain>()?.Call("too_early");
    }

    /// <summary>To hold until the edge, and to let go there: who reads that early would do it early.</summary>
    private void Tell(bool isTime)
    {
        TutorialScreen.EndHand();
        _order.Tell(toHold: !isTime, isNow: true);
        if (isTime)
            TapHint.PointAt(new Vector3(0, RoofTrain.Height, trains[_next].Rear + RoofTrain.Roof - RoofTrain.Board / 2));
    }

    protected override void PhysicsStep()
    {
        if (GameManager.win || NewCarCounterManager.Instance?.CarScript is not { afterJump: true, Rigid.Kinematic: false } vehicle)
            return;
        _landsIn = float.MaxValue;
        if (_next >= trains.Length || _isShort || vehicle.braking)
        {
            RollOut(vehicle);
            return;
        }
        ProudLanding.Right(vehicle, Righting, Calm);
        var (body, train) = (vehicle.Rigid, trains[_next]);
        if (_isRiding)
            Ride(vehicle, body, train);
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
        var (at, speed) = (body.Position, body.Velocity);
        if (at.Y <= RoofTrain.Height && speed.Y < 0)
        {
            _isRiding = at.Z > train.Rear - 1 && at.Z < train.Rear + RoofTrain.Roof;
            _isShort = !_isRiding;
            if (_isRiding)
                SfxManager.Instance?.PlaySound(ClipType.hitmetal);
            return;
        }
        if (_next == 0)
            body.Velocity = speed = Hasten(at, speed with { Z = Math.Min(speed.Z, Leaping) });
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

    private void Ride(RearWheelDrive vehicle, Body body, RoofTrain train)
    {
        train.wanted = Cruise;
        var (at, speed) = (body.Position, body.Velocity);
        if (_next + 1 < trains.Length)
            trains[_next + 1].wanted = Maths.Clamp(train.speed + 2 * (train.Rear + RoofTrain.Roof + Gap - trains[_next + 1].Rear), 0, Fast);
        body.Velocity = new Vector3(-3 * at.X, (RoofTrain.Height - at.Y) / (4 * Time.Delta), Maths.MoveTowards(speed.Z, train.speed + Rolling, Braking * Time.Delta));
        var left = train.Rear + RoofTrain.Roof - at.Z;
        if (!_isTapped && left > 0)
            return;
        if (_isTapped)
            Praise(vehicle, 1 - Maths.Clamp01(left / RoofTrain.Board));
        else
            Search.First<SpeedGain>()?.Call(PlayerInput.AnyHeld ? "too_late" : "too_early");
        train.wanted = 0;
        (_isRiding, _isTapped) = (false, false);
        _next++;
        body.Velocity = Leap(at);
        SfxManager.Instance?.PlaySound(ClipType.boostStart);
    }

    /// <param name="skill">1: at the very end.</param>
    private void Praise(RearWheelDrive vehicle, float skill)
    {
        TapHint.Learn();
        _leaps.ValueInt = Math.Min(_leaps.ValueInt + 1, Lessons);
        _skill += Maths.Lerp(AtAll, 1, skill);
        PipeFire.Feed(vehicle);
        PointsManager.Instance?.ShowHitNotification(vehicle.Rigid.Position, (int)(Worth * (0.5f + skill / 2)), true, Object);
        Search.First<SpeedGain>()?.Call(skill > 0.55f ? "perfect" : "great");
    }

    private Vector3 Leap(Vector3 at)
    {
        var earned = EarnedWay.Share(BySkill * _skill / trains.Length, usual);
        var pull = -PhysicsWorld.Gravity.Y;
        if (_next < trains.Length)
        {
            var train = trains[_next];
            var way = train.Rear + Landing - at.Z;
            var seconds = way / (Leaping - Cruise);
            var rise = pull / 2 * seconds;
            _isShort = earned < EasyLeap;
            // Whoever comes down behind it runs into it.
            train.wanted = _isShort ? 0 : train.wanted;
            return new Vector3(0, rise, _isShort ? (way - Short) / SecondsTo(0, at.Y, rise) + Cruise * earned : Leaping);
        }
        if (SceneTarget.Ins.OrNone() is not { } target)
            return new Vector3(0, 0, Leaping);
        var last = Bullseye.MiddleOf(target) - at;
        var time = last.Z / Leaping;
        var up = last.Y / time + pull / 2 * time;
        if (earned >= 1)
            return new Vector3(0, up, Leaping);
        // The square sets those apart who come short: else the sacks before the target would hold all of them.
        var shorter = earned * earned * last.Z;
        var inAir = Math.Max(shorter / Failing, SecondsTo(0, at.Y, 0));
        return new Vector3(0, pull / 2 * inAir - at.Y / inAir, shorter / inAir);
    }

    private static float SecondsTo(float height, float from, float rise)
    {
        var pull = -PhysicsWorld.Gravity.Y;
        return (rise + MathF.Sqrt(Math.Max(rise * rise + 2 * pull * (from - height), 0))) / pull;
    }
}
