/*
 * Binds the shared full-screen logic to interstitials, whose hidden event is just "hidden".
 */
namespace Palvane.CrossPromo;

public class InterstitialController : FullScreenAdController<Interstitial>
{
    public override AdUnit SupportedAdUnit => AdUnit.Interstitial;

    protected override Interstitial Create(AdData element, DisplayedAdInfo info) => new(element, info);
}
