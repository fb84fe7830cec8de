using Palvane;
using static Zentrik.HyperCasual.StandIns.Words;

namespace Zentrik.HyperCasual.StandIns;

/// <summary>
/// The mediation without any company behind it. Where an advertisement would run it shows a page that says so: a reward
/// comes after a short wait, an interstitial closes at once.
/// </summary>
internal sealed class AdMediation() : StandIn("advertisements")
{
    private const double RewardSeconds = 5;
    private const string Events = "IronSource";

    private static readonly Color Night = Color.Hex("#243447");
    private static readonly Color Faint = Color.Hex("#A9B8C9");
    private static readonly BoxStyle Card = new() { Fill = Color.White, Radius = 60 };
    private static readonly BoxStyle Strong = new() { Fill = Color.Hex("#2E9E5B"), Radius = BoxStyle.Round };
    private static readonly BoxStyle Quiet = new() { Fill = Color.Hex("#3A4D63"), Radius = BoxStyle.Round };

    private INativeListener? _listener;
    private Page? _banner;
    private bool _isInterstitialReady;

    protected override object? Answer(string method, object?[] arguments)
    {
        switch (method)
        {
            case "setListener":
                _listener = arguments[0] as INativeListener;
                return null;
            case "init":
                Tell("onSdkInitializationCompletedEvent");
                Tell(Events + "RewardedVideoEvents.onAdAvailableEvent");
                return null;
            case "pluginVersion":
                return "none";
            case "isRewardedVideoAvailable":
                return true;
            case "isInterstitialReady":
                return _isInterstitialReady;
            case "loadInterstitial":
                _isInterstitialReady = true;
                Tell(Events + "InterstitialEvents.onAdReadyEvent");
                return null;
            case "showRewardedVideo":
                ShowRewardedVideo((string)arguments[0]!);
                return null;
            case "showInterstitial":
                ShowInterstitial();
                return null;
            case "loadBanner":
                ShowBanner();
                Tell(Events + "BannerEvents.onAdLoadedEvent");
                return null;
            case "displayBanner":
                ShowBanner();
                return null;
            case "hideBanner" or "destroyBanner":
                _banner?.Close();
                return null;
            default:
                return base.Answer(method, arguments);
        }
    }

    private void Tell(string happened, params object?[] arguments) => Later(() => _listener?.Receive(happened, arguments));

    private static Page CreatePage(string name) => new Page(name) { Background = Night }
        .Box(new Rect(90, 760, 900, 620), Card)
        .Text(new Rect(130, 1160, 820, 160), NoAdvertisement, 64, Night);

    private static string NoAdvertisement => Say("no_advertisement", "No advertisement");

    private void ShowRewardedVideo(string placement)
    {
        const string Kind = Events + "RewardedVideoEvents.";
        CreatePage("rewarded video")
            .Text(new Rect(130, 960, 820, 180), Say("reward_all_the_same", "Your reward comes all the same."), 44, Night)
            .Countdown(new Rect(440, 790, 200, 160), RewardSeconds, 110, Night)
            .Button("Skip", new Rect(390, 520, 300, 110), Quiet, Say("no_thanks", "No, thanks"), 44, Faint, () => _listener?.Receive(Kind + "onAdClosedEvent"))
            .Button("Reward", new Rect(240, 790, 600, 150), Strong, Say("collect", "Collect"), 60, Color.White, () =>
            {
                _listener?.Receive(Kind + "onAdRewardedEvent", placement);
                _listener?.Receive(Kind + "onAdClosedEvent");
            }, after: RewardSeconds)
            .Open();
        Tell(Kind + "onAdOpenedEvent");
    }

    private void ShowInterstitial()
    {
        const string Kind = Events + "InterstitialEvents.";
        _isInterstitialReady = false;
        CreatePage("interstitial")
            .Button("Continue", new Rect(240, 790, 600, 150), Strong, Say("play", "Play"), 60, Color.White, () => _listener?.Receive(Kind + "onAdClosedEvent"))
            .Open();
        Tell(Kind + "onAdOpenedEvent");
    }

    private void ShowBanner()
    {
        _banner ??= new Page("banner", 150) { Background = Night }.Text(new Rect(0, 0, 1080, 150), NoAdvertisement, 44, Faint);
        _banner.Open();
    }
}
