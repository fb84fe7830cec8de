using Palvane;
using Palvane.Attribution;
using Palvane.Facebook;
using Palvane.Firebase;

namespace Game.Tests.Sdk;

public class OutsideServicesTests
{
    [Fact]
    public void Analytics_follow_the_consent()
    {
        using var run = new SdkRun();
        var analytics = Core.GetService<IFirebaseService>()!;
        run.Analytics.Calls.Clear();
        analytics.LogEvent("early");
        analytics.LogEventOnce("once");
        Assert.Empty(run.Analytics.Calls);

        run.Decide((AndroidFirebase.UsercentricsID, true));
        analytics.LogEventOnce("once");
        analytics.LogEvent("level", new Dictionary<string, object?> { ["a"] = 1L, ["b"] = 2u, ["c"] = null });
        run.Analytics.Listener!.Receive("AppInstanceIdReceived", "id");

        Assert.Equal(["setConsent(True)", "logEvent(level, a=1 c=)"], run.Analytics.Calls);
        Assert.Equal(["setCrashlyticsCollectionEnabled(True)"], run.Crashes.Calls);
        Assert.Equal("id", analytics.AppInstanceId);
    }

    [Fact]
    public void Attribution_starts_once_after_all_consents()
    {
        using var run = new SdkRun(SdkRun.Consent + ""","appsFlyer":{"devKey":"key"}""");
        var attribution = Core.GetService<IAttributionService>()!;
        Assert.Equal(["initSDK(key, , AppsFlyerListener)", "setIsDebug(False)", "enableTCFDataCollection(True)"], run.Attribution.Calls);
        attribution.StartAttributionProvider();
        run.Analytics.Listener!.Receive("AppInstanceIdReceived", "id");
        run.Decide(("A", false));
        run.Decide(("A", true));

        Assert.Equal(["setCustomerUserId(id)", "startSDK()"], run.Attribution.Calls.Skip(3));
        Assert.True(attribution.IsAttributionProviderStarted);
    }

    [Theory]
    [InlineData("""{"af_status":"Organic","media_source":"x"}""", "ad_network, organic", ConversionStatus.Received)]
    [InlineData("""{"af_status":"Non-organic","media_source":"x"}""", "ad_network, x", ConversionStatus.Received)]
    [InlineData("""{"af_status":"Non-organic"}""", "ad_network, organic", ConversionStatus.Received)]
    [InlineData("""{"campaign":"spring"}""", "campaign, spring", ConversionStatus.Received)]
    [InlineData("{broken", null, ConversionStatus.Failed)]
    public void Conversion_data_becomes_user_properties(string data, string? property, ConversionStatus status)
    {
        using var run = new SdkRun();
        run.Analytics.Calls.Clear();
        SceneObject receiver = Search.Named("AppsFlyerListener")!;
        receiver.Send("onConversionDataSuccess", data);

        Assert.Equal(status, Core.GetService<IAttributionService>()!.ConversionDataStatus);
        Assert.Equal(property is null ? [] : [$"setUserProperty({property})"], run.Analytics.Calls);
    }

    [Fact]
    public void Remote_values_patch_the_configuration_before_services_start()
    {
        Recorder? store = null;
        var started = false;
        var reads = 0;
        using var run = new SdkRun(
            """
            "servicesFacade":{"waitForRemoteConfig":true,"remoteConfigHandlerTypeName":"Palvane.Firebase.FirebaseRemoteConfigHandler"}
            """,
            () => store = Recorder.Register(AndroidFirebaseRemoteConfig.FirebaseRemoteConfigJavaClass, (method, arguments) => method switch
            {
                // The plug-in may restart during the first request.
                "getConfigEntries" when reads++ == 0 => throw new NativeException("restarted"),
                "getConfigEntries" => new Recorder(
                    static (inner, at) =>
                        inner == "size"
                            ? 2
                            : new KeyValuePair<string, string>[]
                            {
                                new("CORE_CONFIG_DIFF", """{"patched":"yes"}"""),
                                new("key", "value"),
                            }[(int)at[0]!]
                ),
                _ => null,
            }));
        Core.InitializationSucceeded += () => started = true;
        Assert.Equal("initialize(3600)", store!.Calls[^1]);
        Report("InitializeSucceeded");
        Report("FetchSucceeded");
        Assert.Equal((false, "fetch()"), (started, store.Calls[^1]));
        Report("FetchSucceeded");

        Assert.True(started);
        Assert.Equal("yes", Core.Config!.GetProperty("patched")!.Value);
        Assert.Equal("value", Core.GetService<IFirebaseRemoteConfigService>()!.RemoteConfig["key"]);

        void Report(string outcome)
        {
            var thread = new Thread(() => store.Listener!.Receive(outcome));
            thread.Start();
            thread.Join();
            run.Step(2);
        }
    }

