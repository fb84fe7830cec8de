using System.Runtime.InteropServices;

namespace Game;

/// <summary>
/// A smooth curve through the given points. Progress along it runs from 0 at the first point to 1 at the last, proportional to distance.
/// Beyond both ends, the curve continues as a straight line. Create the curve when the level is built, because the calculation is slow.
/// </summary>
public sealed class HermitSpline
{
    private const float Fine = 0.001f;

    private readonly UniformSpline? uniformSpline;

    /// <summary>Creates an empty curve. Its <see cref="GetPoint"/> always returns the origin.</summary>
    public HermitSpline()
    {
    }

    /// <param name="source">If there are only two points, the last one is added again.</param>
    public HermitSpline(List<Vector3> source, float precision)
    {
        this.precision = precision;
        if (source.Count < 2)
            return;
        if (source.Count == 2)
            source.Add(source[1]);
        points = [source[0], .. source, source[^1]];
        uniformSpline = new UniformSpline(this, precision);
        length = GetLength(1 / precision);
        delta = length > 0 ? 1 / length : 0;
    }

    /// <summary>The control points: the original points, with both ends repeated.</summary>
    public List<Vector3> points { get; } = [];

    public float length { get; }

    public float precision { get; } = 1000;

    /// <summary>Change in progress per unit of length.</summary>
    public float delta { get; }

    public int ControlPointCount => points.Count;

    public Vector3 FirstPoint => points[0];

    public Vector3 LastPoint => points[^1];

    public Vector3 GetControlPoint(int index) => points[index];

    public HermitSpline GetReverse()
    {
        var source = points.GetRange(1, points.Count - 2);
        source.Reverse();
        return new HermitSpline(source, precision);
    }

    /// <param name="step">
    /// Length of the outermost section at each end, as a fraction of the curve. Beyond the end, the curve continues in the direction of
    /// this section.
    /// </param>
    public Vector3 GetPoint(float t, float step = Fine)
    {
        if (uniformSpline is null)
            return Vector3.Zero;
        if (t > 1)
            return Beyond(1, 1 - step, t - 1);
        return t < 0 ? Beyond(0, step, -t) : uniformSpline.GetPoint(t);

        Vector3 Beyond(float end, float inside, float direction)
        {
            var last = uniformSpline.GetPoint(end);
            return last + (last - uniformSpline.GetPoint(inside)) * (direction / step);
        }
    }

    public Vector3 GetPointBy(float distance) => GetPoint(distance * delta);

    public List<Vector3> GetPoints(float p, float delta, int counter)
    {
        var result = new List<Vector3>(counter);
        for (var i = 0; i < counter; i++)
            result.Add(GetPoint(p + i * delta));
        return result;
    }

    public List<Vector3> GetLefts(float p, float delta, int counter)
    {
        var result = new List<Vector3>(counter);
        for (var i = 0; i < counter; i++)
            result.Add(GetLeft(p + i * delta));
        return result;
    }

    public Vector3 GetForward(float t, float step = Fine)
    {
        var (from, to) = t - step < 0 ? (t, t + 2 * step) : (t - step, t + step);
        return Maths.Normalise(GetPoint(to) - GetPoint(from));
    }

    public Vector3 GetBackward(float t) => -GetForward(t);

    /// <summary>Direction to the right of the curve, always horizontal.</summary>
    public Vector3 GetRight(float t)
    {
        var forward = GetForward(t);
        return Maths.Normalise(new Vector3(forward.Z, 0, -forward.X));
    }

    public Vector3 GetLeft(float t) => -GetRight(t);

    public Vector3 GetUp(float t) => Vector3.Cross(Maths.Normalise(GetPoint(t + Fine) - GetPoint(t - Fine)), GetRight(t));

    public Vector3 GetDown(float t) => -GetUp(t);

    /// <summary>
    /// Finds the point of the curve that is nearest to a position. The number of points compared is 1024 times
    /// <paramref name="precision"/>.
    /// </summary>
    public Point FindClosest(Vector3 worldPoint, float precision)
    {
        var count = precision * 1024;
        var result = new Point();
        var best = float.PositiveInfinity;
        for (var i = 0; i <= count; i++)
        {
            var at = GetPoint(i / count);
            var distance = Vector3.DistanceSquared(at, worldPoint);
            if (distance >= best)
                continue;
            best = distance;
            result = new Point(at, i / count);
        }
        return result;
    }

