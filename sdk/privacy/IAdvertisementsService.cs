namespace Palvane.Advertisements;

/// <summary>The advertising identifier, through an older interface.</summary>
[ServiceIdentifyingType]
public interface IAdvertisementsService : ICoreService
{
    /// <summary>Returns the status of the advertising identifier, or null if this platform can't provide it.</summary>
    Task<AdvertisingIdentifierStatus?> GetAdvertisingIdentifierStatusAsync();
}
