/*
 * Hands out promotions by kind and placement, and routes their impressions and clicks. Initialize
 * reads the configuration, creates the source from its configured type name, sets up the
 * impression targets, the click target and the controllers, and finally gives the source a lookup
 * to find the controller of a kind. The GetAd and IsAdAvailable overloads come down to one
 * controller call with a kind and a placement. An impression is offered to the targets in priority
 * order until one accepts it, while a click goes to the single click target. Deinitialize stops
 * the source first and then tears down the rest.
 */
using Palvane.AdvertisingId;
using Palvane.Metadata;
using Palvane.Privacy;
using Palvane.Utility;

namespace Palvane.CrossPromo;

/// <summary>
/// Promotes the publisher's other games. Each kind of promotion has its own controller, and one source provides the promotions for all of
/// them.
/// </summary>
[InitializeAfterServices(typeof(IConsentService), typeof(IAdvertisingIdService), typeof(IApplicationMetadataService))]
[RequiredServices(typeof(IAssetsService))]
public class CrossPromoService : CoreService
{
    private readonly EmbeddedSquareController embeddedSquareController = new();
    private readonly BannerController bannerController = new();
    private readonly InterstitialController interstitialController = new();
    private readonly RewardedController rewardedController = new();
    private readonly MoreGamesController moreGamesController = new();
    private readonly InteractiveIconsController interactiveIconsController = new();
    /// <summary>
    /// Sorted by descending priority once filled, so the loop in ExecuteImpressionAsync can simply
    /// ask from the front.
    /// </summary>
    private readonly List<IImpressionTarget> impressionTargets = [];

    /// <summary>
    /// Null until Initialize reads it. GetConfiguration returns null until then, so the overloads
    /// without a placement answer that nothing is available.
    /// </summary>
    private CrossPromoConfigNode? configNode;
    private IClickTarget? clickTarget;
    /// <summary>
    /// Set only after a usable source was created. Deinitialize relies on it to know whether there
    /// are targets and controllers to tear down.
    /// </summary>
    private bool isReady;

    /// <summary>Whether the service is ready. It never is if the configuration names no source of promotions.</summary>
    public override bool IsInitialized => isReady;

    public IWaterfallsSource? WaterfallsSource { get; private set; }

    public IAdFilter? AdFilter { get; } = new LocalAdFilter();

    public AssetsDownloadManager AssetsDownloadManager { get; } = new();

    /// <summary>Returns a promotion of this kind. Null while none is ready.</summary>
    public virtual IAd? GetAd(AdUnit adUnit) =>
        GetConfiguration(adUnit) is { } configuration ? GetAd(adUnit, configuration.defaultPlacementIdentifier) : null;

    public virtual IAd? GetAd(AdUnit adUnit, string placement) => GetAdUnitController(adUnit).GetAdForPlacement(placement);

    /// <summary>
    /// The type argument picks the kind through GetAdUnit. The cast gives null if the controller
    /// has no promotion or returns one of another class.
    /// </summary>
    public T? GetAd<T>() where T : class, IAd => GetAd(GetAdUnit(typeof(T))) as T;

    public T? GetAd<T>(string placement) where T : class, IAd => GetAd(GetAdUnit(typeof(T)), placement) as T;

    /// <summary>Returns several promotions. Entries are null where no promotion was available.</summary>
    public T?[] GetAdsInBulk<T>(int count) where T : class, IAd
    {
        // Each element is a separate request for the default placement, so whether the entries
        // differ is up to the controller. A count of 0 gives an empty array, and a negative count
        // throws.
        var ads = new T?[count];
        for (var i = 0; i < count; i++)
            ads[i] = GetAd<T>();
        return ads;
    }

    /// <summary>
    /// A missing configuration or default placement becomes a null placement, which the overload
    /// below answers with false.
    /// </summary>
    public bool IsAdAvailable(AdUnit adUnit) => IsAdAvailable(adUnit, GetConfiguration(adUnit)?.defaultPlacementIdentifier);

