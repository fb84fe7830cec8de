using Zentrik.HyperCasual;

namespace Game.Tests.Ads;

/// <summary>
/// Replaces the service that supplies advertisements. The test decides which ones are ready, and when and how a video ends.
/// </summary>
internal sealed class Mediation : NativeObject
{
    private INativeListener? _listener;

    public List<string> Shown { get; } = [];

    /// <summary>Returns whether a video is ready for a place in the game, given the place's name.</summary>
    public Func<string, bool> IsVideoReady { get; set; } = static _ => true;

    public bool IsInterstitialReady { get; set; } = true;

    public int Loads { get; private set; }

    public void Tell(string happened, params object?[] arguments) => _listener!.Receive(happened, arguments);

    public void TellVideo(string happened) => Tell("IronSourceRewardedVideoEvents." + happened);

    public void TellInterstitial(string happened) => Tell("IronSourceInterstitialEvents." + happened);

    protected override object? Answer(string method, object?[] arguments)
    {
        switch (method)
        {
            case "setListener":
                _listener = (INativeListener)arguments[0]!;
                return null;
            case "init":
                Later(() => Tell("onSdkInitializationCompletedEvent"));
                return null;
            case "isRewardedVideoAvailable":
                return true;
            case "isRewardedVideoPlacementCapped":
                return !IsVideoReady((string)arguments[0]!);
            case "isInterstitialReady":
                return IsInterstitialReady;
            case "loadInterstitial":
                Loads++;
                return null;
            case "showRewardedVideo" or "showInterstitial":
                Shown.Add((string)arguments[0]!);
                return null;
            default:
                return null;
        }
    }
}
