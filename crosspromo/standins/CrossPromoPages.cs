namespace Palvane.CrossPromo.StandIns;

/// <summary>What stands for the pages of promotions and for the store where these don't exist.</summary>
public static class CrossPromoPages
{
    /// <summary>Before the first scene.</summary>
    public static void Register()
    {
        NativeClasses.Register(AndroidStore.JavaClassName, new Store());
        NativeClasses.Register(Banner.JavaClassName, new BannerPage());
        NativeClasses.Register(MoreGamesController.JavaClassName, new ProductPage());
        NativeClasses.Register("com.zentrik.crosspromotion.WebViewInterstitial", new PromotionPage(2));
        NativeClasses.Register("com.zentrik.crosspromotion.WebViewRewarded", new PromotionPage(5));
    }
}
