namespace Zentrik.HyperCasual;

public sealed partial class Quorvex
{
    /// <summary>Raised when the player has earned the reward of a video.</summary>
    public static event Action? VideoSuccessEvent;

    /// <summary>Raised when no rewarded video could be shown, or it failed.</summary>
    public static event Action? VideoFailEvent;

    /// <summary>Raised when a rewarded video was closed before the reward was earned.</summary>
    public static event Action? VideoCancelEvent;

    public static event Action? VideoDisplayEvent;

    public static event Action? VideoClickEvent;

    public static event Action? InterstitialCloseEvent;

    public static event Action? InterstitialDisplayEvent;

    public static event Action? InterstitialClickEvent;

    /// <summary>Raised when no interstitial could be shown, or it failed.</summary>
    public static event Action? InterstitialFailEvent;

    public static event Action? BannerDisplayEvent;

    /// <summary>Raised once, before the ad provider is created.</summary>
    public static event Action? InitializationStartEvent;

    public static event Action<IReadOnlyDictionary<string, object?>>? ReceivedConversionData;

    public static event Action? BackFromBackgroundEvent;

    public static event Action? FbInitComplete;
}
