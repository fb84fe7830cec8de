using System.Runtime.InteropServices;

namespace GameContent;

/// <summary>
/// Helps to steer vehicles that land on a road: they stay on their wheels, and collisions don't push them off the road.
/// </summary>
internal sealed class RoadSteering : Component
{
    /// <summary>The vehicle is steered toward the place on the road that it will reach after this time, in seconds.</summary>
    private const float LookAheadTime = 0.3f;

    /// <summary>Sideways acceleration with which the vehicle is steered, in metres per second squared.</summary>
    private const float SideAcceleration = 80;

    /// <summary>Extra gravity, in metres per second squared. Without it, vehicles would fly over the obstacles on a slope.</summary>
    private const float ExtraGravity = 9;

    /// <summary>Vehicles slower than this, in metres per second, aren't steered.</summary>
    private const float MinSpeed = 4;

    /// <summary>
    /// A vehicle that loses more speed than this in one physics step, in metres per second, has hit something. Smaller losses come from its
    /// tyres and are undone.
    /// </summary>
    private const float CollisionLoss = 0.5f;

    /// <summary>How long the landing may take, in seconds. Speed lost during that time is given back.</summary>
    private const float LandingTime = 0.4f;

    /// <summary>How strongly the vehicle is turned upright.</summary>
    private const float RightingStrength = 70;

    private const float SpinDamping = 7;

    /// <summary>How far the finger can steer the vehicle away from the middle of the road, in metres.</summary>
    private const float SteeringRange = 3.6f;

    /// <summary>How far the vehicle moves to the side for each pixel that the finger moves, in metres.</summary>
    private const float MetresPerPixel = 0.022f;

    /// <summary>How strongly vehicles that roll backward are braked, in metres per second squared.</summary>
    private const float RollBackBraking = 25;

    /// <summary>Deceleration of slow vehicles on gravel, in metres per second squared.</summary>
    private const float SlowGravel = 1.5f;

    /// <summary>Z position at which the gravel on the road begins, in metres.</summary>
    public float gravelFrom;

    /// <summary>Z position at which the gravel on the road ends, in metres.</summary>
    public float gravelTo;

    /// <summary>Deceleration of vehicles on gravel, in metres per second squared.</summary>
    public float gravel;

    /// <summary>
    /// Gravel hardly brakes vehicles that are slower than this, in metres per second. They should roll on until the player lets go of the
    /// screen, which ends the run.
    /// </summary>
    public float slowBelow;

    /// <summary>The speed that the vehicle should have, in metres per second. Landing and tyres don't reduce it.</summary>
    private float _keptSpeed;

    /// <summary>Remaining time of the landing, in seconds.</summary>
    private float _landingLeft;

    /// <summary>How far the finger has steered the vehicle from the middle of the road, in metres.</summary>
    private float _lane;
    private float _finger;
    private bool _hasLanded;

    protected override void FrameStep()
    {
        var finger = CameraMirrorController.ScenePointer.X;
        if (PlayerInput.PointerHeld && !PlayerInput.PointerDown && NewCarCounterManager.Instance?.CarScript is { braking: true })
            _lane = Maths.Clamp(_lane + (finger - _finger) * MetresPerPixel, -SteeringRange, SteeringRange);
        _finger = finger;
    }

    protected override void PhysicsStep()
    {
        if (
            NewCarCounterManager.Instance?.CarScript is not { afterJump: true } vehicle
            || RacePath.Ins is not { } road
            || vehicle.Rigid.Kinematic
        )
            return;
        if (vehicle.Rigid.Velocity is { Z: <= 0 } back)
        {
            // Forget the earlier speed of a vehicle that has stopped or rolls backward. Otherwise the vehicle could get that speed back as
            // soon as something pushes it forward.
            _keptSpeed = 0;
            _landingLeft = 0;
            if (_hasLanded)
                vehicle.Rigid.Velocity = back with { Z = Maths.MoveTowards(back.Z, 0, RollBackBraking * Time.Delta) };
            return;
        }
        if (!vehicle.braking)
        {
            // Remember the speed of a flying vehicle, so that a hard landing doesn't reduce it.
            _keptSpeed = Math.Max(_keptSpeed, vehicle.Rigid.Velocity.Z);
            _landingLeft = LandingTime;
            StayAbove(road.wayPoints, vehicle.Rigid);
            return;
        }
        if (!_hasLanded)
        {
            _hasLanded = true;
            var place = vehicle.Rigid.Position;
            _lane = Maths.Clamp(place.X - MiddleAt(road.wayPoints, place.Z), -SteeringRange, SteeringRange);
        }
        _landingLeft -= Time.Delta;
        TurnUpright.Step(vehicle, RightingStrength, SpinDamping);
        TurnAhead(vehicle);
        var at = vehicle.Rigid.Position;
        var speed = vehicle.Rigid.Velocity;
        vehicle.Rigid.Velocity = speed = speed with
        {
            Z = Slow(speed.Z, at.Z > gravelFrom && at.Z < gravelTo ? GravelFor(speed.Z) : 0),
        };
        // Steer in the air, too: a vehicle that hops over a crest must not land beside the road.
        var wanted =
            speed.Z < MinSpeed
                ? speed.X
                : (MiddleAt(road.wayPoints, at.Z + speed.Z * LookAheadTime) + _lane - at.X) / LookAheadTime;
        vehicle.Rigid.Velocity = speed with { X = Maths.MoveTowards(speed.X, wanted, SideAcceleration * Time.Delta) };
    }

    /// <summary>Steers a flying vehicle so that it lands on the road.</summary>
    private static void StayAbove(List<Vector3> line, Body flier)
    {
        var at = flier.Position;
        var speed = flier.Velocity;
        if (at.Z < line[0].Z)
            return;
        var soon = at.X + speed.X * LookAheadTime - MiddleAt(line, at.Z + speed.Z * LookAheadTime);
        var wanted = speed.X + (Maths.Clamp(soon, -SteeringRange, SteeringRange) - soon) / LookAheadTime;
        flier.Velocity = new Vector3(
            Maths.MoveTowards(speed.X, wanted, SideAcceleration * Time.Delta),
            speed.Y - ExtraGravity * Time.Delta,
            speed.Z
        );
    }

    /// <summary>Turns a vehicle that landed at an angle into its direction of travel, so that it doesn't skid sideways.</summary>
    private static void TurnAhead(RearWheelDrive vehicle)
    {
        var ahead = vehicle.Transform.Forward;
        var velocity = vehicle.Rigid.Velocity;
        var spin = vehicle.Rigid.Spin;
        var angle = MathF.IEEERemainder(MathF.Atan2(velocity.X, velocity.Z) - MathF.Atan2(ahead.X, ahead.Z), MathF.Tau);
        if (velocity.Z > MinSpeed)
            vehicle.Rigid.Spin = spin with { Y = spin.Y + (angle * RightingStrength - spin.Y * SpinDamping) * Time.Delta };
    }

    private float GravelFor(float speed) => speed < slowBelow ? SlowGravel : gravel;

    /// <summary>Slows the vehicle at a fixed rate, whether it hops, rolls or skids. Only collisions cost more speed.</summary>
    private float Slow(float speed, float loss)
    {
        var kept = speed < _keptSpeed && (_landingLeft > 0 || _keptSpeed - speed < CollisionLoss) ? _keptSpeed : speed;
        return _keptSpeed = Math.Max(kept - loss * Time.Delta, 0);
    }

    private static float MiddleAt(List<Vector3> line, float z) => Maths.OnLine(CollectionsMarshal.AsSpan(line), z).X;
}
