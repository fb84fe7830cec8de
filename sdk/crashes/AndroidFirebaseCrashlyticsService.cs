namespace Palvane.Firebase;

[RequiredServices(typeof(IFirebaseService))]
public class AndroidFirebaseCrashlyticsService : CoreService, IFirebaseCrashlyticsService
{
    protected override void Initialize()
    {
    }

    protected override void Deinitialize()
    {
    }
}
