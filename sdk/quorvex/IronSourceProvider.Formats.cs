/*
 * Runs interstitials, rewarded videos and banners through the mediation agent. Public methods send
 * commands to the agent, and ReceiveFormatEvent turns its named callbacks into state changes and
 * events for the game. The flags below connect the two directions: they record what is loading,
 * what is shown and what the game still wants. Interstitials are reloaded after each use or
 * failure, while a banner loads only on request. Most commands do nothing until
 * ironSourceInitialized is set.
 */
using Palvane;

namespace Zentrik.HyperCasual;

public sealed partial class IronSourceProvider
{
    private const string ShowedVideoKey = "quorvex_showed_video";
    private const string CanceledVideoKey = "quorvex_canceled_video";
    /// <summary>
    /// How long a pending load blocks another request. After that it counts as lost, so a missing
    /// callback cannot block loading forever.
    /// </summary>
    private const double ResetAdsCacheTime = 5;

    /// <summary>
    /// True from the show command until the close or failure event. It prevents a second show and
    /// lets EndInterstitial ignore stray events.
    /// </summary>
    private bool isAdShow;
    private bool whileCachingInterstitial;
    private double lastInterstitialCacheTime;
    private string lastInterstitialPlacement = "";
    /// <summary>
    /// Failed loads in a row, which set the delay before the next try. A successful load resets it.
    /// </summary>
    private int retryInterstitialAttempt;

    private bool isVideoShowed;
    /// <summary>
    /// Set by the reward event and read by SettleVideo, because the reward and the closing arrive
    /// as separate events.
    /// </summary>
    private bool wasRewarded;
    private string lastRewardedPlacement = "";

    /// <summary>
    /// Whether the game wants a banner, not whether one is visible. BannerLoaded and
    /// BannerLoadFailed consult it, because the game may change its mind during a load.
    /// </summary>
    private bool bannerShowed;
    private bool isBannerVisible;
    private bool isBannerCached;
    private bool isBannerCaching;
    private double lastBannerCacheTime;

    public event Action? AdFailEvent;

    public event Action? EndOfAdEvent;

    public event Action? InterstitialCachedSuccessfulEvent;

    public event Action? InterstitialCachedFailEvent;

    public event Action<string>? InterstitialDisplayEvent;

    public event Action? InterstitialClickedEvent;

    public event Action? GetInterstitialRequestEvent;

    public event Action? VideoCachedSuccessfulEvent;

    public event Action? VideoCachedFailEvent;

    public event Action<string>? VideoDisplayEvent;

    public event Action? VideoSuccessEvent;

    public event Action<string>? VideoFailEvent;

    public event Action? VideoCanceledEvent;

    /// <summary>Never raised, because the mediation service does not report clicks.</summary>
    public event Action? VideoClickEvent
    {
        add { }
        remove { }
    }

    public event Action? GetVideoRequestEvent;

    public event Action? BannerShowEvent;

    public event Action? BannerHideEvent;

    public event Action? BannerIsNotShownEvent;

    public event Action<string>? ClickOnBannerEvent;

    public bool IsBannerShowed => isBannerVisible && isBannerCached;

    public bool IsAdShowed => isAdShow;

    /// <summary>
    /// Anything but true, including null, counts as no.
    /// </summary>
    private static bool Ask(string question, params object?[] arguments) => Agent.Call(question, arguments) is true;

    private static void Count(string key, int change) => Preferences.Set(key, Preferences.Get(key, 0) + change);

