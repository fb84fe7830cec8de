namespace GameContent;

/// <summary>The eye looks along the trail on the ice: the next arrows are always in the picture.</summary>
internal sealed class TrailView : Component
{
    /// <summary>Metres.</summary>
    private const float Ahead = 11;

    public SlideTrail trail = null!;

    private ThrownView? _view;

    protected override void OnFirstFrame() => _view = Search.First<ThrownView>();

    protected override void FrameStep()
    {
        if (_view.OrNone() is { } view)
            view.aim =
                Swerve.IsNow && RagdollController.Ins?.ragdollMainRigid is { Position: var at }
                    ? new(trail.At(at.Z + Ahead), 0, at.Z + Ahead)
                    : null;
    }
}
