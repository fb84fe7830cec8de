/*
 * Initialze walks the source spline once and stores samples in linearPoints, and GetPoint reads
 * only that array, so later changes to the source show only after Initialze runs again.
 */
namespace Game;

/// <summary>A curve through evenly spaced points of another curve. Equal steps of its parameter are therefore equally long.</summary>
public sealed class UniformSpline
{
    private const float FarPastEnd = 4;

    private readonly HermitSpline spline;
    private Vector3[] linearPoints = [];

    public UniformSpline(HermitSpline spline, float precision)
    {
        this.spline = spline;
        Initialze(precision);
    }

    public int ControlPointCount => spline.ControlPointCount;

    public void Initialze(float precision)
    {
        var step = 1 / (precision * 10.0);
        var spacing = spline.GetLength((float)step) / precision;
        var last = spline.GetNonUniformPoint(0);
        var samples = new List<Vector3>((int)precision + 4) { last, last };
        // The header has no increment because the inner loop advances i: each pass starts at the
        // point just stored, at distance 0, so it moves on by at least one step.
        for (var i = 0; i * step <= 1;)
        {
            var next = spline.GetNonUniformPoint((float)(i * step));
            // The search for the last sample may run past parameter 1. FarPastEnd ends it if no
            // point is far enough away.
            while (Vector3.Distance(last, next) <= spacing && i * step <= FarPastEnd)
                next = spline.GetNonUniformPoint((float)(++i * step));
            samples.Add(next);
            last = next;
        }
        samples.Add(last);
        linearPoints = [.. samples];
    }

    public Vector3 GetPoint(float t) => HermitSpline.Along(linearPoints, t);
}
