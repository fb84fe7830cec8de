namespace GameContent;

/// <summary>
/// Chooses the side from which the camera shows a vehicle that has come to rest. The headlamps must be visible, and the camera should
/// swing as little as possible.
/// </summary>
internal sealed class FrontSide(Surroundings around)
{
    // Angles to try, in degrees from the nose to either side. From larger angles only the tail is visible.
    private static readonly float[] NoseAngles = [38, 26, 52, 66, 80, 94];

    /// <summary>
    /// To have the target in the background, the camera must stand at least this many degrees to the side of the vehicle's nose. From
    /// there, it sees both the lamps and a side of the vehicle.
    /// </summary>
    private const float MinWithTarget = 20;

    /// <summary>
    /// To have the target in the background, the camera may stand at most this many degrees to the side of the vehicle's nose.
    /// </summary>
    private const float MaxWithTarget = 62;

    /// <summary>Preferred angle between vehicle and target as seen from the camera, in degrees.</summary>
    private const float TargetAngle = 10;

    /// <summary>The camera looks for a better angle when the vehicle has turned by more than this, in degrees.</summary>
    private const float MaxTurned = 15;

    /// <summary>The camera looks for a better angle when the vehicle has moved by more than this, in metres.</summary>
    private const float MaxMoved = 3;

    private const float TurnRate = 4;

    /// <summary>
    /// On the result screen, and where a fence is in the way, the camera cuts to an angle that is farther away than this, in degrees. On
    /// the way there, it would pass close to the vehicle.
    /// </summary>
    private const float MaxSwing = 90;

    /// <summary>
    /// The camera chooses the angle with the lowest cost. Each degree that the camera has to move around the vehicle costs 1. Each degree
    /// between the camera and the vehicle's nose costs this much.
    /// </summary>
    private const float NoseCost = 2.5f;

    /// <summary>
    /// From one angle, the camera sees the target behind the vehicle. Each degree between the camera and this angle costs this much.
    /// </summary>
    private const float TargetCost = 0.5f;

    private float? _chosen;
    private float _current;
    private float _noseThen;
    private Vector3 _middleThen;

    /// <param name="seen">The camera's current angle around the vehicle, and the distance from the vehicle that it will have.</param>
    /// <param name="nose">Direction of the vehicle's nose, in degrees to the right of straight ahead.</param>
    /// <param name="pads">The soft wall that the vehicle has reached, if any.</param>
    public float Turn(OrbitShot seen, float nose, Vector3 middle, YieldingWall? pads)
    {
        if (_chosen is not { } kept)
        {
            _chosen = Choose(seen, nose, middle, pads);
            _current = seen.Turn;
        }
        else if (
            Math.Abs(Maths.DeltaAngle(nose, _noseThen)) > MaxTurned
            || Vector3.Distance(middle, _middleThen) > MaxMoved
            || !IsFree(seen with { Turn = kept }, middle, pads)
        )
            _chosen = Choose(seen with { Turn = _current }, nose, middle, pads);
        if (Math.Abs(_chosen.Value - _current) > MaxSwing && !(GameManager.inGameplay && CanSwingTo(_chosen.Value, seen, middle)))
            _current = _chosen.Value;
        return _current = Maths.Lerp(_current, _chosen.Value, TurnRate * Time.RealDelta);
    }

    /// <summary>Whether there is no fence halfway to this angle.</summary>
    private bool CanSwingTo(float turn, OrbitShot seen, Vector3 middle)
    {
        // Check half the distance, because the camera comes nearer beside a fence.
        var halfway = seen with { Turn = (_current + turn) / 2, Reach = seen.Reach / 2 };
        return Standpoints.IsOnCourse(middle + halfway.Shot.Position, middle);
    }

    private float Choose(OrbitShot seen, float nose, Vector3 middle, YieldingWall? pads)
    {
        _noseThen = nose;
        _middleThen = middle;
        // Seen from this angle, the target is behind the vehicle and a little to the right.
        var behind = 180 - TargetAngle + Standpoints.TurnToTarget(middle);
        if (
            Math.Abs(Maths.DeltaAngle(nose, behind)) is > MinWithTarget and < MaxWithTarget
            && IsFree(seen with { Turn = behind }, middle, pads)
        )
            return seen.Turn + Maths.DeltaAngle(seen.Turn, behind);
        var best = seen.Turn;
        var min = float.MaxValue;
        foreach (var angle in NoseAngles)
            for (var side = -1; side <= 1; side += 2)
            {
                var swing = Maths.DeltaAngle(seen.Turn, nose + side * angle);
                var cost = Math.Abs(swing) + angle * NoseCost + Math.Abs(Maths.DeltaAngle(behind, nose + side * angle)) * TargetCost;
                if (cost < min && IsFree(seen with { Turn = seen.Turn + swing }, middle, pads))
                {
                    best = seen.Turn + swing;
                    min = cost;
                }
            }
        return best;
    }

    private bool IsFree(OrbitShot seen, Vector3 middle, YieldingWall? pads)
    {
        var camera = middle + seen.Shot.Position with { Y = 1.2f };
        return Standpoints.IsOnCourse(camera, middle)
            && (pads.OrNone() is not { } wall || camera.Z < wall.FaceAt(camera.X) - Standpoints.PadRoom)
            && around.IsFree(middle + Vector3.UnitY, camera, openWalls: true);
    }
}
