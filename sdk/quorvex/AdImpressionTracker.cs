/*
 * Keeps a running total of ad revenue across sessions and reports thresholds to three receivers,
 * each with its own ascending list and its own index of the last threshold reached. Initialize
 * restores the total and derives the indexes from it, so it has to run before TrackImpression.
 * TrackImpression adds the revenue, moves each index forward and saves the total. Remote values
 * switch some of the reports on, and GetConfiguration fills the lists that limit reports by the ad
 * source that AppsFlyerProvider saved.
 */
using System.Globalization;
using Palvane;
using Palvane.Attribution;
using Palvane.Facebook;
using Palvane.Firebase;

namespace Zentrik.HyperCasual;

/// <summary>Adds up the ad revenue of this installation, and reports each threshold that the total reaches.</summary>
public sealed class AdImpressionTracker : Component
{
    private const string LifetimeRevenueKey = "QV_LIFETIME_REVENUE";

    /// <summary>Number of revenue thresholds that are also reported to the social network as purchases.</summary>
    private const int MaxFbEventFloor = 11;

    /// <summary>
    /// The lists must stay in ascending order, because the loops stop at the first threshold not
    /// reached. The leading 0 is the starting point and is never reported.
    /// </summary>
    private static readonly double[] revenueFloors = [0, 0.1, 0.2, 0.3, 0.4, 0.5, 1, 2];
    private static readonly double[] revenueAppsFlyerFloors = [0, 0.3, 0.4, 0.5, 0.7, 1, 2];

    private static readonly double[] fbImpressionFloors =
        [0, 0.1, 0.2, 0.3, 0.4, 0.5, 0.6, 0.7, 0.8, 0.9, 1, 1.5, 2, 2.5, 3, 3.5, 4, 4.5, 5, 10, 20, 50];

    private readonly HashSet<string> appsFlyerWhitelist = [];
    private readonly HashSet<string> appsFlyerBlacklist = [];
    private readonly HashSet<string> facebookWhitelist = [];
    private readonly HashSet<string> facebookBlacklist = [];
    /// <summary>
    /// Index into revenueFloors, not an amount. The two fields below work the same way for their
    /// own lists.
    /// </summary>
    private int actualFloor;
    private int actualAppsFlyerFloor;
    private int actualFbFloor;
    private double lifetimeRevenue;

    private static IFirebaseRemoteConfigService? RemoteConfig => Core.GetService<IFirebaseRemoteConfigService>();

    private static IFacebookService? SocialNetwork => Core.GetService<IFacebookService>();

    /// <summary>
    /// Binds at once if the core is already running, and also follows later starts and stops of the
    /// core.
    /// </summary>
    public void Initialize()
    {
        if (Core.IsInitialized)
            Bind();
        Core.InitializationSucceeded += Bind;
        Core.WillDeinitialize += Unbind;
        // Gives 0 if no valid number is stored. The indexes below depend on this total, so it must
        // be read first.
        double.TryParse(Preferences.Get(LifetimeRevenueKey, ""), NumberStyles.Any, CultureInfo.InvariantCulture, out lifetimeRevenue);
        actualFloor = GetReachedFloor(revenueFloors);
        actualAppsFlyerFloor = GetReachedFloor(revenueAppsFlyerFloors);
        actualFbFloor = GetReachedFloor(fbImpressionFloors);
    }

    /// <summary>
    /// Core's events are static, so without this they would keep the destroyed component alive and
    /// go on calling it.
    /// </summary>
    protected override void OnDestroyed()
    {
        Core.InitializationSucceeded -= Bind;
        Core.WillDeinitialize -= Unbind;
        Unbind();
    }

    /// <summary>
    /// Replaces all four lists. A missing key leaves its list empty, and "x, y," gives x and y.
    /// </summary>
    public void GetConfiguration(IReadOnlyDictionary<string, string> values)
    {
        Fill(facebookWhitelist, "FB_REVENUE_WHITELIST");
        Fill(facebookBlacklist, "FB_REVENUE_BLACKLIST");
        Fill(appsFlyerWhitelist, "AF_REVENUE_WHITELIST");
        Fill(appsFlyerBlacklist, "AF_REVENUE_BLACKLIST");

        void Fill(HashSet<string> sources, string key)
        {
            sources.Clear();
            foreach (var source in values.GetValueOrDefault(key, "").Split(',', StringSplitOptions.RemoveEmptyEntries))
                sources.Add(source.Trim());
        }
    }

