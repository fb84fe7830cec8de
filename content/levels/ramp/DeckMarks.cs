namespace GameContent;

/// <summary>
/// What leads down a ramp is for those who drive there. In a leap the whole deck stands behind the vehicle, where all that would be a
/// net of lines: a calm sheet with a few large arrows takes its place.
/// </summary>
internal sealed class DeckMarks : Component
{
    public bool isForLeap;

    private Closeups? _closeups;
    private MeshRenderer _look = null!;

    protected override void OnFirstFrame() => (_closeups, _look) = (CameraMove.Instance?.Get<Closeups>(), Get<MeshRenderer>()!);

    protected override void LateStep() => _look.Enabled = _closeups.OrNone()?.Now == Moment.Jump == isForLeap;
}
