/*
 * Keeps colour keys sorted by time and blends linearly between the two around the requested time.
 * Times outside the keys take the nearest end's colour. A gradient without keys is white.
 */
namespace Stage;

/// <summary>A colour gradient over the range from 0 to 1.</summary>
public sealed class ColorGradient : ICopied
{
    private readonly (float Time, Color Color)[] _keys;

    public ColorGradient(params (float Time, Color Color)[] keys)
    {
        // The array is kept and sorted in place, not copied.
        _keys = keys;
        Array.Sort(_keys, static (a, b) => a.Time.CompareTo(b.Time));
    }

    /// <summary>Creates a gradient of evenly spaced colours.</summary>
    public static ColorGradient Even(params Color[] colors)
    {
        var keys = new (float, Color)[colors.Length];
        // Three colours get the times 0, 0.5 and 1; a single one avoids dividing by zero.
        for (var i = 0; i < keys.Length; i++)
            keys[i] = (colors.Length == 1 ? 0 : i / (colors.Length - 1f), colors[i]);
        return new ColorGradient(keys);
    }

    public Color At(float time)
    {
        if (_keys.Length == 0)
            return Color.White;
        // From here on, the time lies after the first key, so index i - 1 is valid.
        if (time <= _keys[0].Time)
            return _keys[0].Color;
        for (var i = 1; i < _keys.Length; i++)
        {
            if (time > _keys[i].Time)
                continue;
            var length = _keys[i].Time - _keys[i - 1].Time;
            return Color.Lerp(_keys[i - 1].Color, _keys[i].Color, length <= 0 ? 1 : (time - _keys[i - 1].Time) / length);
        }
        return _keys[^1].Color;
    }

    object ICopied.CopyFor(CopyMap map) => new ColorGradient([.. _keys]);
}
