namespace Stage;

/// <summary>
/// Keeps the mix below full scale. It looks 3 ms ahead and turns the volume down smoothly before a loud moment, which then sounds
/// undistorted. Quieter sound passes unchanged.
/// </summary>
internal sealed class Limiter
{
    private const float Top = 0.95f;
    private const int Stride = 16;
    private const int Ahead = 9;

    /// <summary>
    /// After a loud moment, the volume rises again. Every 16 samples, it regains this fraction of what is missing. Most of it is back after
    /// 0.1 s.
    /// </summary>
    private const float Recovery = 0.006f;

    private readonly float[] _waiting = new float[Ahead * Stride * 2];
    private readonly float[] _needs = new float[Ahead + 1];
    private readonly float[] _floors = new float[Ahead];
    private int _turn;
    private float _floor;
    private float _gain;

    public Limiter() => Reset();

    /// <param name="block">Samples of the left and right channel in turn, in whole strides of 16 frames. The result is delayed by 3
    /// ms.</param>
    public void Process(Span<float> block)
    {
        for (; block.Length >= Stride * 2; block = block[(Stride * 2)..])
            ProcessStride(block[..(Stride * 2)]);
    }

    private void ProcessStride(Span<float> samples)
    {
        var peak = Top;
        foreach (var sample in samples)
            peak = Math.Max(peak, Math.Abs(sample));
        _needs[_turn % _needs.Length] = Top / peak;
        _floor += (1 - _floor) * Recovery;
        foreach (var need in _needs)
            _floor = Math.Min(_floor, need);
        _floors[_turn % _floors.Length] = _floor;
        var goal = 0f;
        foreach (var floor in _floors)
            goal += floor / _floors.Length;

        var waiting = _waiting.AsSpan(_turn % Ahead * Stride * 2, Stride * 2);
        var step = (goal - _gain) / Stride;
        for (var i = 0; i < samples.Length; i += 2)
        {
            _gain += step;
            (samples[i], waiting[i]) = (_gain * waiting[i], samples[i]);
            (samples[i + 1], waiting[i + 1]) = (_gain * waiting[i + 1], samples[i + 1]);
        }
        _gain = goal;
        _turn++;
    }

    public void Reset()
    {
        Array.Clear(_waiting);
        Array.Fill(_needs, 1);
        Array.Fill(_floors, 1);
        _turn = 0;
        _floor = _gain = 1;
    }
}
