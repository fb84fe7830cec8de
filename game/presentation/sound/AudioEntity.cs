namespace Game;

/// <summary>A sound of a scene object. Its source is created when it is first played, and then kept.</summary>
public sealed class AudioEntity
{
    public AudioClip? clip;
    public AudioSource? audioSource;
    public float delay;
    public bool loop;
    public bool sfx3d;

    /// <summary>Plays the sound. A pitch of 0 or less and a negative volume keep the source's own values.</summary>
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

    /// <summary>Plays the sound on an object of its own instead of one given by the caller.</summary>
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
