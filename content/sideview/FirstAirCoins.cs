namespace GameContent;

/// <summary>What a flight earns is shown from its first coin on, and a little longer than it grows.</summary>
internal sealed class FirstAirCoins : Component
{
    /// <summary>Seconds.</summary>
    private const float Stays = 1.6f;

    public UiText value = null!;

    private float _known;
    private float _left;

    protected override void OnCreated() => value.Enabled = false;

    protected override void FrameStep()
    {
        if (CoinsManager.Instance is not { } coins)
            return;
        _left = coins.AirCoinsValue != _known ? Stays : _left - Time.Delta;
        _known = coins.AirCoinsValue;
        value.Enabled = _known > 0 && _left > 0;
    }
}
