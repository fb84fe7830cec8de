namespace Palvane.AdvertisingId;

public class AndroidAdvertisingIdService : CoreService, IAdvertisingIdService
{
    protected override void Initialize()
    {
    }

    protected override void Deinitialize()
    {
    }
}
