namespace Palvane.AdvertisingId;

/// <summary>The device's advertising identifier.</summary>
[ServiceIdentifyingType]
public interface IAdvertisingIdService : ICoreService;
