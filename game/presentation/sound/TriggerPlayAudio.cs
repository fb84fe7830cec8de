/*
 * Picks a random clip and plays it through an audio source that it adds to its own object; a
 * marker mesh on that object is hidden.
 */
namespace Game;

/// <summary>A volume that plays one of its clips when the vehicle or the character passes through.</summary>
public sealed class TriggerPlayAudio : Component
{
    public AudioClip[] audioClips = [];
    public bool onlyOnce = true;

    private AudioSource? audioSource;

    protected override void OnCreated()
    {
        audioSource = Object.Add<AudioSource>();
        if (Get<MeshRenderer>() is { } marker)
            marker.Enabled = false;
    }

    protected override void TriggerBegan(Collider other)
    {
        if (other.IsPlayer())
            PlayAudio();
    }

    public void PlayAudio()
    {
        // Runs before the sound check, so a passage with sound switched off also uses up a
        // once-only trigger.
        if (onlyOnce && Get<Collider>() is { } volume)
            volume.Enabled = false;
        if (!SfxManager.AudioEnabled || audioClips.Length == 0)
            return;
        audioSource!.Clip = audioClips[Chance.Range(0, audioClips.Length)];
        audioSource.Play();
    }
}
