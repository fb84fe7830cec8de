/*
 * Logs each message from the plug-in and hands it to Service, which the in-app messaging service
 * sets during its Initialize; without a Service the message is dropped.
 */
namespace Palvane.Firebase;

/// <summary>Receives messages from the plug-in for in-app messages.</summary>
public class AndroidFirebaseInAppMessagingComponent : Component
{
    public AndroidFirebaseInAppMessagingService? Service { get; set; }

    public void OnMessageReceived(string json)
    {
        Log.InfoFormat("{0} {1}.", GetType().Name, nameof(OnMessageReceived));
        Log.InfoFormat("Message JSON:\n{0}", json);
        Service?.OnMessageReceived(json);
    }
}
