namespace Game;

/// <summary>One sound of a scene object; its source is made by the first play and kept.</summary>
public sealed class AudioEntity
{
    public AudioClip? clip;
    public AudioSource? audioSource;
    public float delay;
    public bool loop;
    public bool sfx3d;

    /// <summary>A pitch of 0 or less and a negative volume keep the source's own.</summary>
    public void Play(SceneObject parent, float pitch, float volume)
    {
        if (!SfxManager.AudioEnabled)
            return;
        if (audioSource == null)
            audioSource = MakeSource(parent);
        if (pitch > 0)
            audioSource.Pitch = pitch;
        if (volume >= 0)
            audioSource.Volume = volume;
        audioSource.PlayDelayed(delay);
    }

    /// <summary>On an object of its own.</summary>
    public void Play()
    {
        if (!SfxManager.AudioEnabled)
            return;
        if (audioSource == null)
            audioSource = MakeSource(new SceneObject("audio tmp"));
        audioSource.PlayDelayed(delay);
    }

    public void Stop() => audioSource.OrNone()?.Stop();

    private AudioSource MakeSource(SceneObject parent)
    {
        var source = parent.Add<AudioSource>();
        source.Clip = clip;
        source.Loop = loop;
        if (sfx3d)
        {
            source.SpatialBlend = 1;
            source.MinDistance = 1;
            source.MaxDistance = 40;
        }
        return source;
    }
}
