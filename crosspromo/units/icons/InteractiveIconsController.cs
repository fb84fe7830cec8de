/*
 * Takes icons from the queue of a placement and keeps each of them by its identifier until its
 * Destroy calls OnAdUnloaded. Apps that have an icon in this dictionary are skipped, whether the
 * icon is visible or not.
 */
namespace Palvane.CrossPromo;

/// <summary>Provides icons. No two visible icons promote the same app.</summary>
public class InteractiveIconsController : AdUnitControllerBase
{
    private readonly Dictionary<string, InteractiveIcon> icons = [];

    public override AdUnit SupportedAdUnit => AdUnit.InteractiveIcon;

    public override IAd? GetAdForPlacement(string placement)
    {
        if (GetQueue(placement) is not { } queue)
            return null;
        // Marks where the search began. If the queue yields A, B and A again while both have live
        // icons, the second A ends the search with null instead of an endless loop.
        string? first = null;
        while (queue.GetNextReadyQueueElement(requireHostContent: false, requireAssetContent: true) is { } element)
        {
            if (element.internalIdentifier == first)
                return null;
            first ??= element.internalIdentifier;
            var isLive = icons.Values.Any(icon => icon.AdInfo.promotedAppId == element.internalIdentifier);
            AdvanceQueue(placement);
            if (isLive)
                continue;
            var icon = new InteractiveIcon(element.localContentAssetUrl, DisplayedAdInfo.FromAdData(element, placement), this);
            icons.Add(icon.Identifier, icon);
            Log.InfoFormat("[CP] Add icon id to icons. Id: {0} {1}", icon.Identifier, element.localContentAssetUrl);
            return icon;
        }
        return null;
    }

    public void OnAdUnloaded(string id)
    {
        Log.InfoFormat("Icon with id {0} has been unloaded.", id);
        icons.Remove(id);
    }
}
