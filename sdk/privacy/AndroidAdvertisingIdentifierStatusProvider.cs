/*
 * Asks a Java plug-in for the advertising identifier; its answer returns through the proxy to
 * OnStatusReceived.
 */
namespace Palvane.Advertisements;

public class AndroidAdvertisingIdentifierStatusProvider : AdvertisingIdentifierStatusProvider
{
    public const string AdvertisementsJavaClass = "com.palvane.advertisements.NativeAdvertisements";

    protected override void RequestAdvertisingIdentifierStatus()
    {
        // The exception makes GetStatusAsync drop its pending request.
        if (NativeClasses.Find(AdvertisementsJavaClass).Call("getInstance") is not NativeObject plugin)
            throw new NativeException("The plug-in for advertisements has no instance.");
        // Set before the query starts, so that its answer has a receiver.
        plugin.Call("setEngineProxyListener", new AndroidAdvertisementsNativeProxy(this));
        plugin.Call("determineAdvertisingInfo");
    }
}
