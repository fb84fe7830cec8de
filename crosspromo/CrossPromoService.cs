/*
 * Provides the base service for cross-promotion: GetAd returns null unless a subclass overrides
 * it, and both lifecycle hooks are empty so that subclasses can fill them.
 */
using Palvane.AdvertisingId;
using Palvane.Metadata;
using Palvane.Privacy;

namespace Palvane.CrossPromo;

[InitializeAfterServices(typeof(IConsentService), typeof(IAdvertisingIdService), typeof(IApplicationMetadataService))]
[RequiredServices(typeof(IAssetsService))]
public class CrossPromoService : CoreService
{
    /// <summary>None while no promotion of the kind is ready.</summary>
    public virtual IAd? GetAd(AdUnit adUnit) => null;

    protected override void Initialize()
    {
    }

    protected override void Deinitialize()
    {
    }
}
