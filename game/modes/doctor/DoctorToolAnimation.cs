namespace Game;

/// <summary>
/// Moves the doctor's tool between two recorded poses, depending on the progress of the treatment. The curves in
/// <see cref="KeyframeAnimator.animatedObjects"/> can move it beyond these poses.
/// </summary>
public sealed class DoctorToolAnimation : KeyframeAnimator
{
    protected override void FrameStep() => Animation(MiniGameBase.Progress);

    public override void Animation(float progress)
    {
        foreach (var entry in animatedObjects)
            SetPose(entry, entry.GetCurveValue(progress), progress);
    }
}
