namespace GameContent;

/// <summary>A bar that shows the progress toward the target. The progress is calculated in the same way as on the result screen.</summary>
internal sealed class TargetProgressBar : Component
{
    public Slider bar = null!;

    protected override void FrameStep()
    {
        if (
            ResultScreenManager.Instance is { endPos: > 0 } result
            && NewCarCounterManager.Instance?.CarScript is { hasReseted: false } vehicle
        )
            bar.Value = result.ProgressAt(vehicle.currentDistance);
    }
}
