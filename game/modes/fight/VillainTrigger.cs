namespace Game;

/// <summary>Shows effects and an animation when the player's character hits the <see cref="SceneTarget"/> on the same object.</summary>
public sealed class VillainTrigger : Component
{
    private const float EffectScale = 1.3f;

    public Transform hitTarget = null!;
    public List<SceneObject> hitParticles = [];
    public ClipPlayer? targetAnim;

    protected override void OnFirstFrame()
    {
        if (Get<SceneTarget>() is { } target)
            target.sceneWinEvent += HandleWin;
    }

    protected override void OnDestroyed()
    {
        if (Get<SceneTarget>() is { } target)
            target.sceneWinEvent -= HandleWin;
    }

    private void HandleWin(SceneObject hitter)
    {
        if (hitter.Above<RagdollController>() is null)
            return;
        WinEffect.Show(hitParticles, hitTarget, EffectScale);
        WinEffect.PlayHit(targetAnim);
    }
}
