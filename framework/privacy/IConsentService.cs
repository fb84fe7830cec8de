namespace Palvane.Privacy;

/// <summary>Asks the player for consent and tells the others what was decided.</summary>
[ServiceIdentifyingType]
public interface IConsentService : ICoreService
{
    /// <summary>Once for each type that a change touched.</summary>
    event Action<ConsentType>? ConsentChanged;

    /// <summary>Type, service identifier and status of each record that came, changed or not.</summary>
    event Action<ConsentType, string?, ConsentStatus>? ConsentStatusChanged;

    event Action<string>? AskForConsentFailed;

    /// <summary>All consents of one type.</summary>
    IReadOnlyCollection<Consent> GetConsents(ConsentType consentType);

    ConsentStatus GetConsentStatus(string serviceIdentifier);

    /// <summary>The player has been asked for every type of the set.</summary>
    bool DidAskForConsent(ConsentType consentType);

    Task<ConsentViewResult> AskForConsentAsync(ConsentType consentType);

    /// <summary>Shows the player's decisions again, to change them.</summary>
    Task<ConsentViewResult> OpenConsentManagementAsync();
}
