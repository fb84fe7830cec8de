namespace GameContent;

/// <summary>Hides the speed display until the character has been thrown.</summary>
internal sealed class SpeedWhenMoving : Component
{
    private const float MinSpeed = 1;

    public Speedometer meter = null!;
    public CanvasGroup group = null!;

    private bool _hasMoved;

    // This component is added after the component that shows the speed panel, so it runs later and can hide the panel again.
    protected override void FrameStep()
    {
        _hasMoved |= meter.currentSpeed >= MinSpeed;
        if (!_hasMoved)
            group.Alpha = 0;
    }
}
