namespace Palvane.Metadata;

/// <summary>The addresses of the legal texts in one language.</summary>
public class LocalizedPrivacyPolicyUrls
{
    /// <summary>The language's code with two letters.</summary>
    public string isoLanguageCode = "";

    public string privacyPolicyUrl = "";
    public string termsOfServiceUrl = "";
}
