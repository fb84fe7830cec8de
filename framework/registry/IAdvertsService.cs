namespace Palvane;

[ServiceTypeKey("servicesFacade/servicesConfig/advertsServiceType", "Palvane.Advertisements.AdvertsService")]
[ServiceInitializationConfiguration(FailCoreInitializationOnServiceInitializationFail = true)]
public interface IAdvertsService : ICoreService;
