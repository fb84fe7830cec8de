namespace Palvane.Privacy;

/// <summary>Asks the player for consent and notifies others of the decisions.</summary>
[ServiceIdentifyingType]
public interface IConsentService : ICoreService
{
    /// <summary>Raised once for each type of consent whose status has changed.</summary>
    event Action<ConsentType>? ConsentChanged;

    /// <summary>
    /// Raised for each decision that is received, even an unchanged one. Passes the type of consent, the identifier of the service and the
    /// status.
    /// </summary>
    event Action<ConsentType, string?, ConsentStatus>? ConsentStatusChanged;

    event Action<string>? AskForConsentFailed;

    /// <summary>All consents of one type.</summary>
    IReadOnlyCollection<Consent> GetConsents(ConsentType consentType);

    ConsentStatus GetConsentStatus(string serviceIdentifier);

    /// <summary>Whether the player has been asked for every type of consent in the given set.</summary>
    bool DidAskForConsent(ConsentType consentType);

    Task<ConsentViewResult> AskForConsentAsync(ConsentType consentType);

    /// <summary>Shows the player's decisions about consent so that they can be changed.</summary>
    Task<ConsentViewResult> OpenConsentManagementAsync();
}
