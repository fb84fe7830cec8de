/*
 * Turns the answer of the advertising identifier service into a consent result with a single
 * entry, so that the device setting can be handled like any other consent view.
 */
using Palvane.Privacy;

namespace Palvane.AdvertisingId;

/// <summary>Returns the device's own setting as the player's answer, without showing a screen.</summary>
public class AdvertisingIdentifierConsentView : IConsentView
{
    public ConsentType SupportedConsentTypes => ConsentType.AdvertisingIdentifier;

    public async Task<ConsentViewResult> Show()
    {
        // A missing service surfaces as an exception when the returned task is awaited.
        var service = Core.GetService<IAdvertisingIdService>()
            ?? throw new InvalidOperationException("There is no service for the advertising identifier.");
        var info = await service.GetAdvertisingIdInfoAsync();
        return new ConsentViewResult([new Consent(ConsentType.AdvertisingIdentifier, info.ConsentStatus)]);
    }

    public Task<ConsentViewResult> ShowLegalConsentManagement() => throw new NotImplementedException();
}
