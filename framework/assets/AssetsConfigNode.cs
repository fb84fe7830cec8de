/*
 * Holds the asset settings of the configuration and repairs them. FillGaps replaces missing
 * objects, lists and texts, drops entries that cannot be used, and then removes resources whose
 * cache path would contain "..".
 */
using Palvane.Config;

namespace Palvane.Assets;

public class AssetsConfigNode : ConfigNode
{
    public const string NodeKey = "CoreAssets";

    /// <summary>Timeout of a download, in milliseconds.</summary>
    public int timeout = 60_000;

    /// <summary>Days that a temporary file is kept after its last use.</summary>
    public int temporaryResourcesRetention = 7;

    public AssetsServerConfig serverConfig = new();
    public List<AssetsResource> resources = [];

    public override string Key => NodeKey;

    protected override void FillGaps()
    {
        serverConfig ??= new AssetsServerConfig();
        serverConfig.url ??= "";
        resources ??= [];
        resources.RemoveAll(static resource => resource?.identifier is null);
        foreach (var resource in resources)
        {
            resource.variants ??= [];
            resource.variants.RemoveAll(static variant => variant is null);
            resource.defaultVariant ??= new AssetsResourceVariant();
            foreach (var variant in resource.GetVariants())
                variant.FillGaps();
        }
        // Runs last because the path check reads the variants' identifiers, which must not be null
        // by then. One bad variant removes its whole resource: "icons" with a variant "../x" gives
        // "icons/../x", which is rejected.
        resources.RemoveAll(static resource => !StaysInCache(resource));
    }

    private static bool StaysInCache(AssetsResource resource)
    {
        if (resource.GetVariants().All(variant => AssetsUtility.IsInsideCache(AssetsUtility.GetVariantPath(resource, variant))))
            return true;
        Log.ErrorFormat("The resource \"{0}\" was skipped: its name leads out of the cache.", resource.identifier);
        return false;
    }
}
