namespace GameContent;

/// <summary>A driver who has flown into the target lands upright and cheers.</summary>
internal sealed class LandsOnFeet : Component
{
    /// <summary>Metres a second to the right and ahead: out of the pieces.</summary>
    private static readonly Vector2 Onward = new(0, 7);

    protected override void FrameStep()
    {
        if (!GameManager.win || RagdollController.Ins is not { physicRagdollEnabled: true, ragdollObject: { } body })
            return;
        FeetFirst.AddTo(body, Onward);
        Enabled = false;
    }
}
