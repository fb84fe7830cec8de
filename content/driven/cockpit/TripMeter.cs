namespace GameContent;

/// <summary>
/// Tells the speedometer in which texts of the cockpit to show its numbers. The speedometer exists only once the run has begun.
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
