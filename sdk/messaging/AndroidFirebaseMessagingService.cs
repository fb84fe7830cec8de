/*
 * Receives push messages and the push token from a Java plug-in. Messages arrive on two paths: as
 * JSON through the scene component while the program runs, and as start values of the program,
 * which FetchMessages reads. Both paths keep the keys that begin with OwnPrefix, store them in
 * LastMessageData and raise MessageReceived. Initialize registers the component, asks for the
 * token and then checks the start values; the answer about the token decides which initialization
 * event is raised.
 */
using System.Globalization;
using Palvane.Native;

namespace Palvane.Firebase;

[RequiredServices(typeof(IFirebaseService))]
public class AndroidFirebaseMessagingService : CoreService, IFirebaseMessagingService
{
    public const string MessagingJavaClass = "com.zentrik.plugins.firebase.messaging.ZqFirebaseMessagingService";

    /// <summary>
    /// Name of the platform's class for the running program. Its method getIntentExtras returns the values that the program was started
    /// with.
    /// </summary>
    public const string ActivityClass = "currentActivity";

    /// <summary>Prefix of the publisher's own keys in push messages.</summary>
    internal const string OwnPrefix = "zentrik.";

    /// <summary>
    /// The presence of this key marks the start values as those of a push message; its value
    /// identifies the message.
    /// </summary>
    private const string IntentExtrasMessageID = "google.message_id";

    /// <summary>
    /// Message ids already announced by FetchMessages, since the same start values can be read
    /// again on a later call.
    /// </summary>
    private readonly HashSet<string> processedNotifications = [];
    private NativeObject? javaClass;
    private string gameObjectName = "";

    public event Action? InitializationSucceeded;

    public event Action? InitializationFailed;

    public virtual event Action<IReadOnlyDictionary<string, string>?>? MessageReceived;

    public virtual event Action<string>? TokenReceived;

    public virtual IReadOnlyDictionary<string, string> LastMessageData { get; private set; } = new Dictionary<string, string>();

    public virtual string? PushToken { get; private set; }

    public virtual void ClearMessages()
    {
        Log.InfoFormat("{0}::ClearNotifications", GetType().Name);
        javaClass?.Call("clearNotifications");
    }

    public virtual void ManualRegisterNotification()
    {
        Log.InfoFormat("{0}::ManualRegisterNotification", GetType().Name);
        javaClass?.Call("manualRegisterNotification");
    }

    /// <summary>
    /// Reads the start values again on each call. With google.message_id = m1, zentrik.level = 5
    /// and other = x, LastMessageData becomes zentrik.level = 5 and the event is raised; a second
    /// call with the same values stores them again but raises nothing.
    /// </summary>
    public virtual void FetchMessages()
    {
        Log.InfoFormat("{0}::ProcessIntentExtras", GetType().Name);
        LastMessageData = new Dictionary<string, string>();
        if (NativeClasses.Find(ActivityClass).Call("getIntentExtras") is not NativeBundle extras)
        {
            Log.Info("Intent extras null");
            return;
        }
        Log.InfoFormat("Intent extras size: {0}", extras.Values.Count);
        var data = new Dictionary<string, string>();
        string? message = null;
        foreach (var (key, value) in extras.Values)
        {
            // The invariant culture keeps numbers the same in every device language, such as 1.5
            // with a point; null becomes an empty text.
            var text = Convert.ToString(value, CultureInfo.InvariantCulture) ?? "";
            if (key == IntentExtrasMessageID)
                message = text;
            if (key.StartsWith(OwnPrefix, StringComparison.Ordinal))
                data[key] = text;
            Log.InfoFormat("Intent extras {0} = {1}", key, text);
        }
        // Without a message id the program was started in another way, and LastMessageData stays
        // empty even if own keys were found.
        if (message is null)
            return;
        Log.Info("Intent extras contain message, storing data");
        LastMessageData = data;
        // Add returns false for an id that is already in the set, which stops a second event for
        // one message.
        if (!processedNotifications.Add(message))
            return;
        Log.Info("Intent extras contain new message, sending event");
        MessageReceived?.Invoke(data);
    }

    protected override void Initialize()
    {
        javaClass = NativeClasses.Find(MessagingJavaClass);
        gameObjectName = javaClass.Get("ENGINE_SCENE_OBJECT") as string ?? nameof(AndroidFirebaseMessagingComponent);
        // The component must be in place before fetchToken, because the plug-in delivers its
        // answer there.
        NativeProxyUtility.GetOrAddNativeProxy<AndroidFirebaseMessagingComponent>(gameObjectName).Service = this;
        javaClass.Call("fetchToken");
        FetchMessages();
    }

    protected override void Deinitialize()
    {
        NativeProxyUtility.RemoveNativeProxy<AndroidFirebaseMessagingComponent>(gameObjectName);
        javaClass = null;
    }

    internal void OnTokenFetchSucceeded(string token)
    {
        // A token can also arrive after the start is complete; it then updates PushToken without
        // reporting the initialization again.
        if (!IsInitialized)
            InitializationSucceeded?.Invoke();
        PushToken = token;
        TokenReceived?.Invoke(token);
    }

    internal void OnTokenFetchFailed()
    {
        // A failure after initialization changes nothing, and a token received earlier stays in
        // PushToken.
        if (!IsInitialized)
            InitializationFailed?.Invoke();
    }

    internal void OnMessageReceived(string json)
    {
        var data = new Dictionary<string, string>();
        // Replaced before parsing, so JSON that cannot be read leaves an empty dictionary and not
        // the values of the previous message.
        LastMessageData = data;
        try
        {
            var values = Json.DeserializeFromString<PushMessage>(json)?.data ?? throw new FormatException("The message has no data.");
            foreach (var (key, value) in values)
            {
                Log.InfoFormat("Notification data {0} = {1}", key, value);
                // Keys keep their prefix in the result; other keys are logged but not passed on.
                if (key.StartsWith(OwnPrefix, StringComparison.Ordinal))
                    data[key] = value?.ToString() ?? "";
            }
        }
        catch (Exception error)
        {
            Log.ErrorFormat("{0} Error while loading json\n{1}\n{2}", GetType().Name, error.Message, error.StackTrace);
            MessageReceived?.Invoke(null);
            return;
        }
        // Raised outside the try block, so that an exception from a receiver is not taken for an
        // unreadable message.
        MessageReceived?.Invoke(data);
    }
}
