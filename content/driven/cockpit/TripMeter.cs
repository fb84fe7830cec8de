namespace GameContent;

/// <summary>
/// Shows the speedometer's distances in the cockpit. The speedometer doesn't exist before the start of the run, so this component waits for
/// it.
/// </summary>
internal sealed class TripMeter : Component
{
    public UiText landed = null!;
    public UiText ended = null!;

    protected override void FrameStep()
    {
        if (Speedometer.Instance is not { } meter)
            return;
        meter.speedometerDistanceTxt = landed;
        meter.speedometerFinalDistanceTxt = ended;
        Enabled = false;
    }
}
