using System.Text;
using Palvane;
using Palvane.Firebase;
using Zentrik.HyperCasual;

namespace Game;

/// <summary>The game's only access to ads and remote values. Starts the publisher's services once per process.</summary>
public sealed partial class QvPluginsBinding : Component
{
    /// <summary>Path of the text with the remote values, one "key = value" per line.</summary>
    public const string RemoteValuesPath = "RemoteValues";

    private const string StoreVersionKey = "_GAME_VERSION_ON_STORE";
    private const string StorePage = "https://play.google.com/store/apps/details?id=%@";

    /// <summary>
    /// Whether the store may still be reviewing this version. True while this version is newer than the published one, and until the
    /// published version is known.
    /// </summary>
    public static bool isInReview = true;

    private static QvPluginsBinding? _instance;

    public bool disableAllAds;

    private Board backFromWaitingScreen = Board.playMenu;

    /// <summary>Raised after every attempt to load the remote values, and again after every reload of the main scene.</summary>
    public static event InitializationDelegate? InitializationEvent;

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

    /// <summary>Whether the publisher's services have been started in this process.</summary>
    public static bool IsInitialized { get; internal set; }

    /// <summary>Whether remote values were loaded successfully and can be used.</summary>
    public static bool IsReady { get; internal set; }

    /// <summary>
    /// Calls the action at once or with <see cref="InitializationEvent"/>. The caller must unsubscribe from that event when it is
    /// destroyed.
    /// </summary>
    public static void WhenReady(InitializationDelegate action)
    {
        if (IsReady)
            action();
        else
            InitializationEvent += action;
    }

    protected override void OnCreated()
    {
        BackButtonHandler.IsWaitingScreen = false;
        blockInputForInterstitial.OrNone()?.SetActive(false);
    }

    protected override IEnumerator? FirstFrameRoutine()
    {
        DisplayAppController.InterstitialClickEvent += InterstitialClick;
        DisplayAppController.InterstitialCloseEvent += DisplayAppControllerInterstitialClose;
        DisplayAppController.InterstitialDisplayEvent += InterstitialShowSuccessful;
        DisplayAppController.VideoCloseEvent += DisplayAppControllerVideoWatchedWithSuccess;
        Quorvex.InterstitialClickEvent += InterstitialClick;
        Quorvex.InterstitialCloseEvent += InterstitialClose;
        Quorvex.InterstitialDisplayEvent += InterstitialShowSuccessful;
        Quorvex.InterstitialFailEvent += InterstitialShowFail;
        Quorvex.VideoDisplayEvent += VideoDisplayed;
        Quorvex.VideoSuccessEvent += VideoWatchedWithSuccess;
        Quorvex.VideoFailEvent += VideoWatchingFailed;
        Quorvex.VideoCancelEvent += VideoWatchingCanceled;
        Quorvex.BannerDisplayEvent += BannerDisplay;
        if (GameManager.Instance is { } game)
            game.OnGameplayStart += HandleGameplayStart;
        if (IsInitialized)
            return AnnounceAgain();
        if (Core.IsInitialized)
            StartQuorvex();
        else
            Core.InitializationSucceeded += StartQuorvex;
        return null;
    }

    protected override void OnDestroyed()
    {
        Core.InitializationSucceeded -= StartQuorvex;
        DeinitializeRemoteConfigService();
        DisplayAppController.InterstitialClickEvent -= InterstitialClick;
        DisplayAppController.InterstitialCloseEvent -= DisplayAppControllerInterstitialClose;
        DisplayAppController.InterstitialDisplayEvent -= InterstitialShowSuccessful;
        DisplayAppController.VideoCloseEvent -= DisplayAppControllerVideoWatchedWithSuccess;
        Quorvex.InterstitialClickEvent -= InterstitialClick;
        Quorvex.InterstitialCloseEvent -= InterstitialClose;
        Quorvex.InterstitialDisplayEvent -= InterstitialShowSuccessful;
        Quorvex.InterstitialFailEvent -= InterstitialShowFail;
        Quorvex.VideoDisplayEvent -= VideoDisplayed;
        Quorvex.VideoSuccessEvent -= VideoWatchedWithSuccess;
        Quorvex.VideoFailEvent -= VideoWatchingFailed;
        Quorvex.VideoCancelEvent -= VideoWatchingCanceled;
        Quorvex.BannerDisplayEvent -= BannerDisplay;
        if (GameManager.Instance is { } game)
            game.OnGameplayStart -= HandleGameplayStart;
    }

