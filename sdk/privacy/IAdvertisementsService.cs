namespace Palvane.Advertisements;

/// <summary>The advertising identifier by an older way.</summary>
[ServiceIdentifyingType]
public interface IAdvertisementsService : ICoreService
{
    /// <summary>None when no provider exists.</summary>
    Task<AdvertisingIdentifierStatus?> GetAdvertisingIdentifierStatusAsync();
}
