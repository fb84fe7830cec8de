using Palvane.Localization;
using Utils.Localizations;

namespace GameContent;

/// <summary>
/// In levels that depend on one skill, tells players who missed the target what that skill is and how often it worked in this run.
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
