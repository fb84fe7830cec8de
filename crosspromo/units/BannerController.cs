/*
 * Creates a Banner for each request that finds a ready element, and routes native events back to
 * it by id. GetAdForPlacement adds the banner to the dictionary, Banner.Show calls EnsureListener,
 * and HandleAdEvent then receives every event until "unloaded" removes the banner. Initialize must
 * have run before events arrive, because the static handler finds its instance through a static
 * field.
 */
namespace Palvane.CrossPromo;

/// <summary>Provides banners and forwards the events of their page to them.</summary>
public class BannerController : AdUnitControllerBase
{
    private static BannerController? controller;

    /// <summary>
    /// Keyed by the banner's identifier. Hiding or destroying a banner doesn't remove its entry;
    /// only the "unloaded" event does.
    /// </summary>
    private readonly Dictionary<string, Banner> banners = [];
    private AndroidCallbackHandler? callbackHandler;
    private bool isPageReady;

    public override AdUnit SupportedAdUnit => AdUnit.Banner;

    public override void Initialize() => controller = this;

    public override void Deinitialize() => controller = null;

    public override IAd? GetAdForPlacement(string placement)
    {
        // Both the host page and the content must be ready; otherwise there is no banner.
        if (GetQueue(placement)?.GetNextReadyQueueElement(requireHostContent: true, requireAssetContent: true) is not { } element)
            return null;
        if (!isPageReady)
        {
            // Done once per controller, when the first banner is about to be created.
            NativeClasses.Find(Banner.JavaClassName).Call("Initialize");
            isPageReady = true;
        }
        var banner = new Banner(element, DisplayedAdInfo.FromAdData(element, placement), this);
        banners.Add(banner.Identifier, banner);
        Log.InfoFormat("[CP] Add banner id to banners. Id: {0}", banner.Identifier);
        return banner;
    }

    /// <summary>Leaves out promotions with videos, because the web page of banners shows only pictures.</summary>
    public override void SetWaterfallsData(List<WaterfallEntry> entries)
    {
        // Changes the caller's list, and must run before the base method so that it never receives
        // videos. Entries without a content address stay.
        entries.RemoveAll(static entry =>
            entry.contentAssetsUrl?.GetValueOrDefault(WaterfallEntry.VideoAsset)?.EndsWith(".mp4", StringComparison.Ordinal) == true);
        base.SetWaterfallsData(entries);
    }

    public static void HandleAdEvent(string adId, string eventId, string data)
    {
        if (controller is null)
        {
            Log.Error("[CP] Banner event received, but the controller is not set!");
            return;
        }
        Log.InfoFormat("[CP] Native callback from banner ad. adId: {0}, eventId: {1}, data: {2}", adId, eventId, data);
        // Null for an unknown id. In the switch, the cases for a null banner stand first, so the
        // plain cases after them can use the banner unchecked.
        var banner = controller.banners.GetValueOrDefault(adId);
        switch (eventId)
        {
            case "click" when banner is null:
                Log.ErrorFormat("[CP] Couldn't match banner on click event! Id: {0}", adId);
                break;
            case "click":
                banner.Click();
                break;
            case "hidden":
                Log.InfoFormat("[CP] Banner with id {0} hidden.", adId);
                break;
            case "override" when banner is null:
                Log.WarningFormat("[CP] Couldn't match banner on overriden event! Id: {0}", adId);
                break;
            case "override":
                Log.Warning("[CP] You've shown another banner w/o properly destroying previous banner.");
                // Only marks the old banner. Calling Destroy would send UnloadBanner, which names
                // no id and would hit the banner that has just replaced it.
                banner.DestroyInternal();
                break;
            case "unloaded" when banner is null:
                Log.WarningFormat("[CP] Couldn't match banner on unload event! Id: {0}", adId);
                break;
            case "unloaded":
                Log.InfoFormat("[CP] Remove banner from banners. Id: {0}", adId);
                // Later events with this id find no banner and are only logged.
                controller.banners.Remove(adId);
                break;
            case "shown" when banner is null:
                Log.ErrorFormat("[CP] Couldn't match banner on shown event! Id: {0}", adId);
                break;
            case "shown":
                // If the flag is false, the banner destroys itself, and the "unloaded" event that
                // follows removes it here.
                banner.OnAdExecuted(WebViewAd.ReadFlag(data));
                break;
            default:
                Log.Error($"[CP] Unrecognized ad event {eventId} for banner with id {adId} and data: {data}");
                break;
        }
    }

    /// <summary>Creates the object that receives the events of all banners, if it doesn't exist yet.</summary>
    internal void EnsureListener()
    {
        // One listener serves all banners, since each event carries the banner's id.
        if (callbackHandler is not null)
            return;
        callbackHandler = new AndroidCallbackHandler(HandleAdEvent);
        NativeClasses.Find(Banner.JavaClassName).Call("SetAdEventListener", callbackHandler);
    }
}