    private void ReceiveFormatEvent(string method, object?[] arguments)
    {
        switch (method)
        {
            case "IronSourceInterstitialEvents.onAdReadyEvent":
                retryInterstitialAttempt = 0;
                whileCachingInterstitial = false;
                InterstitialCachedSuccessfulEvent?.Invoke();
                break;
            case "IronSourceInterstitialEvents.onAdLoadFailedEvent":
                whileCachingInterstitial = false;
                InterstitialCachedFailEvent?.Invoke();
                // The delay grows by a factor of about 1.41 per failure: 1.41 after the first, 2
                // after the second, 4 after the fourth.
                StartRoutine(After(Math.Pow(2, 0.5 * ++retryInterstitialAttempt), LoadInterstitial));
                break;
            case "IronSourceInterstitialEvents.onAdOpenedEvent":
                InterstitialDisplayEvent?.Invoke(lastInterstitialPlacement);
                break;
            case "IronSourceInterstitialEvents.onAdClosedEvent":
                Log.Info("IronSourceProvider :: OnInterstitialAdClosed");
                EndInterstitial(EndOfAdEvent);
                break;
            case "IronSourceInterstitialEvents.onAdShowFailedEvent":
                EndInterstitial(AdFailEvent);
                break;
            case "IronSourceInterstitialEvents.onAdClickedEvent":
                Log.Info("IronSourceProvider :: OnInterstitialAdClicked");
                InterstitialClickedEvent?.Invoke();
                break;
            case "IronSourceRewardedVideoEvents.onAdAvailableEvent":
                Log.Info("IronSourceProvider :: RewardedVideoAvailableEvent");
                VideoCachedSuccessfulEvent?.Invoke();
                break;
            case "IronSourceRewardedVideoEvents.onAdUnavailableEvent":
                Log.Info("IronSourceProvider :: RewardedVideoUnavailableEvent");
                VideoCachedFailEvent?.Invoke();
                break;
            case "IronSourceRewardedVideoEvents.onAdOpenedEvent":
                Log.Info("IronSourceProvider :: RewardedVideoAdOpenedEvent");
                VideoDisplayEvent?.Invoke(lastRewardedPlacement);
                break;
            case "IronSourceRewardedVideoEvents.onAdRewardedEvent":
                Log.Info("IronSourceProvider :: RewardedVideoAdRewardedEvent :: " + arguments.FirstOrDefault());
                // Only remembers the reward. Success is reported after the video has closed.
                wasRewarded = true;
                break;
            case "IronSourceRewardedVideoEvents.onAdClosedEvent":
                Log.Info("IronSourceProvider :: RewardedVideoAdClosedEvent");
                isVideoShowed = false;
                StartRoutine(After(1, SettleVideo));
                break;
            case "IronSourceRewardedVideoEvents.onAdShowFailedEvent":
                Log.Info("IronSourceProvider :: VideoFailEvent");
                isVideoShowed = false;
                StartRoutine(AfterFrame(FailVideo));
                // Takes back the count that ShowVideo added before the video could fail.
                Count(ShowedVideoKey, -1);
                break;
            case "IronSourceBannerEvents.onAdLoadedEvent":
                BannerLoaded();
                break;
            case "IronSourceBannerEvents.onAdLoadFailedEvent":
                BannerLoadFailed();
                break;
            case "IronSourceBannerEvents.onAdClickedEvent":
                ClickOnBannerEvent?.Invoke(AdMediationName);
                break;
        }
    }

    public void StartCachingInterstitial()
    {
        WarnWithoutIdentifier();
        if (!Ask("isInterstitialReady"))
            LoadInterstitial();
    }

    /// <summary>
    /// Has a side effect: if no ad is loaded, it starts loading one. A loaded ad still counts as
    /// not ready if its placement is capped.
    /// </summary>
    public bool IsInterstitialReady(string placement)
    {
        if (!ironSourceInitialized)
            return false;
        WarnWithoutIdentifier();
        var isLoaded = Ask("isInterstitialReady");
        if (!isLoaded)
            LoadInterstitial();
        return isLoaded && !Ask("isInterstitialPlacementCapped", placement);
    }

    public void ShowAdWithLocation(string placement)
    {
        if (!ironSourceInitialized)
            return;
        WarnWithoutIdentifier();
        if (isAdShow)
            return;
        // No event is raised on this path, so a caller that needs an answer has to check
        // IsInterstitialReady first.
        if (Ask("isInterstitialPlacementCapped", placement) || !Ask("isInterstitialReady"))
        {
            LoadInterstitial();
            return;
        }
        lastInterstitialPlacement = placement;
        // Set before the command, so that an event arriving during the call is not ignored by
        // EndInterstitial.
        isAdShow = true;
        Agent.Call("showInterstitial", placement);
    }

    private void LoadInterstitial()
    {
        if (!ironSourceInitialized)
            return;
        WarnWithoutIdentifier();
        // A request sent 3 seconds ago suppresses this one, but one sent 6 seconds ago does not.
        if (whileCachingInterstitial && !Time.Reached(Time.RealNow - lastInterstitialCacheTime, ResetAdsCacheTime))
            return;
        Log.Info("IronSourceProvider :: LoadInterstitial");
        GetInterstitialRequestEvent?.Invoke();
        whileCachingInterstitial = true;
        lastInterstitialCacheTime = Time.RealNow;
        Agent.Call("loadInterstitial");
    }

    /// <summary>Reports how an interstitial has ended. Ignores events that arrive while the game shows no interstitial.</summary>
    private void EndInterstitial(Action? outcome)
    {
        if (!isAdShow)
            return;
        // Cleared before listeners run, so they can show another interstitial at once and a second
        // ending event is ignored.
        isAdShow = false;
        outcome?.Invoke();
        // Prepares the next interstitial. If a listener has just started a load, the check in
        // LoadInterstitial drops this one.
        LoadInterstitial();
    }

    public bool IsVideoAvailable(string placement)
    {
        if (!ironSourceInitialized)
            return false;
        WarnWithoutIdentifier();
        return Ask("isRewardedVideoAvailable") && !Ask("isRewardedVideoPlacementCapped", placement);
    }

