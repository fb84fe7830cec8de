namespace Palvane.CrossPromo;

/// <summary>
/// Base of the classes that provide one kind of promotion. Keeps one queue for each place in the game where promotions appear.
/// </summary>
public abstract class AdUnitControllerBase : IAdUnitController
{
    private readonly Dictionary<string, AdQueue> placementQueues = [];

    public bool IsAvailable { get; private set; }

    public abstract AdUnit SupportedAdUnit { get; }

    public virtual void Initialize()
    {
    }

    public virtual void Deinitialize()
    {
    }

    public virtual IAd? GetAdForPlacement(string placement) => null;

    /// <summary>Replaces all queues by the promotions in this list.</summary>
    public virtual void SetWaterfallsData(List<WaterfallEntry> entries)
    {
        var service = Core.GetService<CrossPromoService>()!;
        placementQueues.Clear();
        List<AdQueue> queues = [];
        foreach (var entry in entries)
        {
            if (!placementQueues.TryGetValue(entry.targetPlacement!, out var queue))
            {
                placementQueues[entry.targetPlacement!] = queue = new AdQueue(entry.targetPlacement!, service);
                queues.Add(queue);
            }
            queue.Add(AdData.FromWaterfallEntry(entry));
        }
        var adsDownloadedInAdvance = service.GetConfiguration(SupportedAdUnit)!.adsDownloadedInAdvance;
        foreach (var queue in queues)
            queue.StartDownloadingAssets(adsDownloadedInAdvance);
        IsAvailable = true;
    }

    public bool IsAdAvailableForPlacement(string placement) =>
        GetQueue(placement)?.IsNextAdAvailable(requireHostContent: false, requireAssetContent: true) == true;

    public void AdvanceQueue(string placement)
    {
        if (string.IsNullOrEmpty(placement))
            Exceptions.Throw(new ArgumentNullException(nameof(placement)));
        else if (placementQueues.TryGetValue(placement, out var queue))
            queue.Advance();
    }

    /// <summary>
    /// Returns the queue for a place in the game. Null if the place is unknown, and until the server has sent the promotions.
    /// </summary>
    protected AdQueue? GetQueue(string placement) => IsAvailable ? placementQueues.GetValueOrDefault(placement) : null;
}
