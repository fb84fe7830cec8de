namespace GameContent;

/// <summary>
/// Decides which way to start a run applies at later tries of a level, when the upgrades are shown in place of the choice: either the
/// one that the player chose at the first try, or the standard one.
/// </summary>
internal sealed class KeptChoice : Component
{
    public PreGameplayBoard menu = null!;

    /// <summary>Whether later tries go back to the standard choice.</summary>
    public bool isForOneTry;

    public void Renew() => StartRoutine(Choose());

    private IEnumerator Choose()
    {
        // Wait a frame, until it is decided whether the upgrades or the choices are shown.
        yield return null;
        if (menu.isShown)
            yield break;
        menu.Init();
        menu.PreButtonAction(
            !isForOneTry && menu.IsButtonUnlockedVisually(PreGameplayBoard.LastButtonIndex) ? PreGameplayBoard.LastButtonIndex : 0
        );
    }
}