    /// <summary>
    /// The placement is checked before the controller is looked up, so a null or empty one gives
    /// false even for a kind that has no controller.
    /// </summary>
    public bool IsAdAvailable(AdUnit adUnit, string? placement) =>
        !string.IsNullOrEmpty(placement) && GetAdUnitController(adUnit).IsAdAvailableForPlacement(placement);

    public bool IsAdAvailable<T>() where T : class, IAd => IsAdAvailable(GetAdUnit(typeof(T)));

    public bool IsAdAvailable<T>(string? placement) where T : class, IAd => IsAdAvailable(GetAdUnit(typeof(T)), placement);

    /// <summary>
    /// A missing filter counts as permission.
    /// </summary>
    public bool CanShowAd(AdFilterArgs args) => AdFilter?.CanShowAd(args) ?? true;

    /// <summary>Reports that the player has seen a promotion. Returns at once.</summary>
    public void ExecuteImpression(AdUnit adUnit, DisplayedAdInfo info, bool doAdvanceQueue) =>
        _ = ExecuteImpressionAsync(adUnit, info, doAdvanceQueue);

    /// <returns>Whether the click opened something.</returns>
    public async Task<bool> ExecuteClickAsync(AdUnit adUnit, DisplayedAdInfo info)
    {
        try
        {
            // The target exists only once Initialize has created it. A click before that throws
            // inside this block, so the caller gets false and a warning is logged.
            return await clickTarget!.ExecuteClick(adUnit, info);
        }
        catch (Exception error)
        {
            Log.WarningFormat("[cp] Error when processing click.\n{0}", error);
            return false;
        }
    }

    internal AdUnitConfiguration? GetConfiguration(AdUnit adUnit) => configNode.OrNone()?.GetConfiguration(adUnit);

    protected override void Initialize()
    {
        EngineLog.Info("[CP] INITIALIZING");
        configNode = Core.Config!.GetDeserializedPropertyTree<CrossPromoConfigNode>(CrossPromoConfigNode.NodeKey)!;
        // Set before the source and the controllers start, so the limit already applies to their
        // first downloads.
        AssetsDownloadManager.MaximumActiveDownloads = configNode.maximumConcurrentDownloads;
        if (string.IsNullOrEmpty(configNode.waterfallsSource))
        {
            Log.Error("Could not initialize Cross-Promotion service. The waterfall source is not set!");
            return;
        }
        // The configured value is a type name. An instance of an unrelated type becomes null in
        // the cast and ends the initialization below.
        WaterfallsSource = ReflectionUtility.CreateInstance(configNode.waterfallsSource) as IWaterfallsSource;
        if (WaterfallsSource is null)
        {
            Log.Error(
                "Could not initialize Cross-Promotion service. The waterfall source instance type is not assignable to IWaterfallsSource!"
            );
            return;
        }
        isReady = true;
        CreateImpressionTargets();
        clickTarget = new ClickTarget();
        clickTarget.Initialize();
        embeddedSquareController.Initialize();
        bannerController.Initialize();
        interstitialController.Initialize();
        rewardedController.Initialize();
        moreGamesController.Initialize();
        interactiveIconsController.Initialize();
        // Comes after the controllers, because the source may deliver promotions to them through
        // this lookup and they must be initialized by then.
        WaterfallsSource.Initialize(GetAdUnitController);
        // More Games takes a page address and data by identifier instead of waterfall entries, so
        // its controller is attached through an interface that a source may leave out.
        if (WaterfallsSource is IMoreGamesWaterfallSource moreGames)
            moreGames.AttachMoreGamesController(moreGamesController);
        else
            Log.Info("[CP] current waterfallSource does not support MoreGames");
    }

