using Palvane;
using Palvane.Privacy;

namespace Zentrik.HyperCasual;

/// <summary>Passes the player's consent to ad companies that have their own settings for it.</summary>
public static class SdkConsentHandler
{
    public const string MolocoClass = "MolocoSDK";
    public const string AudienceNetworkClass = "com.facebook.ads.AdSettings";
    public const string BigoAdsClass = "sg.bigo.ads.BigoAdSdk";

    internal const string facebookAudienceNetworkTemplateId = "ax0Nljnj2szF_r";

    private const string molocoTemplateId = Quorvex.AdsTemplateId;

    // The consent platform has no template with this name yet, so consent is never given.
    private const string bigoAdsTemplateId = "WIP";

    public static bool HasConsent(string templateId) =>
        Core.GetService<IConsentService>()?.GetConsentStatus(templateId) == ConsentStatus.Granted;

    public static void SetConsent()
    {
        SetMolocoConsent();
        SetFacebookAudienceNetworkConsent();
    }

    public static void SetMolocoConsent()
    {
        var consent = HasConsent(molocoTemplateId);
        Log.InfoFormat("{0} :: {1} => {2}", nameof(SdkConsentHandler), nameof(SetMolocoConsent), consent);
        var settings = new NativeBundle();
        settings.Put("IsUserConsent", consent);
        settings.Put("IsDoNotSell", !consent);
        NativeClasses.Find(MolocoClass).Call("SetPrivacy", settings);
    }

    /// <summary>
    /// Tells Facebook's ad network that the player has given consent. Without consent it keeps its default, which is the strictest setting.
    /// </summary>
    public static void SetFacebookAudienceNetworkConsent()
    {
        if (HasConsent(facebookAudienceNetworkTemplateId))
            NativeClasses.Find(AudienceNetworkClass).Call("setDataProcessingOptions", Array.Empty<string>(), 0, 0);
    }

    public static void SetBigoAdsConsent()
    {
        var consent = HasConsent(bigoAdsTemplateId);
        foreach (var law in (ReadOnlySpan<string>)["GDPR", "CCPA"])
            NativeClasses.Find(BigoAdsClass).Call("setUserConsent", law, consent);
    }
}
