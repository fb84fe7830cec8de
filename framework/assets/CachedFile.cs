namespace Palvane.Assets;

/// <summary>A cached file: its name without extension, its path and its stored data.</summary>
public sealed record CachedFile(string BasePath, AssetMetadata Metadata)
{
    public string Path => BasePath + Metadata.fileExtension;
}
