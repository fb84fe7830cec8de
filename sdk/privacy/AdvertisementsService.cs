namespace Palvane.Advertisements;

public class AdvertisementsService : CoreService, IAdvertisementsService
{
    protected override void Initialize()
    {
    }

    protected override void Deinitialize()
    {
    }
}
