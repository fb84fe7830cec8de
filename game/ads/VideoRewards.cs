/*
 * Maps each bonus type to a pair of actions: one pays out the reward, the other tells the
 * requesting screen that none is coming. Grant and Withdraw both choose the pair through Find,
 * which tries the race table first in the racing edition and then the general one. The actions
 * look up the live screen or manager only when they run, so a target that no longer exists is
 * skipped without an error. No request is remembered here, so the caller must pass the same bonus
 * type that the video was started for.
 */
using static Game.MultiProjectTypeEnum;

namespace Game;

/// <summary>Gives the player the reward for a video. If the video failed or was cancelled, tells the screen that requested it.</summary>
internal static class VideoRewards
{
    /// <summary>
    /// Passed to DoubleEarningsManager.AddTime once per watched video, with the same amount for
    /// each type in Lengthening.
    /// </summary>
    private const int ExtraSeconds = 30;

    /// <summary>
    /// While this edition is current, entries in RaceTargets replace those in Targets. For example,
    /// unlock_level then goes to MatchRaceResultScreen instead of LevelSelectController.
    /// </summary>
    private static readonly EditionSet MatchingRace = Kembrit;

    /// <summary>
    /// The table is built once, while screens come and go, so each lambda must read Instance when
    /// called and not capture it. A null Withdraw means that nobody is told about a failed video. A
    /// bonus type without an entry gives no reward and reports nothing.
    /// </summary>
    private static readonly Dictionary<BonusType, (Action Grant, Action? Withdraw)> Targets = new()
    {
        [BonusType.result_page] = (
            static () => ResultScreenManager.Instance?.AddVideoReward(),
            static () => ResultScreenManager.Instance?.VideoAdCancelOrFail()),
        [BonusType.upgrade_engine] = (
            static () => GrantUpgrade(static car => car.AddVideoEngineReward(), static car => car.AddVideoEngineReward()), null),
        [BonusType.upgrade_boost] = (
            static () => GrantUpgrade(static car => car.AddVideoBoostReward(), static car => car.AddVideoBoostReward()), null),
        [BonusType.upgrade_bonus] = (
            static () => GrantUpgrade(static car => car.AddVideoBonusReward(), static car => car.AddVideoBonusReward()), null),
        [BonusType.offline_earnings] = (
            static () => OfflineEarningsManager.Instance?.AddVideoReward(),
            static () => OfflineEarningsManager.Instance?.VideoAdCancelOrFail()),
        [BonusType.more_income] = (static () => DoubleEarningsManager.Instance?.EnableDoubleEarnings(), null),
        [BonusType.try_car] = (
            static () => NewCarCounterManager.Instance?.TryCarByVideoSuccess(),
            static () => NewCarCounterManager.Instance?.CancelTryCarByVideo()),
        [BonusType.unlock_car] = (
            static () => NewCarCounterManager.Instance?.UnlockCarByVideoSuccess(),
            static () => NewCarCounterManager.Instance?.CancelUnlockCarByVideo()),
        [BonusType.try_level] = (
            static () => LevelSelectController.Instance?.TryLevelByVideoSuccess(),
            static () => LevelSelectController.Instance?.CancelTryLevelByVideo()),
        [BonusType.unlock_level] = (
            static () => LevelSelectController.Instance?.UnlockLevelByVideoSuccess(),
            static () => LevelSelectController.Instance?.CancelUnlockLevelByVideo()),
        [BonusType.tablet_chunk] = (static () => LineCreator.Instance?.TabletChunkVideoSucces(), null),
        [BonusType.fortune_Wheel] = (
            static () => FortuneWheelPopup.Instance?.VideoSucces(),
            static () => FortuneWheelPopup.Instance?.VideoFail()),
        [BonusType.coins_store] = (
            static () => CoinsStorePanel.Instance?.RewardVideoCoinsSucces(),
            static () => CoinsStorePanel.Instance?.RewardVideoCoinsFail()),
        [BonusType.gems_store] = (
            static () => CoinsStorePanel.Instance?.RewardVideoGemsSucces(),
            static () => CoinsStorePanel.Instance?.RewardVideoGemsFail()),
        [BonusType.live_ops_result] = (
            static () => GrantBonusResult(static page => page.AddVideoReward(), static page => page.AddVideoReward()),
            static () => GrantBonusResult(static page => page.VideoAdCancelOrFail(), static page => page.VideoAdCancelOrFail())),
        [BonusType.live_ops_unlocked] = (OpenBonusMode, null),
        [BonusType.chunk_picker] = (
            static () => ChunkPicker.Instance?.VideoSucces(),
            static () => ChunkPicker.Instance?.VideoFail()),
        [BonusType.more_games] = (
            static () => MoreGamesController.Instance?.RewardVideoCoinsSucces(),
            static () => MoreGamesController.Instance?.RewardVideoCoinsFail()),
        [BonusType.specialHit] = (
            static () => PreGameplayBoard.Instance?.UnlockedButtonCompleted(),
            static () => PreGameplayBoard.Instance?.UnlockedButtonFailedOrCanceled()),
    };

