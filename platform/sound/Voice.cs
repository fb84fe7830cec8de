namespace Stage;

/// <summary>
/// A clip that the mixer is playing. The main thread writes the wanted settings, which take effect when they are handed over to the mixer.
/// </summary>
internal sealed class Voice
{
    private const int RampFrames = Mixer.Rate / 200;

    public AudioSource? Source;
    public VoiceSettings Wanted;
    public VoiceSettings Handed;
    public VoiceSettings Now;
    public bool Known;
    public float LoggedPitch;

    private Recording? _recording;
    private int _take;
    private int? _frames;
    private double _position;

    /// <summary>
    /// Whether the playback position of a looping clip may be greater than the clip's length. This is allowed while nobody can hear the
    /// clip.
    /// </summary>
    private bool _isBeyond;
    private float _blend;
    private long _wait;
    private bool _begun;
    private float _left, _right;
    private float _goalLeft, _goalRight;
    private int _rampLeft;
    private volatile bool _ended;

    public bool Ended => _ended;

    /// <summary>
    /// Length of the sound, in samples. It is only read when needed, because the sound must be generated for this, which takes long.
    /// </summary>
    private int Frames => _frames ??= _recording!.Frames;

    public void Begin(AudioSource source, AudioClip clip, double delay)
    {
        Source = source;
        Wanted = default;
        Handed = default;
        Now = default;
        Known = false;
        _recording = clip.Recording;
        _take = clip.NextTake();
        _frames = null;
        _position = 0;
        _isBeyond = false;
        _wait = (long)(Math.Max(0, delay) * Mixer.Rate);
        _begun = false;
        _rampLeft = 0;
        _ended = (Sound.IsHeard || !source.Loop) && Frames == 0;
    }

    /// <summary>Releases the clip and its source.</summary>
    public void Release()
    {
        Source = null;
        _recording = null;
    }

    /// <summary>Adds the sound to the block, or only advances if nobody can hear it. Returns false once the clip has ended.</summary>
    public bool Mix(Span<float> block, bool isHeard)
    {
        var still = Now.Stopped || Now.Paused;
        SetGoal(still ? 0 : Now.Left, still ? 0 : Now.Right);
        if (still && _rampLeft == 0)
            return !Now.Stopped;
        if (_isBeyond && !Now.Loop)
        {
            _position %= Frames;
            _isBeyond = false;
        }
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
        return (isHeard ? Add(block[(from * 2)..]) : Pass(block.Length / 2 - from)) && !(Now.Stopped && _rampLeft == 0);
    }

    public void End() => _ended = true;

    private void SetGoal(float left, float right)
    {
        if (!_begun)
        {
            _goalLeft = left;
            _goalRight = right;
            // A clip starts at full volume to keep its sharp beginning. A loop fades in, because it starts in the middle of a sound.
            (_left, _right) = Now.Loop ? (0, 0) : (left, right);
            _rampLeft = Now.Loop ? RampFrames : 0;
            return;
        }
        if (left == _goalLeft && right == _goalRight)
            return;
        _goalLeft = left;
        _goalRight = right;
        _rampLeft = Now.Stopped ? (int)(_recording!.Fade * Mixer.Rate) : RampFrames;
    }

    private bool Add(Span<float> block)
    {
        var recording = _recording!;
        var step = (double)Now.Pitch * recording.Rate / Mixer.Rate;
        var blend = BlendAt(recording.Pitches, Now.Pitch);
        if (!_begun)
            _blend = blend;
        _begun = true;
        var layered = recording.Pitches.Length > 0;
        var lower = layered ? LowerLoop(recording, blend) : _take;
        if (layered)
            blend = Maths.Clamp(blend, lower, lower + 1);
        var near = HeadOn(recording, lower, step);
        var far = layered ? HeadOn(recording, lower + 1, step) : default;
        // Fades between the two engine loops gradually within the block. Otherwise, the steps would be audible.
        var share = _blend - lower;
        var shareStep = (blend - _blend) / (block.Length / 2);
        _blend = blend;
        var frames = Frames;
        var left = _left;
        var right = _right;
        for (var i = 0; i + 1 < block.Length; i += 2)
        {
            if (_position >= frames && !Now.Loop)
                return false;
            if (_rampLeft > 0)
            {
                left += (_goalLeft - left) / _rampLeft;
                right += (_goalRight - right) / _rampLeft;
                _rampLeft--;
                if (_rampLeft == 0 && (Now.Stopped || Now.Paused))
                    break;
            }
            var heard = near.Next();
            if (layered)
            {
                var faster = far.Next();
                heard.Left += share * (faster.Left - heard.Left);
                heard.Right += share * (faster.Right - heard.Right);
                share += shareStep;
            }
            block[i] += left * heard.Left;
            block[i + 1] += right * heard.Right;
            _position += step;
        }
        _left = left;
        _right = right;
        if (Now.Loop && !layered)
            _position %= frames;
        return _position < frames || Now.Loop;
    }

    /// <summary>
    /// An engine sound has several loops, sorted by pitch, and mixes two neighbours at a time. Returns the index of the lower one. If the
    /// pitch jumps, the index changes by only one per block, because a loop that stops suddenly would click.
    /// </summary>
    private int LowerLoop(Recording recording, float blend)
    {
        var lower = blend < _blend ? (int)MathF.Ceiling(_blend) - 1 : (int)_blend;
        return Math.Min(lower, recording.Takes - 2);
    }

    /// <summary>Advances the playback position by the given number of samples, without any sound.</summary>
    private bool Pass(int frames)
    {
        var recording = _recording!;
        _blend = BlendAt(recording.Pitches, Now.Pitch);
        _begun = true;
        if (_rampLeft > 0)
        {
            var ramped = Math.Min(frames, _rampLeft);
            _left += (_goalLeft - _left) * ramped / _rampLeft;
            _right += (_goalRight - _right) * ramped / _rampLeft;
            _rampLeft -= ramped;
            if (_rampLeft == 0 && (Now.Stopped || Now.Paused))
                frames = ramped - 1;
        }
        _isBeyond = Now.Loop && recording.Pitches.Length == 0;
        _position += frames * ((double)Now.Pitch * recording.Rate / Mixer.Rate);
        return Now.Loop || _position < Frames;
    }

    private Playhead HeadOn(Recording recording, int take, double step) =>
        new(
            recording.Take(take),
            recording.Channels == 2,
            Now.Loop,
            _position,
            step,
            recording.Pitches.Length > 0 ? recording.Pitches[take] : 1
        );

    /// <summary>
    /// Position of a pitch among the loops of an engine, counted from 0: 1.5 is halfway between the second and the third loop.
    /// </summary>
    private static float BlendAt(float[] pitches, float pitch)
    {
        if (pitches.Length == 0 || pitch <= pitches[0])
            return 0;
        for (var i = 1; i < pitches.Length; i++)
            if (pitch < pitches[i])
                return i - 1 + MathF.Log(pitch / pitches[i - 1]) / MathF.Log(pitches[i] / pitches[i - 1]);
        return pitches.Length - 1;
    }
}
