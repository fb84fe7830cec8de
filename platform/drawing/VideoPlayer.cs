namespace Stage;

/// <summary>Plays a clip into a render texture in real time, also while the game stands still.</summary>
public sealed class VideoPlayer : Component
{
    /// <summary>At every end, looping or not.</summary>
    public event Action<VideoPlayer>? LoopPointReached;

    public VideoClip? Clip { get; set; }

    /// <summary>A plain local path, in place of a clip.</summary>
    public string? Path { get; set; }

    public RenderTexture? Target { get; set; }

    /// <summary>Off, or straight to the loudspeakers, whatever the listener's volume.</summary>
    public bool HasSound { get; set; }

    public bool PlayOnCreation { get; set; } = true;

    public bool Loop { get; set; }

    public bool IsPlaying { get; private set; }

    /// <summary>Readable before playing.</summary>
    public int Width => Clip?.Width ?? 0;

    public int Height => Clip?.Height ?? 0;

    public void Play()
    {
    }

    public void Stop()
    {
    }

    private void RoundEnded() => LoopPointReached?.Invoke(this);
}
