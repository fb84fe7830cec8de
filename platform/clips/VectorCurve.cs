namespace Stage;

public sealed class VectorCurve(Curve x, Curve y, Curve z)
{
    public Curve X { get; } = x;

    public Curve Y { get; } = y;

    public Curve Z { get; } = z;

    /// <summary>
    /// Creates curves through the points. Smooth curves are level at each point. Otherwise, the points are connected by straight lines.
    /// </summary>
    public static VectorCurve Through(bool smooth, params ReadOnlySpan<(float Time, Vector3 Value)> points)
    {
        var x = new (float, float)[points.Length];
        var y = new (float, float)[points.Length];
        var z = new (float, float)[points.Length];
        for (var i = 0; i < points.Length; i++)
        {
            x[i] = (points[i].Time, points[i].Value.X);
            y[i] = (points[i].Time, points[i].Value.Y);
            z[i] = (points[i].Time, points[i].Value.Z);
        }
        return smooth
            ? new VectorCurve(Curve.Flat(x), Curve.Flat(y), Curve.Flat(z))
            : new VectorCurve(Curve.Lines(x), Curve.Lines(y), Curve.Lines(z));
    }

    public float LastTime => Math.Max(X.LastTime, Math.Max(Y.LastTime, Z.LastTime));

    public Vector3 At(float time) => new(X.At(time), Y.At(time), Z.At(time));
}
