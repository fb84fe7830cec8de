namespace Palvane.Advertisements;

/// <summary>Provides the advertising identifier. The game itself uses <see cref="AdvertisingId.IAdvertisingIdService"/> instead.</summary>
[ServiceIdentifyingType]
public interface IAdvertisementsService : ICoreService
{
    /// <summary>Returns the status of the advertising identifier, or null if this platform can't provide it.</summary>
    Task<AdvertisingIdentifierStatus?> GetAdvertisingIdentifierStatusAsync();
}
