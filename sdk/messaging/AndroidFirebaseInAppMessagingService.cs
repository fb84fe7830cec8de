/*
 * Connects a Java plug-in for in-app messages with the game. Initialize registers a scene
 * component under the name that the plug-in expects, starts the plug-in and passes on the player's
 * consent. Messages come back through that component as JSON, and Report turns them into
 * dictionaries for the two events. Calls in the other direction go through Send, which does
 * nothing but log while the plug-in is not set.
 */
using Palvane.Native;
using Palvane.Privacy;

namespace Palvane.Firebase;

[RequiredServices(typeof(IFirebaseService))]
public class AndroidFirebaseInAppMessagingService : CoreService, IFirebaseInAppMessagingService
{
    public const string JavaClassName = "com.zentrik.sdk.firebaseinappmessaging.NativeFirebaseInAppMessaging";

    private const string UsercentricsID = "42vRvlulK96R-F";

    private NativeObject? javaClass;
    private string gameObjectName = "FirebaseInAppMessaging";

    public virtual event Action<IReadOnlyDictionary<string, string>?, string?>? MessageReceived;

    public virtual event Action<IReadOnlyDictionary<string, string>?, string?>? MessageAfterClickReceived;

    /// <summary>
    /// Holds the last message that could be parsed, whether it was received or clicked; empty until
    /// then.
    /// </summary>
    public virtual IReadOnlyDictionary<string, string> LastMessageData { get; private set; } = new Dictionary<string, string>();

    private static IConsentService? ConsentService => Core.GetService<IConsentService>();

    public virtual void TriggerEvent(string triggerEventName) => Send(nameof(TriggerEvent), "triggerEvent", triggerEventName);

    public virtual void SuppressMessages(bool value) => Send(nameof(SuppressMessages), "setMessagesSuppressed", value);

    public virtual void CollectDataAutomatically(bool value) =>
        Send(nameof(CollectDataAutomatically), "setAutomaticDataCollectionEnabled", value);

    protected override void Initialize()
    {
        javaClass = NativeClasses.Find(JavaClassName);
        // The plug-in names the scene object that it sends messages to; the default name stays if
        // the field is missing or not a string.
        gameObjectName = javaClass.Get("ENGINE_SCENE_OBJECT") as string ?? gameObjectName;
        // The receiver must exist before the plug-in starts, or an early message would find no
        // object to go to.
        NativeProxyUtility.GetOrAddNativeProxy<AndroidFirebaseInAppMessagingComponent>(gameObjectName).Service = this;
        javaClass.Call("initialize");
        // Subscribes when ApplyConsent found no decision yet, so that the later answer reaches the
        // plug-in.
        if (!ApplyConsent() && ConsentService is { } service)
            service.ConsentChanged += OnConsentChanged;
    }

    protected override void Deinitialize()
    {
        // Removing a handler that was never added has no effect, so this needs no record of
        // whether Initialize subscribed.
        if (ConsentService is { } service)
            service.ConsentChanged -= OnConsentChanged;
        NativeProxyUtility.RemoveNativeProxy<AndroidFirebaseInAppMessagingComponent>(gameObjectName);
        javaClass = null;
    }

    internal void OnMessageReceived(string json) => Report(json, MessageReceived);

    internal void OnMessageReceivedAfterClicked(string json) => Report(json, MessageAfterClickReceived);

    private void OnConsentChanged(ConsentType type)
    {
        if (type.HasFlag(ConsentType.Legal))
            ApplyConsent();
    }

    /// <summary>Passes the player's consent to the plug-in. Returns false while the player has not decided.</summary>
    private bool ApplyConsent()
    {
        // A missing consent service counts as Unknown, which leaves the plug-in's data collection
        // setting untouched.
        var status = ConsentService?.GetConsentStatus(UsercentricsID) ?? ConsentStatus.Unknown;
        if (status == ConsentStatus.Unknown)
            return false;
        CollectDataAutomatically(status == ConsentStatus.Granted);
        return true;
    }

    private void Send(string operation, string method, object value)
    {
        Log.InfoFormat("{0} {1} '{2}'.", GetType().Name, operation, value);
        javaClass?.Call(method, value);
    }

    /// <summary>
    /// Parses the JSON and calls the receivers with either data or an error text, the other being
    /// null. For example, {"a":"1"} gives a dictionary with a = 1 and a null error, while the text
    /// null gives null data and "The message is unreadable."
    /// </summary>
    private void Report(string json, Action<IReadOnlyDictionary<string, string>?, string?>? receivers)
    {
        Dictionary<string, string> data;
        try
        {
            data = Json.DeserializeFromString<Dictionary<string, string>>(json) ?? throw new FormatException("The message is unreadable.");
        }
        catch (Exception error)
        {
            Log.WarningFormat(
                "Error while parsing Firebase InApp Messaging custom data. {0}\n{1}\n{2}",
                error.GetType(),
                error.Message,
                error.StackTrace
            );
            // LastMessageData keeps the previous message here, since it is replaced after a
            // successful parse.
            receivers?.Invoke(null, error.Message);
            return;
        }
        foreach (var (key, value) in data)
            Log.InfoFormat("{0} Custom data {1} = {2}", GetType().Name, key, value);
        // Stored before the event, so that a receiver that reads LastMessageData sees the message
        // it is being told about.
        LastMessageData = data;
        receivers?.Invoke(data, null);
    }
}
