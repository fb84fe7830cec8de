using Palvane.AdvertisingId;
using Palvane.Engine;
using Palvane.Privacy;

namespace Palvane.Facebook;

[InitializeAfterServices(typeof(IConsentService), typeof(IAdvertisingIdService), typeof(BehaviourHostService))]
public class FacebookService : CoreService, IFacebookService
{
    protected override void Initialize()
    {
    }

    protected override void Deinitialize()
    {
    }
}
