namespace GameContent;

/// <summary>Bursts the target, and pays for it, when a vehicle won by touching only a brick in front of it.</summary>
internal sealed class WonByBrick : Component
{
    protected override void FrameStep()
    {
        if (!GameManager.inGameplay || !GameManager.win)
            return;
        Enabled = false;
        SceneTarget.Ins.OrNone()?.ForceHitTarget();
    }
}
