namespace Game;

/// <summary>Sounds of a place or a prop: after a delay, at random intervals, or when the vehicle comes near.</summary>
public sealed class PlayAudio : Component
{
    /// <summary>Probability that the sound is played each time.</summary>
    public float rand = 1;

    public AudioSource? audioSource;

    /// <summary>If <see cref="audioSource"/> is not set, a random one of these sounds is played.</summary>
    public List<AudioSource?> randAudio = [];

    public float delay;
    public bool playOnStart = true;
    public bool loop;

    /// <summary>Minimum and maximum pause between two sounds, in seconds.</summary>
    public float[] intervalRange = [0, 1];
    public bool checkIsPlaying;
    public bool decreaseVolumeAfterGameplayStart;

    /// <summary>How much the volume falls per second.</summary>
    public float decreaseVolumeFactor = 0.01f;

    private AudioSource? lastAudio;
    private bool played;

    protected override void OnFirstFrame()
    {
        if (playOnStart)
            StartRoutine(KeepPlaying());
        if (decreaseVolumeAfterGameplayStart)
            StartRoutine(FadeInRun());
        SfxManager.SwitchAudioStateEvent += FollowSwitch;
    }

    protected override void OnDestroyed() => SfxManager.SwitchAudioStateEvent -= FollowSwitch;

    public void PlaySound()
    {
        if (Chance.Value > rand)
            return;
        if (audioSource != null)
            Play(audioSource);
        else if (randAudio.Count > 0 && randAudio[Chance.Range(0, randAudio.Count)].OrNone() is { } drawn)
            Play(drawn);
    }

    /// <summary>
    /// Plays a source even while sound is switched off, but muted. If sound is switched on in the meantime, the player hears the rest.
    /// </summary>
    private void Play(AudioSource source)
    {
        source.Play();
        source.Mute = !SfxManager.AudioEnabled;
        lastAudio = source;
    }

    private IEnumerator KeepPlaying()
    {
        yield return Wait.Seconds(delay);
        do
        {
            PlaySound();
            if (intervalRange.Length < 2)
                yield break;
            yield return Wait.Seconds(Chance.Range(intervalRange[0], intervalRange[1]));
            while (checkIsPlaying && lastAudio.OrNone() is { IsPlaying: true })
                yield return Wait.EndOfFrame;
        }
        while (loop);
    }

    private IEnumerator FadeInRun()
    {
        while (!GameManager.inGameplay)
            yield return null;
        if (!SfxManager.AudioEnabled || audioSource == null)
            yield break;
        var volume = audioSource.Volume;
        while (volume > 0)
        {
            volume -= Time.Delta * decreaseVolumeFactor;
            audioSource.Volume = volume;
            yield return null;
        }
    }

    protected override void TriggerBegan(Collider other)
    {
        if (played || other.Object.Layer != RearWheelDrive.CarLayerValue)
            return;
        played = true;
        PlaySound();
    }

    private void FollowSwitch()
    {
        var mute = !SfxManager.AudioEnabled;
        if (audioSource != null)
        {
            audioSource.Mute = mute;
            return;
        }
        foreach (var source in randAudio)
            source.OrNone()?.Mute = mute;
    }
}
