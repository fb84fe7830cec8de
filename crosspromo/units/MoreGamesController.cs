/*
 * Keeps one page address, one table of product infos and one current ad, and connects them to a
 * native web page. SetMoreGamesData must supply a nonempty address before GetAdForPlacement
 * returns an ad; ShowMoreGames then opens the page with that ad's Uid. The page answers through
 * the static HandleAdEvent, which passes events to the controller that Initialize stored in
 * Current. Clicks and impressions write updated infos back to the table, while shown and hidden
 * events drive isDisplaying and the ad's own events.
 */
using Palvane.Assets;

namespace Palvane.CrossPromo;

/// <summary>Shows the page of the publisher's other games, and counts what the player sees and taps there.</summary>
public class MoreGamesController : IAdUnitController, IMoreGamesController
{
    public const string JavaClassName = "com.zentrik.crosspromotion.WebViewMoreGames";

    private const string LogPreamble = "[MoreGamesController] ";
    private const string WhitelistToken = "$whitelist_0$";

    private readonly ClickTarget clickTarget = new();

    /// <summary>Path of the downloaded page, or its remote address until the download has finished.</summary>
    private string hostHtmlLocalPath = "";
    /// <summary>
    /// Keyed by the product identifier that clicks and impressions from the page carry.
    /// SetMoreGamesData replaces the whole table, so marks for seen and clicked products last only
    /// if the new infos carry them.
    /// </summary>
    private Dictionary<string, DisplayedAdInfo> adInfos = [];
    private MoreGames? currentAd;
    /// <summary>
    /// True from the start of ShowMoreGames until the page is hidden or reported as failed. Blocks
    /// a second opening in the meantime.
    /// </summary>
    private bool isDisplaying;

    public static MoreGamesController? Current { get; private set; }

    /// <summary>
    /// True as soon as SetMoreGamesData accepts an address, even while the download is running or
    /// after it has failed.
    /// </summary>
    public bool IsAvailable => hostHtmlLocalPath.Length > 0;

    /// <summary>Identifiers of the products on the page.</summary>
    internal IReadOnlyCollection<string> ProductIds => adInfos.Keys;

    private static CrossPromoService Service => Core.GetService<CrossPromoService>()!;

    public void Initialize()
    {
        Current = this;
        clickTarget.Initialize();
    }

    public void Deinitialize() => Current = null;

    public IAd? GetAdForPlacement(string placement)
    {
        if (!IsAvailable)
        {
            Log.InfoFormat(
                "{0} hostHtmlLocalPath is null, MoreGames is not available, this can happen if MoreGames  queue failed to download, or if MoreGames are disabled in the waterfall source (check if UseMoreGames is true)",
                LogPreamble
            );
            return null;
        }
        // The pattern rejects both null and a destroyed ad. Callers therefore share one ad,
        // whatever the placement, until it is destroyed or its page is hidden.
        if (currentAd is not { IsDestroyed: false })
            currentAd = new MoreGames();
        return currentAd;
    }

    public void SetWaterfallsData(List<WaterfallEntry> entries)
    {
    }

    public bool IsAdAvailableForPlacement(string placement) => IsAvailable;

    public void AdvanceQueue(string placement)
    {
    }

    public void SetMoreGamesData(string contentUrl, Dictionary<string, DisplayedAdInfo> infos)
    {
        // An empty address leaves the previous page and table in use.
        if (string.IsNullOrEmpty(contentUrl))
        {
            Log.ErrorFormat("{0} The content url is empty", LogPreamble);
            return;
        }
        // Both fields are set before the download is requested, so that OnDownloaded can overwrite
        // the remote address with the local path and not the other way round.
        hostHtmlLocalPath = contentUrl;
        adInfos = infos;
        Core.Assets?.DownloadTemporaryResource(
            contentUrl.Replace("http://", "https://", StringComparison.Ordinal), version: 1, null, OnDownloaded, OnDownloadFailed);
    }

    public void ShowMoreGames()
    {
        if (isDisplaying)
        {
            Log.WarningFormat(
                "{0} The More Games ad is already being displayed. Calling {1} method while it is displayed won't do anything.",
                LogPreamble, nameof(ShowMoreGames));
            return;
        }
        if (currentAd is null)
        {
            Log.ErrorFormat("{0} currentAd==null", LogPreamble);
            return;
        }
        if (!IsAvailable)
        {
            Log.ErrorFormat("{0} Asset not downloaded, aborting", LogPreamble);
            return;
        }
        isDisplaying = true;
        var contents = Json.SerializeToString(new Dictionary<string, string> { [WhitelistToken] = CheckLocalFilter() });
        Log.InfoFormat("{0} Opening MoreGames, about to Call native, path={1}", LogPreamble, hostHtmlLocalPath);
        Log.InfoFormat("{0} Transfer content {1}", LogPreamble, contents);
        try
        {
            var page = NativeClasses.Find(JavaClassName);
            page.Call("ShowMoreGames", currentAd.Uid, hostHtmlLocalPath, contents);
            page.Call("SetAdEventListener", new AndroidCallbackHandler(HandleAdEvent));
        }
        catch (NativeException error)
        {
            Log.Error(error);
            // Takes the same path as a failure reported by the page: clears isDisplaying, so that
            // another attempt is possible, and raises ShowFailed.
            OnShown(false);
        }
    }

