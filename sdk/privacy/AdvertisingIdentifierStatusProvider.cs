/*
 * Keeps one pending request while a platform class asks for the status. The subclass starts the
 * query in RequestAdvertisingIdentifierStatus and must report through OnStatusReceived, or callers
 * keep waiting.
 */
namespace Palvane.Advertisements;

/// <summary>Gets the status of the advertising identifier on one platform. Simultaneous requests share one answer.</summary>
public abstract class AdvertisingIdentifierStatusProvider
{
    private TaskCompletionSource<AdvertisingIdentifierStatus>? _taskCompletionSource;

    public Task<AdvertisingIdentifierStatus> GetStatusAsync()
    {
        if (_taskCompletionSource is { } pending)
            return pending.Task;
        var request = _taskCompletionSource = new TaskCompletionSource<AdvertisingIdentifierStatus>();
        try
        {
            RequestAdvertisingIdentifierStatus();
        }
        catch
        {
            // Without this, later calls would wait for a request that never started.
            _taskCompletionSource = null;
            throw;
        }
        return request.Task;
    }

    public void OnStatusReceived(AdvertisingIdentifierStatus status)
    {
        var request = _taskCompletionSource;
        // Cleared first, so that code resumed by the result can start a new request.
        _taskCompletionSource = null;
        request?.TrySetResult(status);
    }

    protected abstract void RequestAdvertisingIdentifierStatus();
}
