namespace Palvane;

[ServiceTypeKey("servicesFacade/servicesConfig/localizationServiceType", "Palvane.Localization.LocalizationService")]
[ServiceInitializationConfiguration(FailCoreInitializationOnServiceInitializationFail = true)]
public interface ILocalizationService : ICoreService;
