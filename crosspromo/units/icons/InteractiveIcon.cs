/*
 * Show starts to load the picture through an IconDisplay, which reports back in a later frame.
 * Only then does the icon count as visible and raise its shown event, or its failure event if the
 * picture could not be loaded. Hide changes the state but keeps the picture, while Destroy
 * releases it and tells the controller, which can then offer the same app again.
 */
namespace Palvane.CrossPromo;

/// <summary>A small picture that promotes another game, among the game's own controls.</summary>
public class InteractiveIcon(string asset, DisplayedAdInfo info, InteractiveIconsController controller)
    : ServedAd(AdUnit.InteractiveIcon, info)
{
    public IconDisplay? IconDisplay { get; private set; }

    public bool IsVisible { get; private set; }

    public bool IsUnloaded { get; private set; }

    public bool IsReady => IconDisplay is { IsReady: true };

    public Texture? Tex
    {
        get
        {
            if (IconDisplay is null)
                Log.Warning("Texture is not available before Show.");
            return IconDisplay?.Tex;
        }
    }

    /// <summary>False, because the queue of promotions already moved on when the icon was provided.</summary>
    protected override bool AdvancesQueue => false;

    public override void Show() => IconDisplay = new IconDisplay(Core.BehaviourHost!, Identifier, asset, OnIconDisplayed);

    public override void Click()
    {
        Log.InfoFormat("CP Interactive icon {0} has been clicked.", Identifier);
        base.Click();
    }

    public override void Hide()
    {
        if (!IsVisible)
            return;
        IsVisible = false;
        RaiseHidden();
    }

    public override void Destroy()
    {
        IsVisible = false;
        IsUnloaded = true;
        // If the picture is still loading, this also keeps OnIconDisplayed from being called, so a
        // destroyed icon does not become visible later.
        IconDisplay?.Unload();
        controller.OnAdUnloaded(Identifier);
    }

    private void OnIconDisplayed(bool success)
    {
        IsVisible = success;
        if (success)
        {
            Impress();
            RaiseShown();
        }
        else
        {
            RaiseShowFailed();
        }
    }
}
