namespace Palvane;

[ServiceTypeKey("servicesFacade/servicesConfig/inputServiceType", "Palvane.Input.InputService")]
[ServiceInitializationConfiguration(FailCoreInitializationOnServiceInitializationFail = true)]
public interface IInputService : ICoreService;
