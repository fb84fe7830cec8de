namespace Palvane;

[ServiceTypeKey("servicesFacade/servicesConfig/audioServiceType", "Palvane.Audio.AudioService")]
[ServiceInitializationConfiguration(FailCoreInitializationOnServiceInitializationFail = true)]
public interface IAudioService : ICoreService;
