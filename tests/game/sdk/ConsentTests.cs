using Palvane;
using Palvane.Privacy;
using Zentrik.HyperCasual;

namespace Game.Tests.Sdk;

public class ConsentTests
{
    [Fact]
    public void Consent_is_asked_for_at_the_start_and_the_decision_reported()
    {
        using var run = new SdkRun();
        var service = Core.GetService<IConsentService>()!;
        Assert.Equal(["showFirstLayerIfNeeded(True, 0, False)"], run.Platform.Calls);
        Assert.True(service.DidAskForConsent(ConsentType.Legal));
        Assert.False(service.DidAskForConsent(ConsentType.All));

        List<string> told = [];
        service.ConsentStatusChanged += (type, id, status) => told.Add($"{type} {id} {status}");
        service.ConsentChanged += type => told.Add(type.ToString());
        run.Decide(("A", true), ("B", false));

        Assert.Equal(["Legal A Granted", "Legal B Denied", "AdvertisingIdentifier  Granted", "Legal", "AdvertisingIdentifier"], told);
        Assert.True(service.DidAskForConsent(ConsentType.All));
        Assert.Equal(ConsentStatus.Denied, service.GetConsentStatus("B"));
        Assert.Equal(ConsentStatus.Unknown, service.GetConsentStatus("C"));
        Assert.Equal(
            [new Consent(ConsentType.AdvertisingIdentifier, ConsentStatus.Granted)],
            service.GetConsents(ConsentType.AdvertisingIdentifier)
        );
        Assert.Empty(service.GetConsents(ConsentType.All));
    }

    [Theory]
    [InlineData("ResponseFailed", "no network")]
    [InlineData("ResponseReceived", "{broken")]
    [InlineData("ResponseReceived", """{"consents":null}""")]
    public void Failed_consent_view_does_not_block_later_ones(string method, string text)
    {
        using var run = new SdkRun();
        var service = Core.GetService<IConsentService>()!;
        List<string> errors = [];
        service.AskForConsentFailed += errors.Add;
        run.Answer(method, text);

        Assert.Single(errors);
        Assert.True(service.DidAskForConsent(ConsentType.All));
    }

    [Fact]
    public void Consent_view_that_cannot_be_shown_keeps_earlier_answers()
    {
        using var run = new SdkRun(
            SdkRun.Consent.Replace("Palvane.AdvertisingId.AdvertisingIdentifierConsentView", typeof(BrokenView).FullName),
            more: typeof(BrokenView)
        );
        var service = Core.GetService<IConsentService>()!;
        List<string> errors = [];
        service.AskForConsentFailed += errors.Add;
        run.Decide(("A", true));

        Assert.Equal(["NotSupportedException: no plug-in"], errors);
        Assert.Equal(ConsentStatus.Granted, service.GetConsentStatus("A"));
    }

    private sealed class BrokenView : IConsentView
    {
        public ConsentType SupportedConsentTypes => ConsentType.AdvertisingIdentifier;

        public Task<ConsentViewResult> Show() => throw new NotSupportedException("no plug-in");

        public Task<ConsentViewResult> ShowLegalConsentManagement() => Show();
    }

    [Theory]
    [InlineData("ResponseReceived", """{"consents":[{"templateId":"9dchbL797","status":true}]}""", true)]
    [InlineData("ResponseReceived", """{"consents":[{"templateId":"9dchbL797","status":false}]}""", false)]
    [InlineData("ResponseFailed", "no network", false)]
    public void Ads_start_with_the_answer_to_the_first_question(string method, string text, bool isAccepted)
    {
        Recorder ads = null!;
        using var run = new SdkRun(register: () => ads = Recorder.Register(IronSourceProvider.SdkClass));
        Quorvex.StartQuorvex();
        run.Step(5);
        Assert.Empty(ads.Calls);
        run.Answer(method, text);
        Assert.Contains($"setConsent({isAccepted})", ads.Calls);
    }

    [Fact]
    public async Task Consent_requests_fail_without_a_configuration()
    {
        using var run = new SdkRun("");
        var service = Core.GetService<IConsentService>()!;

        Assert.Contains("'ConsentConfigNode' is not set up. This is required for ConsentService to work.", run.Errors);
        Assert.Equal("Unable to ask for consent. Unsupported consent type.", (await service.AskForConsentAsync(ConsentType.Legal)).Error);
        Assert.Equal(
            "Unable to open consent management: legal consent view is not configured.",
            (await service.OpenConsentManagementAsync()).Error);
    }

    [Fact]
    public void Player_can_change_the_consent_later()
    {
        using var run = new SdkRun();
        run.Decide(("A", true));
        var service = Core.GetService<IConsentService>()!;
        var management = service.OpenConsentManagementAsync();
        Assert.Equal("showSecondLayer(True)", run.Platform.Calls[^1]);
        run.Decide(("A", false));

        Assert.True(management.IsCompletedSuccessfully);
        Assert.Equal(ConsentStatus.Denied, service.GetConsentStatus("A"));
    }
}