    /// <summary>
    /// Finds the progress on the curve that is nearest to a position. Also searches the straight lines beyond both ends, each as
    /// long as the curve.
    /// </summary>
    public float FindProgress(Vector3 worldPoint, float precision)
    {
        var count = length * 2 * precision;
        if (!(count > 0))
            return 0;
        var result = 0f;
        var best = float.PositiveInfinity;
        for (var i = -count; i <= count; i++)
        {
            var distance = Vector3.DistanceSquared(GetPoint(2 * i / count), worldPoint);
            if (distance >= best)
                continue;
            best = distance;
            result = 2 * i / count;
        }
        return result;
    }

    /// <summary>
    /// Finds the progress on the curve that is nearest to a position. Searches the distance <paramref name="dist"/>, starting at
    /// <paramref name="progress"/>.
    /// </summary>
    /// <param name="eachDimension">Whether height differences count too.</param>
    /// <param name="precision">Number of sampled positions per unit of length.</param>
    public float FindProgress(Vector3 worldPoint, float progress, float dist, bool eachDimension, float precision)
    {
        var span = delta * dist;
        var step = delta / precision;
        if (!(span >= 0 && step > 0 && float.IsFinite(span)))
            return 0;
        var result = progress;
        var best = float.PositiveInfinity;
        for (var i = 0; i * step <= span; i++)
        {
            var offset = GetPoint(progress + i * step) - worldPoint;
            if (!eachDimension)
                offset.Y = 0;
            if (offset.LengthSquared() >= best)
                continue;
            best = offset.LengthSquared();
            result = progress + i * step;
        }
        return result;
    }

    public float FollowDistance(float p, float distance) => p + delta * distance;

    /// <summary>Measures the length of the curve in steps. Smaller steps are more precise.</summary>
    public float GetLength(float step)
    {
        var sum = 0.0;
        var last = GetNonUniformPoint(0);
        for (var i = 1; i * (double)step < 1; i++)
            sum += Advance(ref last, (float)(i * (double)step));
        return (float)sum;
    }

    public float GetLength(float start, float end, float step)
    {
        var sum = 0.0;
        var last = GetNonUniformPoint(start);
        for (var i = 1; start + i * (double)step <= end; i++)
            sum += Advance(ref last, (float)(start + i * (double)step));
        return (float)sum;
    }

    private float Advance(ref Vector3 last, float t)
    {
        var next = GetNonUniformPoint(t);
        var distance = Vector3.Distance(last, next);
        last = next;
        return distance;
    }

    /// <summary>
    /// Returns a point on the curve. Unlike with <see cref="GetPoint"/>, equal steps of t are longer where the control points are farther
    /// apart.
    /// </summary>
    public Vector3 GetNonUniformPoint(float t)
    {
        if (points.Count <= 3)
        {
            EngineLog.Error("not enough points");
            return Vector3.Zero;
        }
        return Along(CollectionsMarshal.AsSpan(points), t);
    }

    /// <summary>
    /// Returns the point at progress t (0 to 1) on a curve. The curve passes through all given points except the first and the last, which
    /// only influence its shape.
    /// </summary>
    internal static Vector3 Along(ReadOnlySpan<Vector3> points, float t)
    {
        var place = (points.Length - 3) * t;
        var i = Math.Clamp((int)MathF.Floor(place), 0, points.Length - 4);
        return Interpolate(points[i], points[i + 1], points[i + 2], points[i + 3], place - i);
    }

    /// <summary>Interpolates between b (u = 0) and c (u = 1). The neighbouring points a and d determine the shape of the curve.</summary>
    public static Vector3 Interpolate(Vector3 a, Vector3 b, Vector3 c, Vector3 d, float u) =>
        0.5f * (2 * b + (c - a) * u + (2 * a - 5 * b + 4 * c - d) * (u * u) + (-a + 3 * b - 3 * c + d) * (u * u * u));

    public static float CubicInterpolate(float y0, float y1, float y2, float y3, float mu)
    {
        var a = y3 - y2 - y0 + y1;
        return a * mu * mu * mu + (y0 - y1 - a) * mu * mu + (y2 - y0) * mu + y1;
    }
}
