namespace Game;

/// <summary>Who pays for a watched video, and who is told that there was none, by the reason it was asked for.</summary>
internal static class VideoRewards
{
    private const int ExtraSeconds = 30;

    private static readonly Dictionary<BonusType, (Action Grant, Action? Withdraw)> Targets = new()
    {
        [BonusType.result_page] = (
            static () => ResultScreenManager.Instance?.AddVideoReward(),
            static () => ResultScreenManager.Instance?.VideoAdCancelOrFail()),
        [BonusType.upgrade_engine] = (static () => CarParameterManager.Instance?.AddVideoEngineReward(), null),
        [BonusType.upgrade_boost] = (static () => CarParameterManager.Instance?.AddVideoBoostReward(), null),
        [BonusType.upgrade_bonus] = (static () => CarParameterManager.Instance?.AddVideoBonusReward(), null),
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
        [BonusType.specialHit] = (
            static () => PreGameplayBoard.Instance?.UnlockedButtonCompleted(),
            static () => PreGameplayBoard.Instance?.UnlockedButtonFailedOrCanceled()),
    };

    /// <summary>Their videos lengthen a while of multiplied rewards.</summary>
    private static readonly BonusType[] Lengthening =
        [BonusType.result_page, BonusType.upgrade_engine, BonusType.upgrade_boost, BonusType.upgrade_bonus, BonusType.specialHit];

    public static void Grant(BonusType reason, bool fromTicket)
    {
        if (!fromTicket && Lengthening.Contains(reason))
            DoubleEarningsManager.Instance?.AddTime(ExtraSeconds);
        if (Targets.TryGetValue(reason, out var target))
            target.Grant();
    }

    public static void Withdraw(BonusType reason)
    {
        if (Targets.TryGetValue(reason, out var target))
            target.Withdraw?.Invoke();
    }
}
