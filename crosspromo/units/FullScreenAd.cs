namespace Palvane.CrossPromo;

/// <summary>A full-screen promotion on a page that the player closes.</summary>
public abstract class FullScreenAd(AdUnit adUnit, AdData adData, DisplayedAdInfo info, Action<string, string, string> handleAdEvent)
    : WebViewAd(adUnit, adData, info)
{
    public override void Show()
    {
        if (!CanBeUsed())
            return;
        var contents = Json.SerializeToString(new Dictionary<string, string>
        {
            [AssetPathToken] = new UriBuilder(ContentUrl).Uri.AbsoluteUri,
            [CrossPromoConfigNode.VideoPauseJsCallString] = "\n",
        });
        Log.Info($"[CP] Show {AdUnit.ToString().ToLowerInvariant()} with id {Identifier}.\nHost asset {HostPath}\nContents:{contents}");
        try
        {
            var page = NativeClasses.Find("com.zentrik.crosspromotion.WebView" + AdUnit);
            page.Call("Show" + AdUnit, Identifier, HostPath, contents);
            page.Call("SetAdEventListener", new AndroidCallbackHandler(handleAdEvent));
        }
        catch (NativeException error)
        {
            Log.Error(error);
            // Reports the failure in the next frame, because the caller subscribes to the failure event only after this call.
            Core.BehaviourHost!.StartRoutine(FailInNextFrame());
        }

        IEnumerator FailInNextFrame()
        {
            yield return null;
            RaiseShowFailed();
        }
    }

    public override void Hide() => HideWithResult(false);

    public override void Destroy() => IsDestroyed = true;

    /// <param name="grantReward">Whether the player has earned the promotion's reward.</param>
    public void HideWithResult(bool grantReward)
    {
        Core.BehaviourHost!.StartRoutine(HideInNextFrame());

        IEnumerator HideInNextFrame()
        {
            yield return null;
            OnHidden(grantReward);
        }
    }

    protected abstract void OnHidden(bool grantReward);
}
