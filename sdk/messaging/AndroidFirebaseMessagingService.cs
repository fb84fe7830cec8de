namespace Palvane.Firebase;

[RequiredServices(typeof(IFirebaseService))]
public class AndroidFirebaseMessagingService : CoreService, IFirebaseMessagingService
{
    protected override void Initialize()
    {
    }

    protected override void Deinitialize()
    {
    }
}
