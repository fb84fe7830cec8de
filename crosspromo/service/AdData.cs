namespace Palvane.CrossPromo;

/// <summary>One promoted app in a queue of promotions. The downloads of its files store their results in this object.</summary>
public sealed class AdData
{
    public string? internalIdentifier;
    public string? name;
    public string? remoteHostAssetUrl;
    public string? remoteContentAssetUrl;
    public List<string>? impressionUrls;
    public List<string>? clickUrls;
    public string localContentAssetUrl = "";
    public string localHostAssetUrl = "";

    /// <summary>Whether the promotion's files were requested. The files may be complete, still downloading or unavailable.</summary>
    public bool isRequested;

    /// <summary>Whether one of the promotion's files is unavailable or can't be shown.</summary>
    public bool isBroken;
    public string? creationId;
    public string? mediaType;
    public string? appStoreProductPageId;
    public string? alternativeClickUrl;
    public string? bundleId;
    public string? vendorBundleId;
    public string? appStoreId;
    public bool useDefaultPage;
    public string? storeUrl;
    public string? webUrl;
    public string? utmSource;

    public bool HostAssetReady => string.IsNullOrEmpty(remoteHostAssetUrl) || localHostAssetUrl.Length > 0;

    public bool ContentAssetReady => string.IsNullOrEmpty(remoteContentAssetUrl) || localContentAssetUrl.Length > 0;

    public bool IsLoading => isRequested && !isBroken && !(HostAssetReady && ContentAssetReady);

    public static AdData FromWaterfallEntry(WaterfallEntry entry) => new()
    {
        internalIdentifier = entry.internalId,
        name = entry.displayName,
        remoteHostAssetUrl = entry.hostAssetUrl,
        remoteContentAssetUrl = entry.contentAssetsUrl![WaterfallEntry.VideoAsset],
        impressionUrls = entry.impressionUrls,
        clickUrls = entry.clickUrls,
        creationId = entry.creationId,
        mediaType = entry.mediaType,
        appStoreProductPageId = entry.appStoreProductPageId,
        alternativeClickUrl = entry.alternativeClickUrl,
        bundleId = entry.bundleId,
        vendorBundleId = entry.vendorBundleId,
        appStoreId = entry.appStoreId,
        useDefaultPage = entry.useDefaultPage,
        storeUrl = entry.storeUrl,
        webUrl = entry.webUrl,
        utmSource = entry.utmSource,
    };
}
