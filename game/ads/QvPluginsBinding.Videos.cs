using Utils.Localizations;
using Zentrik.HyperCasual;

namespace Game;

// Handles rewarded videos: from the request to the reward, or to the message that there is no video.
public sealed partial class QvPluginsBinding
{
    private const double PollSeconds = 0.5;
    private const int VideoTimeout = 6;
    private const int TimeoutBeforeOwnVideo = 5;

    /// <summary>If a requested video has not started after this many seconds, it counts as failed.</summary>
    private const double LongestSilence = 10;

    /// <summary>
    /// After this many seconds since the start of the program, videos for the publisher's other games can replace missing ads, whatever the
    /// remote values say.
    /// </summary>
    private const double OwnVideosAfter = 50;

    public static bool wasWatchedVideoOnResultPage;
    public static int resultScreenRewardVideoCounter;

    /// <summary>Whether videos for the publisher's other games can be shown when the ad provider has no video.</summary>
    public static bool allowRvCpFill;

    /// <summary>Number of videos on the result screen after which one reward is free, or 0 for never.</summary>
    public int RV_FREE_REWARD_INTERVAL;

    /// <summary>Whether the reward of the first run after the installation is multiplied without a video.</summary>
    public bool firstRVForFree;

    public bool RV_REQUIRE_EXTERNAL_FILL_BEFORE_ALLOWING_CP_FILL;

    private bool videoIsShown;

    /// <summary>Purpose of the current video.</summary>
    public BonusType bonusType { get; private set; } = BonusType.none;

    /// <summary>Whether the reward on the result screen is available without a video.</summary>
    public bool ItsFreeRV
    {
        get
        {
            if (
                firstRVForFree
                && GameManager.Instance is { AttemptsCounter: 1 }
                && BoardManager.Instance?.CurrentBoardIs(Board.resultPage) == true
            )
                return true;
            return !isInReview && RV_FREE_REWARD_INTERVAL > 0 && resultScreenRewardVideoCounter >= RV_FREE_REWARD_INTERVAL;
        }
    }

    private void ReadVideoValues()
    {
        RV_FREE_REWARD_INTERVAL = RemoteValue.GetParameter("_GAME_RV_FREE_REWARD_INTERVAL_KEY", RV_FREE_REWARD_INTERVAL);
        if (allowRvCpFill)
            return;
        RV_REQUIRE_EXTERNAL_FILL_BEFORE_ALLOWING_CP_FILL = RemoteValue.GetParameter(
            "_GAME_RV_REQUIRE_EXTERNAL_FILL_BEFORE_ALLOWING_CP_FILL", RV_REQUIRE_EXTERNAL_FILL_BEFORE_ALLOWING_CP_FILL);
        allowRvCpFill = !RV_REQUIRE_EXTERNAL_FILL_BEFORE_ALLOWING_CP_FILL;
        StopRoutines(nameof(CheckingAlllowCpOnRV));
        StartRoutine(CheckingAlllowCpOnRV(), nameof(CheckingAlllowCpOnRV));
    }

    private static IEnumerator CheckingAlllowCpOnRV()
    {
        while (!allowRvCpFill)
        {
            if (Time.RealNow > OwnVideosAfter)
                allowRvCpFill = true;
            else
                yield return Wait.RealSeconds(1);
        }
    }

    public bool IsVideoAvailable(BonusType reason) => reason != BonusType.none && IsAnyVideoAdAvaileable(reason.ToString());

    public bool IsAnyVideoAdAvaileable(string placement) =>
        DeviceFacts.NetworkReachable && IsInitialized && Quorvex.IsRewardedReady(placement, allowRvCpFill);

    public void ResetResultScreenVideoCounter() => resultScreenRewardVideoCounter = 0;

    /// <summary>
    /// Starts a rewarded video, or uses a ticket instead. The result is reported to the component that requested the video.
    /// </summary>
    public void ShowVideo(BonusType reason)
    {
        // Allows only one video at a time, because a second request would take the reward of the first.
        if (reason == BonusType.none || bonusType != BonusType.none)
            return;
        bonusType = reason;
        if (!IsInitialized)
        {
            Quorvex.TrackNoRewardedVideo(reason.ToString());
            VideoWatchingFailed();
            return;
        }
        if (CoinsManager.Instance is { TicketsValue: > 0 } wallet)
        {
            wallet.SpendTickets(1);
            VideoWatchedWithSuccess(fromTicket: true, fromOwnAd: false);
            return;
        }
        EventManager.LogVideoAdEvent(EventType.VIDEO_AD_CLICKED, reason);
        ShowWaitingScreen();
        Sound.ListenerVolume = 0;
        Time.Scale = 0;
        DeviceFacts.ScreenSleepAllowed = false;
        StartRoutine(CacheVideoAdAndShow(reason.ToString()), nameof(CacheVideoAdAndShow));
    }

