using Palvane;
using static Palvane.CrossPromo.StandIns.Words;

namespace Zentrik.HyperCasual.StandIns;

/// <summary>
/// Replaces the ad service and shows no ads: a video's reward is given at once, and an interstitial ends before it is visible. After each
/// video for coins or upgrades, the next one is available only after a pause, so that players still need to earn them.
/// </summary>
internal sealed class AdMediation() : StandIn("advertisements")
{
    private const string Events = "IronSource";

    /// <summary>
    /// Seconds until the next video for the same purpose is available. Each entry applies to all purposes whose names begin with its text.
    /// </summary>
    private static readonly (string Purpose, double Pause)[] Pauses =
    [
        ("upgrade_", 60),
        ("result_page", 90),
        ("coins_store", 300),
        ("gems_store", 300),
    ];

    private static readonly Color Night = Color.Hex("#243447");
    private static readonly Color Faint = Color.Hex("#A9B8C9");

    private INativeListener? _listener;
    private Page? _banner;
    private bool _isInterstitialReady;
    private readonly double[] _next = new double[Pauses.Length];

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
            case "isRewardedVideoPlacementCapped":
                return PauseOf(arguments[0]) is >= 0 and var pause && Time.RealNow < _next[pause];
            case "isInterstitialReady":
                return _isInterstitialReady;
            case "loadInterstitial":
                _isInterstitialReady = true;
                Tell(Events + "InterstitialEvents.onAdReadyEvent");
                return null;
            case "showRewardedVideo":
                if (PauseOf(arguments[0]) is >= 0 and var begun)
                    _next[begun] = Time.RealNow + Pauses[begun].Pause;
                Tell(Events + "RewardedVideoEvents.onAdOpenedEvent");
                Tell(Events + "RewardedVideoEvents.onAdRewardedEvent", arguments[0]);
                Tell(Events + "RewardedVideoEvents.onAdClosedEvent");
                return null;
            case "showInterstitial":
                _isInterstitialReady = false;
                Tell(Events + "InterstitialEvents.onAdOpenedEvent");
                Tell(Events + "InterstitialEvents.onAdClosedEvent");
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

    private static int PauseOf(object? placement) =>
        placement is string name ? Array.FindIndex(Pauses, pause => name.StartsWith(pause.Purpose, StringComparison.Ordinal)) : -1;

    private void Tell(string happened, params object?[] arguments) => Later(() => _listener?.Receive(happened, arguments));

    private void ShowBanner()
    {
        _banner ??= new Page("banner", 150) { Background = Night }.Text(
            new Rect(0, 0, 1080, 150),
            Say("no_advertisement", "No advertisement"),
            44,
            Faint
        );
        _banner.Open();
    }
}
