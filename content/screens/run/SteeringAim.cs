namespace GameContent;

/// <summary>Tells the player what to steer toward in this level.</summary>
internal sealed class SteeringAim : Component
{
    /// <summary>Key of the text that tells the player what to steer toward.</summary>
    public string key = "";

    protected override void OnFirstFrame() => Search.First<SteeringHint>()?.TellAim(key);
}
