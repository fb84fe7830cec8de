namespace Palvane.Firebase;

[RequiredServices(typeof(IFirebaseService))]
public class AndroidFirebaseMessagingService : CoreService, IFirebaseMessagingService
{
    public virtual event Action<string>? TokenReceived
    {
        add { }
        remove { }
    }

    public virtual string? PushToken => null;

    public virtual void ManualRegisterNotification()
    {
    }

    protected override void Initialize()
    {
    }

    protected override void Deinitialize()
    {
    }
}
