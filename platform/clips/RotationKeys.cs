/*
 * Interpolates between rotation keys, which must be in ascending order of time because At finds
 * the surrounding pair by binary search.
 */
namespace Stage;

/// <summary>Rotations over time, each way the shorter one.</summary>
public sealed class RotationKeys(params (float Time, Quaternion Value)[] keys)
{
    public float LastTime => keys.Length == 0 ? 0 : keys[^1].Time;

    public Quaternion At(float time)
    {
        if (keys.Length == 0)
            return Quaternion.Identity;
        if (time <= keys[0].Time)
            return keys[0].Value;
        if (time >= keys[^1].Time)
            return keys[^1].Value;
        var low = 0;
        var high = keys.Length - 1;
        // Keeps the time at or after the low key and before the high key. For keys at 0, 1, 2 and
        // 4 and time 3, low goes to 1, then 2, and the fraction is (3 - 2) / (4 - 2) = 0.5.
        while (high - low > 1)
        {
            var middle = (low + high) / 2;
            if (keys[middle].Time <= time)
                low = middle;
            else
                high = middle;
        }
        var (start, from) = keys[low];
        var (end, to) = keys[high];
        return Quaternion.Slerp(from, to, end == start ? 1 : (time - start) / (end - start));
    }
}
