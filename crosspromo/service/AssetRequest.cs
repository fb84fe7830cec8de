namespace Palvane.CrossPromo;

/// <summary>The download of one address, with all who wait for the file. It is never forgotten: what failed is not tried again.</summary>
internal sealed class AssetRequest(string remoteUrl, bool isContent)
{
    public readonly string remoteUrl = remoteUrl;
    public readonly bool isContent = isContent;
    public readonly List<AdData> elements = [];
    public string localUrl = "";
    public bool hasFailed;
}
