using System.Text;
using Palvane;
using Palvane.Firebase;
using Utils.Localizations;

namespace Game;

/// <summary>
/// The game's one gate to advertisements and remote configuration. No provider of advertisements is started yet, so
/// every request for a video fails and says so.
/// </summary>
public sealed class QvPluginsBinding : Component
{
    /// <summary>Path of the text with the remote values, one "key = value" a line.</summary>
    public const string RemoteValuesPath = "RemoteValues";

    private const string StoreVersionKey = "_GAME_VERSION_ON_STORE";

    /// <summary>The game is newer than the published one, or nobody knows yet.</summary>
    public static bool isInReview = true;

    /// <summary>An interstitial may come at the next change of attempts.</summary>
    public static bool showInterstitialAd;

    public static bool wasWatchedVideoOnResultPage;
    public static int resultScreenRewardVideoCounter;
    public static bool allowRvCpFill;
    public static bool interstitialShownAtLeastOnce;
    public static bool isInterstitialWaitingScreen;

    private static QvPluginsBinding? _instance;
    private static bool _wasStarted;

    public bool disableAllAds;
    public int END_AD_FREE_GAMES = 1;
    public int END_AD_INTERVAL = 1;
    public float END_AD_TIME_INTERVAL = 65;
    public float END_AD_START_TIME_INTERVAL;
    public bool END_AD_DEPENDENCY = true;

    /// <summary>After that many videos on the result page its reward is free; 0 for never.</summary>
    public int RV_FREE_REWARD_INTERVAL;

    /// <summary>The first result of an installation is multiplied without a video.</summary>
    public bool firstRVForFree;

    public bool RV_REQUIRE_EXTERNAL_FILL_BEFORE_ALLOWING_CP_FILL;

    private Board _backFromWaitingScreen = Board.playMenu;

    /// <summary>After every outcome of loading remote values, and again after every reload of the main scene.</summary>
    public static event InitializationDelegate? InitializationEvent;

    public static event InitializationDelegate? BannerDisplayEvent;

    public static event InitializationDelegate? BannerHideEvent;

    public static QvPluginsBinding? Instance
    {
        get
        {
            var found = SceneSingleton.Find(ref _instance);
            if (found is null)
                EngineLog.Error("[Pexu] QvPluginsBinding not found!");
            return found;
        }
    }

    /// <summary>A provider of advertisements was started in this process.</summary>
    public static bool IsInitialized { get; internal set; }

    /// <summary>Remote values have loaded and may be used; false after a failed load.</summary>
    public static bool IsReady { get; internal set; }

    /// <summary>Asks the provider for a video by placement.</summary>
    internal static Func<string, bool> IsRewardedReady { get; set; } = static _ => false;

    /// <summary>The reason of the video in progress.</summary>
    public BonusType bonusType { get; private set; } = BonusType.none;

    /// <summary>The result page's reward may be had without a video.</summary>
    public bool ItsFreeRV
    {
        get
        {
            if (firstRVForFree && GameManager.Instance is { AttemptsCounter: 1 } && BoardManager.Instance?.CurrentBoardIs(Board.resultPage) == true)
                return true;
            return !isInReview && RV_FREE_REWARD_INTERVAL > 0 && resultScreenRewardVideoCounter >= RV_FREE_REWARD_INTERVAL;
        }
    }

    protected override void OnCreated() => BackButtonHandler.IsWaitingScreen = false;

    protected override IEnumerator? FirstFrameRoutine()
    {
        if (GameManager.Instance is { } game)
            game.OnGameplayStart += HandleGameplayStart;
        if (_wasStarted)
            return AnnounceAgain();
        if (Core.IsInitialized)
            StartServices();
        else
            Core.InitializationSucceeded += StartServices;
        return null;
    }

    protected override void OnDestroyed()
    {
        Core.InitializationSucceeded -= StartServices;
        StopWaitingForRemoteValues();
    }

    /// <summary>The new scene's components wait for the event too.</summary>
    private IEnumerator AnnounceAgain()
    {
        yield return Wait.EndOfFrame;
        if (IsReady)
            HandleInitialization(true);
        else
            InitializeRemoteConfigService(forceFetch: true);
    }

    private void StartServices()
    {
        Core.InitializationSucceeded -= StartServices;
        _wasStarted = true;
        InitializeRemoteConfigService(forceFetch: false);
    }

    public void InitializeRemoteConfigService(bool forceFetch)
    {
        if (IsReady)
            return;
        if (RemoteValue.RemoteConfigService is { } service)
            StartRoutine(WaitForRemoteValues(service, forceFetch), nameof(WaitForRemoteValues));
        else
            EngineLog.Error("[VENKO] RemoteValue.RemoteConfigService == NULL");
    }

    private IEnumerator WaitForRemoteValues(IFirebaseRemoteConfigService service, bool forceFetch)
    {
        while (!service.IsRemoteConfigInitialized)
            yield return null;
        if (service.IsRemoteConfigLoaded)
        {
            RemoteConfigFetchedSuccess(service.RemoteConfig);
            yield break;
        }
        service.RemoteConfigLoadingSucceeded += RemoteConfigFetchedSuccess;
        service.RemoteConfigLoadingFailed += RemoteConfigFetchedFail;
        if (forceFetch)
            service.FetchRemoteConfig();
    }

    private void RemoteConfigFetchedSuccess(IReadOnlyDictionary<string, string> values)
    {
        HandleInitialization(true);
        StopWaitingForRemoteValues();
    }

