namespace GameContent;

/// <summary>Lends the cockpit's figures to the speedometer, which begins with the run.</summary>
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
