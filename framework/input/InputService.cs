namespace Palvane.Input;

[InitializeAfterServices(typeof(ILoggerConfiguratorService))]
[RequiredServices]
public class InputService : CoreService, IInputService
{
    protected override void Initialize()
    {
    }

    protected override void Deinitialize()
    {
    }
}
