namespace Palvane.Firebase;

[RequiredServices(typeof(IFirebaseService))]
public class FirebaseRemoteConfigService : CoreService, IFirebaseRemoteConfigService
{
    protected override void Initialize()
    {
    }

    protected override void Deinitialize()
    {
    }
}
