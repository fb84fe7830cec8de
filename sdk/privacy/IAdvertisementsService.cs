namespace Palvane.Advertisements;

/// <summary>The advertising identifier by an older way.</summary>
[ServiceIdentifyingType]
public interface IAdvertisementsService : ICoreService;
