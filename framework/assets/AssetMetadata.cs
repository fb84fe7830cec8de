namespace Palvane.Assets;

/// <summary>Version and type of a cached file, stored in a second file beside it.</summary>
public class AssetMetadata
{
    public uint fileVersion;
    public string? mimeType;
    public string fileExtension = "";
}
