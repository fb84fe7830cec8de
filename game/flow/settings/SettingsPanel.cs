/*
 * Looks up the legal addresses the first time either one is read and then answers from static
 * fields, so the values are shared by all panels and outlive each of them.
 */
using Palvane;
using Palvane.Metadata;

namespace Game;

/// <summary>The settings screen. It also stores the addresses of the legal texts.</summary>
public sealed class SettingsPanel : Component
{
    private static bool isPrivacyPolicyReady;
    private static string ppUrl = "";
    private static string tosUrl = "";

    public static string PrivacyPolicyUrl
    {
        get
        {
            InitPrivacyPolicyUrls();
            return ppUrl;
        }
    }

    public static string TermsOfServiceUrl
    {
        get
        {
            InitPrivacyPolicyUrls();
            return tosUrl;
        }
    }

    /// <summary>
    /// One call fills both addresses, so whichever property is read first also prepares the other.
    /// </summary>
    private static void InitPrivacyPolicyUrls()
    {
        if (isPrivacyPolicyReady)
            return;
        isPrivacyPolicyReady = true;
        if (Core.GetService<IApplicationMetadataService>() is not { } service)
            return;
        tosUrl = service.GetTermsOfServiceUrl();
        ppUrl = service.GetPrivacyPolicyUrl();
    }
}
