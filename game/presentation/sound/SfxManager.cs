/*
 * Gives each entry of clips its own AudioSource, with the ClipType value as the index into clips,
 * audioSources and clipVolumes. The first use of Instance finds the component and builds the
 * sources; until then the arrays are empty and no clip is available. Play requests must pass
 * IsClipAvailable and the _sfxEnabled flag before they reach Start. That flag is a copy of the
 * stored setting, which SwitchSoundEnabled flips, copies, applies to the volumes and then
 * announces through SwitchAudioStateEvent.
 */
using static Game.MultiProjectTypeEnum;

namespace Game;

/// <summary>
/// The sound service of the scene: an audio source for each type of sound, and the player's setting that switches sound on and off.
/// </summary>
public sealed class SfxManager : Component
{
    private const string SwitchKey = "sfxEnabled";
    private const int RagdollHits = 7;

    private static readonly EditionSet EditionsWithFreePitch = new(Farrowen, Kembrit);

    private static SfxManager? instance;

    public AudioClip?[] clips = [];
    public SceneObject?[] sfxOnSceneObject = [];
    public SceneObject?[] sfxOffSceneObject = [];

    private readonly List<ClipType> ignoringClips = [];
    private AudioSource[] audioSources = [];
    private float[] clipVolumes = [];
    private bool _sfxEnabled;
    private Routine? _tossingCoins;

    /// <summary>Raised when sound is switched on or off. <see cref="AudioEnabled"/> has the new state.</summary>
    public static event Action? SwitchAudioStateEvent;

    public static SfxManager? Instance
    {
        get
        {
            if (instance == null && Search.First<SfxManager>() is { } found)
            {
                instance = found;
                found.Initialize();
            }
            return instance.OrNone();
        }
    }

    /// <summary>The stored sound setting, for code that plays its own audio sources.</summary>
    public static bool AudioEnabled
    {
        // A missing entry reads as 1, so sound is on until the player switches it off.
        get => Preferences.Get(SwitchKey, 1) == 1;
        // Only stores the value. UpdateSfxObject has to run before _sfxEnabled and the icons
        // follow.
        set => Preferences.Set(SwitchKey, value ? 1 : 0);
    }

    public bool sfxEnabled
    {
        get => AudioEnabled;
        set => AudioEnabled = value;
    }

    private void Initialize()
    {
        audioSources = new AudioSource[clips.Length];
        clipVolumes = new float[clips.Length];
        for (var i = 0; i < clips.Length; i++)
        {
            audioSources[i] = Object.Add<AudioSource>();
            audioSources[i].Clip = clips[i];
            clipVolumes[i] = audioSources[i].Volume;
        }
        UpdateSfxObject();
    }

    /// <summary>
    /// The cast to uint rejects negative values as well as those past the end. The other methods
    /// rely on this check before they index the arrays.
    /// </summary>
    public bool IsClipAvailable(ClipType clip) =>
        (uint)clip < (uint)audioSources.Length && audioSources[(int)clip].Clip != null && !ignoringClips.Contains(clip);

    public void PlaySound(ClipType clip)
    {
        if (IsClipAvailable(clip) && _sfxEnabled)
            Start(audioSources[(int)clip], 1, 1, 0, false);
    }

    /// <summary>Plays a sound. If it is a loop that is already playing, it continues with its old volume and pitch.</summary>
    public void PlaySound(ClipType clip, float volume, float pitch, float delay, bool loop)
    {
        if (!IsClipAvailable(clip) || !_sfxEnabled)
            return;
        var source = audioSources[(int)clip];
        // A sound that doesn't loop restarts its source even while it is playing, which cuts off
        // the earlier playback.
        if (!loop || !source.IsPlaying)
            Start(source, volume, pitch, delay, loop);
    }

    public void PlaySoundIfCan(ClipType clip, float volume, float pitch, float delay, bool loop)
    {
        if (IsClipAvailable(clip) && !IsPlaying(clip))
            PlaySound(clip, volume, pitch, delay, loop);
    }

    public void PlaySoundLoop(ClipType clip) => PlaySoundLoop(clip, 1, 1);

    /// <summary>
    /// Takes pitch before volume, the reverse of PlaySound. Both are floats, so the compiler won't
    /// notice swapped arguments.
    /// </summary>
    public void PlaySoundLoop(ClipType clip, float pitch, float volume) => PlaySound(clip, volume, pitch, 0, true);

    private static void Start(AudioSource source, float volume, float pitch, float delay, bool loop)
    {
        // The source is reused for later requests, so each start overwrites the loop flag, volume
        // and pitch left by the one before.
        source.Loop = loop;
        source.Volume = volume;
        source.Pitch = pitch;
        // A zero or negative delay plays at once, such as the -1 that SfxPlayHandler passes after
        // it has done the waiting itself.
        if (delay > 0.001f)
            source.PlayDelayed(delay);
        else
            source.Play();
    }

