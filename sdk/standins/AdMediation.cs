using Palvane;
using static Zentrik.HyperCasual.StandIns.Words;

namespace Zentrik.HyperCasual.StandIns;

/// <summary>
/// The mediation without any company behind it: what an advertisement would pay for comes at once, and an interstitial is
/// over before it is seen. Upgrades are given away now and then only, or nobody would need coins.
/// </summary>
internal sealed class AdMediation() : StandIn("advertisements")
{
    private const string Events = "IronSource";

    /// <summary>Seconds from one upgrade that is given away to the next.</summary>
    private const double UpgradePause = 60;

    private static readonly Color Night = Color.Hex("#243447");
    private static readonly Color Faint = Color.Hex("#A9B8C9");

    private INativeListener? _listener;
    private Page? _banner;
    private bool _isInterstitialReady;
    private double _nextUpgrade;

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
                return IsUpgrade(arguments[0]) && Time.RealNow < _nextUpgrade;
            case "isInterstitialReady":
                return _isInterstitialReady;
            case "loadInterstitial":
                _isInterstitialReady = true;
                Tell(Events + "InterstitialEvents.onAdReadyEvent");
                return null;
            case "showRewardedVideo":
                if (IsUpgrade(arguments[0]))
                    _nextUpgrade = Time.RealNow + UpgradePause;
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

    private static bool IsUpgrade(object? placement) => placement is string name && name.StartsWith("upgrade_", StringComparison.Ordinal);

    private void Tell(string happened, params object?[] arguments) => Later(() => _listener?.Receive(happened, arguments));

    private void ShowBanner()
    {
        _banner ??= new Page("banner", 150) { Background = Night }.Text(new Rect(0, 0, 1080, 150), Say("no_advertisement", "No advertisement"), 44, Faint);
        _banner.Open();
    }
}
