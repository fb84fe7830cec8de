namespace Stage;

/// <summary>A value that changes over time during a sound: a pitch, a level or the centre frequency of a filter.</summary>
public readonly struct Motion
{
    private readonly float _value;
    private readonly Func<float, float>? _at;

    private Motion(float value) => _value = value;

    public Motion(Func<float, float> at)
    {
        _value = 0;
        _at = at;
    }

    public static implicit operator Motion(float value) => new(value);

    public float At(float seconds) => _at is null ? _value : _at(seconds);

    internal bool IsSteady => _at is null;

    /// <summary>Changes exponentially from one value to another, which sounds like an even change of pitch.</summary>
    public static Motion Glide(float from, float to, float seconds) =>
        new(t => from * MathF.Pow(to / from, Math.Min(1, t / seconds)));

    /// <summary>Changes linearly from point to point.</summary>
    public static Motion Line(params (float Time, float Value)[] points) => new(Curve.Lines(points).At);

    /// <summary>Rises quickly and then fades to silence within the given time.</summary>
    public static Motion Hit(float seconds, float level = 1, float attack = 0.001f) =>
        new(t =>
            t >= seconds ? 0 : level * Math.Min(1, t / attack) * MathF.Exp(-5 * t / seconds) * Math.Min(1, (seconds - t) / seconds * 4)
        );

    /// <summary>Fades in and out, with its maximum at the given time.</summary>
    public static Motion Swell(float seconds, float top, float level = 1) =>
        new(t =>
        {
            var x = t < top ? t / top : (seconds - t) / (seconds - top);
            x = Maths.Clamp01(x);
            return level * x * x * (3 - 2 * x);
        });

    /// <summary>Oscillates around a value. Loops need a whole number of oscillations to be seamless.</summary>
    public static Motion Wobble(float middle, float depth, float perSecond, float phase = 0) =>
        new(t => middle + depth * MathF.Sin(MathF.Tau * (perSecond * t + phase)));

    public static Motion operator *(Motion a, Motion b)
    {
        if (a.IsSteady && b.IsSteady)
            return a._value * b._value;
        return new Motion(t => a.At(t) * b.At(t));
    }
}
