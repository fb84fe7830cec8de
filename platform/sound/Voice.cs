namespace Stage;

/// <summary>One clip on its way through the mixer. The main thread writes what it wants, the mixer reads what was handed over.</summary>
internal sealed class Voice
{
    private const int RampFrames = Mixer.Rate / 200;

    public AudioSource? Source;
    public VoiceSettings Wanted;
    public VoiceSettings Handed;
    public VoiceSettings Now;
    public bool Known;
    public float LoggedPitch;

    private float[] _samples = [];
    private int _frames;
    private bool _stereo;
    private double _ratio;
    private double _position;
    private long _wait;
    private bool _begun;
    private float _left, _right;
    private float _goalLeft, _goalRight;
    private int _rampLeft;
    private volatile bool _ended;

    public bool Ended => _ended;

    public void Begin(AudioSource source, AudioClip clip, double delay)
    {
        Source = source;
        Wanted = default;
        Handed = default;
        Now = default;
        Known = false;
        _samples = clip.Samples;
        _frames = clip.Frames;
        _stereo = clip.Channels == 2;
        _ratio = (double)clip.Rate / Mixer.Rate;
        _position = 0;
        _wait = (long)(Math.Max(0, delay) * Mixer.Rate);
        _begun = false;
        _rampLeft = 0;
        _ended = _frames == 0;
    }

    /// <summary>Lets go of the clip and its source.</summary>
    public void Release()
    {
        Source = null;
        _samples = [];
    }

    /// <summary>Adds its part of the block. False once there is nothing more to come.</summary>
    public bool Mix(Span<float> block)
    {
        var still = Now.Stopped || Now.Paused;
        SetGoal(still ? 0 : Now.Left, still ? 0 : Now.Right);
        if (still && _rampLeft == 0)
            return !Now.Stopped;
        var from = 0;
        if (_wait > 0)
        {
            if (still)
                return !Now.Stopped;
            from = (int)Math.Min(_wait, block.Length / 2);
            _wait -= from;
            if (_wait > 0)
                return true;
        }
        _begun = true;
        return Add(block[(from * 2)..]) && !(Now.Stopped && _rampLeft == 0);
    }

    public void End() => _ended = true;

    private void SetGoal(float left, float right)
    {
        if (!_begun)
        {
            // The clip's own start is the attack.
            (_left, _right) = (_goalLeft, _goalRight) = (left, right);
            return;
        }
        if (left == _goalLeft && right == _goalRight)
            return;
        (_goalLeft, _goalRight) = (left, right);
        _rampLeft = RampFrames;
    }

    private bool Add(Span<float> block)
    {
        var step = Now.Pitch * _ratio;
        var samples = _samples;
        var frames = _frames;
        var position = _position;
        var (left, right) = (_left, _right);
        for (var i = 0; i + 1 < block.Length; i += 2)
        {
            if (position >= frames)
            {
                if (!Now.Loop)
                {
                    _position = position;
                    return false;
                }
                position %= frames;
            }
            if (_rampLeft > 0)
            {
                left += (_goalLeft - left) / _rampLeft;
                right += (_goalRight - right) / _rampLeft;
                _rampLeft--;
                if (_rampLeft == 0 && (Now.Stopped || Now.Paused))
                    break;
            }
            var at = (int)position;
            var part = (float)(position - at);
            var next = at + 1;
            if (next == frames)
                next = Now.Loop ? 0 : at;
            if (_stereo)
            {
                block[i] += left * (samples[at * 2] + part * (samples[next * 2] - samples[at * 2]));
                block[i + 1] += right * (samples[at * 2 + 1] + part * (samples[next * 2 + 1] - samples[at * 2 + 1]));
            }
            else
            {
                var value = samples[at] + part * (samples[next] - samples[at]);
                block[i] += left * value;
                block[i + 1] += right * value;
            }
            position += step;
        }
        (_left, _right) = (left, right);
        _position = position;
        return position < frames || Now.Loop;
    }
}
