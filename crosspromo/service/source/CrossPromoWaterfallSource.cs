/*
 * Fetches queues of promoted apps and hands them to the controllers. Initialize determines the app
 * id, processes the current consent status and then listens for changes. A refusal leads to a
 * request with NoIdentifier, a grant first fetches the identifier, and an unknown status sends
 * nothing. QueryServiceForAds starts the queue request and, if configured, the separate More Games
 * request. ProcessQueueResponse converts the queue of each wanted kind and passes the entries to
 * its controller. Deinitialize clears configNode and GetAdController, which the asynchronous steps
 * check before they go on.
 */
using Palvane.AdvertisingId;
using Palvane.Metadata;
using Palvane.Privacy;

namespace Palvane.CrossPromo.WaterfallSource;

/// <summary>
/// Requests the promotions from the publisher's server once the player has allowed or refused the use of the advertising identifier.
/// </summary>
public class CrossPromoWaterfallSource : IWaterfallsSource, IMoreGamesWaterfallSource
{
    internal const string LogPreamble = "[CPWaterfallSource]";

    /// <summary>
    /// Sent until an identifier has been fetched and again after a refusal, so the request carries
    /// a value in either case.
    /// </summary>
    private const string NoIdentifier = "00000000-0000-0000-0000-000000000000";

    /// <summary>
    /// The kinds read from a queue response, in processing order. MoreGames is left out because it
    /// has a request of its own.
    /// </summary>
    private static readonly AdUnit[] QueueOrder =
        [AdUnit.Banner, AdUnit.EmbeddedSquare, AdUnit.InteractiveIcon, AdUnit.Interstitial, AdUnit.Rewarded];

    private readonly MoreGamesWaterfallSource moreGamesWaterfallSource = new();
    private readonly QueueRequest request = new(
        LogPreamble,
        "{0} Http request error {1}. This usually means that there is no connection to the server.",
        "{0} Could not fetch data from server on attempt {1} of {2}.No response, uri={3}");

    private CrossPromoWaterfallSourceConfigNode? configNode;
    private IConsentService? consentService;
    private string idfa = NoIdentifier;
    private string appId = "";
    /// <summary>
    /// Null until a status is processed, so the first one counts as a change. GetIdfaAndRequestAds
    /// also reads it to notice a refusal that came while it was waiting.
    /// </summary>
    private ConsentStatus? lastConsentStatus;

    public Func<AdUnit, IAdUnitController?>? GetAdController { get; private set; }

    public void Initialize(Func<AdUnit, IAdUnitController?> getAdController)
    {
        GetAdController = getAdController;
        configNode = CrossPromoWaterfallSourceConfigNode.Read();
        // The package id steps in if the metadata service is missing or its identifier is null or
        // empty.
        appId = Core.GetService<IApplicationMetadataService>()?.StoreApplicationIdentifier is { Length: > 0 } storeId
            ? storeId
            : DeviceFacts.PackageId;
        consentService = Core.GetService<IConsentService>();
        var advertisingIdService = Core.GetService<IAdvertisingIdService>();
        if (consentService is null || advertisingIdService is null)
        {
            Log.WarningFormat(
                "{0} Consent Service implementation is not available in project. App might be liable for using IDFA w/o consent.",
                LogPreamble
            );
            // No consent status is tracked on this path, so the request starts right away. GetIdfa
            // still returns an identifier only if the advertising service itself reports granted
            // consent.
            _ = GetIdfaAndRequestAds();
            return;
        }
        advertisingIdService.GetAdvertisingIdInfoAsync().LogFailure();
        // Handles the status that is already known, so a decision made earlier leads to a request
        // without waiting for a change event.
        ProcessConsentStatus(GetConsentStatus());
        consentService.ConsentChanged += OnConsentChanged;
    }

    /// <summary>Stops the source of promotions. Responses that arrive later are ignored.</summary>
    public void Deinitialize()
    {
        // After the early return in Initialize no handler was added, and removing it then has no
        // effect.
        consentService?.ConsentChanged -= OnConsentChanged;
        GetAdController = null;
        configNode = null;
    }

    public Task<IAdSignature> GetSkAdNetworkSignatureAsync(string promotedAppId, AdUnit adUnit, ushort fidelityType) =>
        Task.FromResult<IAdSignature>(new AdSignature());

    public void AttachMoreGamesController(IMoreGamesController controller) => moreGamesWaterfallSource.AttachController(controller);

