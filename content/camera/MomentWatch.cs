using static Game.CameraMove;

namespace GameContent;

/// <summary>Follows a run and tells which <see cref="Moment"/> it is in.</summary>
internal sealed class MomentWatch(CameraMove rig, Surroundings around)
{
    /// <summary>Duration of the jump's closeup in seconds of game time. It lasts as long as the slow motion at the ramp's end.</summary>
    private static float JumpTime => WithLongJump.HasCurrent ? 0.42f : 0.28f;

    /// <summary>
    /// Distance past the ramp's edge at which the jump's closeup begins, in metres. Any closer, the ramp's scaffold would fill the screen.
    /// </summary>
    private const float ClearOfRamp = 9;

    /// <summary>
    /// If the wall below the target is larger than this, the last shot shows only the vehicle and not the target, because the wall would
    /// fill the screen. 1 is the wall's usual size.
    /// </summary>
    private const float MaxWallSize = 1.25f;

    /// <summary>Distance before a target of size 1 at which the closeup of the hit begins, in metres.</summary>
    private const float CloseDistance = 19;

    /// <summary>
    /// Distance to the target at which the view leaves the driver's seat, in metres. Any closer, the driver would see only the wall below
    /// the target.
    /// </summary>
    private const float LeavesSeatDistance = 34;

    /// <summary>
    /// A flight that will pass the target's middle this closely hits the target, whatever the player does. As a fraction of the target's
    /// radius.
    /// </summary>
    private const float SureHit = 0.7f;

    /// <summary>
    /// The closeup of the hit ends if the vehicle is going to pass the target's middle at more than this distance, as a fraction of the
    /// target's radius.
    /// </summary>
    private const float LikelyHit = 1;

    /// <summary>
    /// After the view from the driver's seat, a flight that will pass the target's middle this closely counts as a hit. It ends in the
    /// target or in the wall below it. As a fraction of the target's radius.
    /// </summary>
    private const float HitsBackstop = 1.4f;

    /// <summary>The vehicle counts as rolling over when the Y of its up vector is below this.</summary>
    private const float MinUpright = 0.7f;

    /// <summary>A vehicle counts as resting below this speed, in metres per second.</summary>
    private const float RestSpeed = 3.5f;

    /// <summary>A crash is over after the vehicle has rested for this long, in seconds, even if the run goes on.</summary>
    private const float RestTime = 0.7f;

    /// <summary>The camera looks ahead again after this many seconds without a hit.</summary>
    private const float QuietTime = 2;

    /// <summary>The camera starts to swing toward the landing this many seconds before it.</summary>
    private const float SwingTime = 0.4f;

    /// <summary>How long a predicted landing stays valid, in seconds, so that the camera doesn't turn away for a single frame.</summary>
    private const float SureTime = 0.1f;

    /// <summary>How long the view from the seat lasts after a hit, in seconds of real time.</summary>
    private const float SeatTimeAfterHit = 0.16f;

    /// <summary>
    /// A vehicle that has flown farther than this past the target is shown from the front, with the target in the background. In metres,
    /// for a target of size 1.
    /// </summary>
    private const float PassedDistance = 5;

    /// <summary>
    /// After a hit, the camera stays behind the vehicle for at most this many seconds of real time. After that, it shows the vehicle from
    /// the front.
    /// </summary>
    private const float LongestBurst = 0.6f;

    /// <summary>
    /// A vehicle faster than this is moving freely, in metres per second. A slower one is held by something or comes to rest.
    /// </summary>
    private const float FlightSpeed = 20;

    /// <summary>
    /// Editions without the closeup of the jump. In these editions, players must steer around rivals or into the free lane right after the
    /// ramp.
    /// </summary>
    private static readonly EditionSet WithoutJump = new(MultiProjectTypeEnum.Corvash, MultiProjectTypeEnum.Ithrane);

    /// <summary>Editions with a longer closeup of the jump, because there is nothing to steer for near the ramp.</summary>
    private static readonly EditionSet WithLongJump = new(MultiProjectTypeEnum.Dunevro, MultiProjectTypeEnum.Sorvello);

    private float _sinceHit;
    private bool _hasLeftSeat;
    private float _jumpTime;
    private float? _jumpZ;
    private float _restTime;
    private float _quietTime = QuietTime;
    private float _sureTime;
    private float _burstTime;

    /// <summary>Whether the target bursts around the vehicle. The camera then shows the hit from behind.</summary>
    public static bool BurstsAroundVehicle => Levels.IsProduct && !GameManager.liveOps && !RunView.DriverFlies;

