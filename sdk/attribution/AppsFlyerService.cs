using Palvane.AdvertisingId;
using Palvane.Firebase;
using Palvane.Metadata;
using Palvane.Privacy;

namespace Palvane.Attribution;

[InitializeAfterServices(typeof(IFirebaseService), typeof(IFirebaseMessagingService))]
[RequiredServices(typeof(IConsentService), typeof(IAdvertisingIdService), typeof(IApplicationMetadataService))]
public class AppsFlyerService : CoreService, IAttributionService
{
    protected override void Initialize()
    {
    }

    protected override void Deinitialize()
    {
    }
}
