namespace GameContent;

/// <summary>Hides the speed until there is one. Before a throw it would be 0.</summary>
internal sealed class SpeedWhenMoving : Component
{
    private const float MinSpeed = 1;

    public Speedometer meter = null!;
    public CanvasGroup group = null!;

    private bool _hasMoved;

    // Added after the component that shows the panel, so this one has the last word.
    protected override void FrameStep()
    {
        _hasMoved |= meter.currentSpeed >= MinSpeed;
        if (!_hasMoved)
            group.Alpha = 0;
    }
}
