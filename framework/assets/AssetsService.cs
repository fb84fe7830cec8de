namespace Palvane.Assets;

[RequiredServices(typeof(IBehaviourHostService))]
public class AssetsService : CoreService, IAssetsService
{
    protected override void Initialize()
    {
    }

    protected override void Deinitialize()
    {
    }
}
