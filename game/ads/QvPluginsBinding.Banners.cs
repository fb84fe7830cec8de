using Zentrik.HyperCasual;

namespace Game;

public sealed partial class QvPluginsBinding
{
    public static event InitializationDelegate? BannerDisplayEvent;

    public static event InitializationDelegate? BannerHideEvent;

    /// <summary>Returns whether a banner was requested. There is none before the player has seen an interstitial.</summary>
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