    /// <summary>Stops a sound. Does nothing while sound is switched off: a loop continues silently and can be heard again later.</summary>
    public void StopSound(ClipType clip)
    {
        if (_sfxEnabled && IsPlaying(clip))
            audioSources[(int)clip].Stop();
    }

    public void PauseSound(ClipType clip)
    {
        if (_sfxEnabled && IsPlaying(clip))
            audioSources[(int)clip].Pause();
    }

    public bool IsPlaying(ClipType clip) => IsClipAvailable(clip) && audioSources[(int)clip].IsPlaying;

    public float GetSoundPitch(ClipType clip) => IsClipAvailable(clip) ? audioSources[(int)clip].Pitch : 1;

    public void SetSoundPitch(ClipType clip, float pitchVal, bool forceInGameplay)
    {
        if (_sfxEnabled && CanChange(forceInGameplay) && IsPlaying(clip))
            audioSources[(int)clip].Pitch = pitchVal;
    }

    /// <summary>Changes the volume of a playing sound. While sound is switched off, the volume is stored and applied later.</summary>
    public void SetSoundVolume(ClipType clip, float volumeVal, bool forceInGameplay)
    {
        if (!CanChange(forceInGameplay) || !IsPlaying(clip))
            return;
        clipVolumes[(int)clip] = volumeVal;
        if (_sfxEnabled)
            audioSources[(int)clip].Volume = volumeVal;
    }

    /// <summary>
    /// Guards volume changes as well as pitch changes, despite the name of the edition set. Outside
    /// a run, a change without force is dropped unless the wheel popup is shown or the edition is
    /// in the set.
    /// </summary>
    private static bool CanChange(bool force) =>
        force || GameManager.inGameplay || FortuneWheelPopup.IsShowed || EditionsWithFreePitch.HasCurrent;

    /// <summary>Blocks this sound for good: later requests to play or change it are ignored.</summary>
    public void IgnoreClipType(ClipType clip, bool stopSound)
    {
        // Stop before the clip goes on the list: IsPlaying is false for an ignored clip, so
        // StopSound would then do nothing.
        if (stopSound)
            StopSound(clip);
        if (!ignoringClips.Contains(clip))
            ignoringClips.Add(clip);
    }

    public void UnignoreClipType(ClipType clip, bool playSound, float volume, float pitch, float delay, bool loop)
    {
        // Remove the clip first, because PlaySound refuses clips on the list. One removal is
        // enough, since IgnoreClipType adds no duplicates.
        ignoringClips.Remove(clip);
        if (playSound)
            PlaySound(clip, volume, pitch, delay, loop);
    }

    public static void PlayClick() => Instance?.PlaySound(ClipType.buttonDown);

    public void SwitchSoundEnabled()
    {
        AudioEnabled = !AudioEnabled;
        // Refreshes _sfxEnabled, which the volume loop and the click below both read.
        UpdateSfxObject();
        for (var i = 0; i < audioSources.Length; i++)
            audioSources[i].Volume = _sfxEnabled ? clipVolumes[i] : 0;
        // The click comes after the loop, which would otherwise overwrite the volume that Start
        // gives it.
        if (_sfxEnabled)
            PlaySound(ClipType.buttonDown);
        SwitchAudioStateEvent?.Invoke();
    }

    public void UpdateSfxObject()
    {
        _sfxEnabled = AudioEnabled;
        Show(sfxOnSceneObject, _sfxEnabled);
        Show(sfxOffSceneObject, !_sfxEnabled);
    }

    private static void Show(SceneObject?[] icons, bool shown)
    {
        foreach (var icon in icons)
            icon.OrNone()?.SetActive(shown);
    }

    public void PlayTossingCoins(float duration)
    {
        // A request during a running shower is ignored and doesn't extend it. A finished or
        // stopped one can be started anew.
        if (_tossingCoins is null or { Done: true })
            _tossingCoins = StartRoutine(TossCoins(duration));
    }

    public void StopTossingCoinsAudio()
    {
        StopRoutine(_tossingCoins);
        _tossingCoins = null;
    }

    private IEnumerator TossCoins(float duration)
    {
        if (!IsClipAvailable(ClipType.coin))
            yield break;
        // The pause is subtracted before the wait, so the last clink can come up to 0.3 seconds
        // after the requested end. A duration of 1 gives about four or five clinks at volumes from
        // 0.2 to 0.5; a duration of 0 still gives one.
        do
        {
            var pause = Chance.Range(0.2f, 0.3f);
            duration -= pause;
            yield return Wait.Seconds(pause);
            PlaySound(ClipType.coin, Chance.Range(0.4f, 1f) * 0.5f, 1, 0, false);
        }
        while (duration > 0);
    }

    public void PlayRagdollHit(float volume)
    {
        // Adds an offset from 0 to 6, so the seven hit sounds must stay consecutive in ClipType,
        // beginning with ragdollHit1.
        var clip = ClipType.ragdollHit1 + Chance.Range(0, RagdollHits);
        PlaySound(clip, volume, Chance.Range(0.95f, 1.05f), 0, false);
    }
}
