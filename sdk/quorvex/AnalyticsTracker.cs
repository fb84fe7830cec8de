using Palvane;
using Palvane.Firebase;
using Palvane.Web;

namespace Zentrik.HyperCasual;

/// <summary>Reports whether ads were shown, clicked or failed.</summary>
public sealed class AnalyticsTracker : Component
{
    private const double TabletInches = 7;

    /// <summary>
    /// Name of the remote value that contains a web address which always responds. A request to this address shows whether the device is
    /// online. If no address is set, the device's own status is used.
    /// </summary>
    private const string ProbeKey = "connectivity_probe";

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

    /// <summary>
    /// Reports an advertisement that failed, but only while the device is online. While the device is offline, the connection is at fault,
    /// not the ad.
    /// </summary>
    private static IEnumerator TrackAdFailRoutine(AdType type, string placement)
    {
        yield return Wait.EndOfFrame;
        var isOnline = DeviceFacts.NetworkReachable;
        if (isOnline && Quorvex.GetParameter(ProbeKey) is { Length: > 0 } page)
        {
            var probe = new WebRequest(page);
            probe.Send();
            while (!probe.HasResponse)
                yield return null;
            isOnline = probe.Response!.Success;
        }
        if (!isOnline)
        {
            EngineLog.Warning("No internet connection");
            yield break;
        }
        Analytics?.LogEvent("ad_fail", new Dictionary<string, object?> { ["ad_type"] = type.ToString(), ["ad_location"] = placement });
    }

    /// <summary>
    /// Reports once per installation that the device isn't a tablet. Does nothing without the player's consent. Otherwise, the report would
    /// be dropped but count as sent.
    /// </summary>
    public void TrackNoTablet()
    {
        if (SdkConsentHandler.HasConsent(AndroidFirebase.UsercentricsID) && !_IsTablet())
            Analytics?.LogEventOnce("no_tablet");
    }

    public static bool _IsTablet() =>
        DeviceFacts.Dpi > 0
        && Math.Sqrt(Screen.Height * (double)Screen.Height + Screen.Width * (double)Screen.Width) / DeviceFacts.Dpi >= TabletInches;
}
