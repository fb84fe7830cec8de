using Palvane.Config;

namespace Palvane.Initialization;

public class PluginsRemoteHandlerConfig : ConfigNode
{
    public const string NodeKey = "PluginsRemoteHandlerConfig";

    /// <summary>Key of the remote value that contains the patch.</summary>
    public string? coreDiffKey = "CORE_CONFIG_DIFF";

    public override string Key => NodeKey;
}
