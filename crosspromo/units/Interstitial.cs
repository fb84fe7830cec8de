/*
 * Raises the hidden event first, then marks itself destroyed; the reward flag is ignored.
 */
namespace Palvane.CrossPromo;

public class Interstitial(AdData adData, DisplayedAdInfo info)
    : FullScreenAd(AdUnit.Interstitial, adData, info, InterstitialController.HandleAdEvent)
{
    protected override void OnHidden(bool grantReward)
    {
        RaiseHidden();
        IsDestroyed = true;
    }
}
