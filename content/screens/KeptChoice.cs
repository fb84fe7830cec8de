namespace GameContent;

/// <summary>
/// At the later tries of a level the upgrades stand in the place of the buttons: what was chosen at the first one stays in use,
/// or was for that only.
/// </summary>
internal sealed class KeptChoice : Component
{
    public PreGameplayBoard menu = null!;

    /// <summary>Who has lost with something else has the first one again.</summary>
    public bool isForOneTry;

    public void Renew() => StartRoutine(Choose());

    private IEnumerator Choose()
    {
        // The upgrades decide first whose turn it is.
        yield return null;
        if (menu.isShown)
            yield break;
        menu.Init();
        menu.PreButtonAction(
            !isForOneTry && menu.IsButtonUnlockedVisually(PreGameplayBoard.LastButtonIndex) ? PreGameplayBoard.LastButtonIndex : 0
        );
    }
}
