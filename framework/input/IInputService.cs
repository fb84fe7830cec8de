namespace Palvane;

[ServiceTypeKey("servicesFacade/servicesConfig/inputServiceType", "Palvane.Input.InputService")]
[ServiceInitializationConfiguration(FailCoreInitializationOnServiceInitializationFail = true)]
public interface IInputService : ICoreService
{
    /// <summary>The object that passes input to the user interface. Null if the configuration leaves its creation to the scenes.</summary>
    EventSystem? EventSystem { get; }
}
