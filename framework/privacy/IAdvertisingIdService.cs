using Palvane.Privacy;

namespace Palvane.AdvertisingId;

/// <summary>The device's advertising identifier, and whether the player allows its use.</summary>
[ServiceIdentifyingType]
public interface IAdvertisingIdService : ICoreService
{
    event Action<ConsentStatus>? ConsentStatusChanged;

    Task<AdvertisingIdInfo> GetAdvertisingIdInfoAsync();

    /// <summary>Returns the player's decision as the platform last reported it.</summary>
    ConsentStatus GetCachedConsentStatus();
}
