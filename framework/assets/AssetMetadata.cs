namespace Palvane.Assets;

/// <summary>The data stored beside each cached file.</summary>
public class AssetMetadata
{
    public uint fileVersion;
    public string? mimeType;
    public string fileExtension = "";
}
