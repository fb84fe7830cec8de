/*
 * Carries the data of a served promotion to the impression and click targets. FromAdData fills it
 * from the promotion's data and a placement, and leaves the flags for clicked, impressed and
 * installed at false. ToString finds the fields by reflection, so a new public field appears in
 * the text without further code.
 */
using System.Globalization;
using System.Reflection;
using System.Text;

namespace Palvane.CrossPromo;

/// <summary>Data of one promotion that was served to the game. Every variable of this type holds its own copy.</summary>
public record struct DisplayedAdInfo
{
    public string? placementIdentifier;
    public string? creationId;
    public string? promotedAppId;
    public string? promotedAppName;
    /// <summary>
    /// Copying the struct copies only the reference, so its copies share this list and a change
    /// made through one is visible in the others.
    /// </summary>
    public List<string>? clickTrackingUrls;
    public List<string>? impressionTrackingUrls;
    public string? promotedMediaType;
    public string? appStoreProductPageId;
    public string? alternativeClickUrl;
    public string? bundleId;
    public string? vendorBundleId;
    public string? appStoreId;
    public bool useDefaultPage;
    public string? storeUrl;
    public string? webUrl;
    public string? utmSource;

    /// <summary>Whether the last click on the promotion opened something.</summary>
    public bool alreadyClicked;
    public bool alreadyImpressed;
    public string? schemaUri;

    /// <summary>Whether a click opens the installed app instead of the store.</summary>
    public bool isInstalled;

    /// <summary>
    /// Reflection does not promise an order for fields, so they are sorted by metadata token to
    /// follow their declaration. The flags leave out this private static field itself.
    /// </summary>
    private static readonly FieldInfo[] Fields = [.. typeof(DisplayedAdInfo)
        .GetFields(BindingFlags.Public | BindingFlags.Instance)
        .OrderBy(static field => field.MetadataToken)];

    public static DisplayedAdInfo FromAdData(AdData adData, string placement) => new()
    {
        placementIdentifier = placement,
        creationId = adData.creationId,
        promotedAppId = adData.internalIdentifier,
        promotedAppName = adData.name,
        clickTrackingUrls = adData.clickUrls,
        impressionTrackingUrls = adData.impressionUrls,
        promotedMediaType = adData.mediaType,
        appStoreProductPageId = adData.appStoreProductPageId,
        alternativeClickUrl = adData.alternativeClickUrl,
        bundleId = adData.bundleId,
        vendorBundleId = adData.vendorBundleId,
        appStoreId = adData.appStoreId,
        useDefaultPage = adData.useDefaultPage,
        storeUrl = adData.storeUrl,
        webUrl = adData.webUrl,
        utmSource = adData.utmSource,
        schemaUri = "",
    };

    public override readonly string ToString()
    {
        var text = new StringBuilder();
        foreach (var field in Fields)
        {
            // A list holding a and b prints as "clickTrackingUrls [ a, b], ". A plain string is a
            // sequence of characters, not of strings, so it takes the other branch, as does a null
            // list, which prints as (null).
            if (field.GetValue(this) is IEnumerable<string> items)
                text.Append(field.Name).Append(" [ ").AppendJoin(", ", items).Append("], ");
            else
                text.Append(CultureInfo.InvariantCulture, $"{field.Name}: {field.GetValue(this) ?? "(null)"}, ");
        }
        return text.ToString();
    }
}
