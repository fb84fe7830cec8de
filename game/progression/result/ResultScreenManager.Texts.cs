using System.Globalization;
using Palvane;
using Palvane.Localization;
using Utils.Localizations;
using static Game.UiTexts;

namespace Game;

// The part of the result screen that writes its texts, such as the title and the remaining distance.
public sealed partial class ResultScreenManager
{
    private const string Gold = "<color=#FFCC00>{0}</color>";

    /// <summary>Maximum progress shown after a lost run. A player who has missed the target must not see 100 %.</summary>
    private const float MaxWhenLost = 0.99f;

    private static readonly string[] Praises = ["label_wow", "label_great", "label_amazing", "label_awesome"];
    private static readonly string[] SceneDoneTitles = ["scene_completed", "new_scene_unlocked", "award_for_scene"];
    private static readonly string[] SceneLostTitles = ["scene_is_almost_completed", "complete_The_scene", "cut"];

    private static string OneOf(string[] keys) => keys[Chance.Range(0, keys.Length)];

    private static string Upper(string key) => LocalizeString.GetLocalizeOrReplaceKey(key).ToUpperInvariant();

    private static string Percent(float share) => string.Create(CultureInfo.InvariantCulture, $"{(int)(100 * share)}%");

    private static void ShowOnGetButton(UiText? text, string amount)
    {
        if (text is Label { Parameters.Count: > 0 } label)
            label.SetParameter(0, amount);
        else
            SetText(text, amount);
    }

    private void ShowVideoReward()
    {
        var coins = _reward.totalVideoReward;
        SetText(videoRewardTxt, AmountText.Of(coins));
        SetText(videoMultiplierTxt, string.Create(CultureInfo.InvariantCulture, $"x{_reward.currentVideoMultiplier}"));
        if (ResultEditions.PlainVideoReward.HasCurrent)
            SetText(earnedVideoRewardTxt, coins.ToString(CultureInfo.InvariantCulture));
        else
            SetTextParameter.SetValueTxt(earnedVideoRewardTxt, coins, "EARNED: ");
    }

    private void ShowBestDistance()
    {
        if (hiscoreTxt == null)
            return;
        var isRecord = BestScore < totalDistance;
        if (isRecord)
            BestScore = totalDistance;
        var best = ResultEditions.CountsPercent.HasCurrent ? Percent(ShareDone(BestScore)) : AmountText.Of(BestScore);
        SetText(hiscoreTxt, isRecord ? RecordText(best) : BestText(best));
    }

    private static string RecordText(string best) =>
        ResultEditions.CyanRecord.HasCurrent ? RecordLabel("<color=#00E7FF>{0}</color>", best)
        : ResultEditions.PlainRecord.HasCurrent ? RecordLabel("{0}", best)
        : ResultEditions.BlueRecord.HasCurrent ? RecordLabel("<color=#008BFF>{0}</color>", best)
        : ResultEditions.GoldRecord.HasCurrent ? RecordLabel(Gold, best)
        : Translated("new_highscore")?.ToUpperInvariant() ?? "NEW HIGHSCORE!";

    private static string BestText(string best)
    {
        if (ResultEditions.GoldRecord.HasCurrent)
            return RecordLabel(Gold, best);
        return Translated("highscore_counter") is { } title
            ? $"{title.ToUpperInvariant()} {LocalizeString.GetStringFormat("distance_counter", "{0}m", best)}"
            : $"HIGHSCORE: {best}m";
    }

    private static string? Translated(string key) =>
        Core.IsInitialized && Core.Localization?.GetString(key) is { Length: > 0 } text ? text : null;

    private static string RecordLabel(string look, string value) =>
        LocalizeString.GetStringFormat("label_record", "{0}", string.Format(CultureInfo.InvariantCulture, look, value));

    private void ShowTitle()
    {
        if (titleTxt == null)
            return;
        if (ResultEditions.TitlesOfScenes.HasCurrent)
            SetText(titleTxt, Upper(OneOf(finishedLevel ? SceneDoneTitles : SceneLostTitles)));
        else if (ResultEditions.DistanceLeftInTitle.HasCurrent)
            SetText(titleTxt, finishedLevel ? Upper("yorvane_video_completed") : HasPassed ? Upper("try_again") : DistanceLeftText());
        else if (ResultEditions.NoTitleWhenLost.HasCurrent && !finishedLevel)
            SetText(titleTxt, "");
        else
            SetText(titleTxt, Upper(finishedLevel ? "mission_completed" : "try_again"));
    }

    /// <summary>Whether the character has flown past the target without hitting it.</summary>
    private static bool HasPassed => SceneTarget.Ins.OrNone() is { } target && target.MissedBy != Vector2.Zero;

    private string DistanceLeftText()
    {
        var left = string.Create(CultureInfo.InvariantCulture, $"{100 - (int)(100 * Math.Min(PlayerProgress, MaxWhenLost))}%");
        return LocalizeString.GetStringFormat("to_unlock_next_yorvane", "{0} to unlock next yorvane", left);
    }

    /// <summary>
    /// Position of the character along the course, or of the vehicle if there is no character. The side view uses the distance instead,
    /// because its courses don't run along the z axis.
    /// </summary>
    private float PlayerZ => EditionSet.SideView.HasCurrent
        ? totalDistance
        : RagdollController.Ins?.ragdollMainRigid.OrNone()?.Position.Z ?? RearWheelDrive.WorldPos.Z;

    /// <summary>Progress at the displayed distance, which doesn't shrink when a ball bounces back from the goal.</summary>
    private float PlayerProgress => ProgressAt(totalDistance);

    /// <summary>Fraction of the course covered. Reaching the front of the target counts as the full distance.</summary>
    private float ShareDone(int metres) => finishedLevel ? Maths.Clamp01(metres / Math.Max(totalDistance, 1f)) : ProgressAt(metres);

    private void ShowDistanceLeft()
    {
        if (distanceLeftText == null)
            return;
        if (ResultEditions.CountsPercent.HasCurrent)
            SetText(distanceLeftText, AlmostDoneText());
        else if (finishedLevel)
            SetText(distanceLeftText, LocalizeString.GetLocalizeOrReplaceKey(OneOf(Praises)));
        else if (ResultEditions.GoldRecord.HasCurrent)
            SetText(distanceLeftText, Percent(Math.Min(PlayerProgress, MaxWhenLost)));
        else
            ShowDistanceLeftIn(distanceLeftText);
    }

    private void ShowDistanceLeftIn(UiText text)
    {
        var left = ResultEditions.WayLeftFromDistance.HasCurrent ? DistanceLeft : endPos - PlayerZ;
        if (text is Label label)
            label.LocalizedStringKey = left >= 0 || endPos <= 0 ? "way_left" : "way_past";
        SetTextParameter.SetValueTxt(text, Amount.Truncate(Math.Abs(left)));
    }

    /// <summary>The progress in percent. Only a win shows 100 %.</summary>
    private string AlmostDoneText()
    {
        if (GameManager.win)
            return "100%";
        var share = finishedLevel ? 1 : Progress01(totalDistance);
        return Percent(share == 1 ? Chance.Range(0.92f, 0.95f) : share);
    }
}
