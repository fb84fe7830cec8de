/*
 * Turns one item of the server's queue into a WaterfallEntry, or logs the reason and returns null
 * if a needed part is missing. Convert checks the item, lets PickAssets choose the content and
 * host page for the ad unit, and then adds tracking addresses and the store page. PickAssets
 * writes the host page into the entry by reference and returns the content asset. The config node
 * and screen orientation come from the constructor, and nothing is carried over from one item to
 * the next.
 */
using Asset = Palvane.CrossPromo.WaterfallSource.CrossPromoWaterfallResponse.Asset;

namespace Palvane.CrossPromo.WaterfallSource;

/// <summary>
/// Converts the server's data about promotions: selects the picture or video, its web page and the store for this device.
/// </summary>
internal sealed class WaterfallEntryConverter(CrossPromoWaterfallSourceConfigNode node, bool isLandscape)
{
    private const string LogPreamble = CrossPromoWaterfallSource.LogPreamble;
    private const string DefaultUtm = "zentrik_crosspromo";

    private const string EmbeddedVideoFormat = "hdEmbeddedFormat";
    private const string HdBannerFormat = "hdBannerFormat";
    private const string SdBannerFormat = "sdBannerFormat";
    private const string VideoInterstitialFormat = "videoInterstitialFormat";
    private const string HtmlInterstitialFormat = "htmlInterstitialFormat";
    private const string VideoRewardedFormat = "videoRewardedFormat";
    private const string HtmlRewardedFormat = "htmlRewardedFormat";
    private const string BigInteractiveIconsFormat = "bigInteractiveIconsFormat";
    private const string SmallInteractiveIconsFormat = "smallInteractiveIconsFormat";
    /// <summary>
    /// Suffix for the landscape variant of a format, as in videoRewardedFormatLandscape.
    /// </summary>
    private const string Landscape = "Landscape";

    /// <summary>Converts the server's data about one promotion. Null if the promotion can't be shown.</summary>
    public WaterfallEntry? Convert(CrossPromoWaterfallResponse.Item? item, AdUnit adUnit)
    {
        if (item is null)
        {
            Log.WarningFormat("{0} Malformed ad during processing. Queue returned missing element.", LogPreamble);
            return null;
        }
        // The pattern rejects both a null list and an empty one.
        if (item.assets is not { Count: > 0 } assets)
        {
            Log.WarningFormat(
                "{0} Malformed ad during processing id: {1}. The ad does not contain assets, therefore it cannot be displayed and will be skipped.",
                LogPreamble,
                item.productId
            );
            return null;
        }
        var entry = new WaterfallEntry { targetPlacement = "default", displayName = item.productName, mediaType = "app" };
        // The display name must be set before this call, because PickAssets uses it in its
        // warnings.
        var content = PickAssets(assets, adUnit, ref entry);
        if (content is null)
        {
            Log.WarningFormat(
                "{0} The entry does not have video content! The entry will be skipped. ProductName: {1}. ProductId: {2} ",
                LogPreamble, item.productName, item.productId);
            return null;
        }
        // The url can't be null, because Find returns only assets with a non-empty one. The key is
        // VideoAsset for pictures too, and BannerController reads it to leave out videos.
        entry.contentAssetsUrl = new() { [WaterfallEntry.VideoAsset] = content.url! };
        entry.impressionUrls = GetTrackingUrls(item.analytics?.onImpression, content);
        entry.clickUrls = GetTrackingUrls(item.analytics?.onClick, content);
        entry.appStoreProductPageId = item.clickTargets?.appStore?.productPageId;
        entry.webUrl = item.clickTargets?.web?.url;
        // GetStoreTarget falls back to Google Play, so the entry is dropped only if that page is
        // missing as well. The vendor is written straight into the entry.
        if (CrossPromoWaterfallSourceUtils.GetStoreTarget(node, item.clickTargets, LogPreamble, out entry.vendorBundleId) is not { } store)
        {
            Log.ErrorFormat(
                "{0} There is missing a click target. The entry will be skipped! ProductName: {1}. ProductId: {2}",
                LogPreamble, item.productName, item.productId);
            return null;
        }
        entry.useDefaultPage = store.useDefaultPage;
        entry.storeUrl = store.url;
        // An empty source counts as missing, just like null.
        entry.utmSource = string.IsNullOrEmpty(store.utmSource) ? DefaultUtm : store.utmSource;
        // Both ids come from the chosen store page, so they depend on the store and not on the
        // product id.
        entry.internalId = entry.bundleId = store.bundleId;
        // The message is passed as a function, so the entry is serialized only if the log calls
        // it.
        Log.Info(() => "[CPWaterfallSource] converted waterfall entry " + Json.SerializeToString(entry, prettyPrint: true));
        return entry;
    }

