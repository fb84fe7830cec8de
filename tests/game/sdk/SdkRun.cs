using Framework.Tests;
using Palvane.Attribution;
using Palvane.Facebook;
using Palvane.Firebase;
using Palvane.Privacy;
using Palvane.Utility;
using Zentrik.HyperCasual.StandIns;

namespace Game.Tests.Sdk;

/// <summary>
/// A run of the game with all outside services, such as ads and analytics. Calls to them are only recorded or answered by replacements.
/// </summary>
internal sealed class SdkRun : IDisposable
{
    public const string Consent =
        """
        "consent":{"consentTypeViewConfigurations":[
        {"consentType":1,"consentViewTypeName":"Palvane.Privacy.UsercentricsConsentView","askForConsentAutomatically":true},
        {"consentType":2,"consentViewTypeName":"Palvane.AdvertisingId.AdvertisingIdentifierConsentView","askForConsentAutomatically":true}]}
        """;

    private readonly FrameworkRun _run;

    public SdkRun(string config = Consent, Action? register = null, params Type[] more)
    {
        OutsideServices.Register("RemoteValues");
        Platform = Recorder.Register(AndroidUsercentricsNativeProxy.JavaProxyClassName);
        Analytics = Recorder.Register(AndroidFirebase.FirebaseAnalyticsJavaClass);
        Crashes = Recorder.Register(AndroidFirebaseCrashlyticsService.FirebaseCrashlyticsJavaClass);
        Attribution = Recorder.Register(AppsFlyerService.SdkClass);
        register?.Invoke();
        _run = new FrameworkRun("{" + config + "}", [.. GameModules.All, new ModuleTypes("Tests", more)]);
    }

    public Recorder Platform { get; }

    public Recorder Analytics { get; }

    public Recorder Crashes { get; }

    public Recorder Attribution { get; }

    public IEnumerable<string> Errors => _run.Errors;

    /// <summary>Lets the consent platform answer, on another thread as on a device.</summary>
    public void Decide(params (string Template, bool Accepted)[] decisions)
    {
        var consents = string.Join(',', decisions.Select(static decision =>
            $$"""{"templateId":"{{decision.Template}}","status":{{(decision.Accepted ? "true" : "false")}}}"""));
        Answer("ResponseReceived", $$"""{"consents":[{{consents}}],"shouldCollectConsent":true}""");
    }

    public void Answer(string method, string text)
    {
        var thread = new Thread(() => Platform.Listener!.Receive(method, text));
        thread.Start();
        thread.Join();
        Step(4);
    }

    public void Step(int frames = 1) => _run.Step(frames);

    public void Dispose() => _run.Dispose();
}