    /// <summary>Rewards for videos in the racing edition. It has its own screens for these bonus types.</summary>
    private static readonly Dictionary<BonusType, (Action Grant, Action? Withdraw)> RaceTargets = new()
    {
        [BonusType.result_page] = (
            static () => MatchRaceResultScreen.Instance?.CoinsAddVideoReward(),
            static () => MatchRaceResultScreen.Instance?.CoinsVideoAdCancelOrFail()),
        [BonusType.unlock_level] = (
            static () => MatchRaceResultScreen.Instance?.AddVideoReward(),
            static () => MatchRaceResultScreen.Instance?.VideoAdCancelOrFail()),
        [BonusType.unlock_car] = (
            static () => CarTypeController.Instance?.UnlockCarByVideoSuccess(),
            static () => CarTypeController.Instance?.CancelUnlockCarByVideo()),
    };

    /// <summary>Bonus types whose videos also extend the time in which rewards are multiplied.</summary>
    private static readonly BonusType[] Lengthening =
        [BonusType.result_page, BonusType.upgrade_engine, BonusType.upgrade_boost, BonusType.upgrade_bonus, BonusType.specialHit];

    /// <summary>
    /// Takes one action per manager because the two classes share only method names, not a type. At
    /// most one of the actions runs.
    /// </summary>
    private static void GrantUpgrade(Action<CarParameterManager> usual, Action<Car2DParameters> sideView)
    {
        // The edition is tested in both branches on purpose: if the side view edition has no
        // Car2DParameters, nothing is granted, instead of falling through to CarParameterManager.
        if (EditionSet.SideView.HasCurrent && Car2DParameters.Instance is { } flat)
            sideView(flat);
        else if (!EditionSet.SideView.HasCurrent && CarParameterManager.Instance is { } upgrades)
            usual(upgrades);
    }

    /// <summary>
    /// Serves both granting and withdrawing, so both choose the screen by the same order.
    /// </summary>
    private static void GrantBonusResult(Action<LiveOpsResultScreenController> ofMission, Action<BonusLevelResultPage> ofBonusLevel)
    {
        // If both screens exist, only the mission screen is called.
        if (LiveOpsResultScreenController.Instance is { } mission)
            ofMission(mission);
        else if (BonusLevelResultPage.Instance is { } bonusLevel)
            ofBonusLevel(bonusLevel);
    }

    /// <summary>
    /// Only the first target found acts, so the order of the checks decides what opens when several
    /// exist.
    /// </summary>
    private static void OpenBonusMode()
    {
        if (MiniGameManager.Instance is { } miniGames)
            miniGames.OpenMinigame();
        else if (LiveOpsTimer.Instance is { } timer)
            timer.UnlockLiveOpsForVideo();
        else
            BonusLevelPopup.Instance?.OpenLiveOps();
    }

    /// <summary>
    /// A watched video for result_page adds 30 seconds and then pays the reward, while a ticket
    /// pays only the reward.
    /// </summary>
    public static void Grant(BonusType reason, bool fromTicket)
    {
        // Runs before the lookup and does not depend on it, so the time is added even if the
        // target screen is gone.
        if (!fromTicket && Lengthening.Contains(reason))
            DoubleEarningsManager.Instance?.AddTime(ExtraSeconds);
        if (Find(reason, out var target))
            target.Grant();
    }

    /// <summary>
    /// Leaves the multiplied time alone, because only Grant adds to it.
    /// </summary>
    public static void Withdraw(BonusType reason)
    {
        if (Find(reason, out var target))
            target.Withdraw?.Invoke();
    }

    /// <summary>
    /// The &amp;&amp; binds tighter than ||, so a type missing from RaceTargets falls back to
    /// Targets: in the racing edition unlock_car comes from the first table and upgrade_engine from
    /// the second. On false the target is a default pair whose Grant is null, so callers must check
    /// the result before using it.
    /// </summary>
    private static bool Find(BonusType reason, out (Action Grant, Action? Withdraw) target) =>
        MatchingRace.HasCurrent && RaceTargets.TryGetValue(reason, out target) || Targets.TryGetValue(reason, out target);
}
