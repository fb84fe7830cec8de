/*
 * Adds an availability check and logging around the inherited lookup, and accepts a second name
 * for the hidden event.
 */
namespace Palvane.CrossPromo;

public class RewardedController : FullScreenAdController<Rewarded>
{
    public override AdUnit SupportedAdUnit => AdUnit.Rewarded;

    public override IAd? GetAdForPlacement(string placement)
    {
        if (!IsAvailable)
            return null;
        Log.Info("Rewarded placement " + placement);
        // The queue is looked up here for logging; the base method fetches it again to choose the
        // element.
        if (GetQueue(placement) is not { } queue)
        {
            Log.InfoFormat("[CP] No waterfall queue for {0}", placement);
            return null;
        }
        Log.InfoFormat("[CP] queue size for {0} is {1}", placement, queue.Count);
        var ad = base.GetAdForPlacement(placement);
        if (ad is null)
            Log.InfoFormat("[CP] GetNextReadyQueueElement returned null, placement = {0}", placement);
        return ad;
    }

    protected override Rewarded Create(AdData element, DisplayedAdInfo info) => new(element, info);

    /// <summary>
    /// Either name makes the base class hide the ad with the reward flag.
    /// </summary>
    protected override bool IsHiddenEvent(string eventId) => eventId == "OnAdHidden" || base.IsHiddenEvent(eventId);
}
