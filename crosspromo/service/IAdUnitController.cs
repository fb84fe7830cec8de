namespace Palvane.CrossPromo;

/// <summary>Provides one kind of promotion, for example banners.</summary>
public interface IAdUnitController
{
    /// <summary>Whether the server has sent the promotions.</summary>
    bool IsAvailable { get; }

    void Initialize();

    void Deinitialize();

    IAd? GetAdForPlacement(string placement);

    void SetWaterfallsData(List<WaterfallEntry> entries);

    bool IsAdAvailableForPlacement(string placement);

    /// <summary>Moves on to the next promotion for a place in the game.</summary>
    void AdvanceQueue(string placement);
}
