namespace Palvane.Privacy;

/// <summary>A screen, or a check without a screen, that asks for some types of consent. A new one is created for every request.</summary>
public interface IConsentView
{
    ConsentType SupportedConsentTypes { get; }

    Task<ConsentViewResult> Show();

    Task<ConsentViewResult> ShowLegalConsentManagement();
}