    private IEnumerator CacheVideoAdAndShow(string placement)
    {
        var timeout = DisplayAppPanel.CanShowAnyVideoReward ? TimeoutBeforeOwnVideo : VideoTimeout;
        for (var waits = 0; !IsVideoAvailable(bonusType); waits++)
        {
            if (waits > 2 * timeout)
            {
                if (DisplayAppController.TryShowRewardVideo())
                    yield break;
                Quorvex.TrackNoRewardedVideo(placement);
                VideoWatchingFailed();
                yield break;
            }
            yield return Wait.RealSeconds(PollSeconds);
        }
        videoIsShown = false;
        Quorvex.ShowRewarded(placement);
        yield return Wait.RealSeconds(LongestSilence);
        if (!videoIsShown)
            VideoWatchingFailed();
    }

    public void VideoDisplayed()
    {
        if (bonusType == BonusType.none)
            return;
        videoIsShown = true;
        EventSystemController.Instance.SetEventSystem(false);
    }

    private void VideoWatchedWithSuccess() => VideoWatchedWithSuccess(fromTicket: false, fromOwnAd: false);

    /// <summary>Called when a video for one of the publisher's other games was closed.</summary>
    public void DisplayAppControllerVideoWatchedWithSuccess() => VideoWatchedWithSuccess(fromTicket: false, fromOwnAd: true);

    public void VideoWatchedWithSuccess(bool fromTicket, bool fromOwnAd)
    {
        var reason = bonusType;
        if (reason == BonusType.none)
            return;
        if (!fromTicket && !fromOwnAd)
            EventManager.LogVideoAdEvent(EventType.VIDEO_AD_SUCCESS, reason);
        if (reason is BonusType.try_car or BonusType.unlock_car)
            backFromWaitingScreen = MenuBoard;
        if (!fromTicket)
            wasWatchedVideoOnResultPage = reason is BonusType.result_page or BonusType.live_ops_result;
        if (RemoteValue.GetParameter("_GAME_INTERSTITIAL_RESET_AFTER_VIDEO", true))
            ResetInterstitial(counter: true, time: true);
        HideWaitingScreen();
        if (!fromTicket)
        {
            allowRvCpFill = true;
            Resume();
        }
        if (reason == BonusType.result_page)
        {
            resultScreenRewardVideoCounter++;
            if (MultiProjectTypeConfig.ItsChineseBuild)
                ResetInterstitial(counter: true, time: true);
        }
        VideoRewards.Grant(reason, fromTicket);
        End();
        // Every video also fills the mystery box. A ticket that replaces a video fills the box only if the ticket was used for the box.
        if (!fromTicket || reason == BonusType.mystery_box)
            MysteryBox.Instance?.VideoWatchedWithSuccess();
    }

    public void VideoWatchingFailed() =>
        WithoutReward(EventType.VIDEO_AD_FAILED, "no_video", "No video at the moment. Please try again.");

    public void VideoWatchingCanceled() =>
        WithoutReward(EventType.VIDEO_AD_CANCELED, "watch_whole_video", "You need to watch whole video");

    private void WithoutReward(EventType outcome, string messageKey, string message)
    {
        if (bonusType == BonusType.none)
            return;
        EventManager.LogVideoAdEvent(outcome, bonusType);
        VideoRewards.Withdraw(bonusType);
        End();
        HideWaitingScreen();
        QuestionPopup.Instance?.ShowPopup(
            LocalizeString.GetLocalize("sorry", "Sorry"),
            LocalizeString.GetLocalize(messageKey, message),
            LocalizeString.GetLocalize("ok", "Ok")
        );
        Resume();
    }

    // Ends the current request for a video. Reports don't say which video they belong to, so a late report about the previous video also
    // ends the current request.
    private void End()
    {
        StopRoutines(nameof(CacheVideoAdAndShow));
        bonusType = BonusType.none;
        EventSystemController.Instance.SetEventSystem(true);
    }

    private static void Resume()
    {
        Sound.ListenerVolume = 1;
        Time.Scale = LiveOpsManager.liveOpsTimeScale;
        DeviceFacts.ScreenSleepAllowed = true;
    }
}
