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
}
