namespace GameContent;

/// <summary>The speed is not seen until there is one: who waits to be thrown has none.</summary>
internal sealed class FirstSpeed : Component
{
    private const float Least = 1;

    public Speedometer meter = null!;
    public CanvasGroup group = null!;

    private bool _hasMoved;

    // Stands behind what shows the panel.
    protected override void FrameStep()
    {
        _hasMoved |= meter.currentSpeed >= Least;
        if (!_hasMoved)
            group.Alpha = 0;
    }
}