    /// <summary>
    /// Events act on currentAd; adId is used just for logging. Events that arrive after
    /// Deinitialize are dropped.
    /// </summary>
    public static void HandleAdEvent(string adId, string eventId, string data)
    {
        if (Current is not { } controller)
            return;
        Log.InfoFormat("{0} More Games callback eventId:{1} data:{2}  adId:{3} ", LogPreamble, eventId, data, adId);
        switch (eventId)
        {
            case "click":
                controller.OnClick(data);
                break;
            case "hidden":
                controller.OnHidden();
                break;
            case "impression":
                controller.OnImpression(data);
                break;
            // The guard accepts data that reads as true or false. Other data falls through to the
            // next case, which logs it.
            case "shown" when bool.TryParse(data, out var success):
                controller.OnShown(success);
                break;
            case "shown":
                Log.ErrorFormat("shown error parsing parameter {0}", data);
                break;
            default:
                Log.ErrorFormat("{0} Unrecognized ad event {1} for More Games with id {2} and data: {3}", LogPreamble, eventId, adId, data);
                break;
        }
    }

    /// <summary>
    /// Compares with false because the call gives null when there is no filter. The product then
    /// counts as not installed.
    /// </summary>
    private static bool IsInstalled(string productId) =>
        Service.AdFilter?.IsTargetAppNotInstalled(new AdFilterArgs(productId, "")) == false;

    /// <summary>Converts a message from the page to an object. Null if the message is unreadable.</summary>
    private static T? Read<T>(string data) where T : class
    {
        try
        {
            if (Json.DeserializeFromString<T>(data) is { } result)
                return result;
        }
        catch (Exception)
        {
            // Logs the error instead of throwing it, because the page can send invalid messages.
        }
        Log.ErrorFormat("{0} error deserializing callback data {1}", LogPreamble, data);
        return null;
    }

    /// <summary>
    /// Gives "a, c" if a and c are installed and b is not, and an empty text if none is installed.
    /// </summary>
    private string CheckLocalFilter() => string.Join(", ", adInfos.Keys.Where(IsInstalled));

    private void OnDownloaded(IAssetFileDownloadRequest download)
    {
        hostHtmlLocalPath = download.DestinationPath!;
        Log.InfoFormat("{0} successfully downloaded html {1}", LogPreamble, hostHtmlLocalPath);
    }

    private void OnDownloadFailed(IAssetFileDownloadRequest download) => Log.ErrorFormat(
        "{0} Could not download asset {1} with error {2} status code {3}",
        LogPreamble, download.FileUrl, download.Error, download.StatusCode);

    private void OnShown(bool success)
    {
        Log.InfoFormat("{0} Shown with result of  {1}", LogPreamble, success);
        if (success)
        {
            currentAd?.InvokeShown();
            return;
        }
        isDisplaying = false;
        currentAd?.InvokeShowFailed();
    }

    private void OnHidden()
    {
        isDisplaying = false;
        Log.InfoFormat("{0} OnHidden isTemporaryHide= {1}", LogPreamble, false);
        // Clears currentAd before raising Hidden, so that a handler that asks for an ad gets a new
        // one and not this one, which is destroyed right afterwards. As isDisplaying is already
        // false, the handler can show the new ad at once.
        var ad = currentAd;
        currentAd = null;
        ad?.InvokeHidden();
        ad?.Destroy();
    }

    private void OnClick(string data)
    {
        Log.InfoFormat("{0} click {1} ", LogPreamble, data);
        if (Read<MoreGamesClickCallbackData>(data) is not { } click)
            return;
        // Not awaited, so Clicked is raised without waiting for the click's result, and also for
        // an unknown product. A missing platformId becomes an empty text, because a dictionary
        // lookup with null would throw.
        _ = HandleClick(click.platformId ?? "");
        currentAd?.Click();
    }

    private async Task HandleClick(string productId)
    {
        if (!adInfos.TryGetValue(productId, out var info))
        {
            Log.ErrorFormat("{0} Could not find click target for {1}", LogPreamble, productId);
            return;
        }
        try
        {
            info.isInstalled = IsInstalled(productId);
            Log.InfoFormat("{0} will await HandleClick {1}", LogPreamble, productId);
            var opened = await clickTarget.ExecuteClick(AdUnit.MoreGames, info);
            // Reads the product's data again, because the product may have been counted as seen while the click was handled.
            info = adInfos.GetValueOrDefault(productId, info) with { isInstalled = info.isInstalled };
            // A false result keeps an earlier mark: true combined with false stays true.
            info.alreadyClicked |= opened;
            adInfos[productId] = info;
        }
        catch (Exception error)
        {
            Log.ErrorFormat("{0} {1} {2} {3}", LogPreamble, error.GetType().Name, error.Message, productId);
        }
    }

    private void OnImpression(string data)
    {
        Log.InfoFormat("{0} impression {1} ", LogPreamble, data);
        if (Read<MoreGamesImpressionCallbackData>(data) is { } impression)
            HandleImpression(impression.platformIds ?? []);
    }

    private void HandleImpression(List<string> productIds)
    {
        Log.InfoFormat("{0} impression data count = {1} first item {2}", LogPreamble, productIds.Count, productIds.FirstOrDefault());
        foreach (var productId in productIds)
        {
            if (!adInfos.TryGetValue(productId, out var info))
            {
                Log.ErrorFormat("{0} could not find analytics data for {1}", LogPreamble, productId);
                continue;
            }
            if (info.alreadyImpressed)
                continue;
            Service.ExecuteImpression(AdUnit.MoreGames, info, doAdvanceQueue: true);
            // Stored within the loop, so that a repeated identifier counts once: for the list a, a
            // the second pass finds the mark and skips. The loop runs over the list, not over
            // adInfos, so the table can be changed here.
            adInfos[productId] = info with { alreadyImpressed = true };
        }
    }
}
