using static Game.CameraMove;

namespace GameContent;

/// <summary>Follows a run and tells which of its moments it has come to.</summary>
internal sealed class MomentWatch(CameraMove rig, Surroundings around)
{
    // Of the run, so that the slow motion at the lip is seen from the front.
    private static float LeapTime => SeenLonger.HasCurrent ? 0.42f : 0.28f;

    /// <summary>
    /// Metres from the ramp's edge: any nearer, its scaffold fills the picture from the front, and from behind one sees where he
    /// flies.
    /// </summary>
    private const float ClearOfRamp = 9;

    /// <summary>
    /// Far targets are larger, and so is their wall: a higher one fills the last picture, and the eye stays beside the vehicle.
    /// </summary>
    private const float HighestWall = 1.25f;

    /// <summary>Metres before a target, for each of its size.</summary>
    private const float Close = 19;

    /// <summary>The same for who sits in the vehicle: soon he would see nothing but what holds the target.</summary>
    private const float GetsOut = 34;

    /// <summary>The share of the target's half that is hit whatever the player still does.</summary>
    private const float Sure = 0.7f;

    /// <summary>Closer to its edge the view does not turn back any more.</summary>
    private const float Likely = 1;

    /// <summary>Who sits in the vehicle gets out for what holds the target, too: it would fill the picture.</summary>
    private const float Scratched = 1.4f;

    /// <summary>Height of the vehicle's upward way: lower, it rolls over.</summary>
    private const float Level = 0.7f;

    // A crash is over, though the run goes on, when the vehicle is slower for so many seconds.
    private const float Slow = 3.5f;
    private const float Pause = 0.7f;

    /// <summary>Seconds in the water before it begins to spin.</summary>
    private const float Splash = 0.15f;

    /// <summary>Seconds without a blow, after which the way ahead is seen again.</summary>
    private const float Calm = 2;

    /// <summary>Seconds before it comes down in which the eye gets to where it sees the blow.</summary>
    private const float Swing = 0.4f;

    /// <summary>Seconds in which it stays sure of that, and of the blow itself: the eye does not turn away for a single picture.</summary>
    private const float Sureness = 0.1f;

    private const float SeatAfterBlow = 0.16f;

    // Metres behind a target of usual size from which on who looks from the front has it behind the vehicle, and real seconds after
    // which he looks from there at somebody who does not get as far.
    private const float Through = 5;
    private const float LongestBurst = 0.6f;

    /// <summary>Metres a second: whoever is slower after a leap is held by something, and whoever is faster is not at rest.</summary>
    private const float Flies = 20;

    /// <summary>
    /// The editions in which others fly right before the player, or lights tell the lane: he steers for them from the edge on.
    /// </summary>
    private static readonly EditionSet SteersAtOnce = new(MultiProjectTypeEnum.Corvash, MultiProjectTypeEnum.Ithrane);

    /// <summary>Those in which nothing is near that he would steer for.</summary>
    private static readonly EditionSet SeenLonger = new(MultiProjectTypeEnum.Dunevro, MultiProjectTypeEnum.Sorvello);

    private float _struck;
    private bool _isOut;
    private float _leapTime;
    private float? _edge;
    private float _rest;
    private float _quiet = Calm;
    private float _sure;
    private float _burst;

    /// <summary>Where the target flies apart around the vehicle.</summary>
    public static bool HasBurst => Levels.IsHere && !GameManager.liveOps && !RunView.DriverFlies;

    public Moment Now { get; private set; }

    /// <summary>How much of the leap is over.</summary>
    public float LeapPart => Math.Min(_leapTime / LeapTime, 1);

    /// <summary>Whom the vehicle has come to.</summary>
    public YieldingWall? Pads { get; private set; }

    /// <param name="drawsFirst">The menu waits for a drawing.</param>
    /// <param name="staysBehind">Crashes matter less than what is ahead.</param>
    public void Follow(bool drawsFirst, bool staysBehind) => Now = Choose(drawsFirst, staysBehind);

    private Moment Choose(bool drawsFirst, bool staysBehind)
    {
        if (Now == Moment.Away || FinishTarget.IsDone || ShredderTarget.IsShredding)
            return Moment.Away;
        if (drawsFirst && rig.cameraState == State.start)
            return Moment.Drawing;
        if (NewCarCounterManager.Instance?.CarScript is not { } vehicle)
            return Moment.None;
        if (GameManager.inGameplay && !GameManager.win && vehicle.Get<CockpitView>() is not null && IsSeated(vehicle))
            return vehicle.afterJump && Leaps(vehicle) ? Moment.Leap : Moment.Seat;
        if (!vehicle.afterJump)
            return SlopeView.IsHere && GameManager.inGameplay && !GameManager.liveOps && rig.cameraState != State.finish
                ? Moment.Slope
                : Moment.None;
        if (GameManager.win)
            return IsInTarget(vehicle) ? Moment.Burst : Moment.Win;
        // What has left the vehicle flies on.
        if (!staysBehind && !RunView.DriverFlies && ChooseCrash(vehicle) is { } crash)
            return crash;
        if (rig.cameraState == State.finish)
            return Moment.None;
        if (Leaps(vehicle))
            return Moment.Leap;
        return _leapTime == 0 && Now == Moment.Slope && !RunView.DriverFlies ? Now : Moment.None;
    }

    /// <summary>It is clear of the ramp, and not yet on its way for long.</summary>
    private bool Leaps(RearWheelDrive vehicle)
    {
        _edge ??= vehicle.Rigid.Position.Z;
        if (vehicle.Rigid.Position.Z <= _edge + ClearOfRamp)
            return false;
        _leapTime += Time.Delta;
        // Who is thrown out of his vehicle is seen from behind at once, as he will fly.
        return _leapTime < LeapTime && !RunView.DriverFlies && !SteersAtOnce.HasCurrent;
    }

