/*
 * Fetches the promoted games, turns each one's click targets and tracking calls into a
 * DisplayedAdInfo, and hands the result to a controller. QueryForMoreGames starts FetchContent,
 * which waits for QueueRequest and passes the text to OnContentFetched. HandOver acts only once
 * there is both a response and a controller, so the query and AttachController may come in either
 * order.
 */
namespace Palvane.CrossPromo.WaterfallSource;

/// <summary>Requests the page of all promoted games from the server.</summary>
public class MoreGamesWaterfallSource
{
    private const string LogPreamble = "[MoreGames Waterfall Source] ";

    /// <summary>
    /// Keyed by product id and shared by all responses: a new response replaces the entries it
    /// names and leaves the others. The controller receives this same dictionary.
    /// </summary>
    private readonly Dictionary<string, DisplayedAdInfo> adInfos = [];
    private readonly QueueRequest request = new(
        LogPreamble,
        "{0} Http request error: {1}. This usually means there is no connection to the server.",
        "{0} Could not fetch data from server on attempt {1} of {2}.No response.");

    private IMoreGamesController? controller;

    /// <summary>The server's latest response.</summary>
    private MoreGamesClickInfos? clickInfos;

    public void QueryForMoreGames(string appId, string idfa, string idfv)
    {
        var node = CrossPromoWaterfallSourceConfigNode.Read();
        // Without a valid absolute server address the query ends here, with nothing sent.
        if (node.GetServiceUri(CrossPromoWaterfallSourceConfigNode.MoreGamesApiRoute) is not { } uri)
            return;
        var query = CrossPromoWaterfallQuery.Create(node, appId, idfa);
        query.idfv = idfv;
        query.adUnits = ["moreGames"];
        Log.InfoFormat("{0} url: {1} {2}", LogPreamble, uri, Json.SerializeToString(query));
        // The task is not awaited, so the caller goes on while the request and its retries run.
        FetchContent(uri, query, node).LogFailure();
    }

    /// <summary>
    /// Passes the list of promoted games to a controller: at once if the server has already sent the list, and again after every response.
    /// </summary>
    public void AttachController(IMoreGamesController moreGamesController)
    {
        controller = moreGamesController;
        HandOver();
    }

    private async Task FetchContent(Uri uri, CrossPromoWaterfallQuery query, CrossPromoWaterfallSourceConfigNode node)
    {
        // Send gives null on failure or when there is no content, and the data of an earlier
        // response then stays in use.
        if (await request.Send(uri, query) is { } text)
            OnContentFetched(text, node);
    }

    private void OnContentFetched(string text, CrossPromoWaterfallSourceConfigNode node)
    {
        MoreGamesClickInfos infos;
        try
        {
            // A null result becomes an empty object: the loop below runs zero times and the
            // controller gets an empty page address.
            infos = Json.DeserializeFromString<MoreGamesClickInfos>(text) ?? new();
        }
        catch (Exception error)
        {
            Log.ErrorFormat("{0} Error deserializing response. Error message: {1}.", LogPreamble, error.Message);
            // Nothing has been changed yet at this point, so the earlier response stays valid.
            return;
        }
        foreach (var (productId, targets) in infos.clickTargets ?? [])
        {
            // The node is the one the query was built with. Targets may be null, which skips this
            // game but not the rest.
            if (CrossPromoWaterfallSourceUtils.GetStoreTarget(node, targets, LogPreamble, out var vendorBundleId) is not { } store)
            {
                Log.ErrorFormat("{0} There is missing a click target. The entry will be skipped!. ProductId: {1}", LogPreamble, productId);
                continue;
            }
            var analytics = infos.analytics?.GetValueOrDefault(productId);
            adInfos[productId] = new DisplayedAdInfo
            {
                clickTrackingUrls = GetTrackingUrls(analytics?.onClick),
                impressionTrackingUrls = GetTrackingUrls(analytics?.onImpression),
                bundleId = store.bundleId,
                vendorBundleId = vendorBundleId,
                useDefaultPage = store.useDefaultPage,
                storeUrl = store.url,
                utmSource = store.utmSource,
            };
        }
        clickInfos = infos;
        HandOver();
    }

    /// <summary>
    /// A null list becomes an empty one, and a call without an address becomes an empty string, so
    /// the count stays the same.
    /// </summary>
    private static List<string> GetTrackingUrls(List<Analytics.Call>? calls) => calls?.ConvertAll(static call => call.uri ?? "") ?? [];

    private void HandOver()
    {
        if (clickInfos is not null)
            controller?.SetMoreGamesData(clickInfos.htmlUrl ?? "", adInfos);
    }
}
