/*
 * Passes the plug-in's answer to the provider on the main thread.
 */
using Palvane.Utility;

namespace Palvane.Advertisements;

public class AndroidAdvertisementsNativeProxy(AdvertisingIdentifierStatusProvider provider) : INativeListener
{
    public void Receive(string method, params object?[] arguments)
    {
        // Ignores other methods and any answer that is not exactly three values ending in a bool.
        if (method != "onAdvertisingIdentifierStatusReceived" || arguments is not [var id, var error, bool])
            return;
        var status = new AdvertisingIdentifierStatus(true, id as string, error as string);
        ThreadUtility.ExecuteOnMainThread(() => provider.OnStatusReceived(status));
    }
}
