namespace Game;

/// <summary>Hides an object until the player has finished the given number of runs.</summary>
public sealed class DisableSceneObjectAtAttemts : Component
{
    /// <summary>Hides the object until the player has finished this many runs. -1 hides nothing.</summary>
    public int disableAtAttemptsEnd = -1;

    public bool reenableAtGameplayStart;

    protected override void OnFirstFrame()
    {
        if (GameManager.Instance is not { } game || game.AttemptsEndCounter >= disableAtAttemptsEnd)
            return;
        Object.SetActive(false);
        if (reenableAtGameplayStart)
            game.OnGameplayStart += Reenable;
    }

    protected override void OnDestroyed() => Unsubscribe();

    private void Reenable()
    {
        Unsubscribe();
        Object.SetActive(true);
    }

    private void Unsubscribe()
    {
        if (GameManager.Instance is { } game)
            game.OnGameplayStart -= Reenable;
    }
}
