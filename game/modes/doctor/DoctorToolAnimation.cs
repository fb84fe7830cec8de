namespace Game;

/// <summary>Moves the tool with the progress of the current work. With a curve it can swing beyond its poses.</summary>
public sealed class DoctorToolAnimation : KeyframeAnimator
{
    protected override void FrameStep() => Animation(MiniGameBase.Progress);

    public override void Animation(float progress)
    {
        foreach (var entry in animatedObjects)
            SetPose(entry, entry.GetCurveValue(progress), progress);
    }
}
