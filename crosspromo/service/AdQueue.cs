namespace Palvane.CrossPromo;

/// <summary>
/// The promoted apps for one place in the game, in the server's order. A promotion is served repeatedly until the player has seen it. A
/// promotion that was not downloaded in time is served as soon as it is ready.
/// </summary>
public sealed class AdQueue(string placementId, CrossPromoService service)
{
    private const int DownloadPriority = 2;

    private readonly List<AdData> queue = [];
    private readonly List<int> notReadyElements = [];
    private readonly Lock queueLock = new();

    private int currentAdIndex;
    private bool isAnyAdReady;

    public int Count => queue.Count;

    public void Add(AdData element) => queue.Add(element);

    public bool IsNextAdAvailable(bool requireHostContent, bool requireAssetContent) =>
        GetNextReadyQueueElement(requireHostContent, requireAssetContent) is not null;

    public AdData? GetNextReadyQueueElement(bool requireHostContent, bool requireAssetContent)
    {
        lock (queueLock)
        {
            var element = FindReady(requireHostContent, requireAssetContent);
            // Downloads another promotion if the ones that were downloaded in advance are broken or the player already has their apps.
            if (element is null && !queue.Exists(static other => other.IsLoading))
                QueueNextAdForDownload();
            return element;
        }
    }

    private AdData? FindReady(bool requireHostContent, bool requireAssetContent)
    {
        for (var i = 0; i < queue.Count && !isAnyAdReady; i++)
            isAnyAdReady = IsAdReadyAtIndex(i, addToNotReady: false);
        if (!isAnyAdReady)
            return null;
        if (currentAdIndex >= queue.Count)
            currentAdIndex = 0;
        for (var i = 0; i < notReadyElements.Count; i++)
        {
            var index = notReadyElements[i];
            if (!IsAdReadyAtIndex(index, addToNotReady: false))
                continue;
            notReadyElements.RemoveAt(i);
            return queue[index];
        }
        for (var step = 0; step < queue.Count; step++)
        {
            if (!notReadyElements.Contains(currentAdIndex) && IsAdReadyAtIndex(currentAdIndex, addToNotReady: true))
                return queue[currentAdIndex];
            currentAdIndex = (currentAdIndex + 1) % queue.Count;
        }
        return null;

        bool IsAdReadyAtIndex(int index, bool addToNotReady)
        {
            var element = queue[index];
            if (requireHostContent && string.IsNullOrEmpty(element.remoteHostAssetUrl)
                || requireAssetContent && string.IsNullOrEmpty(element.remoteContentAssetUrl)
                || element.isBroken
                || IsInstalled(element))
                return false;
            if (element is { ContentAssetReady: true, HostAssetReady: true })
                return true;
            if (addToNotReady)
                notReadyElements.Add(index);
            return false;
        }
    }

    public void StartDownloadingAssets(int adsDownloadedInAdvance)
    {
        Log.InfoFormat("[CP] Starting assets prewarm for placement {0}", placementId);
        for (var i = Math.Min(adsDownloadedInAdvance, queue.Count); i > 0; i--)
            QueueNextAdForDownload();
    }

    public void Advance()
    {
        lock (queueLock)
            currentAdIndex++;
        QueueNextAdForDownload();
    }

    /// <summary>
    /// Requests the files of the first promotion in the queue whose files have not been requested yet. A broken promotion doesn't block the
    /// others.
    /// </summary>
    public void QueueNextAdForDownload()
    {
        lock (queueLock)
        {
            foreach (var element in queue)
            {
                if (element.isRequested || element is { ContentAssetReady: true, HostAssetReady: true } || IsInstalled(element))
                    continue;
                element.isRequested = true;
                if (!element.ContentAssetReady)
                    service.AssetsDownloadManager.QueueAssetDownload(
                        element.remoteContentAssetUrl!,
                        isContent: true,
                        element,
                        DownloadPriority
                    );
                if (!element.HostAssetReady)
                    service.AssetsDownloadManager.QueueAssetDownload(
                        element.remoteHostAssetUrl!,
                        isContent: false,
                        element,
                        DownloadPriority
                    );
                return;
            }
        }
    }

    private bool IsInstalled(AdData element) =>
        service.AdFilter?.IsTargetAppNotInstalled(new AdFilterArgs(element.internalIdentifier, element.name)) == false;
}
