/*
 * Evaluates a value over time from keys that must stay sorted by time. At first maps the time into
 * the keys' range as Before and After demand, then finds the surrounding pair by binary search,
 * and Between computes a cubic Bézier segment from their values, slopes and weights. Solve is
 * needed only if a key has an explicit weight. The factory methods differ just in the slopes they
 * give the keys.
 */
namespace Stage;

/// <summary>A smooth curve through given points, for values that change over time.</summary>
public sealed class Curve : ICopied
{
    private CurveKey[] _keys;

    public Curve(params CurveKey[] keys)
    {
        // The passed array is kept and sorted in place, so later changes to it by the caller also
        // change the curve.
        _keys = keys;
        Array.Sort(_keys, static (a, b) => a.Time.CompareTo(b.Time));
    }

    public CurveEnd Before { get; set; }

    public CurveEnd After { get; set; }

    /// <summary>Sets how the curve continues before its first and after its last point.</summary>
    public CurveEnd Ends
    {
        set => Before = After = value;
    }

    public int Count => _keys.Length;

    public CurveKey this[int index]
    {
        get => _keys[index];
        // Nothing is sorted here, so the new key's time must stay between those of its neighbours,
        // or the search in At fails.
        set => _keys[index] = value;
    }

    public float LastTime => _keys.Length == 0 ? 0 : _keys[^1].Time;

    public static Curve Constant(float value) => new(new CurveKey(0, value));

    public static Curve Line(float fromTime, float fromValue, float toTime, float toValue)
    {
        var slope = toTime == fromTime ? 0 : (toValue - fromValue) / (toTime - fromTime);
        return new Curve(new CurveKey(fromTime, fromValue, slope, slope), new CurveKey(toTime, toValue, slope, slope));
    }

    /// <summary>
    /// The keys' slopes default to 0, so the curve is flat at both ends: from 0 to 1, a quarter of
    /// the time gives 0.15625.
    /// </summary>
    public static Curve EaseInOut(float fromTime, float fromValue, float toTime, float toValue) =>
        new(new CurveKey(fromTime, fromValue), new CurveKey(toTime, toValue));

    /// <summary>Creates a smooth curve that is flat at each of the points.</summary>
    public static Curve Flat(params (float Time, float Value)[] points) =>
        new(Array.ConvertAll(points, static p => new CurveKey(p.Time, p.Value)));

    /// <summary>Creates a curve of straight lines from point to point.</summary>
    public static Curve Lines(params (float Time, float Value)[] points)
    {
        var keys = new CurveKey[points.Length];
        // The slopes are taken before the constructor sorts, so the points must be given in order
        // of time. Points (0, 0), (2, 4), (3, 4) give the middle key slope 2 before it and 0 after
        // it.
        for (var i = 0; i < keys.Length; i++)
            keys[i] = new CurveKey(points[i].Time, points[i].Value, Slope(i - 1), Slope(i));
        return new Curve(keys);

        float Slope(int i) => i < 0 || i + 1 >= points.Length || points[i + 1].Time == points[i].Time
            ? 0
            : (points[i + 1].Value - points[i].Value) / (points[i + 1].Time - points[i].Time);
    }

    public void Add(CurveKey key)
    {
        // A key goes behind existing ones with the same time, which keeps the order without a new
        // sort.
        var at = Array.FindIndex(_keys, k => k.Time > key.Time);
        if (at < 0)
            at = _keys.Length;
        _keys = [.. _keys[..at], key, .. _keys[at..]];
    }

    public void SetLastValue(float value)
    {
        if (_keys.Length > 0)
            _keys[^1] = _keys[^1] with { Value = value };
    }

    /// <summary>Makes the curve smooth at the point with this index, with the slope between its neighbours.</summary>
    public void Smooth(int index)
    {
        if (index < 0 || index >= _keys.Length || _keys.Length < 2)
            return;
        // At either end, the key itself replaces the missing neighbour, so the slope is that of
        // the only adjoining segment.
        var a = _keys[Math.Max(0, index - 1)];
        var b = _keys[Math.Min(_keys.Length - 1, index + 1)];
        var slope = b.Time == a.Time ? 0 : (b.Value - a.Value) / (b.Time - a.Time);
        _keys[index] = _keys[index] with { InTangent = slope, OutTangent = slope };
    }

