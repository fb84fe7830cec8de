namespace GameContent;

/// <summary>
/// Runs of a mission or a bonus level don't count as tries of the level that the player comes back to: there they would carry him
/// too far.
/// </summary>
internal sealed class ApartFromLevel : Component
{
    protected override void OnFirstFrame() => GameManager.Instance?.OnGameplayStart += GiveBack;

    protected override void OnDestroyed() => GameManager.Instance?.OnGameplayStart -= GiveBack;

    private static void GiveBack() => GameManager.Instance!.AttemptsPerLevel--;
}
