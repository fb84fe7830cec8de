namespace Palvane.CrossPromo;

/// <summary>
/// The download of one address, with everyone who waits for the file. It is kept forever, so a failed download is not repeated.
/// </summary>
internal sealed class AssetRequest(string remoteUrl, bool isContent)
{
    public readonly string remoteUrl = remoteUrl;
    public readonly bool isContent = isContent;
    public readonly List<AdData> elements = [];
    public string localUrl = "";
    public bool hasFailed;
}
