namespace GameContent;

/// <summary>
/// Makes the speedometer show its numbers in the cockpit's texts. This happens after the start of the run, because the speedometer doesn't
/// exist before.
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
