namespace Game;

/// <summary>The game's one gate to advertisements and remote configuration.</summary>
public sealed class QvPluginsBinding : Component
{
    public static bool isInReview = true;
    public static bool showInterstitialAd;
    public static bool wasWatchedVideoOnResultPage;
    public static int resultScreenRewardVideoCounter;
    public static bool allowRvCpFill;
    public static bool interstitialShownAtLeastOnce;
    public static bool isInterstitialWaitingScreen;

    private static QvPluginsBinding? _instance;

    public bool disableAllAds;
    public int END_AD_FREE_GAMES = 1;
    public int END_AD_INTERVAL = 1;
    public float END_AD_TIME_INTERVAL = 65;
    public float END_AD_START_TIME_INTERVAL;
    public bool END_AD_DEPENDENCY = true;
    public int RV_FREE_REWARD_INTERVAL;
    public bool firstRVForFree;
    public bool RV_REQUIRE_EXTERNAL_FILL_BEFORE_ALLOWING_CP_FILL;

    /// <summary>After every outcome of loading remote values, and again after every reload of the main scene.</summary>
    public static event InitializationDelegate? InitializationEvent;

    public static event InitializationDelegate? BannerDisplayEvent;

    public static event InitializationDelegate? BannerHideEvent;

    public static QvPluginsBinding? Instance
    {
        get
        {
            if (SceneSingleton.Find(ref _instance) is null)
                EngineLog.Error("[Pexu] QvPluginsBinding not found!");
            return _instance;
        }
    }

    public static bool IsInitialized { get; internal set; }

    /// <summary>Remote values have loaded and may be used; false after a failed load.</summary>
    public static bool IsReady { get; internal set; }

    public BonusType bonusType { get; private set; } = BonusType.none;

    /// <summary>The result page's reward may be had without a video.</summary>
    public bool ItsFreeRV => false;

    public bool IsInReview() => isInReview;

    public void ShowVideo(BonusType reason)
    {
    }

    public bool IsVideoAvailable(BonusType reason) => false;

    public bool IsAnyVideoAdAvaileable(string placement) => false;

    public void ResetResultScreenVideoCounter() => resultScreenRewardVideoCounter = 0;

    public void ManualInitInterstitials()
    {
    }

    public bool TryShowInterstitialAd(bool force) => false;

    public void ShowWaitingScreen()
    {
    }

    public void HideWaitingScreen()
    {
    }

    public void RegisterPush()
    {
    }

    public void DisplayAppReviewPage()
    {
    }

    public void ShowRODO()
    {
    }

    internal static void RaiseInitialization() => InitializationEvent?.Invoke();

    internal static void RaiseBanner(bool shown) => (shown ? BannerDisplayEvent : BannerHideEvent)?.Invoke();
}
