namespace Palvane.Attribution;

/// <summary>Tells which advertisement brought the player.</summary>
[ServiceIdentifyingType]
[ServiceInitializationConfiguration(FailCoreInitializationOnServiceInitializationFail = true)]
public interface IAttributionService : ICoreService;
