namespace Game;

/// <summary>The sound service of the scene: one source for each clip type, and the sound switch.</summary>
public sealed class SfxManager : Component
{
    public AudioClip?[] clips = [];
    public SceneObject?[] sfxOnSceneObject = [];
    public SceneObject?[] sfxOffSceneObject = [];

    /// <summary>After every switch of sound; <see cref="AudioEnabled"/> tells the new state.</summary>
    public static event Action? SwitchAudioStateEvent;

    public static SfxManager? Instance => null;

    public static bool AudioEnabled
    {
        get => Preferences.Get("sfxEnabled", 1) == 1;
        set => Preferences.Set("sfxEnabled", value ? 1 : 0);
    }

    public bool sfxEnabled
    {
        get => AudioEnabled;
        set => AudioEnabled = value;
    }

    public bool IsClipAvailable(ClipType clip) => false;

    public void PlaySound(ClipType clip)
    {
    }

    public void PlaySound(ClipType clip, float volume, float pitch, float delay, bool loop)
    {
    }

    public void PlaySoundIfCan(ClipType clip, float volume, float pitch, float delay, bool loop)
    {
    }

    public void PlaySoundLoop(ClipType clip)
    {
    }

    public void PlaySoundLoop(ClipType clip, float pitch, float volume)
    {
    }

    public void StopSound(ClipType clip)
    {
    }

    public void PauseSound(ClipType clip)
    {
    }

    public bool IsPlaying(ClipType clip) => false;

    public float GetSoundPitch(ClipType clip) => 1;

    public void SetSoundPitch(ClipType clip, float pitchVal, bool forceInGameplay)
    {
    }

    public void SetSoundVolume(ClipType clip, float volumeVal, bool forceInGameplay)
    {
    }

    public void IgnoreClipType(ClipType clip, bool stopSound)
    {
    }

    public void UnignoreClipType(ClipType clip, bool playSound, float volume, float pitch, float delay, bool loop)
    {
    }

    public void SwitchSoundEnabled() => SwitchAudioStateEvent?.Invoke();

    public void UpdateSfxObject()
    {
    }

    public void PlayTossingCoins(float duration)
    {
    }

    public void StopTossingCoinsAudio()
    {
    }

    public void PlayRagdollHit(float volume)
    {
    }
}
