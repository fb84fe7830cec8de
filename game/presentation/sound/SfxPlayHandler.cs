namespace Game;

/// <summary>Plays a sound for a scene object. It can add a delay, a time limit, fades, or the sound of tossed coins.</summary>
public sealed class SfxPlayHandler : Component
{
    private const float NoFade = 0.001f;

    public bool startOnAwake;
    public bool stopOnDisable;
    public bool loop;
    public bool playOnlyInGameplay;

    /// <summary>How long the sound is played in seconds, or negative to play all of it.</summary>
    public float playDuration = -1;
    public float volume = 1;

    /// <summary>Pitch of the sound, or the lowest one if it is random. 1 is as recorded.</summary>
    public float pitch = 1;

    /// <summary>Highest pitch if it is random, or negative for a fixed pitch.</summary>
    public float pitchRandomEnd = -1;
    public float delay;
    public bool useTimeForDelay;
    public List<ClipType> clips = [];

    public bool useStartDuration;

    /// <summary>Duration of the fade-in, in seconds.</summary>
    public float startDuration = 1;

    /// <summary>Volume at the start of the fade-in.</summary>
    public float startVolume = 0.5f;

    /// <summary>Pitch at the start of the fade-in.</summary>
    public float startPitch = 0.5f;

    public bool useStopDuration;

    /// <summary>Duration of the fade-out, in seconds.</summary>
    public float stopDuration = 1;

    /// <summary>Volume at the end of the fade-out.</summary>
    public float stopVolume = 0.5f;

    /// <summary>Pitch at the end of the fade-out.</summary>
    public float stopPitch = 0.5f;

    public bool playTossingCoinsSound;

    /// <summary>Coins clink for this many seconds, unless the sound is stopped earlier.</summary>
    public float playTossingDuration = 300;

    private ClipType playedSfx;
    private bool waitForPlay;
    private bool waitForStop;
    private bool canStopOnDisable;
    private double playTime = -1;
    private bool _updating;

    public List<ClipType> Clips
    {
        get => clips;
        set => clips = value;
    }

    protected override void OnCreated()
    {
        _updating = useTimeForDelay;
        if (startOnAwake)
            InvokePlaySfx();
    }

    public void InvokePlaySfx()
    {
        if (playOnlyInGameplay && !GameManager.inGameplay)
            return;
        if (pitchRandomEnd >= 0)
            pitch = Chance.Range(pitch, pitchRandomEnd);
        if (playTossingCoinsSound)
        {
            canStopOnDisable = true;
            SfxManager.Instance?.PlayTossingCoins(playTossingDuration);
        }
        else if (clips.Count > 0)
        {
            waitForPlay = false;
            waitForStop = false;
            SetSfx();
            PlaySfx(playedSfx, volume, pitch, delay, loop);
        }
    }

    public void SetSfx() => playedSfx = clips.Count == 1 ? clips[0] : clips[Chance.Range(0, clips.Count)];

    public void PlaySfx(ClipType sfx, float volume, float pitch, float delay, bool loop)
    {
        playTime = Time.Now;
        Play(sfx, volume, pitch, delay, loop);
    }

    private void Play(ClipType sfx, float volume, float pitch, float delay, bool loop)
    {
        waitForStop = playDuration > 0;
        // Switch the per-frame update on again for each sound, because the end of the previous sound has switched it off.
        _updating |= useTimeForDelay && (waitForStop || delay > 0);
        if (delay > 0 && useTimeForDelay)
        {
            waitForPlay = true;
        }
        else if (useStartDuration)
        {
            if (Object.Active)
                StartRoutine(FadeIn(startDuration, startVolume, startPitch));
        }
        else if (SfxManager.Instance is { } service)
        {
            canStopOnDisable = true;
            service.PlaySound(sfx, volume, pitch, delay, loop);
        }
    }

    protected override void FrameStep()
    {
        if (!_updating)
            return;
        if (waitForPlay && Time.Reached(Time.Now, playTime + delay))
        {
            waitForPlay = false;
            _updating = playDuration > 0;
            // Start the delayed sound. Its time limit is counted from the request, not from this moment.
            Play(playedSfx, volume, pitch, -1, loop);
        }
        if (waitForStop && Time.Reached(Time.Now, playTime + delay + playDuration))
        {
            waitForStop = false;
            SfxManager.Instance?.StopSound(playedSfx);
            _updating = false;
        }
    }

    private IEnumerator FadeIn(float duration, float fromVolume, float fromPitch)
    {
        if (SfxManager.Instance is not { } service)
            yield break;
        _updating = true;
        var endTime = Time.Now + duration;
        canStopOnDisable = true;
        service.PlaySound(playedSfx, fromVolume, fromPitch, delay, loop);
        do
        {
            yield return Wait.EndOfFrame;
            Fade(endTime, duration, fromVolume, volume, fromPitch, pitch);
        }
        while (!Time.Reached(Time.Now, endTime));
    }

    private IEnumerator FadeOut(float duration, float toVolume, float toPitch)
    {
        if (SfxManager.Instance == null)
            yield break;
        _updating = true;
        var endTime = Time.Now + duration;
        do
        {
            yield return Wait.EndOfFrame;
            Fade(endTime, duration, volume, toVolume, pitch, toPitch);
        }
        while (!Time.Reached(Time.Now, endTime));
        SfxManager.Instance?.StopSound(playedSfx);
    }

    private void Fade(double endTime, float duration, float fromVolume, float toVolume, float fromPitch, float toPitch)
    {
        if (SfxManager.Instance is not { } service)
            return;
        var t = duration > 0 ? 1 - (float)(endTime - Time.Now) / duration : 1;
        service.SetSoundVolume(playedSfx, Maths.Lerp(fromVolume, toVolume, t), true);
        service.SetSoundPitch(playedSfx, Maths.Lerp(fromPitch, toPitch, t), true);
    }

    public void StopSfx() => Stop(useStopDuration && Object.Active, useStopDuration, stopDuration, stopVolume, stopPitch);

    public void StopSfx(float stopDuration, float endVolume, float endPitch) =>
        Stop(true, true, stopDuration, endVolume, endPitch);

    private void Stop(bool canFade, bool wantsFade, float duration, float endVolume, float endPitch)
    {
        canStopOnDisable = false;
        if (playTossingCoinsSound)
        {
            SfxManager.Instance?.StopTossingCoinsAudio();
            return;
        }
        waitForPlay = false;
        waitForStop = false;
        if (!wantsFade || duration <= NoFade)
            SfxManager.Instance?.StopSound(playedSfx);
        else if (canFade)
            StartRoutine(FadeOut(duration, endVolume, endPitch));
        _updating = false;
    }

    protected override void OnDisabled()
    {
        if (useTimeForDelay)
            _updating = false;
        if (!canStopOnDisable || !(stopOnDisable || loop))
            return;
        canStopOnDisable = false;
        StopPlayed();
    }

    protected override void OnDestroyed()
    {
        if (stopOnDisable || loop)
            StopPlayed();
    }

    private void StopPlayed()
    {
        if (SfxManager.Instance is not { } service)
            return;
        if (playTossingCoinsSound)
            service.StopTossingCoinsAudio();
        else
            service.StopSound(playedSfx);
    }
}
