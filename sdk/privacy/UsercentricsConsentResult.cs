/*
 * Turns the platform's answer into a ConsentViewResult, with one legal consent per service under
 * its templateId and status as Granted or Denied.
 */
namespace Palvane.Privacy;

/// <summary>The answer of the consent platform.</summary>
public class UsercentricsConsentResult
{
    public List<UsercentricsConsent> consents = [];
    public bool shouldCollectConsent;

    public ConsentViewResult ToViewResult() => new([.. consents.Select(static consent =>
        new Consent(ConsentType.Legal, consent.templateId, consent.status ? ConsentStatus.Granted : ConsentStatus.Denied))]);
}
