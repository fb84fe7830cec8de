namespace GameContent;

/// <summary>
/// Takes runs of a mission or a bonus level out of the attempts at the player's current level. Otherwise that level would help him as if
/// he had failed in it more often.
/// </summary>
internal sealed class UncountedAttempts : Component
{
    protected override void OnFirstFrame() => GameManager.Instance?.OnGameplayStart += GiveBack;

    protected override void OnDestroyed() => GameManager.Instance?.OnGameplayStart -= GiveBack;

    private static void GiveBack() => GameManager.Instance!.AttemptsPerLevel--;
}
