namespace Game;

/// <summary>
/// Plays the sounds of its list one after another, beginning with a random one. Each call plays the next sound. The component can also
/// start by itself and continue with pauses.
/// </summary>
public sealed class AudioClipPlayer : Component
{
    public AudioEntity[] audioClips = [];
    public float delay;
    public bool playOnStart;
    public bool loop;

    /// <summary>Minimum and maximum pause between two sounds, in seconds.</summary>
    public Vector2 intervalRange = new(1, 2);
    public bool useStopCoro;

    /// <summary>Seconds until the sound stops.</summary>
    public float stopTime = 10;

    private int rand;
    private bool initialized;
    private AudioEntity? lastAudio;

    protected override void OnFirstFrame()
    {
        InitializeAudio();
        SfxManager.SwitchAudioStateEvent += FollowSwitch;
    }

    protected override void OnDestroyed() => SfxManager.SwitchAudioStateEvent -= FollowSwitch;

    public void InitializeAudio()
    {
        if (!playOnStart)
            return;
        if (loop)
            StartRoutine(PlayLooping());
        else
            PlayRandom(-1, -1);
    }

    public void PlayRandom() => PlayRandom(-1, -1);

    public void PlayRandom(float pitch) => PlayRandom(pitch, -1);

    public void PlayRandom(float pitch, float volume)
    {
        if (!SfxManager.AudioEnabled)
            return;
        if (useStopCoro)
            StartRoutine(StopLater());
        if (audioClips.Length == 0)
            return;
        if (!initialized)
        {
            rand = Chance.Range(0, 1000);
            initialized = true;
        }
        lastAudio = audioClips[rand++ % audioClips.Length];
        lastAudio.Play(Object, pitch, volume);
    }

    public void StopAll()
    {
        StopAllRoutines();
        lastAudio?.Stop();
        foreach (var entity in audioClips)
            entity.Stop();
    }

    private IEnumerator PlayLooping()
    {
        if (useStopCoro)
            StartRoutine(StopLater());
        yield return Wait.Seconds(delay);
        do
        {
            PlayRandom(-1, -1);
            while (lastAudio?.audioSource.OrNone() is { IsPlaying: true })
                yield return Wait.EndOfFrame;
            yield return Wait.Seconds(Chance.Range(intervalRange.X, intervalRange.Y));
        }
        while (loop);
    }

    private IEnumerator StopLater()
    {
        yield return Wait.Seconds(stopTime);
        StopAll();
    }

    /// <summary>
    /// Restarts the sound when the player switches sound on or off. A loop that started while sound was off would stay silent.
    /// </summary>
    private void FollowSwitch()
    {
        StopAll();
        if (SfxManager.AudioEnabled)
            InitializeAudio();
    }
}