    public bool IsVideoShowed() => isVideoShowed;

    public void ShowVideo(string placement)
    {
        if (!ironSourceInitialized)
            return;
        Log.Info("IronSourceProvider :: ShowVideoForCoin :: " + placement);
        // Stored before the availability check, because FailVideo reports this placement too.
        lastRewardedPlacement = placement;
        if (IsVideoAvailable(placement))
        {
            isVideoShowed = true;
            GetVideoRequestEvent?.Invoke();
            // Forgets the reward of the previous video, which would otherwise make this one count
            // as rewarded. It must happen before the show command.
            wasRewarded = false;
            Count(ShowedVideoKey, 1);
            Agent.Call("showRewardedVideo", placement);
            Log.Info("IronSourceProvider :: showRewardedVideo OK");
        }
        else
        {
            Log.Info("IronSourceProvider :: showRewardedVideo FAIL");
            // No video was counted here, so unlike the failure event this path leaves the counter
            // alone.
            StartRoutine(AfterFrame(FailVideo));
        }
    }

    private void FailVideo() => VideoFailEvent?.Invoke(lastRewardedPlacement);

    /// <summary>
    /// Reports whether a closed video was rewarded. Must be called a moment after the video was closed, because the event for the reward
    /// may arrive late.
    /// </summary>
    private void SettleVideo()
    {
        if (wasRewarded)
        {
            VideoSuccessEvent?.Invoke();
            return;
        }
        Count(CanceledVideoKey, 1);
        VideoCanceledEvent?.Invoke();
    }

    /// <summary>
    /// Shows a loaded banner at once, otherwise starts a load that BannerLoaded completes. It may
    /// be called before initialization, because LoadBanner then waits.
    /// </summary>
    public void ShowBanner()
    {
        WarnWithoutIdentifier();
        if (isBannerCaching && !Time.Reached(Time.RealNow - lastBannerCacheTime, ResetAdsCacheTime))
        {
            // The banner is still loading from an earlier request, so it only has to be marked as wanted again.
            bannerShowed = true;
            return;
        }
        // Either no load is pending or the pending one has taken too long, so a new request is
        // allowed.
        isBannerCaching = false;
        bannerShowed = true;
        if (!isBannerCached)
        {
            LoadBanner();
            return;
        }
        isBannerVisible = true;
        BannerShowEvent?.Invoke();
        Agent.Call("displayBanner");
    }

    public void HideBanner()
    {
        // During a load there is nothing to hide yet. Clearing the wish is enough, because
        // BannerLoaded then hides the banner on arrival.
        bannerShowed = false;
        if (!isBannerCaching && isBannerCached)
            HideLoadedBanner();
    }

    /// <summary>
    /// Keeps the banner loaded, so the next ShowBanner can display it without a new request.
    /// </summary>
    private void HideLoadedBanner()
    {
        if (!ironSourceInitialized)
            return;
        isBannerVisible = false;
        Agent.Call("hideBanner");
        StartRoutine(AfterFrame(() =>
        {
            Log.Info("IronSourceProvider OnBannerHide");
            BannerHideEvent?.Invoke();
        }));
    }

    private void LoadBanner()
    {
        if (!ironSourceInitialized)
        {
            StartRoutine(After(1, () =>
            {
                // Checks again after each wait until initialization is done or the banner is no
                // longer wanted. If several calls are waiting, the first to start a load makes the
                // others stop here.
                if (bannerShowed && !isBannerCached && !isBannerCaching)
                    LoadBanner();
            }));
            return;
        }
        isBannerCaching = true;
        isBannerCached = false;
        lastBannerCacheTime = Time.RealNow;
        Agent.Call("loadBanner", "SMART", "BOTTOM");
    }

    private void BannerLoaded()
    {
        // Comes before the check of bannerShowed, so a listener can still refuse the banner.
        // BannerMechanism.CatchBanner does so by calling HideBanner: that clears the wish, and the
        // last branch hides the banner.
        BannerShowEvent?.Invoke();
        isBannerVisible = isBannerCached = true;
        isBannerCaching = false;
        if (bannerShowed)
            BannerShowEvent?.Invoke();
        else
            HideLoadedBanner();
    }

    private void BannerLoadFailed()
    {
        Agent.Call("destroyBanner");
        // Clears the loading state too, otherwise ShowBanner would keep waiting for a load that
        // has already failed.
        isBannerVisible = isBannerCached = isBannerCaching = false;
        BannerIsNotShownEvent?.Invoke();
        // The wish is checked now, not when the load starts. If the game hides the banner in
        // between, it still loads, and BannerLoaded hides it.
        if (bannerShowed)
            StartRoutine(AfterFrame(LoadBanner));
    }
}
