/*
 * Phases of an asset request; the service cancels only requests in Downloading.
 */
namespace Palvane.Assets;

public enum AssetRequestState
{
    Idle = 0,
    Downloading = 1,
    Loading = 2,
}
