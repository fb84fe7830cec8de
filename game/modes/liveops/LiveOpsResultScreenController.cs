/*
 * Works out what a finished mission pays and fills the result screen with it. The base class
 * stores Worth as an owed prize when the board appears, and after a delay calls ShowResultPage,
 * once per scene load. That method sets the reward and bonus, lets the base class derive the
 * totals and the video reward from them, and then previews the next mission. The buttons pay
 * through the base class, and Leave decides where the player goes.
 */
using Utils.Localizations;

namespace Game;

/// <summary>
/// The result screen of a mission. It pays the reward, shows the reward of the next mission, and starts that mission.
/// </summary>
public sealed class LiveOpsResultScreenController : LiveOpsPage<LiveOpsResultScreenController>
{
    private const float ShareOfFailed = 0.33333f;

    /// <summary>
    /// Static, so the last title is remembered when the scene is loaded again. The start value -1
    /// equals no index, which leaves the first draw free.
    /// </summary>
    private static int lastFailTitleIndex = -1;

    public string[] failGameTitleKeys = ["almost", "not bad", "try again", "so close", "nice try", "keep shooting"];
    public UiText? congratulationsText;
    public UiText? nextRewardTxt;
    public SceneObject? nextRewardSceneObject;
    public SceneObject? missionsCompletedSceneObject;

    /// <summary>
    /// Share of the reward that is added as a bonus. It is 0 when the parameters are missing, so
    /// only the plain reward is paid.
    /// </summary>
    private static float CoinMultiplier => LiveOpsManager.ItsLiveOpsType(LiveOpsEnumType.Slingshot2D)
        ? Car2DParameters.Instance?.GetCurrentCoinMultiplier(-1) ?? 0
        : CarParameterManager.Instance?.GetCurrentCoinMultiplier() ?? 0;

    private protected override int Worth
    {
        get
        {
            // Must give the same sum as totalReward plus totalBonus in ShowResultPage, because it
            // is stored before that method runs. A reward of 100 with a multiplier of 0.5 gives
            // 150.
            var reward = Reward;
            return Amount.Of((long)reward + Amount.Round(CoinMultiplier * reward));
        }
    }

    private static int Reward
    {
        get
        {
            var missions = LiveOpsManager.Instance;
            var whole = missions?.currentParameters.rewardValue ?? 0;
            // Only a lost mission in the missions-only edition is cut to about a third: 300
            // becomes 99.999 before rounding.
            return EditionSet.OnlyMissions.HasCurrent && missions is { win: false } ? Amount.Round(whole * ShareOfFailed) : whole;
        }
    }

    public override void ShowResultPage()
    {
        QvPluginsBinding.wasWatchedVideoOnResultPage = false;
        SfxManager.Instance?.PlaySound(ClipType.resultPageShow);
        if (LiveOpsManager.Instance is not { } missions)
            return;
        totalReward = Reward;
        var multiplier = currentVideoMultiplier;
        if (EditionSet.OnlyMissions.HasCurrent)
        {
            // The upper bound is exclusive, so this draws 4, 5 or 6. Other editions keep the
            // current multiplier.
            multiplier = Chance.Range(4, 7);
            if (!missions.win)
                SetFailTitle();
        }
        totalBonus = Amount.Round(CoinMultiplier * totalReward);
        // Needs totalReward and totalBonus, and has to run before SetVideoMultiplier, which
        // multiplies the total set here: 150 coins times 4 gives 600.
        SetTotals();
        SetVideoMultiplier(multiplier, plainEarnedText: false);
        ShowNextMission(missions);
    }

    private void ShowNextMission(LiveOpsManager missions)
    {
        // A lost mission is repeated.
        var next = missions.currentMissionIndex + (missions.win ? 1 : 0);
        // Uses currentMissionIndex, because a win has already advanced or reset missionIndex.
        // Winning index 4 of 5 gives 5, so no mission is left to preview.
        var hasNext = next < missions.missionsCount;
        nextRewardSceneObject.OrNone()?.SetActive(hasNext);
        missionsCompletedSceneObject.OrNone()?.SetActive(!hasNext);
        if (!hasNext)
        {
            RateMeController.Instance?.TryForceRateMeOnNextAttempt();
            return;
        }
        var reward = missions.missionsParameters[next].rewardValue;
        UiTexts.SetText(nextRewardTxt, AmountText.Of((long)reward + Amount.Round(CoinMultiplier * reward)));
    }

    /// <summary>Shows a random title for a lost mission, but never the same one twice in a row.</summary>
    public void SetFailTitle()
    {
        if (congratulationsText == null || failGameTitleKeys.Length == 0)
            return;
        int title;
        // Draws again until the title differs from the last one. With a single title the length
        // check ends the loop, which would otherwise never stop.
        do
            title = Chance.Range(0, failGameTitleKeys.Length);
        while (failGameTitleKeys.Length > 1 && title == lastFailTitleIndex);
        lastFailTitleIndex = title;
        congratulationsText.Text = LocalizeString.GetLocalizeOrReplaceKey(failGameTitleKeys[title]);
    }

    public void ButtonVideoAd()
    {
        SfxManager.PlayClick();
        AskForVideo();
    }

    private protected override void Leave()
    {
        if (LiveOpsManager.Instance is { allMissionsDone: true } missions)
            missions.DisableLiveOps();
        else
            GameManager.Instance?.RestartLevel();
    }
}
