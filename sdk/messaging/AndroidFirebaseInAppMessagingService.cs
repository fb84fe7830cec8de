namespace Palvane.Firebase;

[RequiredServices(typeof(IFirebaseService))]
public class AndroidFirebaseInAppMessagingService : CoreService, IFirebaseInAppMessagingService
{
    protected override void Initialize()
    {
    }

    protected override void Deinitialize()
    {
    }
}
