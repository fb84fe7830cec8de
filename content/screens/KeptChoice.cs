namespace GameContent;

/// <summary>What was chosen at the first try of a level stays in use at the later ones, when the upgrades stand in the place of the buttons.</summary>
internal sealed class KeptChoice : Component
{
    public PreGameplayBoard menu = null!;

    public void Renew() => StartRoutine(Choose());

    private IEnumerator Choose()
    {
        // The upgrades decide first whose turn it is.
        yield return null;
        if (menu.isShown)
            yield break;
        menu.Init();
        menu.PreButtonAction(menu.IsButtonUnlockedVisually(PreGameplayBoard.LastButtonIndex) ? PreGameplayBoard.LastButtonIndex : 0);
    }
}
