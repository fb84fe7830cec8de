/*
 * Turns ready queue elements into ads and routes page events back to them by identifier.
 * GetAdForPlacement registers a new ad in activeAds; the static HandleAdEvent, which the ads hand
 * to their pages, finds it there and passes it to Handle. Initialize must run before events
 * arrive, because HandleAdEvent reaches the instance through a static field. Subclasses supply
 * Create and may accept further hidden events.
 */
namespace Palvane.CrossPromo;

/// <summary>Provides full-screen promotions and forwards the events of their pages to them.</summary>
public abstract class FullScreenAdController<TAd> : AdUnitControllerBase where TAd : FullScreenAd
{
    /// <summary>
    /// A static field of a generic class exists once per TAd, so the interstitial and rewarded
    /// controllers don't overwrite each other.
    /// </summary>
    private static FullScreenAdController<TAd>? controller;

    private static readonly string Kind = typeof(TAd).Name;
    private static readonly string KindInText = Kind.ToLowerInvariant();

    private readonly Dictionary<string, TAd> activeAds = [];

    public override void Initialize() => controller = this;

    public override void Deinitialize() => controller = null;

    public override IAd? GetAdForPlacement(string placement)
    {
        if (GetQueue(placement)?.GetNextReadyQueueElement(requireHostContent: true, requireAssetContent: true) is not { } element)
            return null;
        var ad = Create(element, DisplayedAdInfo.FromAdData(element, placement));
        activeAds.Add(ad.Identifier, ad);
        return ad;
    }

    public static void HandleAdEvent(string adId, string eventId, string data)
    {
        if (controller is null)
        {
            Log.Error($"[CP] {Kind} event received, but the controller is not set!");
            return;
        }
        var happened = eventId switch
        {
            "click" => "a 'clicked'",
            "shown" => "an 'executed'",
            _ when controller.IsHiddenEvent(eventId) => "a 'hidden'",
            _ => null,
        };
        if (happened is null)
            Log.Error($"[CP] Unrecognized ad event {eventId} for {KindInText} with id {adId} and data: {data}");
        else if (!controller.activeAds.TryGetValue(adId, out var ad))
            Log.Warning($"Received {happened} event for {KindInText} which is no longer available.");
        else
            controller.Handle(ad, eventId, WebViewAd.ReadFlag(data));
    }

    protected abstract TAd Create(AdData element, DisplayedAdInfo info);

    protected virtual bool IsHiddenEvent(string eventId) => eventId == "hidden";

    private void Handle(TAd ad, string eventId, bool flag)
    {
        switch (eventId)
        {
            case "click":
                ad.Click();
                break;
            case "shown":
                ad.OnAdExecuted(flag);
                break;
            // Reached just by events that IsHiddenEvent accepts, since HandleAdEvent drops unknown
            // ones. The flag here tells whether the reward was earned. HideWithResult acts in the
            // next frame, when the ad has already left activeAds.
            default:
                ad.HideWithResult(flag);
                activeAds.Remove(ad.Identifier);
                break;
        }
    }
}
