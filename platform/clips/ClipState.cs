namespace Stage;

/// <summary>The playback state of one animation clip: its time, speed and weight. All of them can be changed at any time.</summary>
public sealed class ClipState
{
    internal int[] Targets = [];
    internal bool IsPlaying;
    internal bool Ended;
    internal float GoalWeight;
    internal float FadeSpeed;

    private float _time;

    internal ClipState(string name, AnimationClip clip)
    {
        Name = name;
        Clip = clip;
        Wrap = clip.Wrap;
    }

    public string Name { get; }

    public AnimationClip Clip { get; }

    /// <summary>Speed of the clip. It can be 0 or negative.</summary>
    public float Speed { get; set; } = 1;

    public float Weight { get; set; }

    public ClipWrap Wrap { get; set; }

    public float Length => Clip.Length;

    public float Time
    {
        get => _time;
        set
        {
            _time = value;
            Ended = false;
        }
    }

    public float NormalisedTime
    {
        get => Length > 0 ? _time / Length : 0;
        set => Time = value * Length;
    }

    /// <summary>Time from the start of the clip, in seconds, that determines the current pose.</summary>
    internal float PoseTime => Wrap == ClipWrap.Loop && Length > 0 ? Maths.Repeat(_time, Length) : Maths.Clamp(_time, 0, Length);

    /// <summary>
    /// Sets the speed relative to real time, so that slow motion does not affect the clip. Does nothing while game time stands still.
    /// </summary>
    public void SetSpeedInRealTime(float speed)
    {
        if (Stage.Time.Scale > 0)
            Speed = speed / Stage.Time.Scale;
    }

    internal void Halt()
    {
        IsPlaying = false;
        Weight = GoalWeight = 0;
        FadeSpeed = 0;
        Time = 0;
    }
}
