namespace GameContent;

/// <summary>How much of the way to the target is behind the vehicle, as the result page tells it.</summary>
internal sealed class WayBar : Component
{
    public Slider bar = null!;

    protected override void FrameStep()
    {
        if (
            ResultScreenManager.Instance is { endPos: > 0 } result
            && NewCarCounterManager.Instance?.CarScript is { hasReseted: false } vehicle
        )
            bar.Value = result.ShareOfWay(vehicle.currentDistance);
    }
}