    public float At(float time)
    {
        var keys = _keys;
        if (keys.Length == 0)
            return 0;
        if (keys.Length == 1)
            return keys[0].Value;
        time = Wrap(time);
        if (time <= keys[0].Time)
            return keys[0].Value;
        if (time >= keys[^1].Time)
            return keys[^1].Value;
        // The returns above ensure that the time is at or after key low and before key high. The
        // loop keeps this true, so the final segment has a length above zero, even if keys share a
        // time.
        var low = 0;
        var high = keys.Length - 1;
        while (high - low > 1)
        {
            var middle = (low + high) / 2;
            if (keys[middle].Time <= time)
                low = middle;
            else
                high = middle;
        }
        return Between(keys[low], keys[high], time);
    }

    private float Wrap(float time)
    {
        var first = _keys[0].Time;
        var length = _keys[^1].Time - first;
        // Times within the keys count as Hold and pass unchanged. With keys from 1 to 3, time 3.5
        // becomes 1.5 for Repeat and 2.5 for PingPong.
        var end = time < first ? Before : time > _keys[^1].Time ? After : CurveEnd.Hold;
        if (end == CurveEnd.Hold || length <= 0)
            return time;
        return first + (end == CurveEnd.Repeat ? Maths.Repeat(time - first, length) : Maths.PingPong(time - first, length));
    }

    private static float Between(in CurveKey a, in CurveKey b, float time)
    {
        var length = b.Time - a.Time;
        // With an infinite slope, the curve keeps its value until the next point.
        if (float.IsInfinity(a.OutTangent) || float.IsInfinity(b.InTangent))
            return a.Value;
        var s = (time - a.Time) / length;
        var w0 = a.OutWeight ?? 1f / 3;
        var w1 = b.InWeight ?? 1f / 3;
        // With both weights at one third, the Bézier's time runs evenly with its parameter, so s
        // is already right. Other weights bend it, and s must be solved for.
        if (a.OutWeight is not null || b.InWeight is not null)
            s = Solve(s, w0, 1 - w1);
        // The inner control points lie on the tangents, at a distance of weight times length from
        // their keys.
        var p1 = a.Value + w0 * length * a.OutTangent;
        var p2 = b.Value - w1 * length * b.InTangent;
        var r = 1 - s;
        return r * r * r * a.Value + 3 * r * r * s * p1 + 3 * r * s * s * p2 + s * s * s * b.Value;
    }

    /// <summary>Finds the parameter of a Bézier curve, from 0 to 1, for the given time.</summary>
    private static float Solve(float time, float x1, float x2)
    {
        // Uses Newton's method within a shrinking bracket. This relies on time rising with s, as
        // it does for weights from 0 to 1.
        double low = 0, high = 1, s = time;
        for (var i = 0; i < 40; i++)
        {
            var r = 1 - s;
            var x = 3 * r * r * s * x1 + 3 * r * s * s * x2 + s * s * s;
            var error = x - time;
            if (Math.Abs(error) < 1e-7)
                break;
            if (error > 0)
                high = s;
            else
                low = s;
            var slope = 3 * r * r * x1 + 6 * r * s * (x2 - x1) + 3 * s * s * (1 - x2);
            // On a nearly flat slope, -1 lies outside the bracket and so forces a halving step
            // instead of a huge jump.
            var next = slope > 1e-6 ? s - error / slope : -1;
            s = next > low && next < high ? next : (low + high) / 2;
        }
        return (float)s;
    }

    /// <summary>
    /// The key array is duplicated, so setting a key in one curve leaves the other alone.
    /// </summary>
    object ICopied.CopyFor(CopyMap map) => new Curve([.. _keys]) { Before = Before, After = After };
}
