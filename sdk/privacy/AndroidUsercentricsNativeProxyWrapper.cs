/*
 * Forwards both consent screen requests to one AndroidUsercentricsNativeProxy and logs each of
 * them first; UsercentricsConsentView finds such wrappers by reflection, through their base class,
 * and passes in the callback.
 */
namespace Palvane.Privacy;

public class AndroidUsercentricsNativeProxyWrapper : UsercentricsNativeProxyWrapper
{
    private readonly AndroidUsercentricsNativeProxy _nativeProxy = new();

    public override void ShowFirstLayerIfNeeded(Action<ConsentViewResult> callback)
    {
        Log.InfoFormat("{0}::ShowFirstLayerIfNeeded", GetType().Name);
        _nativeProxy.ShowFirstLayerIfNeeded(callback);
    }

    public override void ShowSecondLayer(Action<ConsentViewResult> callback)
    {
        Log.InfoFormat("{0}::ShowSecondLayer", GetType().Name);
        _nativeProxy.ShowSecondLayer(callback);
    }
}
