namespace Palvane.CrossPromo;

/// <summary>Hands out the promotions of one kind.</summary>
public interface IAdUnitController
{
    /// <summary>Whether the server has sent the promotions.</summary>
    bool IsAvailable { get; }

    void Initialize();

    void Deinitialize();

    IAd? GetAdForPlacement(string placement);

    void SetWaterfallsData(List<WaterfallEntry> entries);

    bool IsAdAvailableForPlacement(string placement);

    /// <summary>Moves on to the next promotion.</summary>
    void AdvanceQueue(string placement);
}
