/*
 * Wraps the next ready element in a square; no host page is required, because the video plays into
 * the game's own texture.
 */
namespace Palvane.CrossPromo;

public class EmbeddedSquareController : AdUnitControllerBase
{
    public override AdUnit SupportedAdUnit => AdUnit.EmbeddedSquare;

    public override IAd? GetAdForPlacement(string placement) =>
        GetQueue(placement)?.GetNextReadyQueueElement(requireHostContent: false, requireAssetContent: true) is { } element
            ? new EmbeddedSquare(element, DisplayedAdInfo.FromAdData(element, placement))
            : null;
}
