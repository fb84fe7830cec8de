namespace GameContent;

/// <summary>
/// Keeps runs of a mission or a bonus level from counting as attempts at the player's current level. Otherwise that level would offer
/// help as if the player had failed more often.
/// </summary>
internal sealed class UncountedAttempts : Component
{
    protected override void OnFirstFrame() => GameManager.Instance?.OnGameplayStart += GiveBack;

    protected override void OnDestroyed() => GameManager.Instance?.OnGameplayStart -= GiveBack;

    private static void GiveBack() => GameManager.Instance!.AttemptsPerLevel--;
}
