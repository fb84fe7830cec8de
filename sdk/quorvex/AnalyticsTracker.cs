using Palvane;
using Palvane.Firebase;

namespace Zentrik.HyperCasual;

/// <summary>Reports what became of advertisements.</summary>
public sealed class AnalyticsTracker : Component
{
    private const double TabletInches = 7;

    private static IFirebaseService? Analytics => Core.GetService<IFirebaseService>();

    public void TrackDisplay(AdType type, string placement)
    {
        if (type == AdType.banner)
            return;
        Analytics?.LogEvent("ad", new Dictionary<string, object?> { ["ad_type"] = type.ToString(), ["ad_location"] = placement });
        if (type == AdType.rewarded)
            Analytics?.LogEvent("ad_video", new Dictionary<string, object?> { ["ad_location"] = placement });
    }

    public void TrackFill(AdType type)
    {
        if (type != AdType.banner)
            Analytics?.LogEvent("ad_fill", new Dictionary<string, object?> { ["ad_type"] = type.ToString() });
    }

    public void TrackAdFail(AdType type, string placement)
    {
        if (type != AdType.banner)
            StartRoutine(TrackAdFailRoutine(type, placement));
    }

    /// <summary>Only while the device is online: else the connection failed, not the advertisement.</summary>
    private static IEnumerator TrackAdFailRoutine(AdType type, string placement)
    {
        yield return Wait.EndOfFrame;
        if (!DeviceFacts.NetworkReachable)
        {
            EngineLog.Warning("No internet connection");
            yield break;
        }
        Analytics?.LogEvent("ad_fail", new Dictionary<string, object?> { ["ad_type"] = type.ToString(), ["ad_location"] = placement });
    }

    /// <summary>Once for each installation.</summary>
    public void TrackNoTablet()
    {
        if (!_IsTablet())
            Analytics?.LogEventOnce("no_tablet");
    }

    public static bool _IsTablet() =>
        DeviceFacts.Dpi > 0 && Math.Sqrt(Screen.Height * (double)Screen.Height + Screen.Width * (double)Screen.Width) / DeviceFacts.Dpi >= TabletInches;
}
