namespace Palvane.CrossPromo;

/// <summary>One promoted app as a source delivers it.</summary>
public record struct WaterfallEntry
{
    /// <summary>The role of the creative among the contents. The creative can be a video or a picture.</summary>
    public const string VideoAsset = "video";

    public string? internalId;
    public string? targetPlacement;

    /// <summary>The page that shows the creative, or null for kinds that the game draws itself.</summary>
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

    /// <summary>Opened instead of the store.</summary>
    public string? webUrl;
    public string? utmSource;
    public List<string>? impressionUrls;
    public List<string>? clickUrls;
}
