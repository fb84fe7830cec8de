namespace GameContent;

/// <summary>
/// Starts the audio source on the same object as soon as the scene starts. Unlike <see cref="PlayAudio"/>, it draws no random number,
/// because that would change the random numbers for the rest of the run.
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
