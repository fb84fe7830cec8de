namespace Game;

/// <summary>An image or text that looks different in extreme mode.</summary>
public sealed class ExtremeModeObject : Component
{
    public bool swapSprite;
    public Sprite? extremeOnSprite;
    public Sprite? extremeOffSprite;
    public bool swapTextColor;
    public Color extremeOnColor = Color.White;
    public Color extremeOffColor = Color.White;
    public bool DEBUG;

    private bool _subscribed;

    protected override void OnEnabled()
    {
        if (DEBUG)
            EngineLog.Error($"ExtremeModeObject {Name} enabled");
        if (!_subscribed && ExtremeModeController.Instance is { } mode)
        {
            _subscribed = true;
            mode.OnModeChange += HandleExtrmeModeChange;
        }
        HandleExtrmeModeChange();
    }

    protected override void OnDestroyed()
    {
        if (ExtremeModeController.Instance is { } mode)
            mode.OnModeChange -= HandleExtrmeModeChange;
    }

    private void HandleExtrmeModeChange()
    {
        var extreme = ExtremeModeController.IsExtreme;
        if (swapSprite && Get<Image>() is { } image)
        {
            image.Sprite = extreme ? extremeOnSprite : extremeOffSprite;
            if (DEBUG)
                EngineLog.Error(extreme ? "HandleExtrmeModeChange TRUE" : "HandleExtrmeModeChange FALSE");
        }
        if (swapTextColor && Get<UiText>() is { } text)
            text.Color = extreme ? extremeOnColor : extremeOffColor;
    }
}
