namespace GameContent;

/// <summary>The eye looks along the trail on the ice: the next arrows are always in the picture.</summary>
internal sealed class TrailView : Component
{
    /// <summary>Metres.</summary>
    private const float Ahead = 11;

    /// <summary>Metres to the goal.</summary>
    public float distance;

    private ThrownView? _view;

    protected override void OnFirstFrame() => _view = Search.First<ThrownView>();

    protected override void FrameStep()
    {
        if (_view.OrNone() is { } view)
            view.aim = Swerve.IsNow && RagdollController.Ins?.ragdollMainRigid is { Position: var at } ? new(IcePlace.TrailAt(at.Z + Ahead, distance), 0, at.Z + Ahead) : null;
    }
}
