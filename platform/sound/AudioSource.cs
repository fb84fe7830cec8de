namespace Stage;

/// <summary>Plays one clip at a time. It never starts automatically.</summary>
public sealed class AudioSource : Component
{
    private const float MaxPan = 0.35f;

    private AudioClip? _clip;
    private Voice? _voice;
    private float _volume = 1;
    private float _pitch = 1;

    /// <summary>The clip to play. Setting another clip stops the source.</summary>
    public AudioClip? Clip
    {
        get => _clip;
        set
        {
            if (ReferenceEquals(_clip, value))
                return;
            Stop();
            _clip = value;
        }
    }

    public bool Loop { get; set; }

    /// <summary>A muted source continues silently.</summary>
    public bool Mute { get; set; }

    public float Volume
    {
        get => _volume;
        set => _volume = Maths.Clamp01(value);
    }

    /// <summary>Playback speed. A higher speed also raises the pitch.</summary>
    public float Pitch
    {
        get => _pitch;
        set => _pitch = Maths.Clamp(value, 0.01f, 8);
    }

    /// <summary>
    /// How much the position of the source matters. 0 ignores it, and 1 makes the loudness depend fully on the distance to the listener.
    /// </summary>
    public float SpatialBlend { get; set; }

    /// <summary>Distance to the listener up to which the volume is full.</summary>
    public float MinDistance { get; set; } = 1;

    /// <summary>Distance to the listener from which the source is silent.</summary>
    public float MaxDistance { get; set; } = 40;

    /// <summary>Whether the source ignores the listener volume.</summary>
    public bool Direct { get; set; }

    /// <summary>True from the call of Play, including a delay, until the clip ends. False while paused.</summary>
    public bool IsPlaying => _voice is { Ended: false, Wanted.Paused: false };

    /// <summary>Plays the clip from the beginning, even if it is already playing. A paused clip continues instead.</summary>
    public void Play()
    {
        if (_voice is { Ended: false, Wanted.Paused: true })
            _voice.Wanted.Paused = false;
        else
            Start(0);
    }

    /// <summary>Plays the clip after a delay in real time. Neither the pitch nor the time scale changes the delay.</summary>
    public void PlayDelayed(double seconds) => Start(seconds);

    public void Stop()
    {
        if (_voice is null)
            return;
        _voice.Wanted.Stopped = true;
        _voice.Source = null;
        _voice = null;
    }

    public void Pause()
    {
        _voice?.Wanted.Paused = true;
    }

    private void Start(double delay)
    {
        Stop();
        if (_clip == null || this == null || !Enabled || !Object.Active)
            return;
        _voice = Mixer.Start(this, _clip, delay);
        if (EventLines.On)
        {
            _voice.LoggedPitch = _pitch;
            EventLines.Write("sound.played", ("clip", _clip.Name), ("volume", Mute ? 0 : _volume), ("pitch", _pitch));
        }
    }

    /// <summary>Called when the mixer has played the clip to its end.</summary>
    internal void Forget(Voice voice)
    {
        if (ReferenceEquals(_voice, voice))
            _voice = null;
    }

    internal void Tell(Voice voice)
    {
        if (this == null || !Object.Active)
        {
            Stop();
            return;
        }
        var volume = Mute ? 0 : Direct ? _volume : _volume * Sound.ListenerVolume;
        var left = volume;
        var right = volume;
        if (SpatialBlend > 0)
        {
            var offset = Transform.Position - Sound.ListenerPosition;
            var distance = offset.Length();
            var far = MaxDistance > MinDistance
                ? Maths.Clamp01((distance - MinDistance) / (MaxDistance - MinDistance))
                : distance > MaxDistance ? 1 : 0;
            var blend = Maths.Clamp01(SpatialBlend);
            var side = Vector3.Dot(offset, Sound.ListenerRight) / Math.Max(1, distance) * MaxPan * blend;
            volume *= 1 - far * blend;
            left = volume * (1 - Math.Max(0, side));
            right = volume * (1 + Math.Min(0, side));
        }
        voice.Wanted.Left = left;
        voice.Wanted.Right = right;
        voice.Wanted.Pitch = _pitch;
        voice.Wanted.Loop = Loop;
        if (Loop && EventLines.On)
            LogPitch(voice);
    }

    /// <summary>
    /// Logs the pitch when it has changed clearly. Small changes are left out, because an engine changes its pitch in every frame.
    /// </summary>
    private void LogPitch(Voice voice)
    {
        var ratio = _pitch / voice.LoggedPitch;
        if (ratio is > 0.8f and < 1.25f)
            return;
        voice.LoggedPitch = _pitch;
        EventLines.Write("sound.pitch", ("clip", _clip!.Name), ("pitch", _pitch));
    }

    internal override void Left() => Stop();

    internal override void Removed() => Stop();

    internal override void CopySettings(Component original, CopyMap map)
    {
        base.CopySettings(original, map);
        var source = (AudioSource)original;
        _clip = source._clip;
        Loop = source.Loop;
        Mute = source.Mute;
        _volume = source._volume;
        _pitch = source._pitch;
        SpatialBlend = source.SpatialBlend;
        MinDistance = source.MinDistance;
        MaxDistance = source.MaxDistance;
        Direct = source.Direct;
    }
}
