namespace Palvane.CrossPromo;

/// <summary>Hands out the promotions of one kind.</summary>
public interface IAdUnitController
{
    /// <summary>The server has said what to promote.</summary>
    bool IsAvailable { get; }

    void Initialize();

    void Deinitialize();

    IAd? GetAdForPlacement(string placement);

    void SetWaterfallsData(List<WaterfallEntry> entries);

    bool IsAdAvailableForPlacement(string placement);

    /// <summary>The next promotion's turn has come.</summary>
    void AdvanceQueue(string placement);
}
