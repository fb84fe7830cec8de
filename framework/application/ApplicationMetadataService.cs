/*
 * Gets the addresses of the legal texts from the configuration that Initialize reads. The public
 * getters all end in GetUrl, which prefers the entry for the device's language to the general
 * address and adds the suffix for the mobile view on request.
 */
using Palvane.Engine;

namespace Palvane.Metadata;

[RequiredServices]
public class ApplicationMetadataService : CoreService, IApplicationMetadataService
{
    /// <summary>
    /// Starts a query, so the configured addresses must not have one of their own.
    /// </summary>
    private const string MobileViewUrlSuffix = "?layout=mobile";

    private ApplicationMetadataConfigNode _config = new();

    public virtual string StoreApplicationIdentifier { get; private set; } = "";

    public virtual string GetPrivacyPolicyUrl() => GetPrivacyPolicyUrl(false);

    public virtual string GetPrivacyPolicyUrl(bool shouldGetMobileView) =>
        GetUrl(_config.privacyPolicyUrl, static urls => urls.privacyPolicyUrl, shouldGetMobileView);

    public virtual string GetTermsOfServiceUrl() => GetTermsOfServiceUrl(false);

    public virtual string GetTermsOfServiceUrl(bool shouldGetMobileView) =>
        GetUrl(_config.termsOfServiceUrl, static urls => urls.termsOfServiceUrl, shouldGetMobileView);

    protected override void Initialize()
    {
        StoreApplicationIdentifier = DeviceFacts.PackageId;
        // Keeps the default node if there is no configuration or no such entry in it, so that
        // GetUrl never meets null.
        _config =
            Core.Config?.GetDeserializedPropertyTree<ApplicationMetadataConfigNode>(ApplicationMetadataConfigNode.NodeKey).OrNone()
            ?? _config;
    }

    protected override void Deinitialize()
    {
    }

    private string GetUrl(string general, Func<LocalizedPrivacyPolicyUrls, string> select, bool mobile)
    {
        var language = SystemLocaleProvider.CultureInfo.TwoLetterISOLanguageName;
        var localized = _config.localizedUrls.Find(urls =>
            string.Equals(urls.isoLanguageCode, language, StringComparison.OrdinalIgnoreCase)
        );
        // The language alone decides. An entry that matches is used as it is, even if its address
        // is empty.
        var url = localized is null ? general : select(localized);
        return mobile ? url + MobileViewUrlSuffix : url;
    }
}
