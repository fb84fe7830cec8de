/*
 * Shows, hides and unloads one banner through named calls to a native class. The outcome of Show
 * arrives later, when BannerController receives the "shown" event and calls OnAdExecuted. Destroy
 * only marks the banner and asks for unloading; the controller forgets it on the "unloaded" event.
 */
namespace Palvane.CrossPromo;

/// <summary>A narrow promotion for another game, shown at the edge of the screen. It can be hidden and shown again.</summary>
public class Banner(AdData adData, DisplayedAdInfo info, BannerController controller) : WebViewAd(AdUnit.Banner, adData, info)
{
    public const string JavaClassName = "com.zentrik.crosspromotion.WebViewBanner";

    public override void Show()
    {
        if (!CanBeUsed())
            return;
        var contents = Json.SerializeToString(new Dictionary<string, string> { [AssetPathToken] = ContentUrl });
        Log.Info($"[CP] Show banner with id {Identifier}.\nHost asset {HostPath}\nContents:{contents}");
        // Must come before ShowBanner, or there would be no listener for the events it causes.
        controller.EnsureListener();
        NativeClasses.Find(JavaClassName).Call("ShowBanner", Identifier, HostPath, contents);
    }

    public override void Click()
    {
        Log.Info("CP Banner has been clicked.");
        base.Click();
    }

    public override void Hide()
    {
        Log.Info("[CP] Hide banner");
        NativeClasses.Find(JavaClassName).Call("HideBanner");
        // Raised here because BannerController only logs the "hidden" event.
        RaiseHidden();
    }

    public override void Destroy()
    {
        IsDestroyed = true;
        NativeClasses.Find(JavaClassName).Call("UnloadBanner");
    }

    public override void OnAdExecuted(bool success)
    {
        base.OnAdExecuted(success);
        if (!success)
            Destroy();
    }

    /// <summary>Called when another banner replaces this one.</summary>
    internal void DestroyInternal() => IsDestroyed = true;
}
