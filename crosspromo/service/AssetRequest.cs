namespace Palvane.CrossPromo;

/// <summary>
/// The download of one file, with all promotions that wait for it. The request is kept until the program ends, so a failed download is not
/// repeated.
/// </summary>
internal sealed class AssetRequest(string remoteUrl, bool isContent)
{
    public readonly string remoteUrl = remoteUrl;
    public readonly bool isContent = isContent;
    public readonly List<AdData> elements = [];
    public string localUrl = "";
    public bool hasFailed;
}
