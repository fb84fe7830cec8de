/*
 * Runs the life of the publisher's services, from the creation of one scene object to its
 * destruction. StartQuorvex creates the object and calls Begin, which loads the packaged
 * configuration, builds the ad mechanisms and connects their events before it reacts to the core
 * services. OnCoreInitialization and each consent change lead to CheckAndInitProviders, which
 * starts what is still missing. From there, BeginAds starts a waiting routine that ends in
 * InitAds, where the provider is created and handed to the mechanisms. The flags adsInitialized
 * and initializationComplete keep these two steps from being repeated.
 */
using Palvane;
using Palvane.Attribution;
using Palvane.CrossPromo;
using Palvane.Facebook;
using Palvane.Firebase;
using Palvane.Privacy;

namespace Zentrik.HyperCasual;

/// <summary>
/// The publisher's services for the game: static methods and one persistent scene object. The ad provider starts last, after consent,
/// remote values and attribution.
/// </summary>
public sealed partial class Quorvex : Component
{
    public const string UndefinedConsentMessage = "Consent is undefined! Configure the Consent Config Node.";

    /// <summary>Identifier by which the consent platform knows the player's consent to ads.</summary>
    internal const string AdsTemplateId = "9dchbL797";

    /// <summary>Name of the ad mediation in reports to the attribution service.</summary>
    internal const string providerTag = "IS";

    private const string FirstSessionKey = "QUORVEX_FIRST_SESSION";
    private const string On = "TRUE";
    /// <summary>
    /// Seconds to wait if the configuration contains no readable waiting time.
    /// </summary>
    private const double StandardDeeplinkWait = 6;

    private static Quorvex? instance;
    /// <summary>
    /// Static, so it outlasts the scene object. Without it, a call during shutdown would make
    /// Instance create a new object.
    /// </summary>
    private static bool wasDestroyed;
    private static bool initializationComplete;
    /// <summary>
    /// Empty until Begin replaces it. It is static so that GetAppId can read it without an
    /// instance.
    /// </summary>
    private static IReadOnlyDictionary<string, string> configuration = new Dictionary<string, string>();

    private IAdsProvider? adsProvider;
    private AppsFlyerProvider? appsFlyer;
    private AnalyticsTracker? analyticsTracker;
    private DeviceRegionMechanism? deviceRegionMechanism;
    private InterstitialMechanism? interstitialMechanism;
    private RewardedMechanism? rewardedMechanism;
    private IAd? currentlyDisplayedMoreGames;
    private SceneObject? fpsCounterObject;
    /// <summary>
    /// Null as long as the game has set no identifier. Holds one that was set before attribution
    /// started.
    /// </summary>
    private string? customUserId;
    private bool isPaused;
    private bool isFirstSession;
    /// <summary>
    /// Means that the waiting routine has been started, not that a provider exists;
    /// initializationComplete belongs to that later step.
    /// </summary>
    private bool adsInitialized;
    private bool reviewPopupShowed;

    /// <summary>The only instance of the publisher's services. Starts them if necessary. Null when the program ends.</summary>
    public static Quorvex? Instance
    {
        get
        {
            if (wasDestroyed)
                return null;
            if (instance == null)
                StartQuorvex();
            return instance.OrNone();
        }
    }

    /// <summary>Whether there is an ad provider.</summary>
    public static bool InitializationComplete => initializationComplete;

    private static IFirebaseRemoteConfigService? RemoteConfig => Core.GetService<IFirebaseRemoteConfigService>();

    public static void StartQuorvex()
    {
        if (wasDestroyed || instance != null)
            return;
        var root = new SceneObject("Quorvex");
        root.KeepAcrossScenes();
        instance = root.Add<Quorvex>();
        // The field must be set before Begin runs. Begin can already raise FbInitComplete, and a
        // handler that uses Instance would otherwise start a second object.
        instance.Begin();
    }

    private void Begin()
    {
        // Loaded first, because the steps below can lead to IsOn and GetLocalParameter, which read
        // it. If the list can't be read, the dictionary is empty and IsOn returns false for every
        // key.
        configuration = PropertyList.Load("Android/AndroidConfiguration");
        interstitialMechanism = AddChild<InterstitialMechanism>();
        interstitialMechanism.Initialize();
        rewardedMechanism = AddChild<RewardedMechanism>();
        rewardedMechanism.Initialize();
        // A missing key counts as 1, so the first start passes this test and stores 0 for the next
        // one. The field stays true for the rest of this run.
        if (Preferences.Get(FirstSessionKey, 1) == 1)
        {
            isFirstSession = true;
            Preferences.Set(FirstSessionKey, 0);
        }
        AddChild<WhitelistMechanism>().Initialize();
        deviceRegionMechanism = AddChild<DeviceRegionMechanism>();
        analyticsTracker = AddChild<AnalyticsTracker>();
        RelayAdEvents(analyticsTracker);
        // If the core is already running, its event may be over, so the method is called directly.
        // The subscription follows in either case, and a later initialization runs the method
        // again.
        if (Core.IsInitialized)
            OnCoreInitialization();
        Core.InitializationSucceeded += OnCoreInitialization;
        Core.WillDeinitialize += OnCoreDeinitialization;
    }

