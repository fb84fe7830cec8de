namespace Palvane.Metadata;

/// <summary>The addresses of the legal texts in one language.</summary>
public class LocalizedPrivacyPolicyUrls
{
    /// <summary>The two-letter code of the language.</summary>
    public string isoLanguageCode = "";

    public string privacyPolicyUrl = "";
    public string termsOfServiceUrl = "";
}
