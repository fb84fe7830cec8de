namespace Palvane.Privacy;

/// <summary>Which view asks for which consent.</summary>
public class ConsentTypeViewConfiguration
{
    public ConsentType consentType;
    public string consentViewTypeName = "";

    /// <summary>Asks at the start, without a call from the game.</summary>
    public bool askForConsentAutomatically;
}