    [Fact]
    public void Social_events_wait_for_their_SDK()
    {
        var isInitialized = false;
        Recorder? network = null;
        using var run = new SdkRun(register: () => network = Recorder.Register(FacebookService.SdkClass));
        var service = Core.GetService<IFacebookService>()!;
        service.LogLevelEvent(3);
        service.LogPurchase(1, "USD");
        service.LogEvent("last");
        service.SdkInitialized += () => isInitialized = true;
        service.InitializeSdk();
        service.InitializeSdk();
        network!.Listener!.Receive("OnInitComplete");

        Assert.True(isInitialized);
        Assert.Equal(
            [
                "Init(, , False, False, True, False, True, , en_US)", "SetAutoLogAppEventsEnabled(False)", "ActivateApp()",
                "LogAppEvent(fb_mobile_level_achieved, , fb_level=3)", "LogAppEvent(last, , )",
            ],
            network.Calls);
    }

    [Theory]
    [InlineData(
        """{"user_id":"7","access_token":"secret","permissions":"email,public_profile","expiration_timestamp":"86400"}""",
        "7 email+public_profile 2"
    )]
    [InlineData("""{"access_token":"secret","expiration_timestamp":"99999999999999999"}""", "  31")]
    [InlineData("""{"access_token":"secret""", "  1")]
    public void Login_objects_never_print_their_tokens(string answer, string expected)
    {
        using var run = new SdkRun();
        var login = new LoginResult([null, false, answer], isLoggedIn: true);
        Assert.Equal(expected, $"{login.UserId} {string.Join('+', login.Permissions)} {login.ExpirationTime.Day}");
        Assert.DoesNotContain("secret", login.ToString());
    }

    [Theory]
    [InlineData("google.message_id=1 zentrik.gift=5 other=6", 1, "zentrik.gift=5")]
    [InlineData("zentrik.gift=5", 0, "")]
    [InlineData("", 0, "")]
    public void Message_that_started_the_game_is_reported_once(string extras, int reports, string kept)
    {
        var bundle = new NativeBundle();
        foreach (var entry in extras.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            bundle.Put(entry.Split('=')[0], entry.Split('=')[1]);
        object? started = null;
        using var run = new SdkRun(register: () => Recorder.Register(AndroidFirebaseMessagingService.ActivityClass, (_, _) => started));
        var service = Core.GetService<IFirebaseMessagingService>()!;
        List<IReadOnlyDictionary<string, string>?> heard = [];
        service.MessageReceived += heard.Add;
        started = bundle;
        service.FetchMessages();
        service.FetchMessages();
        Assert.Equal(reports, heard.Count);
        Assert.Equal(kept, string.Join(' ', service.LastMessageData.Select(static entry => $"{entry.Key}={entry.Value}")));
        var receiver = Search.First<AndroidFirebaseMessagingComponent>()!;
        receiver.Object.Send("OnMessageReceived", """{"data":{"zentrik.a":"1","b":"2"}}""");
        receiver.Object.Send("OnMessageReceived", "{");
        Assert.Equal(("zentrik.a", null), (heard[^2]!.Keys.Single(), heard[^1]));
    }
}
