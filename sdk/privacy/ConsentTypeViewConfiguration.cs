namespace Palvane.Privacy;

/// <summary>Which view asks for which consent.</summary>
public class ConsentTypeViewConfiguration
{
    public ConsentType consentType;
    public string consentViewTypeName = "";

    /// <summary>At the start, without a call.</summary>
    public bool askForConsentAutomatically;
}
