namespace GameContent;

/// <summary>
/// Hides the heaps of things on the course until the vehicle takes off. From the ramp they would only be specks of colour that distract
/// from the course and the target.
/// </summary>
internal sealed class HeapsHiddenUntilJump : Component
{
    private List<ClearView> _things = [];

    protected override void OnCreated() => JumpTrigger.OnJumpEvent += End;

    protected override void OnDestroyed() => JumpTrigger.OnJumpEvent -= End;

    protected override void OnFirstFrame()
    {
        _things = AllBelow<ClearView>();
        Replace(true);
    }

    private void End() => Replace(false);

    private void Replace(bool isReplaced)
    {
        foreach (var thing in _things)
            thing.OrNone()?.isReplaced = isReplaced;
    }
}
