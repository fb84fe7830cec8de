/*
 * Builds the link for one of three Android stores and hands it to a Java class, which opens it.
 * The store is chosen by the package name of the store app, not by the promoted app.
 */
namespace Palvane.CrossPromo;

/// <summary>Opens store pages and installed apps.</summary>
public static class AndroidStore
{
    public const string JavaClassName = "com.zentrik.crosspromotion.Store";
    public const string GooglePlay = "com.android.vending";
    public const string Amazon = "com.amazon.venezia";
    public const string Samsung = "com.sec.android.app.samsungapps";

    internal const string GooglePlayHost = "play.google.com";

    public static void OpenStore(DisplayedAdInfo info) => OpenStore(info.bundleId, info.vendorBundleId, info.utmSource);

    public static void OpenStore(string? bundleId, string? vendorBundleId, string? utmSource)
    {
        Log.InfoFormat("[CP] Opening using store details {0}", bundleId);
        NativeClasses.Find(JavaClassName).Call("Open", vendorBundleId, GetStoreLink(bundleId, vendorBundleId, utmSource));
    }

    /// <summary>
    /// Escapes the app and the campaign, so their characters can't break the link. With Google
    /// Play, app "a.b" and source "x y", the link ends in "id=a.b&amp;utm_source=x%20y". An empty
    /// source adds nothing. An unknown or null store throws before Java is called, and ClickTarget
    /// turns that into a failed click.
    /// </summary>
    public static string GetStoreLink(string? bundleId, string? vendorBundleId, string? utmSource)
    {
        var app = Uri.EscapeDataString(bundleId ?? "");
        var campaign = string.IsNullOrEmpty(utmSource) ? "" : "&utm_source=" + Uri.EscapeDataString(utmSource);
        return vendorBundleId switch
        {
            Amazon => $"https://www.amazon.com/gp/mas/dl/android?p={app}{campaign}",
            GooglePlay => $"https://{GooglePlayHost}/store/apps/details?id={app}{campaign}",
            Samsung => $"samsungapps://ProductDetail/{app}{campaign}",
            _ => throw new ArgumentException($"Store no supported! Vendor bundle id: {vendorBundleId}."),
        };
    }

    public static void OpenAppDirectly(string? bundleId) => NativeClasses.Find(JavaClassName).Call("OpenAppDirectly", bundleId);
}
