namespace Game;

/// <summary>Lights up while the air boost is on.</summary>
public sealed class BoostIndicator : Component
{
    private const float ShortestShow = 0.15f;

    public SceneEvent OnBoostEnabled = new();
    public SceneEvent OnBoostDisabled = new();
    public Image? indicatorImage;
    public SceneObject? indicatorObject;

    private double _enableTime;

    protected override void FrameStep()
    {
        if (indicatorImage == null || NewCarCounterManager.Instance?.CarScript is not { } vehicle)
            return;
        if (vehicle.addFlyingBoost && !indicatorImage.Enabled || PlayerInput.PointerDown && vehicle.afterJump)
            SetIndicatorEnabled(true);
        else if (!vehicle.addFlyingBoost && indicatorImage.Enabled && Time.Now > _enableTime + ShortestShow)
            SetIndicatorEnabled(false);
    }

    public void SetIndicatorEnabled(bool state)
    {
        indicatorImage.OrNone()?.Enabled = state;
        indicatorObject.OrNone()?.SetActive(state);
        if (state)
            _enableTime = Time.Now;
        (state ? OnBoostEnabled : OnBoostDisabled).Raise();
    }
}
