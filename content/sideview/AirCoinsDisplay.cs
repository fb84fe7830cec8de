namespace GameContent;

/// <summary>
/// Shows the coins collected during a flight. Appears with the first coin and disappears shortly after the last one.
/// </summary>
internal sealed class AirCoinsDisplay : Component
{
    /// <summary>How long the display stays visible after the last coin, in seconds.</summary>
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
