using Zentrik.HyperCasual;

namespace Game;

public sealed partial class QvPluginsBinding
{
    public static event InitializationDelegate? BannerDisplayEvent;

    public static event InitializationDelegate? BannerHideEvent;

    /// <summary>Requests a banner and returns whether it did so. There are no banners before the player has seen an interstitial.</summary>
    public bool ShowBanner()
    {
        if (MultiProjectTypeConfig.ItsChineseBuild || !interstitialShownAtLeastOnce || disableAllAds || !IsInitialized || !MayShowAds)
            return false;
        Quorvex.ShowBanner();
        return true;
    }

    public void HideBanner()
    {
        if (!IsInitialized)
            return;
        Quorvex.HideBanner();
        BannerHideEvent?.Invoke();
    }

    private static void BannerDisplay() => BannerDisplayEvent?.Invoke();
}
