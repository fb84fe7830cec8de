namespace Palvane.Assets;

public class AssetsServerConfig
{
    /// <summary>Base address.</summary>
    public string url = "";
}
