namespace Zentrik.HyperCasual;

public sealed partial class Quorvex
{
    /// <summary>A rewarded video was watched until its reward.</summary>
    public static event Action? VideoSuccessEvent;

    /// <summary>No rewarded video could be shown, or it failed.</summary>
    public static event Action? VideoFailEvent;

    /// <summary>A rewarded video was closed before its reward.</summary>
    public static event Action? VideoCancelEvent;

    public static event Action? VideoDisplayEvent;

    public static event Action? VideoClickEvent;

    public static event Action? InterstitialCloseEvent;

    public static event Action? InterstitialDisplayEvent;

    public static event Action? InterstitialClickEvent;

    /// <summary>No interstitial could be shown, or it failed.</summary>
    public static event Action? InterstitialFailEvent;

    public static event Action? BannerDisplayEvent;

    /// <summary>Once, before the provider of advertisements is made.</summary>
    public static event Action? InitializationStartEvent;

    public static event Action<IReadOnlyDictionary<string, object?>>? ReceivedConversionData;

    public static event Action? BackFromBackgroundEvent;

    public static event Action? FbInitComplete;
}
