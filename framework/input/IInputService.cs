namespace Palvane;

[ServiceTypeKey("servicesFacade/servicesConfig/inputServiceType", "Palvane.Input.InputService")]
[ServiceInitializationConfiguration(FailCoreInitializationOnServiceInitializationFail = true)]
public interface IInputService : ICoreService
{
    /// <summary>Null if the configuration leaves the event system to the scenes.</summary>
    EventSystem? EventSystem { get; }
}
