namespace Palvane.Firebase;

/// <summary>Gets the texts of the plug-in for messages inside the game.</summary>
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
