namespace Palvane.CrossPromo.WaterfallSource;

/// <summary>One queue of promoted apps for each kind. The fields are the keys of the response.</summary>
public sealed class CrossPromoWaterfallResponse
{
    public string? productId;
    public List<AdUnitQueue?>? queues;

    public sealed class AdUnitQueue
    {
        public string? adUnit;

        /// <summary>The best first.</summary>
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