    protected override void Deinitialize()
    {
        // The source stops first, so that it no longer feeds controllers that are about to be torn
        // down.
        WaterfallsSource?.Deinitialize();
        if (!isReady)
            return;
        foreach (var target in impressionTargets)
            target.Deinitialize();
        // Without this, a later Initialize would add a second set of targets to the stopped ones.
        impressionTargets.Clear();
        clickTarget!.Deinitialize();
        embeddedSquareController.Deinitialize();
        bannerController.Deinitialize();
        interstitialController.Deinitialize();
        rewardedController.Deinitialize();
        moreGamesController.Deinitialize();
        interactiveIconsController.Deinitialize();
        AssetsDownloadManager.StopAllDownloads();
        configNode = null;
        isReady = false;
    }

    /// <summary>
    /// Compares exact types, so IAd itself or a class derived from Banner throws just like an
    /// unrelated type. A new kind needs an entry here and in GetAdUnitController.
    /// </summary>
    private static AdUnit GetAdUnit(Type type) =>
        type == typeof(Banner) ? AdUnit.Banner
        : type == typeof(EmbeddedSquare) ? AdUnit.EmbeddedSquare
        : type == typeof(Interstitial) ? AdUnit.Interstitial
        : type == typeof(Rewarded) ? AdUnit.Rewarded
        : type == typeof(MoreGames) ? AdUnit.MoreGames
        : type == typeof(InteractiveIcon) ? AdUnit.InteractiveIcon
        : throw new ArgumentException($"Unsupported ad type: {type}");

    private IAdUnitController GetAdUnitController(AdUnit adUnit) => adUnit switch
    {
        AdUnit.EmbeddedSquare => embeddedSquareController,
        AdUnit.Banner => bannerController,
        AdUnit.Interstitial => interstitialController,
        AdUnit.Rewarded => rewardedController,
        AdUnit.MoreGames => moreGamesController,
        AdUnit.InteractiveIcon => interactiveIconsController,
        _ => throw new ArgumentOutOfRangeException(nameof(adUnit)),
    };

    private void CreateImpressionTargets()
    {
        // Targets are found by reflection, so a new class that implements the interface takes part
        // without being registered here.
        foreach (var type in ReflectionUtility.GetInheritingTypes(typeof(IImpressionTarget)))
        {
            if (ReflectionUtility.CreateInstance(type) is not IImpressionTarget target)
                continue;
            target.Initialize();
            impressionTargets.Add(target);
        }
        // Highest priority first: of two targets with priorities 10 and 0, the one with 10 is
        // asked first. The sort is not stable, so targets with equal priority have no guaranteed
        // order.
        impressionTargets.Sort(static (a, b) => b.Priority.CompareTo(a.Priority));
    }

    private async Task ExecuteImpressionAsync(AdUnit adUnit, DisplayedAdInfo info, bool doAdvanceQueue)
    {
        try
        {
            // Runs before the first await, so the queue has already moved on when
            // ExecuteImpression returns, even if the promotion has no tracking addresses.
            if (doAdvanceQueue)
                GetAdUnitController(adUnit).AdvanceQueue(info.placementIdentifier!);
            if (info.impressionTrackingUrls is not { Count: > 0 })
                return;
            // Copies the list, because it is cleared if the service stops while this method waits for one of the targets.
            foreach (var target in impressionTargets.ToArray())
            {
                try
                {
                    // True ends the search. A target that returns false or throws is passed over
                    // and the next one is asked.
                    if (await target.ExecuteImpression(adUnit, info))
                        return;
                }
                catch (Exception error)
                {
                    Log.WarningFormat("[cp] Error when processing impression.\n{0}", error);
                }
            }
            Log.Warning("[cp] Could not find suitable target for impression!");
        }
        catch (Exception error)
        {
            // ExecuteImpression discards the task, so an exception from AdvanceQueue, for example,
            // would go unnoticed without this handler.
            Log.ErrorFormat("[cp] Unexpected error while processing impression.\n {0}.", error);
        }
    }
}
