using Palvane.Privacy;

namespace Palvane.Firebase;

[RequiredServices(typeof(IConsentService))]
public class FirebaseService : CoreService, IFirebaseService
{
    protected override void Initialize()
    {
    }

    protected override void Deinitialize()
    {
    }
}
