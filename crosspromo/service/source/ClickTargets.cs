/*
 * Groups the possible destinations of a promoted app, each of which may be null, with one shape
 * shared by the Google Play, Amazon and Samsung stores and another for the App Store, which has
 * its own identifiers.
 */
namespace Palvane.CrossPromo.WaterfallSource;

/// <summary>What a click on one promoted app can open.</summary>
public sealed class ClickTargets
{
    public AppStoreTarget? appStore;
    public WebTarget? web;
    public StoreTarget? googlePlay;
    public StoreTarget? amazonStore;
    public StoreTarget? samsungStore;

    public sealed class AppStoreTarget
    {
        public string? url;
        public bool useDefaultPage;
        public string? appleId;
        public string? productPageId;
    }

    public sealed class WebTarget
    {
        public string? url;
    }

    public sealed class StoreTarget
    {
        public string? url;
        public bool useDefaultPage;
        public string? bundleId;
        public string? utmSource;
    }
}
