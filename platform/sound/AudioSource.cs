namespace Stage;

/// <summary>Plays one clip at a time. Nothing plays by itself.</summary>
public sealed class AudioSource : Component
{
    public AudioClip? Clip { get; set; }

    public bool Loop { get; set; }

    /// <summary>A muted source runs on.</summary>
    public bool Mute { get; set; }

    public float Volume { get; set; } = 1;

    /// <summary>Speed and pitch in one.</summary>
    public float Pitch { get; set; } = 1;

    /// <summary>0 plays everywhere alike, 1 by the distance to the listener.</summary>
    public float SpatialBlend { get; set; }

    public float MinDistance { get; set; } = 1;

    public float MaxDistance { get; set; } = 40;

    /// <summary>Heard whatever the listener volume is.</summary>
    public bool Direct { get; set; }

    /// <summary>From the call on, a delay included, to the clip's end; false while paused.</summary>
    public bool IsPlaying => false;

    /// <summary>From the start, also when playing; a paused source goes on.</summary>
    public void Play()
    {
    }

    public void PlayDelayed(double seconds)
    {
    }

    public void Stop()
    {
    }

    public void Pause()
    {
    }
}