    /// <summary>
    /// Looks only at the first asset of the format. If its url is null or empty, the format counts
    /// as missing and callers try their next choice.
    /// </summary>
    private static Asset? Find(List<Asset?> assets, string format) =>
        CrossPromoWaterfallSourceUtils.GetFromAssets(assets, format) is { url.Length: > 0 } asset ? asset : null;

    /// <summary>
    /// The parameters are joined with an ampersand, so each address is expected to have a query
    /// part already. For example, "u?c=1" with asset id 7 and name a becomes
    /// "u?c=1&amp;af_ad_id=7&amp;af_ad=a". Without calls the result is null, not an empty list.
    /// </summary>
    private static List<string>? GetTrackingUrls(List<Analytics.Call>? calls, Asset content) =>
        calls?.ConvertAll(call => $"{call.uri}&af_ad_id={content.assetId}&af_ad={content.originalName}");

    /// <summary>
    /// Chooses the content asset and, for banners, interstitials and rewarded ads, sets the host
    /// page. Each case also picks the warning for missing content, where {0} is the preamble and
    /// {1} the display name.
    /// </summary>
    private Asset? PickAssets(List<Asset?> assets, AdUnit adUnit, ref WaterfallEntry entry)
    {
        Asset? content;
        string warning;
        switch (adUnit)
        {
            case AdUnit.EmbeddedSquare:
                content = Find(assets, EmbeddedVideoFormat);
                warning = "{0} EmbeddedVideoFormat  url not found for {1}";
                break;
            // This case must stand before the plain banner case, because the first matching case
            // wins.
            case AdUnit.Banner when node.bannerHtmlContainer.Length == 0:
                Log.WarningFormat("{0} there is no page for banners, {1} is skipped", LogPreamble, entry.displayName);
                return null;
            case AdUnit.Banner:
                // The page comes from the config and not from the server, so all banners converted
                // with the same node share it and their creation id.
                entry.hostAssetUrl = entry.creationId = node.bannerHtmlContainer;
                content = Find(assets, HdBannerFormat) ?? Find(assets, SdBannerFormat);
                warning = "{0} banner video url url not found for {1}";
                // An MP4 is only reported here and still returned;
                // BannerController.SetWaterfallsData removes such entries.
                if (content?.url!.EndsWith(".mp4", StringComparison.Ordinal) == true)
                    Log.WarningFormat("{0} banner video url with unsupported format : MP4 {1}", LogPreamble, entry.displayName);
                break;
            case AdUnit.Interstitial:
                // A missing host page doesn't reject the entry here: the address stays null and
                // only the video decides.
                entry.hostAssetUrl = FindForScreen(assets, HtmlInterstitialFormat)?.url;
                content = FindForScreen(assets, VideoInterstitialFormat);
                warning = "{0} VideoInterstitialFormat  url not found for {1}";
                break;
            case AdUnit.Rewarded:
                entry.hostAssetUrl = FindForScreen(assets, HtmlRewardedFormat)?.url;
                content = FindForScreen(assets, VideoRewardedFormat);
                warning = "{0} VideoRewardedFormat  url not found for {1}";
                break;
            // Interactive icons and any other ad unit end up here, without a host page. The big
            // icon is preferred to the small one.
            default:
                content = Find(assets, BigInteractiveIconsFormat) ?? Find(assets, SmallInteractiveIconsFormat);
                warning = "{0} interactive icon asset url not found for {1}";
                break;
        }
        if (content is null)
            Log.WarningFormat(warning, LogPreamble, entry.displayName);
        return content;
    }

    /// <summary>
    /// In landscape, videoInterstitialFormat is looked up first as videoInterstitialFormatLandscape
    /// and then without the suffix. In portrait only the plain format is tried.
    /// </summary>
    private Asset? FindForScreen(List<Asset?> assets, string format) =>
        (isLandscape ? Find(assets, format + Landscape) : null) ?? Find(assets, format);
}
