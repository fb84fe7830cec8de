namespace Game;

/// <summary>Moves objects between two recorded poses, depending on <see cref="Progress"/>.</summary>
public sealed class Animatrix : KeyframeAnimator
{
    public float Progress;

    protected override void FrameStep() => Animation(Progress);

    public override void Animation(float progress)
    {
        var share = Maths.Clamp01(progress);
        foreach (var entry in animatedObjects)
            SetPose(entry, share, share);
    }
}
