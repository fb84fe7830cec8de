namespace Palvane.Assets;

public class AssetsServerConfig
{
    /// <summary>Base address of all files on this server.</summary>
    public string url = "";
}
