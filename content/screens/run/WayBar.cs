namespace GameContent;

/// <summary>How much of the way to the target is behind the vehicle.</summary>
internal sealed class WayBar : Component
{
    public Slider bar = null!;

    protected override void FrameStep()
    {
        if (LevelSelectController.Instance is { } levels && NewCarCounterManager.Instance?.CarScript is { hasReseted: false } vehicle)
            bar.Value = Maths.Clamp01(levels.GetLevelCompletedFactor(vehicle.currentDistance));
    }
}
