namespace Palvane.Privacy;

/// <summary>The decision about one data-processing service, as the platform sends it.</summary>
public class UsercentricsConsent
{
    public string templateId = "";
    public bool status;
}
