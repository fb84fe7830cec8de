/*
 * Turns the callback-based screens of the consent platform into tasks. Both public methods end in
 * the private Show, which opens a screen through the wrapper and waits until the callback
 * completes _taskCompletionSource. That field also marks the instance as busy.
 */
using Palvane.Utility;

namespace Palvane.Privacy;

/// <summary>Asks for legal consent with the screens of the consent platform.</summary>
public class UsercentricsConsentView : IConsentView
{
    /// <summary>
    /// Created on first use, inside the try block of Show. If no wrapper can be created, the
    /// exception leaves through the returned task, and ConsentService turns it into an error
    /// result.
    /// </summary>
    private readonly Lazy<UsercentricsNativeProxyWrapper> _lazyNativeProxy = new(static () =>
        (UsercentricsNativeProxyWrapper?)ReflectionUtility.CreateInstance(
            ReflectionUtility.GetInheritingTypes(typeof(UsercentricsNativeProxyWrapper)).FirstOrDefault())
        ?? throw new InvalidOperationException("There is no consent platform for this device."));

    private TaskCompletionSource<ConsentViewResult>? _taskCompletionSource;

    public ConsentType SupportedConsentTypes => ConsentType.Legal;

    public Task<ConsentViewResult> Show()
    {
        Log.InfoFormat("{0}::Show", GetType().Name);
        return Show("consent view", static (proxy, callback) => proxy.ShowFirstLayerIfNeeded(callback));
    }

    public Task<ConsentViewResult> ShowLegalConsentManagement()
    {
        Log.InfoFormat("{0}::ShowConsentManagement", GetType().Name);
        return Show("consent management view", static (proxy, callback) => proxy.ShowSecondLayer(callback));
    }

    private async Task<ConsentViewResult> Show(string view, Action<UsercentricsNativeProxyWrapper, Action<ConsentViewResult>> open)
    {
        if (_taskCompletionSource is not null)
        {
            Log.ErrorFormat("UsercentricsConsentView is unable to show {0}, this instance is already busy showing another view.", view);
            return default;
        }
        // Must be set before the screen opens, because the callback may run at once and would
        // otherwise find null.
        _taskCompletionSource = new TaskCompletionSource<ConsentViewResult>();
        try
        {
            open(_lazyNativeProxy.Value, result => _taskCompletionSource?.TrySetResult(result));
            return await _taskCompletionSource.Task;
        }
        finally
        {
            // Frees the instance for another request, also after an exception.
            _taskCompletionSource = null;
        }
    }
}
