namespace GameContent;

/// <summary>In a level that has something of its own to steer for.</summary>
internal sealed class SteeringAim : Component
{
    /// <summary>The text that tells it.</summary>
    public string key = "";

    protected override void OnFirstFrame() => Search.First<SteeringHint>()?.TellAim(key);
}
