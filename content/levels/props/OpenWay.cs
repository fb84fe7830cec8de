namespace GameContent;

/// <summary>
/// Far off, what is to be smashed would be specks of colour: from the ramp one sees the way and the target at its end. It
/// is there from the leap on, which is seen from the front.
/// </summary>
internal sealed class OpenWay : Component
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
