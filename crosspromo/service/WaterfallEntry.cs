namespace Palvane.CrossPromo;

/// <summary>The data of one promoted app, as the server or another source delivers it.</summary>
public record struct WaterfallEntry
{
    /// <summary>Key under which the address of the promotion's main file is stored. The file can be a video or a picture.</summary>
    public const string VideoAsset = "video";

    public string? internalId;
    public string? targetPlacement;

    /// <summary>
    /// Address of the web page that shows the promotion's picture or video, or null for kinds of promotion that the game draws itself.
    /// </summary>
    public string? hostAssetUrl;
    public Dictionary<string, string>? contentAssetsUrl;
    public string? displayName;
    public string? creationId;
    public string? mediaType;
    public string? appStoreProductPageId;
    public string? appStoreId;
    public string? alternativeClickUrl;
    public string? bundleId;

    /// <summary>The store app that opens the page of the promoted app.</summary>
    public string? vendorBundleId;
    public bool useDefaultPage;
    public string? storeUrl;

    /// <summary>Address that a click opens instead of the store.</summary>
    public string? webUrl;
    public string? utmSource;
    public List<string>? impressionUrls;
    public List<string>? clickUrls;
}
