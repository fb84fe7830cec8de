using System.Globalization;

namespace GameContent;

/// <summary>What was chosen at the first try of a level stays in use at the later ones, when the upgrades stand in the place of the buttons.</summary>
internal sealed class KeptChoice : Component
{
    public PreGameplayBoard menu = null!;

    public void Renew() => StartRoutine(Choose());

    /// <summary>What asks for no video can be held down from the start.</summary>
    private void OpenFree()
    {
        for (var i = 1; i < menu.preGameplayButtonsSceneObjects.Length; i++)
            if (menu.adBadges.ElementAtOrDefault(i) == null)
                Preferences.Set(string.Create(CultureInfo.InvariantCulture, $"h{i}l{LevelSelectController.CurrentLevelIndex}"), 1);
    }

    private IEnumerator Choose()
    {
        // The upgrades decide first whose turn it is.
        yield return null;
        OpenFree();
        if (menu.isShown)
            yield break;
        menu.Init();
        menu.PreButtonAction(menu.IsButtonUnlockedVisually(PreGameplayBoard.LastButtonIndex) ? PreGameplayBoard.LastButtonIndex : 0);
    }
}
