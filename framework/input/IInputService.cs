namespace Palvane;

[ServiceTypeKey("servicesFacade/servicesConfig/inputServiceType", "Palvane.Input.InputService")]
[ServiceInitializationConfiguration(FailCoreInitializationOnServiceInitializationFail = true)]
public interface IInputService : ICoreService
{
    /// <summary>The event system. Null if the configuration leaves it to the scenes.</summary>
    EventSystem? EventSystem { get; }
}