    public void TrackImpression(string mediationName, double? revenue)
    {
        if (
            RemoteConfig is { IsRemoteConfigLoaded: true }
            && IsOn("FB_TRACKING_AD_IMPRESSION")
            && SocialNetwork is { IsSdkInitialized: true } network
        )
        {
            Log.Info(
                string.Create(
                    CultureInfo.InvariantCulture,
                    $"AdImpressionTracker :: SentAdImpressionEventToFacebook :: AdImpression with revenue = {revenue}"
                )
            );
            network.LogEvent("AdImpression", (float?)revenue, new Dictionary<string, object?> { ["fb_currency"] = "USD" });
        }
        // An impression without a known revenue adds nothing, but was already sent as an event
        // above.
        lifetimeRevenue += revenue ?? 0;
        // A loop, because one impression can pass several thresholds. Going from 0.05 to 0.35
        // reports 0.1, 0.2 and 0.3, each as its own event.
        while (actualFloor + 1 < revenueFloors.Length && lifetimeRevenue > revenueFloors[actualFloor + 1])
        {
            var floor = revenueFloors[++actualFloor];
            Core.GetService<IFirebaseService>()?.LogEventOnce(GetEventName(floor));
        }
        while (
            actualAppsFlyerFloor + 1 < revenueAppsFlyerFloors.Length && lifetimeRevenue > revenueAppsFlyerFloors[actualAppsFlyerFloor + 1]
        )
        {
            // Moves on to the next threshold even while reporting is off. A threshold that is reached while reporting is off is never
            // reported.
            var floor = revenueAppsFlyerFloors[++actualAppsFlyerFloor];
            if (IsOn("AF_TRACKING_IMPRESSION") && IsAfWhitelisted())
                Core.GetService<IAttributionService>()?.SendEvent(GetEventName(floor));
        }
        // Written with the invariant culture, as Initialize reads it, so a change of the device
        // language can't make the number unreadable.
        Preferences.Set(LifetimeRevenueKey, lifetimeRevenue.ToString(CultureInfo.InvariantCulture));
        while (actualFbFloor + 1 < fbImpressionFloors.Length && lifetimeRevenue >= fbImpressionFloors[actualFbFloor + 1])
            ReportToSocialNetwork(fbImpressionFloors[++actualFbFloor]);
    }

    /// <summary>
    /// Expects that the caller has already moved actualFbFloor to this threshold. A threshold of
    /// 0.1 gives the event "ad_revenue_0_10_usd".
    /// </summary>
    private void ReportToSocialNetwork(double floor)
    {
        if (IsFbWhitelisted())
            SocialNetwork?.LogEvent($"ad_revenue_{floor.ToString("F2", CultureInfo.InvariantCulture).Replace('.', '_')}_usd");
        // Purchases stop at index 11. The last threshold that can cause one is 1, at index 10; 1.5
        // and above only give the event.
        if (actualFbFloor >= MaxFbEventFloor || !IsOn("FB_TRACKING_IMPRESSION") || SocialNetwork is not { IsSdkInitialized: true } network)
            return;
        network.LogPurchase(0.1f, "USD");
        Log.Info("AdImpressionTracker :: SentImpressionToFacebook :: Log :: Purchase 0.1$");
    }

    private void Bind()
    {
        if (RemoteConfig is not { } service)
            return;
        if (service.IsRemoteConfigLoaded)
            GetConfiguration(service.RemoteConfig);
        // Removed before it is added, because Bind can run more than once and each configuration
        // should be handled once.
        service.RemoteConfigLoadingSucceeded -= GetConfiguration;
        service.RemoteConfigLoadingSucceeded += GetConfiguration;
    }

    private void Unbind()
    {
        if (RemoteConfig is { } service)
            service.RemoteConfigLoadingSucceeded -= GetConfiguration;
    }

    /// <summary>
    /// Finds the index for the restored total, so that thresholds of earlier sessions aren't
    /// reported again. A total of 0.45 gives index 4 (0.4) in revenueFloors and index 2 (0.4) in
    /// revenueAppsFlyerFloors.
    /// </summary>
    private int GetReachedFloor(double[] floors)
    {
        var reached = 0;
        while (reached + 1 < floors.Length && floors[reached + 1] <= lifetimeRevenue)
            reached++;
        return reached;
    }

    private bool IsFbWhitelisted() => IsWhitelisted(nameof(IsFbWhitelisted), facebookWhitelist, facebookBlacklist);

    private bool IsAfWhitelisted() => IsWhitelisted(nameof(IsAfWhitelisted), appsFlyerWhitelist, appsFlyerBlacklist);

    /// <summary>
    /// The denied list wins over the allowed list, and an empty allowed list admits every source
    /// that isn't denied. Without a saved source, the name "unknown" is checked.
    /// </summary>
    private static bool IsWhitelisted(string list, HashSet<string> allowed, HashSet<string> denied)
    {
        var source = Preferences.Get(AppsFlyerProvider.AdSourceKey, "unknown");
        var isWhitelisted = !denied.Contains(source) && (allowed.Count == 0 || allowed.Contains(source));
        Log.InfoFormat("AdImpressionTracker :: {0} :: source=>{1} :: isWhitelisted=>{2}", list, source, isWhitelisted);
        return isWhitelisted;
    }

    /// <summary>
    /// A missing value, or a service that isn't there, counts as off. Upper and lower case don't
    /// matter.
    /// </summary>
    private static bool IsOn(string key) => RemoteConfig?.RemoteConfig.GetValueOrDefault(key)?.ToUpperInvariant() == "TRUE";

    /// <summary>
    /// Replaces the decimal point, so 0.1 becomes "ad_revenue_over_0_1" and 1 becomes
    /// "ad_revenue_over_1".
    /// </summary>
    private static string GetEventName(double floor) => "ad_revenue_over_" + floor.ToString(CultureInfo.InvariantCulture).Replace('.', '_');
}
