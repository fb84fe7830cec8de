using Palvane.AdvertisingId;
using Palvane.Metadata;
using Palvane.Privacy;

namespace Palvane.CrossPromo;

[InitializeAfterServices(typeof(IConsentService), typeof(IAdvertisingIdService), typeof(IApplicationMetadataService))]
[RequiredServices(typeof(IAssetsService))]
public class CrossPromoService : CoreService
{
    protected override void Initialize()
    {
    }

    protected override void Deinitialize()
    {
    }
}
