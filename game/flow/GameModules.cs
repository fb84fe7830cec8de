using Palvane.Advertisements;
using Palvane.AdvertisingId;
using Palvane.Attribution;
using Palvane.CrossPromo;
using Palvane.CrossPromo.WaterfallSource;
using Palvane.Facebook;
using Palvane.Firebase;
using Palvane.Privacy;
using Palvane.Utility;

namespace Game;

/// <summary>Lists the program's modules and the types in each. The modules' services start in this order.</summary>
public static class GameModules
{
    public static IReadOnlyList<ModuleTypes> All { get; } =
    [
        new("Game", typeof(MultiProjectService)),
        FrameworkModules.Facade,
        FrameworkModules.Legacy,
        FrameworkModules.Localization,
        new("CrossPromo", typeof(CrossPromoService), typeof(DefaultImpressionTarget), typeof(CrossPromoWaterfallSource)),
        FrameworkModules.Core,
        FrameworkModules.LoggerConfigurator,
        FrameworkModules.Assets,
        new("Facebook", typeof(FacebookService), typeof(IFacebookService), typeof(FacebookConfigNode)),
        new(
            "Privacy",
            typeof(ConsentService),
            typeof(IConsentService),
            typeof(UsercentricsConsentView),
            typeof(AndroidUsercentricsNativeProxyWrapper)),
        new("Attribution", typeof(AppsFlyerService), typeof(IAttributionService)),
        new("FirebaseMessaging", typeof(AndroidFirebaseMessagingService), typeof(IFirebaseMessagingService)),
        new(
            "Advertisements",
            typeof(AdvertisementsService),
            typeof(IAdvertisementsService),
            typeof(AndroidAdvertisingIdentifierStatusProvider)),
        new("FirebaseInAppMessaging", typeof(AndroidFirebaseInAppMessagingService), typeof(IFirebaseInAppMessagingService)),
        new(
            "FirebaseRemoteConfig",
            typeof(FirebaseRemoteConfigService),
            typeof(IFirebaseRemoteConfigService),
            typeof(AndroidFirebaseRemoteConfig),
            typeof(FirebaseRemoteConfigHandler)),
        FrameworkModules.Metadata,
        new("FirebaseCrashlytics", typeof(AndroidFirebaseCrashlyticsService), typeof(IFirebaseCrashlyticsService)),
        new("Firebase", typeof(FirebaseService), typeof(IFirebaseService), typeof(AndroidFirebase)),
        new(
            "AdvertisingId",
            typeof(AndroidAdvertisingIdService),
            typeof(IAdvertisingIdService),
            typeof(AdvertisingIdentifierConsentView)),
    ];
}
