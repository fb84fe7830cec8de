/*
 * Stores the hull's corners in body space as separate X, Y and Z arrays, so that the search for
 * the furthest corner can test several at once. Place fills these arrays and must run before any
 * query. SupportMap, the bounding box and Reach all rest on that one search, Furthest. The hull
 * needs at least one point.
 */
using Jitter2.LinearMath;

namespace Stage;

/// <summary>The convex hull of a mesh.</summary>
internal sealed class HullPart(Part part, Vector3[] hull) : ConvexPart(part)
{
    private readonly float[] _x = new float[Padded(hull.Length)];
    private readonly float[] _y = new float[Padded(hull.Length)];
    private readonly float[] _z = new float[Padded(hull.Length)];
    private float _thinness;
    private float _radius;

    /// <summary>
    /// Rounds up to whole vectors, so that the search needs no special case for leftovers. With 8
    /// floats per vector, 10 points take 16 slots.
    /// </summary>
    private static int Padded(int count) => (count + Vector<float>.Count - 1) / Vector<float>.Count * Vector<float>.Count;

    public override void Place(in Matrix4x4 matrix)
    {
        var min = new Vector3(float.MaxValue);
        var max = new Vector3(float.MinValue);
        var sum = Vector3.Zero;
        for (var i = 0; i < _x.Length; i++)
        {
            // Slots past the end repeat the last point. Zeros there would act as an extra corner
            // at the body's origin.
            var point = Vector3.Transform(hull[Math.Min(i, hull.Length - 1)], matrix);
            _x[i] = point.X;
            _y[i] = point.Y;
            _z[i] = point.Z;
            min = Vector3.Min(min, point);
            max = Vector3.Max(max, point);
            sum += point;
        }
        Center = sum / _x.Length;
        // Needs a second pass, because the distances are measured from the finished average.
        _radius = 0;
        for (var i = 0; i < _x.Length; i++)
            _radius = Math.Max(_radius, Vector3.Distance(Center, new Vector3(_x[i], _y[i], _z[i])));
        var size = (max - min) / 2;
        _thinness = Math.Min(size.X, Math.Min(size.Y, size.Z));
    }

    public override float Radius => _radius;

    public override float Thinness => _thinness;

    public override void SupportMap(in JVector direction, out JVector result)
    {
        var best = Furthest(direction);
        result = new JVector(_x[best], _y[best], _z[best]);
    }

    private int Furthest(in JVector direction)
    {
        var x = new Vector<float>(direction.X);
        var y = new Vector<float>(direction.Y);
        var z = new Vector<float>(direction.Z);
        var max = new Vector<float>(float.MinValue);
        var at = Vector<int>.Zero;
        var indices = Vector<int>.Indices;
        for (var i = 0; i < _x.Length; i += Vector<float>.Count)
        {
            var dot = new Vector<float>(_x, i) * x + new Vector<float>(_y, i) * y + new Vector<float>(_z, i) * z;
            // Strictly greater, so each lane keeps its earliest corner when several are equally
            // far.
            var further = Vector.GreaterThan(dot, max);
            max = Vector.ConditionalSelect(further, dot, max);
            at = Vector.ConditionalSelect(further, indices, at);
            indices += new Vector<int>(Vector<float>.Count);
        }
        var best = 0;
        // Picks the best lane, and the lowest index on a tie: if corners 5 and 2 are equally far,
        // 2 wins. The result therefore doesn't depend on the vector width, and a padding copy
        // never beats the corner it repeats.
        for (var i = 1; i < Vector<float>.Count; i++)
            if (max[i] > max[best] || max[i] == max[best] && at[i] < at[best])
                best = i;
        return at[best];
    }

    public override void CalculateBoundingBox(in JQuaternion orientation, in JVector position, out JBoundingBox box)
    {
        // Turns the world axes into body space instead of turning every corner into world space.
        // The dot products are then world offsets from the body's position.
        Span<JVector> axes =
        [
            JVector.ConjugatedTransform(JVector.UnitX, orientation),
            JVector.ConjugatedTransform(JVector.UnitY, orientation),
            JVector.ConjugatedTransform(JVector.UnitZ, orientation),
        ];
        Span<float> min = stackalloc float[3];
        Span<float> max = stackalloc float[3];
        for (var i = 0; i < 3; i++)
        {
            SupportMap(axes[i], out var far);
            max[i] = JVector.Dot(far, axes[i]);
            SupportMap(-axes[i], out far);
            min[i] = JVector.Dot(far, axes[i]);
        }
        box = new JBoundingBox(position + new JVector(min[0], min[1], min[2]), position + new JVector(max[0], max[1], max[2]));
    }

    protected override float Reach(in JVector direction)
    {
        // Corners are relative to the body's centre of mass, so Center is subtracted first.
        SupportMap(direction, out var far);
        return Math.Abs(JVector.Dot(far - Center, direction));
    }
}
