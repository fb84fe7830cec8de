/*
 * Starts the identifier query in a Java plug-in; the answer returns later through a new
 * AndroidAdvertisingIdNativeProxy.
 */
namespace Palvane.AdvertisingId;

public class AndroidAdvertisingIdService : AdvertisingIdService
{
    public const string NativeClassName = "com.palvane.gaid.GoogleAdvertisingId";

    protected override void FetchAdvertisingIdInfo()
    {
        Log.InfoFormat("{0}::FetchAdvertisingIdInfo", GetType().Name);
        NativeClasses.Find(NativeClassName).Call("fetchAdvertisingIdInfo", new AndroidAdvertisingIdNativeProxy());
    }
}