    public Moment Now { get; private set; }

    /// <summary>Progress of the jump's closeup, 0 to 1.</summary>
    public float JumpProgress => Math.Min(_jumpTime / JumpTime, 1);

    /// <summary>The soft wall below the target if the vehicle is about to hit this wall or has hit it, otherwise null.</summary>
    public YieldingWall? Pads { get; private set; }

    /// <param name="drawsFirst">Whether players draw the ramp before each run.</param>
    /// <param name="staysBehind">Whether to skip the closeups of crashes, because the course ahead matters more.</param>
    public void Follow(bool drawsFirst, bool staysBehind) => Now = Choose(drawsFirst, staysBehind);

    private Moment Choose(bool drawsFirst, bool staysBehind)
    {
        if (Now == Moment.Away || FinishTarget.IsDone || ShredderTarget.IsShredding)
            return Moment.Away;
        if (drawsFirst && rig.cameraState == State.start)
            return Moment.Drawing;
        if (NewCarCounterManager.Instance?.CarScript is not { } vehicle)
            return Moment.None;
        // Vehicles without a cockpit are always shown from outside.
        if (
            GameManager.inGameplay
            && !GameManager.win
            && !GameManager.liveOps
            && vehicle.Get<CockpitView>() is not null
            && IsSeated(vehicle)
        )
            return vehicle.afterJump && IsJumping(vehicle) ? Moment.Jump : Moment.Seat;
        if (!vehicle.afterJump)
            return SlopeView.IsHere && GameManager.inGameplay && rig.cameraState != State.finish
                ? Moment.Slope
                : Moment.None;
        if (GameManager.win)
            return IsInTarget(vehicle) ? Moment.Burst : Moment.Win;
        // Ignores crashes of a vehicle whose driver flies on without it.
        if (!staysBehind && !RunView.DriverFlies && ChooseCrash(vehicle) is { } crash)
            return crash;
        if (rig.cameraState == State.finish)
            return Moment.None;
        if (IsJumping(vehicle))
            return Moment.Jump;
        return _jumpTime == 0 && Now == Moment.Slope && !RunView.DriverFlies ? Now : Moment.None;
    }

    /// <summary>
    /// Whether the vehicle has just left the ramp. Also counts the time since take-off, so call this exactly once per frame.
    /// </summary>
    private bool IsJumping(RearWheelDrive vehicle)
    {
        _jumpZ ??= vehicle.Rigid.Position.Z;
        if (vehicle.Rigid.Position.Z <= _jumpZ + ClearOfRamp)
            return false;
        _jumpTime += Time.Delta;
        // If the driver has been thrown out, there is no closeup of the jump. The camera stays behind him.
        return _jumpTime < JumpTime && !RunView.DriverFlies && !WithoutJump.HasCurrent;
    }

    /// <summary>
    /// Whether to keep the view from the driver's seat. It ends near the target, and shortly after the first hit, which cracks the
    /// windscreen. From outside, players see better how the vehicle breaks into the target.
    /// </summary>
    private bool IsSeated(RearWheelDrive vehicle)
    {
        // Switch from the driver's seat to a view from outside in time. From the seat, a player who flies too low would see only the wall
        // below the target.
        _hasLeftSeat |= IsClose(vehicle, LeavesSeatDistance);
        if (_hasLeftSeat)
            return false;
        _sinceHit = vehicle.afterFirstHit ? _sinceHit + Time.RealDelta : 0;
        return _sinceHit < SeatTimeAfterHit;
    }

    /// <summary>
    /// Whether the vehicle is near the target: either the slow motion before the target has begun, or the distance is small enough.
    /// </summary>
    private bool IsClose(RearWheelDrive vehicle, float metres = CloseDistance) =>
        rig.cameraState == State.closeToTarget
        || rig.cameraState == State.flying
            && SceneTarget.Ins.OrNone() is { } target
            && target.EndPos.Z - vehicle.Rigid.Position.Z < metres * target.Transform.Scale.Y;

    private bool Strikes(RearWheelDrive vehicle) =>
        IsClose(vehicle)
        && (vehicle.itsMegaRampCar || !vehicle.afterFirstHit)
        && HitsTarget(
            vehicle.Rigid,
            _hasLeftSeat || Now == Moment.Seat ? HitsBackstop
                : BurstsAroundVehicle || Now == Moment.Strike ? LikelyHit
                : SureHit,
            vehicle.itsMegaRampCar
        );

