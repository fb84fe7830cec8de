/*
 * Translates the plug-in's answer into an AdvertisingIdInfo and hands it on the main thread to the
 * registered AdvertisingIdService, which completes the waiting request.
 */
using Palvane.Privacy;
using Palvane.Utility;

namespace Palvane.AdvertisingId;

/// <summary>Receives the platform's answer about the advertising identifier.</summary>
public class AndroidAdvertisingIdNativeProxy : INativeListener
{
    public void Receive(string method, params object?[] arguments)
    {
        // An answer whose first value is not a bool, or that has not exactly three values, is
        // ignored.
        if (method == "AdvertisingIdInfoReceived" && arguments is [bool isLimited, var id, var error])
            AdvertisingIdInfoReceived(isLimited, id as string, error as string);
    }

    private void AdvertisingIdInfoReceived(bool isLimitAdTrackingEnabled, string? id, string? errorMessage)
    {
        Log.InfoFormat(
            "{0}::AdvertisingIdInfoReceived isLimitAdTrackingEnabled: {1} id: {2} errorMessage: {3}",
            GetType().Name, isLimitAdTrackingEnabled, id, errorMessage);
        if (Core.GetService<AdvertisingIdService>() is not { } service)
            return;
        // The device's limit on ad tracking is read as the player's refusal: true gives Denied,
        // false gives Granted.
        var info = new AdvertisingIdInfo(true, id, isLimitAdTrackingEnabled ? ConsentStatus.Denied : ConsentStatus.Granted, errorMessage);
        ThreadUtility.ExecuteOnMainThread(() => service.OnAdvertisingIdInfoReceived(info));
    }
}