    private T AddChild<T>() where T : Component => new SceneObject(typeof(T).Name, Object).Add<T>();

    protected override void OnPause(bool paused)
    {
        // Raised only on the change from paused to running. An OnPause(false) without an earlier
        // OnPause(true), as can happen at the start, is ignored.
        if (isPaused && !paused)
            BackFromBackgroundEvent?.Invoke();
        isPaused = paused;
    }

    protected override void OnDestroyed()
    {
        // Set first, so that whatever runs during the clean-up gets null from Instance.
        wasDestroyed = true;
        Core.InitializationSucceeded -= OnCoreInitialization;
        Core.WillDeinitialize -= OnCoreDeinitialization;
        // Called directly to remove the consent handler, since the event that normally leads there
        // has just been unsubscribed.
        OnCoreDeinitialization();
        TesterGUIFetchedFailEvent();
        if (RemoteConfig is { } remoteConfig)
            StopWaitingForRemoteConfig(remoteConfig);
    }

    private void OnCoreInitialization()
    {
        Log.Info("Quorvex :: OnCoreInitialization");
        if (Core.GetService<IConsentService>() is { } consentService)
            consentService.ConsentChanged += OnConsentChanged;
        if (RemoteConfig is { } remoteConfig)
        {
            // If the service is ready, fetching starts now; otherwise its event starts it. Both
            // ways use the same handler.
            if (remoteConfig.IsRemoteConfigInitialized)
            {
                Log.Info("Quorvex :: OnCoreInitialization :: IsRemoteConfigInitialized");
                OnFirebaseRemoteConfigInitializedSuccessfulEvent();
            }
            else
            {
                remoteConfig.FirebaseRemoteConfigInitializedSuccessful += OnFirebaseRemoteConfigInitializedSuccessfulEvent;
            }
        }
        if (Core.GetService<IFirebaseCrashlyticsService>() is { } crashes)
        {
            crashes.SetCustomKey("Quorvex Version", QuorvexVersion.Version);
            foreach (var (module, version) in QvCoreModules.Modules)
                crashes.SetCustomKey(module, version);
        }
        CheckAndInitProviders();
        InitTesterGUI();
        if (Core.GetService<IFacebookService>() is not { } socialNetwork)
            return;
        if (socialNetwork.IsSdkInitialized)
            OnFbInitComplete();
        else
            socialNetwork.SdkInitialized += OnFbInitComplete;
    }

    private void OnCoreDeinitialization()
    {
        if (Core.GetService<IConsentService>() is { } consentService)
            consentService.ConsentChanged -= OnConsentChanged;
    }

    private static void OnFirebaseRemoteConfigInitializedSuccessfulEvent()
    {
        if (RemoteConfig is not { } service)
            return;
        // Makes the handler run once per subscription. After a direct call there is nothing to
        // remove, and the line has no effect.
        service.FirebaseRemoteConfigInitializedSuccessful -= OnFirebaseRemoteConfigInitializedSuccessfulEvent;
        Log.Info("Quorvex :: OnFirebaseRemoteConfigInitializedSuccessfulEvent");
        Log.Info("Quorvex :: FetchRemoteConfig");
        service.FetchRemoteConfig();
    }

    private static void OnFbInitComplete()
    {
        if (Core.GetService<IFacebookService>() is { } socialNetwork)
            socialNetwork.SdkInitialized -= OnFbInitComplete;
        FbInitComplete?.Invoke();
    }

    /// <summary>Creates the buttons for testers after the first attempt to load remote values.</summary>
    private void InitTesterGUI()
    {
        if (RemoteConfig is not { } service)
            return;
        service.RemoteConfigLoadingSucceeded += TesterGUIFetchedSuccessfulEvent;
        service.RemoteConfigLoadingFailed += TesterGUIFetchedFailEvent;
    }

    private void TesterGUIFetchedSuccessfulEvent(IReadOnlyDictionary<string, string> values)
    {
        // Removes both handlers first, so only the first result counts. The buttons need exactly
        // "TRUE", and GetParameter can already see the values that were just loaded.
        TesterGUIFetchedFailEvent();
        if (GetParameter("TESTER_GUI_ON") == On)
            AddChild<TesterGUI>();
    }

