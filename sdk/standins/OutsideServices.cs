using Palvane.Advertisements;
using Palvane.AdvertisingId;
using Palvane.Attribution;
using Palvane.CrossPromo.StandIns;
using Palvane.Facebook;
using Palvane.Firebase;
using Palvane.Privacy;

namespace Zentrik.HyperCasual.StandIns;

/// <summary>Replaces external services on platforms where they don't exist.</summary>
public static class OutsideServices
{
    /// <summary>Registers the replacements. Must be called before the first scene is loaded.</summary>
    /// <param name="remoteValuesPath">Path of the packaged text with the remote values.</param>
    public static void Register(string remoteValuesPath)
    {
        NativeClasses.Register(
            AndroidUsercentricsNativeProxy.JavaProxyClassName,
            new ConsentPlatform(
            [
                ([AndroidFirebase.UsercentricsID], "play_statistics", "Play statistics"),
                ([Quorvex.AdsTemplateId, SdkConsentHandler.facebookAudienceNetworkTemplateId], "advertisements", "Advertisements"),
                ([FacebookService.UsercentricsServiceId], "social_network", "Social network"),
            ]));
        NativeClasses.Register(AndroidAdvertisingIdService.NativeClassName, new AdvertisingIdentifiers());
        NativeClasses.Register(AndroidAdvertisingIdentifierStatusProvider.AdvertisementsJavaClass, new AdvertisingIdentifiers());
        NativeClasses.Register(AndroidFirebase.FirebaseAnalyticsJavaClass, new Analytics());
        NativeClasses.Register(AndroidFirebaseRemoteConfig.FirebaseRemoteConfigJavaClass, new RemoteValueStore(remoteValuesPath));
        NativeClasses.Register(AndroidFirebaseCrashlyticsService.FirebaseCrashlyticsJavaClass, new StandIn("crash reports"));
        NativeClasses.Register(AndroidFirebaseMessagingService.MessagingJavaClass, new StandIn("push messages"));
        NativeClasses.Register(AndroidFirebaseMessagingService.ActivityClass, new StandIn("activity"));
        NativeClasses.Register(AndroidFirebaseInAppMessagingService.JavaClassName, new StandIn("game messages"));
        NativeClasses.Register(AppsFlyerService.SdkClass, new Attribution());
        NativeClasses.Register(AppsFlyerService.AdRevenueClass, new StandIn("ad revenue"));
        NativeClasses.Register(FacebookService.SdkClass, new SocialNetwork());
        NativeClasses.Register(IronSourceProvider.SdkClass, new AdMediation());
        NativeClasses.Register(IronSourceAdQuality.SdkClass, new StandIn("ad quality"));
        NativeClasses.Register(SdkConsentHandler.MolocoClass, new StandIn("ad consent"));
        NativeClasses.Register(SdkConsentHandler.AudienceNetworkClass, new StandIn("ad consent"));
        NativeClasses.Register(SdkConsentHandler.BigoAdsClass, new StandIn("ad consent"));
        NativeClasses.Register(BillboardNetwork.SdkClass, new Billboards());
        NativeClasses.Register(DeviceRegionMechanism.HelperClass, new Device());
        CrossPromoPages.Register();
        SystemAddress.Words = static () =>
            (Words.Say("left_the_game", "You have left the game."), Words.Say("back_to_the_game", "Back to the game"));
    }
}
