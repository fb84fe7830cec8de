namespace Zentrik.HyperCasual;

/// <summary>Access to the service that monitors the ads of other companies.</summary>
public static class IronSourceAdQuality
{
    public const string SdkClass = "com.ironsource.adqualitysdk.sdk.IronSourceAdQuality";

    private static NativeObject? Sdk => NativeClasses.Find(SdkClass).Call("getInstance") as NativeObject;

    public static void Initialize(string appKey) => Sdk?.Call("initialize", appKey);

    public static void SetUserConsent(bool consent) => Sdk?.Call("setUserConsent", consent);
}
