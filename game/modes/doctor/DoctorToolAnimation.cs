namespace Game;

/// <summary>Follows the work at hand; with a curve it may swing beyond its poses.</summary>
public sealed class DoctorToolAnimation : KeyframeAnimator
{
    protected override void FrameStep() => Animation(MiniGameBase.Progress);

    public override void Animation(float progress)
    {
        foreach (var entry in animatedObjects)
            SetPose(entry, entry.GetCurveValue(progress), progress);
    }
}
