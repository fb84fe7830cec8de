namespace Palvane.CrossPromo.WaterfallSource;

/// <summary>
/// The promoted apps, with one queue for banners, one for icons and so on. The field names are the keys of the response.
/// </summary>
public sealed class CrossPromoWaterfallResponse
{
    public string? productId;
    public List<AdUnitQueue?>? queues;

    public sealed class AdUnitQueue
    {
        public string? adUnit;

        /// <summary>The promoted apps, best first.</summary>
        public List<Item?>? queue;
    }

    public sealed class Item
    {
        public string? productName;
        public string? productId;
        public List<Asset?>? assets;
        public ClickTargets? clickTargets;
        public Analytics? analytics;
    }

    public sealed class Asset
    {
        public string? url;
        public string? adUnitFormat;
        public string? assetId;
        public string? originalName;
    }
}
