namespace GameContent;

/// <summary>
/// Starts the audio source on the same object as soon as the scene starts. It uses no random numbers, so that sounds don't change runs that
/// must be repeatable.
/// </summary>
internal sealed class SteadySound : Component
{
    protected override void OnFirstFrame()
    {
        var source = Get<AudioSource>()!;
        source.Mute = !SfxManager.AudioEnabled;
        source.Play();
    }
}
