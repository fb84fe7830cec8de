namespace Game;

public static class SplineUtility
{
    /// <summary>
    /// Creates a Bézier curve with these control points. The smoothness is the number of points on the curve for each control
    /// point.
    /// </summary>
    public static Vector3[] MakeSmoothCurve(Vector3[] arrayToSmooth, float smoothness)
    {
        var result = new Vector3[arrayToSmooth.Length * Maths.Round(Math.Max(smoothness, 1))];
        var rest = new Vector3[arrayToSmooth.Length];
        for (var i = 0; i < result.Length; i++)
        {
            var t = result.Length == 1 ? 0 : (float)i / (result.Length - 1);
            arrayToSmooth.CopyTo(rest, 0);
            for (var count = rest.Length - 1; count > 0; count--)
                for (var j = 0; j < count; j++)
                    rest[j] = (1 - t) * rest[j] + t * rest[j + 1];
            result[i] = rest[0];
        }
        return result;
    }
}
