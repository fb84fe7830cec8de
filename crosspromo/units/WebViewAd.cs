namespace Palvane.CrossPromo;

/// <summary>A promotion on a page outside the game: a downloaded host page that contains the creative.</summary>
public abstract class WebViewAd(AdUnit adUnit, AdData adData, DisplayedAdInfo info) : ServedAd(adUnit, info)
{
    /// <summary>Placeholder for the creative in the host page.</summary>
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
            // Offers another promotion next time. Otherwise this one might fail forever.
            adData.isBroken = true;
            RaiseShowFailed();
        }
    }

    /// <summary>Pages write booleans as words.</summary>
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
