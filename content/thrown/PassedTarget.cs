namespace GameContent;

/// <summary>Tells on which side somebody who was thrown has passed the target, or that he came below it.</summary>
internal sealed class PassedTarget : Component
{
    /// <summary>Metres from its middle to its sides, and of its lower edge above its foot.</summary>
    public float half, low;

    protected override void FrameStep()
    {
        if (Stuntman.Thrown is not { ragdollMainRigid: { } body } || body.Position - Transform.Position is not { Z: > 0 } at)
            return;
        Enabled = false;
        var (beside, below) = (Math.Max(Math.Abs(at.X) - half, 1), low - at.Y);
        SceneTarget.Ins.OrNone()?.MissedBy = below > beside ? new Vector2(0, -below) : new Vector2(MathF.CopySign(beside, at.X), 0);
    }
}
