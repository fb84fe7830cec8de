namespace Palvane.Assets;

public class AssetsServerConfig
{
    /// <summary>Base address of all files.</summary>
    public string url = "";
}
