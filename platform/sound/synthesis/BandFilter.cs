namespace Stage;

/// <summary>A two-pole band-pass filter that stays stable while its centre frequency changes.</summary>
internal struct BandFilter
{
    private float _a1, _a2, _a3, _k;
    private float _s1, _s2;

    public void Tune(float frequency, float sharpness)
    {
        var g = MathF.Tan(MathF.PI * Math.Clamp(frequency, 10, Mixer.Rate * 0.45f) / Mixer.Rate);
        _k = 1 / sharpness;
        _a1 = 1 / (1 + g * (g + _k));
        _a2 = g * _a1;
        _a3 = g * _a2;
    }

    private void Next(float input, out float band, out float low)
    {
        var v3 = input - _s2;
        band = _a1 * _s1 + _a2 * v3;
        low = _s2 + _a2 * _s1 + _a3 * v3;
        _s1 = 2 * band - _s1;
        _s2 = 2 * low - _s2;
    }

    public float Low(float input)
    {
        Next(input, out _, out var low);
        return low;
    }

    /// <summary>The filtered signal. In the middle of the band it is as loud as the input, however narrow the band is.</summary>
    public float Band(float input)
    {
        Next(input, out var band, out _);
        return band * _k;
    }

    public float High(float input)
    {
        Next(input, out var band, out var low);
        return input - _k * band - low;
    }
}
