namespace GameContent;

/// <summary>
/// Subtracts runs of a mission or a bonus level from the attempts at the player's current level. Otherwise that level
/// would help the player as if he had failed more often.
/// </summary>
internal sealed class UncountedAttempts : Component
{
    protected override void OnFirstFrame() => GameManager.Instance?.OnGameplayStart += GiveBack;

    protected override void OnDestroyed() => GameManager.Instance?.OnGameplayStart -= GiveBack;

    private static void GiveBack() => GameManager.Instance!.AttemptsPerLevel--;
}
