namespace GameContent;

/// <summary>
/// A bar that shows the progress toward the target, calculated in the same way as on the result screen. Missions have no bar.
/// </summary>
internal sealed class TargetProgressBar : Component
{
    public Slider bar = null!;

    protected override void FrameStep()
    {
        bar.Object.SetActive(!GameManager.liveOps);
        if (
            ResultScreenManager.Instance is { endPos: > 0 } result
            && NewCarCounterManager.Instance?.CarScript is { hasReseted: false } vehicle
        )
            bar.Value = result.ProgressAt(vehicle.currentDistance);
    }
}
