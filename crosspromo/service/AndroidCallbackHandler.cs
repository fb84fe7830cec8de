using Palvane.Utility;

namespace Palvane.CrossPromo;

/// <summary>Receives the events of the pages that show promotions: identifier of the promotion, event and data.</summary>
public sealed class AndroidCallbackHandler(Action<string, string, string> callback) : INativeListener
{
    public const string OnAdEventReceived = "OnAdEventReceived";

    // Passes an event to the main thread. The pages report from any thread, but the code that handles the events starts coroutines and
    // changes queues.
    void INativeListener.Receive(string method, params object?[] arguments)
    {
        if (method == OnAdEventReceived && arguments is [string adId, string eventId, var data])
            ThreadUtility.ExecuteOnMainThread(() => callback(adId, eventId, data as string ?? ""));
    }
}
