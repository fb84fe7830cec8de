namespace Stage;

/// <summary>Reads samples at any speed, interpolating between neighbouring ones.</summary>
internal struct Playhead
{
    private readonly float[] _samples;
    private readonly int _frames;
    private readonly bool _stereo;
    private readonly bool _loops;
    private readonly double _step;
    private double _position;

    /// <param name="pitch">The recording's own pitch. A sound at this pitch plays at the recording's original speed.</param>
    public Playhead(float[] samples, bool stereo, bool loops, double position, double step, double pitch)
    {
        _samples = samples;
        _frames = stereo ? samples.Length / 2 : samples.Length;
        _stereo = stereo;
        _loops = loops;
        _position = position / pitch;
        if (loops)
            _position %= _frames;
        _step = step / pitch;
    }

    /// <summary>Returns the next sample of the left and right channel.</summary>
    public (float Left, float Right) Next()
    {
        if (_position >= _frames)
        {
            if (!_loops)
                return default;
            _position %= _frames;
        }
        var at = (int)_position;
        var part = (float)(_position - at);
        var next = at + 1;
        if (next == _frames)
            next = _loops ? 0 : at;
        _position += _step;
        if (_stereo)
            return (Between(at * 2, next * 2, part), Between(at * 2 + 1, next * 2 + 1, part));
        var both = Between(at, next, part);
        return (both, both);
    }

    private readonly float Between(int at, int next, float part) => _samples[at] + part * (_samples[next] - _samples[at]);
}
