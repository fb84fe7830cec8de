namespace GameContent;

/// <summary>
/// Players choose a way to start the run at the first try of a level. This component decides whether later tries use that choice or the
/// standard way.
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
