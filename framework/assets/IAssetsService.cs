namespace Palvane;

[ServiceTypeKey("servicesFacade/servicesConfig/assetsServiceType", "Palvane.Assets.AssetsService")]
[ServiceInitializationConfiguration(FailCoreInitializationOnServiceInitializationFail = true)]
public interface IAssetsService : ICoreService;
