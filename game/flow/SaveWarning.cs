using Utils.Localizations;

namespace Game;

/// <summary>Warns the player on the menu that progress can't be saved. Shown once per start of the program.</summary>
public sealed class SaveWarning : Component
{
    private static bool _wasShown;

    protected override void FrameStep()
    {
        if (_wasShown)
            Enabled = false;
        else if (Preferences.CannotStore && IsMenuFree && QuestionPopup.Instance is { } popup)
            Show(popup);
    }

    private static bool IsMenuFree =>
        GameManager.Instance is { IsInited: true }
        && !GameManager.inGameplay
        && !QuestionPopup.IsShowed
        && BoardManager.Instance is { CurrentBoard: Board.playMenu };

    private static void Show(QuestionPopup popup)
    {
        _wasShown = true;
        popup.ShowPopup(
            LocalizeString.GetLocalize("sorry", "Sorry"),
            LocalizeString.GetLocalize("not_saved", "Your progress can't be saved."),
            LocalizeString.GetLocalize("ok", "Ok")
        );
    }
}
