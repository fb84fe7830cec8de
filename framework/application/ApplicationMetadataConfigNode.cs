/*
 * Holds the general and the localized addresses of the legal texts. FillGaps removes null, because
 * the metadata service searches the list without checking for it.
 */
using Palvane.Config;

namespace Palvane.Metadata;

public class ApplicationMetadataConfigNode : ConfigNode
{
    public const string NodeKey = "core_applicationMetadata";

    public string termsOfServiceUrl = "";
    public string privacyPolicyUrl = "";
    public List<LocalizedPrivacyPolicyUrls> localizedUrls = [];

    public override string Key => NodeKey;

    protected override void FillGaps()
    {
        localizedUrls ??= [];
        localizedUrls.RemoveAll(static urls => urls is null);
    }
}
