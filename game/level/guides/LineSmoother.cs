/*
 * Fits one curve per axis through the points, with the point index as the curve parameter, then
 * samples the three curves at the same parameter between neighbours. The given points themselves
 * are copied, not sampled, so they stay exact.
 */
namespace Game;

public static class LineSmoother
{
    /// <summary>
    /// Returns points on a smooth curve through the given points. Neighbouring points are about one segment size apart.
    /// </summary>
    public static Vector3[] SmoothLine(Vector3[] points, float segmentSize)
    {
        var x = Through(points, 0);
        var y = Through(points, 1);
        var z = Through(points, 2);
        var result = new List<Vector3>();
        for (var i = 0; i < points.Length; i++)
        {
            result.Add(points[i]);
            if (i + 1 == points.Length)
                break;
            // Rounds down, so gaps are seldom shorter than asked: a distance of 1 with size 0.3
            // gives 3, which adds points at i + 1/3 and i + 2/3. A size of zero or less adds none.
            var count = segmentSize > 0 ? (int)(Vector3.Distance(points[i], points[i + 1]) / segmentSize) : 0;
            for (var k = 1; k < count; k++)
            {
                var t = i + (float)k / count;
                result.Add(new Vector3(x.At(t), y.At(t), z.At(t)));
            }
        }
        return [.. result];
    }

    private static Curve Through(Vector3[] points, int axis)
    {
        var keys = new CurveKey[points.Length];
        for (var i = 0; i < keys.Length; i++)
            keys[i] = new CurveKey(i, points[i][axis]);
        var curve = new Curve(keys);
        for (var i = 0; i < keys.Length; i++)
            curve.Smooth(i);
        return curve;
    }
}
