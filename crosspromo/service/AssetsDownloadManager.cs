/*
 * Downloads each address once and shares the result among all promotions that ask for it.
 * QueueAssetDownload records the request and tries to start a download; each finished download
 * stores its result in the waiting AdData objects, frees its slot and starts the next. The lock
 * guards the request table, the queue and the count of running downloads, because results may
 * arrive while other code adds requests.
 */
using Palvane.Assets;

namespace Palvane.CrossPromo;

/// <summary>Downloads the pictures, videos and web pages of promotions: the most important first, and only a few at a time.</summary>
public sealed class AssetsDownloadManager
{
    private readonly Lock requestLock = new();
    /// <summary>
    /// Keyed by remote address. Entries stay after the download, so later promotions get the stored
    /// path or the failure at once.
    /// </summary>
    private readonly Dictionary<string, AssetRequest> requests = [];

    // Requests that wait for their download, in the order in which they were made. The first one wins if priorities are equal. The list is
    // always short.
    private readonly List<(AssetRequest Request, float Priority)> queue = [];

    /// <summary>
    /// Counts reserved slots. Change it only under requestLock, and lower it once for each finished
    /// download, whether it succeeded or failed.
    /// </summary>
    private int activeDownloads;

    public int MaximumActiveDownloads { get; set; } = 3;

    /// <param name="priority">Downloads with the smallest value start first.</param>
    public void QueueAssetDownload(string remoteUrl, bool isContent, AdData element, int priority)
    {
        lock (requestLock)
        {
            if (requests.TryGetValue(remoteUrl, out var request))
            {
                request.elements.Add(element);
                if (request.localUrl.Length > 0)
                    SetLocalUrl(element, isContent, request.localUrl);
                else if (request.hasFailed)
                    element.isBroken = true;
                else if (FindInQueue(remoteUrl) is >= 0 and var index)
                    queue[index] = (request, Math.Min(queue[index].Priority, priority) * 0.5f);
            }
            else
            {
                request = new AssetRequest(remoteUrl, isContent);
                request.elements.Add(element);
                requests.Add(remoteUrl, request);
                queue.Add((request, priority));
            }
            // The lock is already held here. ProcessNextQueueElement takes it again, which works
            // because Lock can be re-entered by the same thread.
            ProcessNextQueueElement();
        }
    }

    /// <summary>Cancels all downloads that have not started. Running downloads are completed.</summary>
    public void StopAllDownloads()
    {
        lock (requestLock)
            queue.Clear();
    }

    private static void SetLocalUrl(AdData element, bool isContent, string localUrl)
    {
        if (isContent)
            element.localContentAssetUrl = localUrl;
        else
            element.localHostAssetUrl = localUrl;
    }

    /// <summary>
    /// Returns -1 once the request has left the queue, so the priority of a running download is not
    /// touched.
    /// </summary>
    private int FindInQueue(string url) => queue.FindIndex(waiting => waiting.Request.remoteUrl == url);

    private void ProcessNextQueueElement()
    {
        AssetRequest request;
        lock (requestLock)
        {
            if (activeDownloads >= MaximumActiveDownloads || queue.Count == 0)
                return;
            // Reserves the slot in the same locked block as the check, so two threads can't both
            // take the last one.
            activeDownloads++;
            var next = queue.MinBy(static waiting => waiting.Priority);
            queue.Remove(next);
            request = next.Request;
        }
        Core.Assets!.DownloadTemporaryResource(
            request.remoteUrl, version: 1, null, OnContentAssetDownloadSucceeded, OnContentAssetDownloadFailed);
    }

    private void OnContentAssetDownloadSucceeded(IAssetFileDownloadRequest download)
    {
        Log.InfoFormat("[CP] Received asset {0} {1}", download.FileUrl, download.DestinationPath);
        lock (requestLock)
        {
            if (requests.TryGetValue(download.FileUrl, out var request))
            {
                request.localUrl = download.DestinationPath!;
                // Serves the promotions that joined while the download was running, too.
                foreach (var element in request.elements)
                    SetLocalUrl(element, request.isContent, request.localUrl);
            }
            else
            {
                Log.WarningFormat("[CP] Could not find matching request for url {0}", download.FileUrl);
            }
            activeDownloads--;
        }
        ProcessNextQueueElement();
    }

    private void OnContentAssetDownloadFailed(IAssetFileDownloadRequest download)
    {
        lock (requestLock)
        {
            if (requests.TryGetValue(download.FileUrl, out var request))
            {
                request.hasFailed = true;
                foreach (var element in request.elements)
                    element.isBroken = true;
            }
            // The slot must be free before the next call to ProcessNextQueueElement, which
            // otherwise returns early at the limit and leaves the queue waiting.
            activeDownloads--;
        }
        Log.ErrorFormat(
            "[CP] Could not download asset {0} with error {1} status code {2}", download.FileUrl, download.Error, download.StatusCode);
        ProcessNextQueueElement();
    }
}
