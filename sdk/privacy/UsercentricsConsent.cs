namespace Palvane.Privacy;

/// <summary>The player's decision about one data-processing service, in the consent platform's format.</summary>
public class UsercentricsConsent
{
    public string templateId = "";
    public bool status;
}
