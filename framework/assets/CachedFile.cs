namespace Palvane.Assets;

/// <summary>A cached file: its path with and without the extension, and its stored version and type.</summary>
public sealed record CachedFile(string BasePath, AssetMetadata Metadata)
{
    public string Path => BasePath + Metadata.fileExtension;
}
