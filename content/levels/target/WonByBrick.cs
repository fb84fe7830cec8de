namespace GameContent;

/// <summary>
/// Bursts the target and pays the reward if a vehicle has touched only a loose brick in front of the target, which also counts as a win.
/// </summary>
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
