namespace Palvane.Privacy;

[RequiredServices]
public class ConsentService : CoreService, IConsentService
{
    protected override void Initialize()
    {
    }

    protected override void Deinitialize()
    {
    }
}
