using Palvane.Privacy;

namespace Palvane.AdvertisingId;

/// <summary>The device's advertising identifier, and whether the player lets it be used.</summary>
[ServiceIdentifyingType]
public interface IAdvertisingIdService : ICoreService
{
    event Action<ConsentStatus>? ConsentStatusChanged;

    Task<AdvertisingIdInfo> GetAdvertisingIdInfoAsync();

    /// <summary>What the platform answered last.</summary>
    ConsentStatus GetCachedConsentStatus();
}
