using Palvane.Localization;
using Utils.Localizations;

namespace GameContent;

/// <summary>
/// Where the way to the target is made by doing one thing well, whoever falls short reads what that is, and how often he has done
/// it.
/// </summary>
internal sealed class SkillAdvice : BoardListener
{
    public Label text = null!;

    protected override void Tell(Board board)
    {
        if (board != Board.resultPage)
            return;
        var missing = GameManager.win ? null : Search.First<PumpkinPatch>()?.Missing ?? RoofRun.Instance?.Missing;
        Object.SetActive(missing is not null);
        if (missing is var (key, done, wanted))
            text.Text = $"{LocalizeString.GetLocalizeOrReplaceKey(key)}: {done}/{wanted}";
    }
}