    /// <summary>
    /// Until a little after the first blow, which cracks the windscreen. How he breaks into his target is worth a look from
    /// outside.
    /// </summary>
    private bool IsSeated(RearWheelDrive vehicle)
    {
        // Who comes too low would see nothing but what holds the target.
        _isOut |= IsClose(vehicle, GetsOut);
        if (_isOut)
            return false;
        _struck = vehicle.afterFirstHit ? _struck + Time.RealDelta : 0;
        return _struck < SeatAfterBlow;
    }

    /// <summary>Where time does not run slowly before the target, the last metres count.</summary>
    private bool IsClose(RearWheelDrive vehicle, float metres = Close) =>
        rig.cameraState == State.closeToTarget
        || rig.cameraState == State.flying
            && SceneTarget.Ins.OrNone() is { } target
            && target.EndPos.Z - vehicle.Rigid.Position.Z < metres * target.Transform.Scale.Y;

    private bool Strikes(RearWheelDrive vehicle) =>
        IsClose(vehicle)
        && (vehicle.itsMegaRampCar || !vehicle.afterFirstHit)
        && HitsTarget(
            vehicle.Rigid,
            _isOut || Now == Moment.Seat ? Scratched
                : HasBurst || Now == Moment.Strike ? Likely
                : Sure,
            vehicle.itsMegaRampCar
        );

    /// <summary>Seen from behind until then: the target would still be at the back of who looks from the front.</summary>
    private bool IsInTarget(RearWheelDrive vehicle)
    {
        if (!HasBurst || Now is not (Moment.None or Moment.Strike or Moment.SpinOut or Moment.Burst))
            return false;
        _burst += Time.RealDelta;
        return _burst < LongestBurst
            && SceneTarget.Ins.OrNone() is { } target
            && vehicle.Rigid.Position.Z < target.EndPos.Z + Through * MathF.Sqrt(target.Transform.Scale.Y);
    }

    private Moment? ChooseCrash(RearWheelDrive vehicle)
    {
        if (Strikes(vehicle))
            return Moment.Strike;
        var isOver =
            Now == Moment.Miss
            || rig.cameraState == State.finish
                && !(Now == Moment.Pads && Pads.OrNone() is { IsOpen: false, Transform.Scale.Y: > HighestWall });
        if (!isOver && Pads.OrNone() is { } left && !Surroundings.IsNear(vehicle.Rigid, left))
            Pads = null;
        var isHeld = isOver || Pads != null;
        if (!isHeld)
        {
            isHeld = around.HoldSoon(vehicle.Rigid, out var pads);
            Pads = pads;
        }
        if (!isOver && Pads != null && !SpinOut.IsHere)
            return Moment.Pads;
        _sure -= Time.Delta;
        if (!vehicle.afterFirstHit && !vehicle.isOnWaterHit)
            return EndsSoon(vehicle) ? Moment.SpinOut : null;
        var isSpinning = vehicle.Get<WreckRest>() is { IsSpinning: true };
        if (vehicle.isOnWaterHit)
        {
            _rest = isSpinning ? 0 : _rest + Time.Delta;
            return SpinOut.IsHere && _rest < Splash ? Moment.SpinOut : Moment.Miss;
        }
        _rest = vehicle.Rigid.Velocity.Length() < Slow ? _rest + Time.Delta : 0;
        // In a wall it waits for that, and nobody rests who still slides fast: the eye would swing aside, and back.
        isSpinning |= SpinOut.IsHere && (!vehicle.braking || vehicle.Rigid.Velocity.Length() > Flies || _sure > 0);
        if ((isHeld || _rest > Pause) && !isSpinning)
            return Moment.Miss;
        // Who rolls on must see the way.
        if (vehicle.itsMegaRampCar)
            return Moment.None;
        // Who falls over an edge does not come to a halt.
        if (SpinOut.IsHere && vehicle.Rigid.Position.Y > -1)
            return Moment.SpinOut;
        var rollsOver = Vector3.Transform(Vector3.UnitY, vehicle.Rigid.Rotation).Y < Level;
        _quiet = rollsOver || around.MeetsSoon(vehicle.Rigid) ? 0 : _quiet + Time.Delta;
        return _quiet >= Calm && !isSpinning ? Moment.Roll : Moment.Crash;
    }

    /// <summary>The eye is to be there when the vehicle comes down, or into the wall.</summary>
    private bool EndsSoon(RearWheelDrive vehicle)
    {
        if (
            !(
                SpinOut.IsHere
                && rig.cameraState is State.flying or State.closeToTarget or State.landing
                && vehicle.undestroyableSemafor == 0
            )
        )
            return false;
        if (around.FallsSoon(vehicle.Rigid, Swing))
            _sure = Sureness;
        return _sure > 0 || Now == Moment.SpinOut && vehicle.Rigid.Velocity.Length() < Flies;
    }

    /// <summary>By the way that it falls now.</summary>
    /// <param name="part">Of the target, around its middle.</param>
    /// <param name="rolls">The vehicle does not fall any more: its target stands on the ground.</param>
    public static bool HitsTarget(Body vehicle, float part, bool rolls = false) =>
        SceneTarget.Ins.OrNone() is { } target && Bullseye.HitBy(vehicle, target) is { } hit
        && new Vector2(hit.X, rolls ? 0 : hit.Y).Length() < Bullseye.Size / 2 * target.Transform.Scale.Y * part;
}
