/*
 * Adds the loaded bundle and events typed for bundles to a request.
 */
namespace Palvane.Assets;

public interface IBundleRequest : IAssetRequest
{
    event Action<IBundleRequest>? Finished;

    event Action<IBundleRequest>? ProgressUpdated;

    AssetBundle? Bundle { get; }
}
