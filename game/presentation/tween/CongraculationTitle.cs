namespace Game;

/// <summary>A title whose parts appear one after another. Events of its animation clip start each part.</summary>
public sealed class CongraculationTitle : Component
{
    public AnimatedObject? endGameAnim;
    public AnimatedObject[] anims = [];
    public int currentIndex;

    protected override void OnFirstFrame()
    {
        if (GameManager.Instance is { } manager)
            manager.OnGameplayStop += HandleGameplayStop;
    }

    protected override void OnDestroyed()
    {
        if (GameManager.Instance is { } manager)
            manager.OnGameplayStop -= HandleGameplayStop;
    }

    private void HandleGameplayStop() => endGameAnim.OrNone()?.Enable();

    /// <summary>Starts all parts up to this index that have not started yet.</summary>
    public void InvokeAnim(int index)
    {
        for (; currentIndex <= index && currentIndex < anims.Length; currentIndex++)
            anims[currentIndex].Enable();
    }
}
