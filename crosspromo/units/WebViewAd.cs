namespace Palvane.CrossPromo;

/// <summary>
/// A promotion on a web page that is not part of the game's own interface. The downloaded page contains the promotion's picture or video.
/// </summary>
public abstract class WebViewAd(AdUnit adUnit, AdData adData, DisplayedAdInfo info) : ServedAd(adUnit, info)
{
    /// <summary>Placeholder in the web page for the path of the promotion's picture or video.</summary>
    internal const string AssetPathToken = "$asset_path_0$";

    protected string HostPath { get; } = adData.localHostAssetUrl;

    protected string ContentUrl { get; } = "file://" + adData.localContentAssetUrl;

    public bool IsDestroyed { get; protected set; }

    /// <summary>Called when the page was shown or could not be shown.</summary>
    public virtual void OnAdExecuted(bool success)
    {
        if (success)
        {
            Impress();
            RaiseShown();
        }
        else
        {
            // Marks this promotion as broken, so that another one is offered next time. Otherwise, this one might fail forever.
            adData.isBroken = true;
            RaiseShowFailed();
        }
    }

    /// <summary>Reads a true or false value, which pages send as a word.</summary>
    internal static bool ReadFlag(string data) => bool.TryParse(data, out var flag) && flag;

    protected bool CanBeUsed()
    {
        if (IsDestroyed)
            Exceptions.Throw(
                new InvalidOperationException("This ad is disposed and should no longer be used. Request new ad through the service.")
            );
        return !IsDestroyed;
    }
}
