namespace Palvane.Privacy;

/// <summary>Sets which screen asks for which type of consent.</summary>
public class ConsentTypeViewConfiguration
{
    public ConsentType consentType;
    public string consentViewTypeName = "";

    /// <summary>Whether the player is asked at the start, without a call from the game.</summary>
    public bool askForConsentAutomatically;
}