    /// <summary>
    /// Kinds that are not named here fall through to the setting for interactive icons, so
    /// MoreGames must not be passed in.
    /// </summary>
    private static bool IsAskedFor(CrossPromoWaterfallSourceConfigNode node, AdUnit adUnit) => adUnit switch
    {
        AdUnit.Banner => node.queryForBanners,
        AdUnit.EmbeddedSquare => node.queryForEmbeddedSquare,
        AdUnit.Rewarded => node.queryForRewarded,
        AdUnit.Interstitial => node.queryForInterstitials,
        _ => node.queryForInteractiveIcons,
    };

    private void OnConsentChanged(ConsentType type)
    {
        if (type == ConsentType.AdvertisingIdentifier)
            ProcessConsentStatus(GetConsentStatus());
    }

    private ConsentStatus GetConsentStatus() =>
        consentService!.GetConsents(ConsentType.AdvertisingIdentifier).FirstOrDefault().Status;

    private void ProcessConsentStatus(ConsentStatus status)
    {
        // Repeated events would otherwise query the server again. The sequence Unknown, Granted,
        // Granted starts only one identifier fetch.
        if (status == lastConsentStatus)
        {
            Log.InfoFormat("{0} consent status not actually changed", LogPreamble);
            return;
        }
        lastConsentStatus = status;
        Log.InfoFormat("{0} Processing consent status change, new status is {1}", LogPreamble, status);
        switch (status)
        {
            case ConsentStatus.Denied:
                // Replaces an identifier from an earlier grant before the query is built, so the
                // new request does not contain it.
                idfa = NoIdentifier;
                QueryServiceForAds();
                break;
            case ConsentStatus.Granted:
                // Not awaited. The method catches its own exceptions, so discarding the task hides
                // none.
                _ = GetIdfaAndRequestAds();
                break;
            case ConsentStatus.Unknown:
                Log.InfoFormat("{0} unknown consent status {1}", LogPreamble, status);
                break;
            default:
                throw new ArgumentOutOfRangeException(nameof(status));
        }
    }

    private async Task GetIdfaAndRequestAds()
    {
        try
        {
            var identifier = await GetIdfa();
            // Stops if the player has refused consent in the meantime.
            if (lastConsentStatus == ConsentStatus.Denied)
                return;
            idfa = identifier;
            QueryServiceForAds();
        }
        catch (Exception error)
        {
            Log.Error("[CPWaterfallSource] Error fetching Advertising Identifier. " + error.Message);
        }
    }

    private static async Task<string> GetIdfa()
    {
        if (Core.GetService<IAdvertisingIdService>() is not { } service)
        {
            Log.WarningFormat("{0} Advertising Id Service is missing. Can't fetch the advertising identifier.", LogPreamble);
            return NoIdentifier;
        }
        var info = await service.GetAdvertisingIdInfoAsync();
        if (!info.IsSupported)
        {
            Log.InfoFormat("{0} The platform does not support the advertising identifier.", LogPreamble);
            return NoIdentifier;
        }
        // The identifier is returned only if there is no error message and consent is granted. A
        // supported platform with denied consent ends at NoIdentifier.
        if (!string.IsNullOrEmpty(info.ErrorMessage))
            Log.Error("[CPWaterfallSource] There was an error fetching advertising identifier " + info.ErrorMessage);
        else if (info.ConsentStatus == ConsentStatus.Granted)
            return info.Id ?? NoIdentifier;
        return NoIdentifier;
    }

    private void QueryServiceForAds()
    {
        // After Deinitialize configNode is null, so an identifier that arrives late ends here
        // without a request. The same happens if the configuration yields no address.
        if (configNode == null || configNode.GetServiceUri(CrossPromoWaterfallSourceConfigNode.QueueApiRoute) is not { } uri)
            return;
        Log.InfoFormat("{0} Querying service for ads ", LogPreamble);
        if (appId.Length == 0)
        {
            Log.WarningFormat("{0} App Id is not set . Won't query service for ads.", LogPreamble);
            return;
        }
        // Sends a request only if the game wants promotions other than banners.
        if (
            configNode.queryForEmbeddedSquare
            || configNode.queryForInterstitials
            || configNode.queryForRewarded
            || configNode.queryForInteractiveIcons
        )
            QueryForAdUnitsQueue(uri, CreateQuery(configNode)).LogFailure();
        // Independent of the queue request, so it is also sent if the game wants nothing but More
        // Games.
        if (configNode.queryForMoreGames)
            moreGamesWaterfallSource.QueryForMoreGames(appId, idfa, idfv: "");
    }

