namespace GameContent;

/// <summary>
/// Lets the source beside it begin with the scene. No chance is drawn for it, so seeded runs do not hang on what a place sounds
/// like.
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
