/*
 * Describes the device and the wanted kinds of promotion for the request that
 * CrossPromoWaterfallSource sends. Create fills in what follows from the configuration, the locale
 * and the screen, and its caller then adds osVersion and adUnits. Fields that neither of them sets
 * stay null or 0.
 */
using Palvane.Engine;

namespace Palvane.CrossPromo.WaterfallSource;

/// <summary>Device data for the server. The field names are the keys of the request.</summary>
public sealed class CrossPromoWaterfallQuery
{
    public string? productId;
    public string? idfa;
    public string? idfv;
    public string? gaid;
    public string? userCountry;
    public string? userRegion;
    public ScreenResolution? resolution;
    public string? osType;
    public string? osVersion;
    public int deviceMemory;
    public string? userAgent;
    public List<string>? supportedClickTargets;
    public List<string>? adUnits;

    public static CrossPromoWaterfallQuery Create(CrossPromoWaterfallSourceConfigNode node, string appId, string idfa)
    {
        // Taken from the system locale, not from the player's position. A device set to Germany
        // sends DE as country and region, or DE and Global if useGlobalRegion is on.
        var country = SystemLocaleProvider.RegionInfo.TwoLetterISORegionName;
        return new CrossPromoWaterfallQuery
        {
            productId = appId,
            idfa = idfa,
            userCountry = country,
            userRegion = node.useGlobalRegion ? "Global" : country,
            resolution = new ScreenResolution { width = Screen.Width, height = Screen.Height },
            osType = CrossPromoWaterfallSourceUtils.GetPlatformID(node),
            supportedClickTargets = CrossPromoWaterfallSourceUtils.GetSupportedClickTargets(node),
        };
    }

    public sealed class ScreenResolution
    {
        public int width;
        public int height;
    }
}