    private CrossPromoWaterfallQuery CreateQuery(CrossPromoWaterfallSourceConfigNode node)
    {
        var query = CrossPromoWaterfallQuery.Create(node, appId, idfa);
        query.osVersion = DeviceFacts.OperatingSystem;
        AdUnit[] adUnits = [AdUnit.Banner, AdUnit.EmbeddedSquare, AdUnit.Rewarded, AdUnit.Interstitial, AdUnit.InteractiveIcon];
        // Keeps the order of the array above. If only banners and rewarded promotions are enabled,
        // the list holds those two, banners first.
        query.adUnits = [.. adUnits.Where(adUnit => IsAskedFor(node, adUnit)).Select(CrossPromoWaterfallSourceUtils.GetAdUnitTypeString)];
        return query;
    }

    private async Task QueryForAdUnitsQueue(Uri uri, CrossPromoWaterfallQuery query)
    {
        Log.InfoFormat("{0} url:{1} -> {2}  ", LogPreamble, uri.GetLeftPart(UriPartial.Authority), Json.SerializeToString(query));
        if (await request.Send(uri, query) is not { } text)
            return;
        Log.Info(" JSON RESPONSE " + text);
        ProcessQueueResponse(text);
    }

    private void ProcessQueueResponse(string text)
    {
        if (Json.DeserializeFromString<CrossPromoWaterfallResponse>(text) is not { } response)
        {
            Log.InfoFormat("{0} Queue response was successful, but the response body is null!", LogPreamble);
            return;
        }
        // A mismatch is only logged, and the response is still processed.
        if (response.productId != appId)
        {
            Log.WarningFormat(
                "{0} Queue response has a different app id than queried!. Queried: `{1}` Got: `{2}`",
                LogPreamble,
                appId,
                response.productId
            );
        }
        // Deinitialize may have run while the request was under way.
        if (configNode == null)
        {
            Log.WarningFormat(
                "{0} Service has been de-initialized before the response has arrived from the server, therefore it cannot be processed.",
                LogPreamble
            );
            return;
        }
        // The second argument is true for a landscape screen, such as 1920 by 1080, and false for
        // portrait or equal sides. It is determined once, so all entries of a response are
        // converted for the same orientation.
        var converter = new WaterfallEntryConverter(configNode, Screen.Size.X > Screen.Size.Y);
        foreach (var adUnit in QueueOrder)
        {
            // Skipped before the queue is looked up, so a kind that was not requested is not
            // reported as unfilled.
            if (!IsAskedFor(configNode, adUnit))
                continue;
            // A missing queue and an empty one are treated alike: the controller is not called and
            // keeps what it has.
            if (CrossPromoWaterfallSourceUtils.GetQueueForAdUnit(response, adUnit)?.queue is { Count: > 0 } queue)
                ProcessResponse(queue, adUnit, converter);
            else
                Log.WarningFormat("{0} No Fill. Response for {1} was successful, but the queue is empty.", LogPreamble, adUnit);
        }
    }

    private void ProcessResponse(List<CrossPromoWaterfallResponse.Item?> queue, AdUnit adUnit, WaterfallEntryConverter converter)
    {
        Log.InfoFormat("{0} processing {1} response {2} count", LogPreamble, adUnit, queue.Count);
        // The lookup is null after Deinitialize, and it may itself return null for a kind.
        if (GetAdController?.Invoke(adUnit) is not { } controller)
        {
            Log.ErrorFormat("{0} Could not communicate with Ad Controller to set waterfalls data", LogPreamble);
            return;
        }
        List<WaterfallEntry> entries = [];
        foreach (var item in queue)
        {
            // Guards each item separately, so a malformed one does not cost the rest of the queue.
            // Of three items, one that throws and one that converts to null leave a single entry.
            try
            {
                if (converter.Convert(item, adUnit) is { } entry)
                    entries.Add(entry);
            }
            catch (Exception error)
            {
                Log.WarningFormat("{0} Malformed ad metadata. The ad will be skipped. Error: {1}", LogPreamble, error.Message);
            }
        }
        Log.InfoFormat(
            "{0} {1} processing queue of items {2} found {3} waterfall items", LogPreamble, adUnit, queue.Count, entries.Count);
        // The entries keep the order of the response. If no item could be converted, the
        // controller receives an empty list.
        controller.SetWaterfallsData(entries);
    }
}
