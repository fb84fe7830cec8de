namespace Palvane.Assets;

/// <summary>What the file beside each cached file tells about it.</summary>
public class AssetMetadata
{
    public uint fileVersion;
    public string? mimeType;
    public string fileExtension = "";
}