    /// <summary>
    /// Raises the event for loaded remote values again after a reload, because the components of the new scene wait for it too.
    /// </summary>
    private IEnumerator AnnounceAgain()
    {
        yield return Wait.EndOfFrame;
        if (IsReady)
            InitializationEventHandler(true);
        else
            InitializeRemoteConfigService(forceFetch: true);
    }

    public void StartQuorvex()
    {
        Core.InitializationSucceeded -= StartQuorvex;
        IsInitialized = true;
        Quorvex.StartQuorvex();
        InitializeRemoteConfigService(forceFetch: false);
    }

    public void InitializeRemoteConfigService(bool forceFetch)
    {
        if (IsReady)
            return;
        if (RemoteValue.RemoteConfigService is { } service)
            StartRoutine(InitializeRemoteConfigServiceCor(service, forceFetch), nameof(InitializeRemoteConfigServiceCor));
        else
            EngineLog.Error("[VENKO] RemoteValue.RemoteConfigService == NULL");
    }

    private IEnumerator InitializeRemoteConfigServiceCor(IFirebaseRemoteConfigService service, bool forceFetch)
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
        InitializationEventHandler(true);
        DeinitializeRemoteConfigService();
    }

    private void RemoteConfigFetchedFail()
    {
        InitializationEventHandler(false);
        DeinitializeRemoteConfigService();
    }

    private void DeinitializeRemoteConfigService()
    {
        StopRoutines(nameof(InitializeRemoteConfigServiceCor));
        if (RemoteValue.RemoteConfigService is not { } service)
            return;
        service.RemoteConfigLoadingSucceeded -= RemoteConfigFetchedSuccess;
        service.RemoteConfigLoadingFailed -= RemoteConfigFetchedFail;
    }

    private void InitializationEventHandler(bool loaded)
    {
        IsReady = loaded;
        ReadInterstitialValues();
        ReadVideoValues();
        ReadVersionValues();
        InitializationEvent?.Invoke();
    }

    /// <summary>
    /// Checks whether the store has published this version. This check is repeated each time remote values are loaded, until the version is
    /// published.
    /// </summary>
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

    /// <summary>Opens the screen that covers the game while an ad is prepared.</summary>
    public void ShowWaitingScreen()
    {
        if (BoardManager.Instance is not { } boards)
            return;
        backFromWaitingScreen = boards.CurrentBoard;
        boards.ShowBoard(Board.waitForPM);
        // Set this last, because the previous screen is closing and may enable the back key again.
        BackButtonHandler.IsWaitingScreen = true;
    }

    public void HideWaitingScreen()
    {
        if (BoardManager.Instance is not { CurrentBoard: Board.waitForPM } boards)
            return;
        if (backFromWaitingScreen == Board.waitForPM)
            backFromWaitingScreen = MenuBoard;
        boards.ShowBoard(backFromWaitingScreen);
        BackButtonHandler.IsWaitingScreen = false;
    }

    private static Board MenuBoard => GameManager.liveOps ? Board.liveOps_playMenu : Board.playMenu;

    public void RegisterPush() => Core.GetService<IFirebaseMessagingService>()?.ManualRegisterNotification();

    /// <summary>Opens the game's store page.</summary>
    public void DisplayAppReviewPage()
    {
        var id = Quorvex.GetAppId();
        if (id.Length == 0)
            return;
        var page = RemoteValue.GetParameter("PM_REVIEW_URL");
        SystemAddress.OpenAndWait((page.Length == 0 ? StorePage : page).Replace("%@", id));
    }

    public void ShowRODO() => _ = Quorvex.OpenConsentManagement();
}
