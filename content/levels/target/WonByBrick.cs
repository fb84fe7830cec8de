namespace GameContent;

/// <summary>Whoever has only touched a brick before the target has won as well: it bursts for him, and pays.</summary>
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
