namespace GameContent;

/// <summary>Bursts the target and pays the reward if a vehicle has won by touching only a loose brick in front of the target.</summary>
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
