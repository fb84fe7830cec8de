namespace GameContent;

/// <summary>Turns the camera along the trail on the ice, so that players see the next arrows.</summary>
internal sealed class TrailView : Component
{
    /// <summary>The camera looks at the trail this far ahead of the character, in metres.</summary>
    private const float LookAhead = 11;

    public IceTrail trail = null!;

    private ThrownView? _view;

    protected override void OnFirstFrame() => _view = Search.First<ThrownView>();

    protected override void FrameStep()
    {
        if (_view.OrNone() is { } view)
            view.aim =
                Swerve.IsNow && RagdollController.Ins?.ragdollMainRigid is { Position: var at }
                    ? new(trail.At(at.Z + LookAhead), 0, at.Z + LookAhead)
                    : null;
    }
}
