namespace GameContent;

/// <summary>
/// Keeps runs of a mission or a bonus level from counting as attempts at the player's current level. Levels offer help after several failed
/// attempts, and these runs must not trigger it.
/// </summary>
internal sealed class UncountedAttempts : Component
{
    protected override void OnFirstFrame() => GameManager.Instance?.OnGameplayStart += GiveBack;

    protected override void OnDestroyed() => GameManager.Instance?.OnGameplayStart -= GiveBack;

    private static void GiveBack() => GameManager.Instance!.AttemptsPerLevel--;
}
