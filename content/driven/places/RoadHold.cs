using System.Runtime.InteropServices;

namespace GameContent;

/// <summary>
/// Helps the steering of whoever comes down on a road: he stays on his wheels, and what he runs into does not push him off it.
/// </summary>
internal sealed class RoadHold : Component
{
    /// <summary>Seconds to the place that he steers for.</summary>
    private const float Foresight = 0.3f;

    /// <summary>To the side, in metres a second each second.</summary>
    private const float Push = 80;

    /// <summary>Metres a second each second, beside what everything falls by: nobody glides down a slope over what lies on it.</summary>
    private const float Weight = 9;

    private const float LeastSpeed = 4;

    /// <summary>Metres a second that are lost in a step by a collision, not by tyres.</summary>
    private const float Blow = 0.5f;

    /// <summary>Seconds that the first touch of the road may take.</summary>
    private const float Landing = 0.4f;

    // Radians a second each second, toward standing upright.
    private const float Righting = 70;
    private const float Calm = 7;

    /// <summary>Metres to each side of the road's middle that the finger leads him, and for its move by a pixel.</summary>
    private const float Lane = 3.6f;
    private const float LaneByPixel = 0.022f;

    /// <summary>Of whoever has spun around and rolls back, in metres a second each second.</summary>
    private const float Halt = 25;

    /// <summary>Metres a second that a slow car loses in gravel each second.</summary>
    private const float SlowGravel = 1.5f;

    /// <summary>Between them gravel lies on the road. It takes so many metres a second each second.</summary>
    public float gravelFrom, gravelTo, gravel;

    /// <summary>Below this speed, in metres a second, gravel hardly brakes: a held finger rolls on slowly.</summary>
    public float slow;

    private float _pace;
    private float _soft;
    private float _lane;
    private float _finger;
    private bool _hasLanded;

    protected override void FrameStep()
    {
        var finger = CameraMirrorController.ScenePointer.X;
        if (PlayerInput.PointerHeld && !PlayerInput.PointerDown && NewCarCounterManager.Instance?.CarScript is { braking: true })
            _lane = Maths.Clamp(_lane + (finger - _finger) * LaneByPixel, -Lane, Lane);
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
            // What he had is lost: the least push must not give it back to him.
            _pace = 0;
            _soft = 0;
            if (_hasLanded)
                vehicle.Rigid.Velocity = back with { Z = Maths.MoveTowards(back.Z, 0, Halt * Time.Delta) };
            return;
        }
        if (!vehicle.braking)
        {
            // Whoever flies to the end of the slope comes down hard, and is not to lose by it.
            _pace = Math.Max(_pace, vehicle.Rigid.Velocity.Z);
            _soft = Landing;
            StayAbove(road.wayPoints, vehicle.Rigid);
            return;
        }
        if (!_hasLanded)
        {
            _hasLanded = true;
            _lane = Maths.Clamp(vehicle.Rigid.Position.X - MiddleAt(road.wayPoints, vehicle.Rigid.Position.Z), -Lane, Lane);
        }
        _soft -= Time.Delta;
        ProudLanding.Right(vehicle, Righting, Calm);
        LookAhead(vehicle);
        var at = vehicle.Rigid.Position;
        var speed = vehicle.Rigid.Velocity;
        vehicle.Rigid.Velocity = speed = speed with
        {
            Z = Slow(speed.Z, at.Z > gravelFrom && at.Z < gravelTo ? GravelFor(speed.Z) : 0),
        };
        // Over a crest, too: who hops there while he steers is not to come down beside the road.
        var wanted = speed.Z < LeastSpeed ? speed.X : (MiddleAt(road.wayPoints, at.Z + speed.Z * Foresight) + _lane - at.X) / Foresight;
        vehicle.Rigid.Velocity = speed with { X = Maths.MoveTowards(speed.X, wanted, Push * Time.Delta) };
    }

    /// <summary>However far he has steered to the side: he comes down on the road.</summary>
    private static void StayAbove(List<Vector3> line, Body flier)
    {
        var at = flier.Position;
        var speed = flier.Velocity;
        if (at.Z < line[0].Z)
            return;
        var soon = at.X + speed.X * Foresight - MiddleAt(line, at.Z + speed.Z * Foresight);
        flier.Velocity = new Vector3(
            Maths.MoveTowards(speed.X, speed.X + (Maths.Clamp(soon, -Lane, Lane) - soon) / Foresight, Push * Time.Delta),
            speed.Y - Weight * Time.Delta,
            speed.Z
        );
    }

    /// <summary>Whoever came down aslant does not skid along the road sideways.</summary>
    private static void LookAhead(RearWheelDrive vehicle)
    {
        var ahead = vehicle.Transform.Forward;
        var way = vehicle.Rigid.Velocity;
        var spin = vehicle.Rigid.Spin;
        var aside = MathF.IEEERemainder(MathF.Atan2(way.X, way.Z) - MathF.Atan2(ahead.X, ahead.Z), MathF.Tau);
        if (way.Z > LeastSpeed)
            vehicle.Rigid.Spin = spin with { Y = spin.Y + (aside * Righting - spin.Y * Calm) * Time.Delta };
    }

    private float GravelFor(float speed) => speed < slow ? SlowGravel : gravel;

    /// <summary>Hopping, rolling or skidding, all lose the same. Only what they run into takes more.</summary>
    private float Slow(float speed, float loss)
    {
        var kept = speed < _pace && (_soft > 0 || _pace - speed < Blow) ? _pace : speed;
        return _pace = Math.Max(kept - loss * Time.Delta, 0);
    }

    private static float MiddleAt(List<Vector3> line, float z) => Maths.OnLine(CollectionsMarshal.AsSpan(line), z).X;
}
