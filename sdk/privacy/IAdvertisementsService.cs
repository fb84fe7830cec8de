namespace Palvane.Advertisements;

/// <summary>The advertising identifier, through an older interface.</summary>
[ServiceIdentifyingType]
public interface IAdvertisementsService : ICoreService
{
    /// <summary>Null if there is no provider.</summary>
    Task<AdvertisingIdentifierStatus?> GetAdvertisingIdentifierStatusAsync();
}