    private void RemoteConfigFetchedFail()
    {
        HandleInitialization(false);
        StopWaitingForRemoteValues();
    }

    private void StopWaitingForRemoteValues()
    {
        StopRoutines(nameof(WaitForRemoteValues));
        if (RemoteValue.RemoteConfigService is not { } service)
            return;
        service.RemoteConfigLoadingSucceeded -= RemoteConfigFetchedSuccess;
        service.RemoteConfigLoadingFailed -= RemoteConfigFetchedFail;
    }

    private void HandleInitialization(bool loaded)
    {
        IsReady = loaded;
        RV_FREE_REWARD_INTERVAL = RemoteValue.GetParameter("_GAME_RV_FREE_REWARD_INTERVAL_KEY", RV_FREE_REWARD_INTERVAL);
        ReadVersionValues();
        InitializationEvent?.Invoke();
    }

    /// <summary>Repeated at every load until the store has caught up with this version.</summary>
    private static void ReadVersionValues()
    {
        if (!isInReview)
            return;
        var onStore = RemoteValue.GetParameter(StoreVersionKey, Preferences.Get(StoreVersionKey, "0.0"));
        Preferences.Set(StoreVersionKey, onStore);
        isInReview = !Version.TryParse(PrepareStringForVersion(DeviceFacts.Version), out var own) ||
            !Version.TryParse(PrepareStringForVersion(onStore), out var published) ||
            own > published;
    }

    private static string PrepareStringForVersion(string version)
    {
        var text = new StringBuilder(version).Replace(',', '.');
        if (!version.AsSpan().ContainsAny('.', ','))
            text.Append(".0");
        return text.ToString();
    }

    private static void HandleGameplayStart()
    {
        Sound.ListenerVolume = 1;
        wasWatchedVideoOnResultPage = false;
    }

    public bool IsInReview() => isInReview;

    /// <summary>Asks for a video that pays for something. Who asked is told how it went.</summary>
    public void ShowVideo(BonusType reason)
    {
        bonusType = reason;
        VideoWatchingFailed();
    }

    public bool IsVideoAvailable(BonusType reason) => reason != BonusType.none && IsAnyVideoAdAvaileable(reason.ToString());

    public bool IsAnyVideoAdAvaileable(string placement) =>
        DeviceFacts.NetworkReachable && IsInitialized && IsRewardedReady(placement);

    public void VideoWatchingFailed()
    {
        if (bonusType == BonusType.none)
            return;
        EventManager.LogVideoAdEvent(EventType.VIDEO_AD_FAILED, bonusType);
        Withdraw(bonusType);
        bonusType = BonusType.none;
        HideWaitingScreen();
        QuestionPopup.Instance?.ShowPopup(
            LocalizeString.GetLocalize("sorry", "Sorry"),
            LocalizeString.GetLocalize("no_video", "No video at the moment. Please try again."),
            LocalizeString.GetLocalize("ok", "Ok"));
        Sound.ListenerVolume = 1;
        Time.Scale = LiveOpsManager.liveOpsTimeScale;
        DeviceFacts.ScreenSleepAllowed = true;
    }

    /// <summary>Tells who asked that there is no reward.</summary>
    private static void Withdraw(BonusType reason)
    {
        switch (reason)
        {
            case BonusType.result_page:
                ResultScreenManager.Instance?.VideoAdCancelOrFail();
                break;
            case BonusType.try_level:
                LevelSelectController.Instance?.CancelTryLevelByVideo();
                break;
            case BonusType.unlock_level:
                LevelSelectController.Instance?.CancelUnlockLevelByVideo();
                break;
            case BonusType.try_car:
                NewCarCounterManager.Instance?.CancelTryCarByVideo();
                break;
            case BonusType.unlock_car:
                NewCarCounterManager.Instance?.CancelUnlockCarByVideo();
                break;
            case BonusType.specialHit:
                PreGameplayBoard.Instance?.UnlockedButtonFailedOrCanceled();
                break;
        }
    }

    public void ResetResultScreenVideoCounter() => resultScreenRewardVideoCounter = 0;

    /// <summary>Nothing to load before a provider was started.</summary>
    public void ManualInitInterstitials()
    {
    }

    /// <summary>Whether one was started.</summary>
    public bool TryShowInterstitialAd(bool force) => false;

    /// <summary>Covers the game while a video is prepared.</summary>
    public void ShowWaitingScreen()
    {
        if (BoardManager.Instance is not { } boards)
            return;
        BackButtonHandler.IsWaitingScreen = true;
        _backFromWaitingScreen = boards.CurrentBoard;
        boards.ShowBoard(Board.waitForPM);
    }

    public void HideWaitingScreen()
    {
        if (BoardManager.Instance is not { CurrentBoard: Board.waitForPM } boards)
            return;
        if (_backFromWaitingScreen == Board.waitForPM)
            _backFromWaitingScreen = GameManager.liveOps ? Board.liveOps_playMenu : Board.playMenu;
        boards.ShowBoard(_backFromWaitingScreen);
        BackButtonHandler.IsWaitingScreen = false;
    }

    /// <summary>Without a push service nothing.</summary>
    public void RegisterPush()
    {
    }

    /// <summary>Without a provider the game has no page in a store.</summary>
    public void DisplayAppReviewPage()
    {
    }

    /// <summary>Opens the screen for consent, once there is such a service.</summary>
    public void ShowRODO()
    {
    }

    internal static void RaiseBanner(bool shown) => (shown ? BannerDisplayEvent : BannerHideEvent)?.Invoke();
}
