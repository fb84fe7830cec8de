namespace GameContent;

/// <summary>Bursts the target and pays the reward if a vehicle has won by only touching a brick in front of it.</summary>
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
