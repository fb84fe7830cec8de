namespace GameContent;

/// <summary>
/// Lines and arrows painted on a ramp that are shown either during the jump or at all other times. The jump is filmed from the front with
/// the ramp behind the vehicle, where the usual lines would look like a net. A few large arrows replace them.
/// </summary>
internal sealed class DeckMarks : Component
{
    /// <summary>Whether these marks are shown during the jump, and not before and after it.</summary>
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
