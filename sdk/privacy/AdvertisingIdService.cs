/*
 * Fetches the advertising identifier for callers and remembers the last consent status that came
 * with it. GetAdvertisingIdInfoAsync opens a request and calls FetchAdvertisingIdInfo, which a
 * platform class implements; the answer must come back through OnAdvertisingIdInfoReceived, which
 * completes the request. Until then the request stays pending.
 */
using Palvane.Privacy;

namespace Palvane.AdvertisingId;

public abstract class AdvertisingIdService : CoreService, IAdvertisingIdService
{
    private TaskCompletionSource<AdvertisingIdInfo>? _taskCompletionSource;
    private AdvertisingIdInfo? _cachedAdvertisingIdInfo;

    public virtual event Action<ConsentStatus>? ConsentStatusChanged;

    /// <summary>Returns the device's advertising identifier. Simultaneous requests share one answer.</summary>
    public virtual Task<AdvertisingIdInfo> GetAdvertisingIdInfoAsync()
    {
        Log.InfoFormat("{0}::GetAdvertisingIdInfo", GetType().Name);
        if (_taskCompletionSource is { } pending)
            return pending.Task;
        // The local variable keeps the task even if the answer arrives during the fetch and clears
        // the field.
        var request = _taskCompletionSource = new TaskCompletionSource<AdvertisingIdInfo>();
        try
        {
            FetchAdvertisingIdInfo();
        }
        catch (Exception error)
        {
            // Cleared so that the next call tries again; this caller gets the error through its
            // task.
            _taskCompletionSource = null;
            request.SetException(error);
        }
        return request.Task;
    }

    public virtual ConsentStatus GetCachedConsentStatus() => _cachedAdvertisingIdInfo?.ConsentStatus ?? ConsentStatus.Unknown;

    public void OnAdvertisingIdInfoReceived(AdvertisingIdInfo info)
    {
        Log.InfoFormat(
            "{0}::OnAdvertisingIdInfoReceived AdvertisingIdInfo.ConsentStatus: {1} AdvertisingIdInfo.Id: {2}",
            GetType().Name, info.ConsentStatus, info.Id);
        // The first answer counts as a change too, because null differs from every status.
        if (_cachedAdvertisingIdInfo?.ConsentStatus != info.ConsentStatus)
        {
            _cachedAdvertisingIdInfo = info;
            ConsentStatusChanged?.Invoke(info.ConsentStatus);
        }
        var request = _taskCompletionSource;
        // Cleared before the task completes, as code waiting for it may run at once and ask again,
        // which must start a new request.
        _taskCompletionSource = null;
        request?.TrySetResult(info);
    }

    protected abstract void FetchAdvertisingIdInfo();

    protected override void Initialize()
    {
    }

    protected override void Deinitialize()
    {
    }
}
