namespace Palvane.CrossPromo;

/// <summary>A promotion that a page outside the game shows: a downloaded host page with the creative in its place.</summary>
public abstract class WebViewAd(AdUnit adUnit, AdData adData, DisplayedAdInfo info) : ServedAd(adUnit, info)
{
    /// <summary>In the host page it stands for the creative.</summary>
    internal const string AssetPathToken = "$asset_path_0$";

    protected string HostPath { get; } = adData.localHostAssetUrl;

    protected string ContentUrl { get; } = "file://" + adData.localContentAssetUrl;

    public bool IsDestroyed { get; protected set; }

    /// <summary>The page was shown, or could not be.</summary>
    public virtual void OnAdExecuted(bool success)
    {
        if (success)
        {
            Impress();
            RaiseShown();
        }
        else
        {
            // Another one is offered next, or this one might fail for ever.
            adData.isBroken = true;
            RaiseShowFailed();
        }
    }

    /// <summary>Pages write truth values as words.</summary>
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
