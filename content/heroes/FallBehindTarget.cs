namespace GameContent;

/// <summary>
/// Lets a hero who has missed the target fall, even while the player holds the screen. Otherwise, a strong hero would fly on for more than
/// ten seconds.
/// </summary>
internal sealed class FallBehindTarget : Component
{
    /// <summary>The hero begins to fall this far behind the target, in metres.</summary>
    private const float Distance = 10;

    protected override void FrameStep()
    {
        if (SceneTarget.Ins.OrNone() is not { } target || Transform.Position.Z < target.EndPos.Z + Distance)
            return;
        // This force carries the hero while the player holds the screen.
        Get<ConstantForce>()?.Enabled = false;
        Enabled = false;
    }
}
