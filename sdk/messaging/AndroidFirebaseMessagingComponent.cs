/*
 * Logs what the push plug-in reports and passes it to Service, which the messaging service sets
 * before it asks for a token; without a Service the report goes no further than the log.
 */
namespace Palvane.Firebase;

/// <summary>Receives messages from the push plug-in, which calls these methods by name.</summary>
public class AndroidFirebaseMessagingComponent : Component
{
    public AndroidFirebaseMessagingService? Service { get; set; }

    public void OnMessageReceived(string json)
    {
        Log.InfoFormat("{0} {1}.", GetType().Name, nameof(OnMessageReceived));
        Log.InfoFormat("Message JSON:\n{0}", json);
        Service?.OnMessageReceived(json);
    }

    public void OnTokenFetchSucceeded(string token)
    {
        Log.InfoFormat("{0} {1} '{2}'.", GetType().Name, nameof(OnTokenFetchSucceeded), token);
        Service?.OnTokenFetchSucceeded(token);
    }

    public void OnTokenFetchFailed(string error)
    {
        Log.InfoFormat("{0} {1} '{2}'.", GetType().Name, nameof(OnTokenFetchFailed), error);
        // The error text ends in the log; the service learns just that the fetch failed.
        Service?.OnTokenFetchFailed();
    }
}
