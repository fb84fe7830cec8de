namespace GameContent;

/// <summary>What a flight earns is shown from its first coin on.</summary>
internal sealed class FirstAirCoins : Component
{
    public UiText value = null!;

    protected override void OnCreated() => value.Enabled = false;

    protected override void FrameStep()
    {
        if (CoinsManager.Instance is { AirCoinsValue: > 0 })
            value.Enabled = true;
    }
}