    /// <summary>
    /// Whether the vehicle has just hit the target and is still close to it. The camera then stays behind the vehicle, because the target
    /// would hide the vehicle from the front.
    /// </summary>
    private bool IsInTarget(RearWheelDrive vehicle)
    {
        if (!BurstsAroundVehicle || Now is not (Moment.None or Moment.Strike or Moment.Landing or Moment.Burst))
            return false;
        _burstTime += Time.RealDelta;
        return _burstTime < LongestBurst
            && SceneTarget.Ins.OrNone() is { } target
            && vehicle.Rigid.Position.Z < target.EndPos.Z + PassedDistance * MathF.Sqrt(target.Transform.Scale.Y);
    }

    private Moment? ChooseCrash(RearWheelDrive vehicle)
    {
        // A vehicle that has come to rest right in front of the target doesn't hit it any more.
        if (Now != Moment.Miss && Strikes(vehicle))
            return Moment.Strike;
        var isOver =
            Now == Moment.Miss
            || rig.cameraState == State.finish
                && !(Now == Moment.Pads && Pads.OrNone() is { IsOpen: false, Transform.Scale.Y: > MaxWallSize });
        if (!isOver && Pads.OrNone() is { } left && !Surroundings.IsNear(vehicle.Rigid, left))
            Pads = null;
        var isHeld = isOver || Pads != null;
        if (!isHeld)
        {
            isHeld = around.HoldSoon(vehicle.Rigid, out var pads);
            Pads = pads;
        }
        if (!isOver && Pads != null && !CrashLanding.IsHere)
            return Moment.Pads;
        _sureTime -= Time.Delta;
        // A car on a road can roll out without hitting anything.
        var hasRolledOut = isOver && vehicle.itsMegaRampCar;
        if (!vehicle.afterFirstHit && !vehicle.isOnWaterHit && !hasRolledOut)
            return EndsSoon(vehicle) ? Moment.Landing : null;
        if (vehicle.isOnWaterHit)
            return Moment.Miss;
        _restTime = vehicle.Rigid.Velocity.Length() < RestSpeed ? _restTime + Time.Delta : 0;
        // Don't treat a vehicle as at rest while it slides fast. Otherwise the camera would swing sideways and back.
        var isSliding = CrashLanding.IsHere && (!vehicle.braking || vehicle.Rigid.Velocity.Length() > FlightSpeed || _sureTime > 0);
        if ((isHeld || _restTime > RestTime) && !isSliding)
            return Moment.Miss;
        // A vehicle that keeps rolling has no closeup, because the player must see the course ahead. Missions have no course.
        if (vehicle.itsMegaRampCar && !GameManager.liveOps)
            return Moment.None;
        // A vehicle that falls over an edge hasn't landed yet.
        if (CrashLanding.IsHere && vehicle.Rigid.Position.Y > -1)
            return Moment.Landing;
        var rollsOver = Vector3.Transform(Vector3.UnitY, vehicle.Rigid.Rotation).Y < MinUpright;
        _quietTime = rollsOver || around.MeetsSoon(vehicle.Rigid) ? 0 : _quietTime + Time.Delta;
        return _quietTime >= QuietTime && !isSliding ? Moment.Roll : Moment.Crash;
    }

    /// <summary>Whether the vehicle lands soon. The camera starts to move when this is true, to be in place at the landing.</summary>
    private bool EndsSoon(RearWheelDrive vehicle)
    {
        if (
            !(
                CrashLanding.IsHere
                && rig.cameraState is State.flying or State.closeToTarget or State.landing
                && vehicle.undestroyableSemafor == 0
            )
        )
            return false;
        if (around.FallsSoon(vehicle.Rigid, SwingTime))
            _sureTime = SureTime;
        return _sureTime > 0 || Now == Moment.Landing && vehicle.Rigid.Velocity.Length() < FlightSpeed;
    }

    /// <summary>Whether the vehicle will hit the target on its current course.</summary>
    /// <param name="part">Largest distance from the target's middle that counts as a hit, as a fraction of the target's radius.</param>
    /// <param name="rolls">
    /// Whether vehicle and target are both on the ground. In this case, only the sideways distance to the target counts.
    /// </param>
    public static bool HitsTarget(Body vehicle, float part, bool rolls = false) =>
        SceneTarget.Ins.OrNone() is { } target
        && Bullseye.HitBy(vehicle, target) is { } hit
        && new Vector2(hit.X, rolls ? 0 : hit.Y).Length() < Bullseye.Size / 2 * target.Transform.Scale.Y * part;
}
