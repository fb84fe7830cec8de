namespace GameContent;

/// <summary>
/// Which way the eye stands from a vehicle that has come to rest: before its lamps, and as near as that lets to where it stood.
/// </summary>
internal sealed class FrontSide(Surroundings around)
{
    // Degrees from the nose to either side. Farther round only the tail is seen.
    private static readonly float[] Ways = [38, 26, 52, 66, 80, 94];

    // Degrees from the nose between which the eye sees lamps and a side: there the picture with the target behind is taken.
    private const float Front = 20;
    private const float Side = 62;

    /// <summary>Degrees between the vehicle and the target.</summary>
    private const float Beside = 14;

    /// <summary>Degrees by which a vehicle may turn on before the eye follows.</summary>
    private const float Turned = 15;

    /// <summary>Metres that it may slide, or fall, before there may be a better view.</summary>
    private const float Moved = 3;

    private const float Rate = 4;

    /// <summary>Degrees farther to go that are better than one more away from the nose.</summary>
    private const float Worth = 2.5f;

    /// <summary>The same for one more away from the picture with the target behind.</summary>
    private const float Background = 0.5f;

    private float? _turn;
    private float _shown;
    private float _nose;
    private Vector3 _middle;

    /// <param name="seen">From where the eye stands now, and as far away as it will go.</param>
    /// <param name="nose">Where the vehicle looks, in degrees as the eye's.</param>
    /// <param name="pads">That the vehicle has come to.</param>
    public float Turn(Aspect seen, float nose, Vector3 middle, YieldingWall? pads)
    {
        if (_turn is not { } kept)
        {
            _turn = Choose(seen, nose, middle, pads);
            _shown = seen.Turn;
        }
        else if (
            Math.Abs(Maths.DeltaAngle(nose, _nose)) > Turned
            || Vector3.Distance(middle, _middle) > Moved
            || !IsFree(seen with { Turn = kept }, middle, pads)
        )
            _turn = Choose(seen with { Turn = _shown }, nose, middle, pads);
        return _shown = Maths.Lerp(_shown, _turn.Value, Rate * Time.RealDelta);
    }

    private float Choose(Aspect seen, float nose, Vector3 middle, YieldingWall? pads)
    {
        _nose = nose;
        _middle = middle;
        // There it has the target behind the vehicle, a little to the right.
        var behind = 180 - Beside + Standpoints.TurnToTarget(middle);
        if (Math.Abs(Maths.DeltaAngle(nose, behind)) is > Front and < Side && IsFree(seen with { Turn = behind }, middle, pads))
            return seen.Turn + Maths.DeltaAngle(seen.Turn, behind);
        var best = seen.Turn;
        var least = float.MaxValue;
        foreach (var way in Ways)
            for (var side = -1; side <= 1; side += 2)
            {
                var swing = Maths.DeltaAngle(seen.Turn, nose + side * way);
                var cost = Math.Abs(swing) + way * Worth + Math.Abs(Maths.DeltaAngle(behind, nose + side * way)) * Background;
                if (cost < least && IsFree(seen with { Turn = seen.Turn + swing }, middle, pads))
                {
                    best = seen.Turn + swing;
                    least = cost;
                }
            }
        return best;
    }

    private bool IsFree(Aspect seen, Vector3 middle, YieldingWall? pads)
    {
        var eye = middle + seen.Shot.Eye with { Y = 1.2f };
        return Standpoints.IsOnCourse(eye, middle)
            && (pads.OrNone() is not { } wall || eye.Z < wall.FaceAt(eye.X) - Standpoints.PadRoom)
            && around.IsFree(middle + Vector3.UnitY, eye, openWalls: true);
    }
}
