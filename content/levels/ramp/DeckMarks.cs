namespace GameContent;

/// <summary>
/// Lines and arrows painted on a ramp. The usual ones are hidden during take-off. Take-off is filmed from the front with the ramp behind
/// the vehicle, where the usual lines would look like a net. A few large arrows replace them until take-off is over.
/// </summary>
internal sealed class DeckMarks : Component
{
    /// <summary>True if these marks are only shown during take-off, false if they are shown at all other times.</summary>
    public bool isForJump;

    private Closeups? _closeups;
    private MeshRenderer _look = null!;

    protected override void OnFirstFrame()
    {
        _closeups = CameraMove.Instance?.Get<Closeups>();
        _look = Get<MeshRenderer>()!;
    }

    protected override void LateStep() => _look.Enabled = _closeups.OrNone()?.Now == Moment.Jump == isForJump;
}
