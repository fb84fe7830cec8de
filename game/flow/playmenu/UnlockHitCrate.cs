namespace Game;

/// <summary>
/// A crate in the level. The play menu has several buttons that start a run. If the player hits the crate, one of these buttons is
/// unlocked.
/// </summary>
public sealed class UnlockHitCrate : Component
{
    public int hitIndex = 1;
    public SceneObject? hitParticles;
    public SceneObject? glowParticles;

    private bool waitForGameplay;
    private bool collected;

    protected override void OnFirstFrame()
    {
        waitForGameplay = true;
        // Wait for the remote values. Until they are loaded, every button counts as unlocked.
        if (QvPluginsBinding.IsReady)
            UpdateVisibility();
    }

    protected override void FrameStep()
    {
        if (!waitForGameplay || !GameManager.inGameplay)
            return;
        waitForGameplay = false;
        UpdateVisibility();
    }

    public void UpdateVisibility()
    {
        if (PreGameplayBoard.Instance is { } board && board.IsButtonUnlocked(hitIndex))
            Object.SetActive(false);
    }

    public void Collect()
    {
        if (collected)
            return;
        collected = true;
        glowParticles.OrNone()?.SetActive(false);
        hitParticles.OrNone()?.SetActive(true);
        PreGameplayBoard.Instance?.UnlockButton(hitIndex, true);
        SfxManager.Instance?.PlaySound(ClipType.planeFalcon);
    }
}
