namespace Palvane.Assets;

/// <summary>A file of the cache: its name without extension, its path and what is known about it.</summary>
public sealed record CachedFile(string BasePath, AssetMetadata Metadata)
{
    public string Path => BasePath + Metadata.fileExtension;
}
