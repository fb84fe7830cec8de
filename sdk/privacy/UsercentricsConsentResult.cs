namespace Palvane.Privacy;

/// <summary>The platform's answer.</summary>
public class UsercentricsConsentResult
{
    public List<UsercentricsConsent> consents = [];
    public bool shouldCollectConsent;

    public ConsentViewResult ToViewResult() => new([.. consents.Select(static consent =>
        new Consent(ConsentType.Legal, consent.templateId, consent.status ? ConsentStatus.Granted : ConsentStatus.Denied))]);
}
