namespace Palvane.Assets;

/// <summary>One version of a resource, for example for a screen density or a language.</summary>
public class AssetsResourceVariant
{
    public string identifier = "";

    /// <summary>If an asset bundle with this name is already in memory, it is used instead of loading the variant.</summary>
    public string resourceName = "";

    /// <summary>Minimum version of a usable local copy. Older copies are downloaded again.</summary>
    public uint requiredVersion = 1;

    public string serverRelativePath = "";
    public AssetsServerConfig customServerConfig = new();

    /// <summary>Path of the copy inside the application's package. Empty if there is none.</summary>
    public string streamingAssetsPath = "";

    public uint versionInStreamingAssets = 1;

    /// <summary>The request that is currently downloading this variant.</summary>
    public AssetRequest? DownloadRequest { get; internal set; }

    internal void FillGaps()
    {
        identifier ??= "";
        resourceName ??= "";
        serverRelativePath ??= "";
        streamingAssetsPath ??= "";
        customServerConfig ??= new AssetsServerConfig();
        customServerConfig.url ??= "";
    }
}
