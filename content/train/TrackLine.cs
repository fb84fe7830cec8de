/*
 * Turns corners on the ground into a closed loop that answers for position, direction and side by
 * the distance travelled. The constructor samples a spline finely, measures it and stores points
 * at equal spacing, so that one division turns a distance into an index. At reads these points,
 * and DirectionAt, TurnAt, Beside and Ride build on it. SideOf goes the other way, from a place to
 * the track. Nothing changes after construction.
 */
namespace GameContent;

/// <summary>
/// The line of a closed railway track: a smooth curve through the given corners, stored as points about one metre apart.
/// </summary>
internal sealed class TrackLine
{
    /// <summary>Height of the rails' top above the ground, in metres.</summary>
    public const float RailTop = 0.62f;

    /// <summary>The curve between two corners is measured as this many straight steps.</summary>
    private const int StepsPerCorner = 64;

    private readonly Vector3[] _points;
    private readonly float _step;

    public TrackLine(params ReadOnlySpan<(float X, float Z)> corners)
    {
        var fine = new Vector3[corners.Length * StepsPerCorner];
        for (var i = 0; i < fine.Length; i++)
        {
            var at = i / StepsPerCorner;
            fine[i] = Between(
                Corner(corners, at - 1),
                Corner(corners, at),
                Corner(corners, at + 1),
                Corner(corners, at + 2),
                i % StepsPerCorner / (float)StepsPerCorner
            );
        }
        for (var i = 0; i < fine.Length; i++)
            Length += Vector3.Distance(fine[i], fine[(i + 1) % fine.Length]);
        // Dropping the fraction makes the spacing a little more than a metre: 410.6 metres give
        // 410 points about 1.0015 apart. The track has to be at least one metre long to have any
        // points.
        _points = new Vector3[(int)Length];
        _step = Length / _points.Length;
        var from = 0;
        var passed = 0f;
        // Here passed is the length of the curve before fine[from]. The targets only grow, so a
        // single walk along the curve serves all points.
        for (var i = 0; i < _points.Length; i++)
        {
            float part;
            while (passed + (part = Vector3.Distance(fine[from], fine[(from + 1) % fine.Length])) < i * _step && from + 1 < fine.Length)
            {
                passed += part;
                from++;
            }
            _points[i] = Vector3.Lerp(fine[from], fine[(from + 1) % fine.Length], (i * _step - passed) / part);
        }
    }

    public float Length { get; }

    private static Vector3 Corner(ReadOnlySpan<(float X, float Z)> corners, int index)
    {
        // Adding the count first keeps -1 valid, because % keeps the sign: with 8 corners, -1
        // gives 7 and 9 gives 1.
        var (x, z) = corners[(index + corners.Length) % corners.Length];
        return new Vector3(x, RailTop, z);
    }

    /// <summary>
    /// A Catmull-Rom spline: b at t = 0, c at t = 1. The outer corners a and d only shape the
    /// tangents, so neighbouring stretches join without a kink.
    /// </summary>
    private static Vector3 Between(Vector3 a, Vector3 b, Vector3 c, Vector3 d, float t) =>
        0.5f * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * (t * t) + (3 * (b - c) + d - a) * (t * t * t));

    public Vector3 At(float distance)
    {
        var place = Maths.Repeat(distance, Length) / _step;
        var index = (int)place;
        // The first % matters when rounding lifts place to the number of points; the second joins
        // the last point to the first.
        return Vector3.Lerp(_points[index % _points.Length], _points[(index + 1) % _points.Length], place - index);
    }

    /// <summary>
    /// Measured over 1.2 metres, which softens the small bends at the stored points.
    /// </summary>
    public Vector3 DirectionAt(float distance) => Maths.Normalise(At(distance + 0.6f) - At(distance - 0.6f));

    /// <summary>Direction of the track at the given distance along it, in degrees about the Y axis.</summary>
    public float TurnAt(float distance)
    {
        var direction = DirectionAt(distance);
        return MathF.Atan2(direction.X, direction.Z) * Maths.ToDegrees;
    }

    public Vector3 Beside(float distance, float right, float height = 0)
    {
        // The height replaces the line's own Y. For a track towards +Z, right is +X.
        var direction = DirectionAt(distance);
        return At(distance) with { Y = height } + new Vector3(direction.Z, 0, -direction.X) * right;
    }

    /// <summary>Sideways distance of a point from the track. Positive to the right of a train, negative to the left.</summary>
    public float SideOf(float x, float z)
    {
        var nearestSquared = float.MaxValue;
        var nearest = 0;
        // Measures to the nearest stored point, not to the line between points: a place 1 metre
        // aside, halfway between two points, gives about 1.12.
        for (var i = 0; i < _points.Length; i++)
        {
            var dx = _points[i].X - x;
            var dz = _points[i].Z - z;
            if (dx * dx + dz * dz is var squared && squared < nearestSquared)
            {
                nearestSquared = squared;
                nearest = i;
            }
        }
        var direction = _points[(nearest + 1) % _points.Length] - _points[nearest];
        return MathF.CopySign(MathF.Sqrt(nearestSquared), (x - _points[nearest].X) * direction.Z - (z - _points[nearest].Z) * direction.X);
    }

    /// <summary>Creates an animation that moves an object once around the track.</summary>
    public AnimationClip Ride(float speed)
    {
        const float stride = 2;
        var count = (int)(Length / stride);
        var keys = new CurveKey[4][];
        for (var i = 0; i < keys.Length; i++)
            keys[i] = new CurveKey[count + 1];
        var turn = TurnAt(0);
        for (var i = 0; i <= count; i++)
        {
            // The last key is at the full length, where At wraps to the start, so the loop closes.
            // The speed has to be positive for the times to rise.
            var distance = i * Length / count;
            var place = At(distance);
            var slope = DirectionAt(distance) * speed;
            // Degrees per second: the change of angle over two metres, halved, times metres per
            // second.
            var bend = Maths.DeltaAngle(TurnAt(distance - 1), TurnAt(distance + 1)) / 2 * speed;
            // Adds the shortest difference, so the angle runs on past 180 (179 to -179 becomes
            // 181) and the curve doesn't spin backwards.
            turn += Maths.DeltaAngle(turn, TurnAt(distance));
            var time = distance / speed;
            keys[0][i] = new CurveKey(time, place.X, slope.X, slope.X);
            keys[1][i] = new CurveKey(time, place.Y);
            keys[2][i] = new CurveKey(time, place.Z, slope.Z, slope.Z);
            keys[3][i] = new CurveKey(time, turn, bend, bend);
        }
        var clip = new AnimationClip("Anim", ClipWrap.Loop);
        var track = clip.Track("");
        track.Position = new VectorCurve(new Curve(keys[0]), new Curve(keys[1]), new Curve(keys[2]));
        track.Euler = new VectorCurve(Curve.Constant(0), new Curve(keys[3]), Curve.Constant(0));
        return clip;
    }
}
