namespace Palvane.CrossPromo.StandIns;

/// <summary>Replaces the web pages that show promotions, and the app store, on platforms that don't have them.</summary>
public static class CrossPromoPages
{
    /// <summary>Registers the replacements. Must be called before the first scene is loaded.</summary>
    public static void Register()
    {
        NativeClasses.Register(AndroidStore.JavaClassName, new Store());
        NativeClasses.Register(Banner.JavaClassName, new BannerPage());
        NativeClasses.Register(MoreGamesController.JavaClassName, new ProductPage());
        NativeClasses.Register("com.zentrik.crosspromotion.WebViewInterstitial", new PromotionPage(2));
        NativeClasses.Register("com.zentrik.crosspromotion.WebViewRewarded", new PromotionPage(5));
    }
}
