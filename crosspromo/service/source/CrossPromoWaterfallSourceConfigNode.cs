using Palvane.Config;

namespace Palvane.CrossPromo.WaterfallSource;

public class CrossPromoWaterfallSourceConfigNode : ConfigNode
{
    public const string NodeKey = "CrossPromoWaterfallSourceConfigNode";
    public const string QueueApiRoute = "/api/runtime/queue";
    public const string MoreGamesApiRoute = "/api/runtime/MoreGamesQueue";

    public bool useProductionServer = true;

    /// <summary>Base address of the server. If empty, no requests are sent.</summary>
    public string productionServerUrl = "";
    public string customServerUrl = "";
    public bool queryForBanners = true;
    public bool queryForEmbeddedSquare = true;
    public bool queryForInterstitials = true;
    public bool queryForRewarded = true;
    public bool queryForMoreGames;
    public bool queryForInteractiveIcons = true;

    /// <summary>Address of the web page in which every banner is shown.</summary>
    public string bannerHtmlContainer = "";
    public bool useGlobalRegion;

    /// <summary>Pretends that the game was installed from another store. Only works in the editor and in debug builds.</summary>
    public bool emulateTargetStore;
    public EmulatedStore emulatedTargetStore;

    public override string Key => NodeKey;

    public string ServiceUrl
    {
        get
        {
            if (useProductionServer)
                return productionServerUrl;
            if (customServerUrl.Length > 0)
                return customServerUrl;
            Log.Warning("Custom server url is empty. Will use production server url instead.");
            return productionServerUrl;
        }
    }

    public static CrossPromoWaterfallSourceConfigNode Read() =>
        Core.Config!.GetDeserializedPropertyTree<CrossPromoWaterfallSourceConfigNode>(NodeKey)!;

    /// <summary>Returns the address of a request. Null if no server is configured.</summary>
    public Uri? GetServiceUri(string route) => Uri.TryCreate(ServiceUrl, UriKind.Absolute, out var server) ? new Uri(server, route) : null;
}
