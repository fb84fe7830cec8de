namespace Palvane.Privacy;

/// <summary>A screen, or a silent question, that gives the consents of some types. Made anew for every ask.</summary>
public interface IConsentView
{
    ConsentType SupportedConsentTypes { get; }

    Task<ConsentViewResult> Show();

    Task<ConsentViewResult> ShowLegalConsentManagement();
}
