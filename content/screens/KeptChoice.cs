namespace GameContent;

/// <summary>
/// Decides which choice is used at later tries of a level, when the upgrades take the place of the buttons: either
/// the first choice stays in use, or it was for the first try only.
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
