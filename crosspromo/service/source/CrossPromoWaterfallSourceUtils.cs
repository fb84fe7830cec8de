/*
 * Translates ad units and the installing store into the strings used in queries and responses, and
 * looks up matching entries in a response. GetPlatformID underlies both GetSupportedClickTargets
 * and GetStoreTarget, so the click targets listed and the store page chosen follow the same rule.
 * The class keeps no state; the config node passed in decides about emulation.
 */
namespace Palvane.CrossPromo.WaterfallSource;

public static class CrossPromoWaterfallSourceUtils
{
    private const string Android = "android";
    private const string Amazon = "amazon";
    private const string Samsung = "samsung";

    public static string GetPlatformID(CrossPromoWaterfallSourceConfigNode node)
    {
        // Outside the editor and debug builds the emulation flag is ignored and the real
        // installing store decides. That path yields only amazon or android, so samsung can come
        // only from emulation.
        if (!node.emulateTargetStore || !(DeviceFacts.IsEditor || DeviceFacts.IsDebugBuild))
            return DeviceFacts.InstallingStore == AndroidStore.Amazon ? Amazon : Android;
        return node.emulatedTargetStore switch
        {
            EmulatedStore.GooglePlay => Android,
            EmulatedStore.AmazonApps => Amazon,
            EmulatedStore.SamsungGalaxy => Samsung,
            _ => throw new ArgumentException($"Could not match store {node.emulatedTargetStore}."),
        };
    }

    public static List<string> GetSupportedClickTargets(CrossPromoWaterfallSourceConfigNode node)
    {
        var platform = GetPlatformID(node);
        // Android stays in the list on other platforms because GetStoreTarget falls back to Google
        // Play. For amazon the result is android, amazon, web.
        return platform == Android ? [Android, "web"] : [Android, platform, "web"];
    }

    public static string GetAdUnitTypeString(AdUnit adUnit) => adUnit switch
    {
        AdUnit.EmbeddedSquare => "embedded",
        AdUnit.Banner => "banner",
        AdUnit.Interstitial => "interstitial",
        AdUnit.Rewarded => "rewarded",
        AdUnit.InteractiveIcon => "interactiveIcons",
        _ => "unknown",
    };

    public static CrossPromoWaterfallResponse.AdUnitQueue? GetQueueForAdUnit(CrossPromoWaterfallResponse response, AdUnit adUnit)
    {
        var name = GetAdUnitTypeString(adUnit);
        return response.queues?.Find(queue => queue?.adUnit == name);
    }

    /// <summary>
    /// The first match wins, letter case is ignored and null elements are passed over.
    /// </summary>
    public static CrossPromoWaterfallResponse.Asset? GetFromAssets(List<CrossPromoWaterfallResponse.Asset?> assets, string format) =>
        assets.Find(asset => string.Equals(asset?.adUnitFormat, format, StringComparison.OrdinalIgnoreCase));

    /// <summary>
    /// Returns the page of the promoted app in the store that this game was installed from, otherwise in the default store. Null if the app
    /// is in neither.
    /// </summary>
    public static ClickTargets.StoreTarget? GetStoreTarget(
        CrossPromoWaterfallSourceConfigNode node,
        ClickTargets? targets,
        string logPreamble,
        out string? vendorBundleId)
    {
        // With amazon and no amazonStore, the last arm gives Google Play and its page, which may
        // be null as well.
        var platform = GetPlatformID(node);
        (vendorBundleId, var target) = platform switch
        {
            Amazon when targets?.amazonStore is { } amazon => (AndroidStore.Amazon, amazon),
            Samsung when targets?.samsungStore is { } samsung => (AndroidStore.Samsung, samsung),
            _ => (AndroidStore.GooglePlay, targets?.googlePlay),
        };
        if (target is null)
        {
            // The last arm has already set Google Play here, although there is no page to go with
            // it.
            vendorBundleId = null;
        }
        else if (vendorBundleId == AndroidStore.GooglePlay && platform != Android)
        {
            Log.InfoFormat(
                "{0} Source platform is {1}, but click targets for this platform were not included. Defaulting to Google Play Store.",
                logPreamble, platform);
        }
        return target;
    }
}
