namespace GameContent;

/// <summary>Shows the coins of a flight from the first one on, and hides them a little after the last one.</summary>
internal sealed class AirCoinsDisplay : Component
{
    /// <summary>Seconds after the last coin.</summary>
    private const float VisibleTime = 1.6f;

    public UiText value = null!;

    private float _known;
    private float _timeLeft;

    protected override void OnCreated() => value.Enabled = false;

    protected override void FrameStep()
    {
        if (CoinsManager.Instance is not { } coins)
            return;
        _timeLeft = coins.AirCoinsValue != _known ? VisibleTime : _timeLeft - Time.Delta;
        _known = coins.AirCoinsValue;
        value.Enabled = _known > 0 && _timeLeft > 0;
    }
}