    /// <summary>
    /// Despite its name, it only unsubscribes both handlers. It serves as the failure handler, as
    /// the first step after a success and as clean-up in OnDestroyed.
    /// </summary>
    private void TesterGUIFetchedFailEvent()
    {
        if (RemoteConfig is not { } service)
            return;
        service.RemoteConfigLoadingSucceeded -= TesterGUIFetchedSuccessfulEvent;
        service.RemoteConfigLoadingFailed -= TesterGUIFetchedFailEvent;
    }

    private void OnConsentChanged(ConsentType type)
    {
        Log.InfoFormat("Quorvex :: OnConsentChanged type=>{0}", type);
        CheckAndInitProviders();
    }

    /// <summary>Starts the services that need the player's consent. Called at the start and after every change of consent.</summary>
    private void CheckAndInitProviders()
    {
        // Each step tests for itself whether it has been done, so this method can be called after
        // every consent change without starting anything twice.
        if (appsFlyer == null)
        {
            Log.Info("Quorvex :: CheckAndInitProviders :: InitAppsFlyer");
            InitAppsFlyer();
        }
        // These banners only raise the public event. Those of the ad provider are also counted by
        // the analytics tracker, in InitAds.
        if (BannerMechanism.Instance is null)
            AddChild<BannerMechanism>().BannerShown += static () => BannerDisplayEvent?.Invoke();
        if (!adsInitialized)
        {
            // Waits only if the service exists, its values aren't loaded and the packaged setting
            // asks for it. Without a remote configuration service the pattern doesn't match, and
            // the ads begin at once.
            if (RemoteConfig is { IsRemoteConfigLoaded: false } remoteConfig && IsOn("initialize_after_remote_config"))
            {
                // Removes handlers from an earlier call. Otherwise each consent change before the
                // values arrive would add another pair.
                StopWaitingForRemoteConfig(remoteConfig);
                remoteConfig.RemoteConfigLoadingSucceeded += WaitForFetchSuccessfulConfig;
                remoteConfig.RemoteConfigLoadingFailed += WaitForFetchFailConfig;
            }
            else
            {
                BeginAds();
            }
        }
        analyticsTracker!.TrackNoTablet();
    }

    /// <summary>
    /// Reads only the packaged configuration, never remote values. A missing key or another
    /// spelling such as "true" counts as off.
    /// </summary>
    private static bool IsOn(string key) => configuration.GetValueOrDefault(key) == On;

    private void StopWaitingForRemoteConfig(IFirebaseRemoteConfigService remoteConfig)
    {
        remoteConfig.RemoteConfigLoadingSucceeded -= WaitForFetchSuccessfulConfig;
        remoteConfig.RemoteConfigLoadingFailed -= WaitForFetchFailConfig;
    }

    /// <summary>
    /// The values aren't needed here, only the news that loading has ended, so success and failure
    /// continue in the same way.
    /// </summary>
    private void WaitForFetchSuccessfulConfig(IReadOnlyDictionary<string, string> values) => WaitForFetchFailConfig();

    // Stops waiting for remote values that can't be loaded, and starts the ads without them.
    private void WaitForFetchFailConfig()
    {
        if (RemoteConfig is { } remoteConfig)
            StopWaitingForRemoteConfig(remoteConfig);
        BeginAds();
    }

    private void BeginAds()
    {
        if (adsInitialized)
            return;
        // Set before the routine starts, so a consent change during its waits can't start a second
        // one.
        adsInitialized = true;
        StartRoutine(WaitBeforeInitAdsProvider());
    }

    /// <summary>
    /// Waits at least one frame, then as long as the consent question of the start is open, and
    /// then for the time from ShouldWaitBeforeIS. The loop yields before it tests, so the provider
    /// isn't created inside the call that led here.
    /// </summary>
    private IEnumerator WaitBeforeInitAdsProvider()
    {
        // The ad provider learns only once whether the player consents, so it waits for the answer.
        do
            yield return Wait.EndOfFrame;
        while (Core.GetService<IConsentService>() is ConsentService { IsAskingAtStart: true });
        // A configured time of 0 or less means no wait at all.
        if (ShouldWaitBeforeIS(out var seconds) && seconds > 0)
            yield return Wait.RealSeconds(seconds);
        if (IsOn("wait_for_deeplink") && !appsFlyer!.HasConversionData)
            appsFlyer.ReceivedConversionData += InitAds;
        else
            InitAds();
    }

