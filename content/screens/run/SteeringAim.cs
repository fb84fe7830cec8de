namespace GameContent;

/// <summary>Tells the player what to steer for in this level.</summary>
internal sealed class SteeringAim : Component
{
    /// <summary>Key of the text that tells the player what to steer for.</summary>
    public string key = "";

    protected override void OnFirstFrame() => Search.First<SteeringHint>()?.TellAim(key);
}
