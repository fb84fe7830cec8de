using Palvane.Config;

namespace Palvane.Assets;

public class AssetsConfigNode : ConfigNode
{
    public const string NodeKey = "CoreAssets";

    /// <summary>Milliseconds.</summary>
    public int timeout = 60_000;

    /// <summary>Days that a temporary file stays after its last use.</summary>
    public int temporaryResourcesRetention = 7;

    public AssetsServerConfig serverConfig = new();
    public List<AssetsResource> resources = [];

    public override string Key => NodeKey;

    // A patch sets to none what an earlier one had added.
    protected override void OnContentExternallyUpdated()
    {
        serverConfig ??= new AssetsServerConfig();
        serverConfig.url ??= "";
        resources ??= [];
        resources.RemoveAll(static resource => resource is null);
        foreach (var resource in resources)
        {
            resource.variants ??= [];
            resource.variants.RemoveAll(static variant => variant is null);
            resource.defaultVariant ??= new AssetsResourceVariant();
            foreach (var variant in resource.GetVariants())
                variant.FillGaps();
        }
    }
}