    /// <summary>
    /// Whether to start the ad provider later. In the first session, it waits for data about the ad that brought the player to the game.
    /// </summary>
    private bool ShouldWaitBeforeIS(out double seconds)
    {
        // The standard time stays unless the text is a number: "2.5" gives 2.5 seconds, while a
        // missing key or "abc" leaves 6. If the method returns false, the caller ignores the
        // value.
        seconds = StandardDeeplinkWait;
        if (!isFirstSession || !IsOn("wait_for_deeplink"))
            return false;
        // Also accepts a misspelt key, because published configurations contain it.
        var text = configuration.GetValueOrDefault("deeplink_wait_time") ?? configuration.GetValueOrDefault("deepling_wait_time");
        if (Parameters.TryParse(text, out float given))
            seconds = given;
        return true;
    }

    private void InitAppsFlyer()
    {
        appsFlyer = AddChild<AppsFlyerProvider>();
        // The field and this handler are set before Initialize, because OnReceivedConversionData
        // reads the field and would fail or miss data that arrives during that call.
        appsFlyer.ReceivedConversionData += OnReceivedConversionData;
        appsFlyer.Initialize();
        // Passes on an identifier that the game set before attribution existed; SetCustomUserId
        // sends later ones itself.
        if (customUserId is not null)
            Core.GetService<IAttributionService>()?.SetCustomUserId(customUserId);
    }

    private void OnReceivedConversionData()
    {
        // The game's event is raised only if there is data, so its handlers don't receive null.
        if (appsFlyer!.ConversionData is { } data)
            ReceivedConversionData?.Invoke(data);
    }

    private void InitAds()
    {
        // Keeps later conversion data from calling this method again. If the routine called it
        // directly, there was no subscription and nothing happens.
        appsFlyer!.ReceivedConversionData -= InitAds;
        if (initializationComplete || Core.GetService<IConsentService>() is not { } consentService)
            return;
        // Set before the event below, so its handlers already read InitializationComplete as true
        // although the provider is created after them.
        initializationComplete = true;
        InitializationStartEvent?.Invoke();
        var provider = AddChild<IronSourceProvider>();
        adsProvider = provider;
        // Only Granted counts as consent; Unknown and Denied both give false. This must precede
        // Initialize, which sends the stored answer to the SDK.
        provider.SetConsent(consentService.GetConsentStatus(AdsTemplateId) == ConsentStatus.Granted);
        provider.BannerShowEvent += () =>
        {
            analyticsTracker!.TrackDisplay(AdType.banner, "");
            BannerDisplayEvent?.Invoke();
        };
        // The mechanisms receive the provider before Initialize, so they already hold it when the
        // SDK starts to report events.
        if (BannerMechanism.Instance is { } banners)
            banners.AdsProvider = provider;
        interstitialMechanism!.AdsProvider = provider;
        rewardedMechanism!.AdsProvider = provider;
        // The setting is negated: without it, the provider loads the first interstitial by itself.
        // With "TRUE", the game has to call StartCachingInterstitial.
        provider.Initialize(autoInterstitialCaching: !IsOn("manual_interstitial_caching"));
    }

    // Forwards the events of all ads and promotions. Called at the start, because promotions can be shown before there is an ad provider.
    // Without the events, the game wouldn't notice that a promotion has ended.
    private void RelayAdEvents(AnalyticsTracker tracker)
    {
        interstitialMechanism!.InterstitialCloseEvent += static () => InterstitialCloseEvent?.Invoke();
        // Counts the display before the game hears of it, so an exception in one of the game's
        // handlers can't prevent the count. The placement goes only to the tracker, as the public
        // event has no argument.
        interstitialMechanism.InterstitialDisplayEvent += placement =>
        {
            tracker.TrackDisplay(AdType.interstitial, placement);
            InterstitialDisplayEvent?.Invoke();
        };
        interstitialMechanism.InterstitialClickEvent += static () => InterstitialClickEvent?.Invoke();
        interstitialMechanism.InterstitialFailEvent += static () => InterstitialFailEvent?.Invoke();
        rewardedMechanism!.VideoCachedSuccessfulEvent += () => tracker.TrackFill(AdType.rewarded);
        // Unlike for displays and failures, the game is told first here, so its handlers run
        // before the fill is tracked.
        rewardedMechanism.VideoCanceledEvent += () =>
        {
            VideoCancelEvent?.Invoke();
            tracker.TrackFill(AdType.rewarded);
        };
        rewardedMechanism.VideoClickEvent += static () => VideoClickEvent?.Invoke();
        rewardedMechanism.VideoSuccessEvent += static () => VideoSuccessEvent?.Invoke();
        rewardedMechanism.VideoFailEvent += placement =>
        {
            tracker.TrackAdFail(AdType.rewarded, placement);
            VideoFailEvent?.Invoke();
        };
        rewardedMechanism.VideoDisplayEvent += placement =>
        {
            tracker.TrackDisplay(AdType.rewarded, placement);
            VideoDisplayEvent?.Invoke();
        };
    }
}
