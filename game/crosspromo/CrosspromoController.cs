/*
 * Plays a square ad into a render texture that rawImage displays. The base class chooses the
 * moment and calls ShowAdInternal, which stores the ad in currentAd and starts it. The window
 * opens only when the ad raises Shown. Forget ends the use of an ad, whether the ad ended by
 * itself, the panel was hidden or the component was destroyed.
 */
using Palvane.CrossPromo;

namespace Game;

/// <summary>A small window with videos of the publisher's other games.</summary>
public sealed class CrosspromoController : CrossPromoWidget
{
    private const string DISABLE_PARAMETER = "_GAME_DISABLE_XPIG_CROSSPROMO";
    private const int Resolution = 512;

    public Board[] boardsWithCrosspromoVideo = [];
    public RawImage? rawImage;

    [RunState] private RenderTexture? renderTexture;
    private EmbeddedSquare? currentAd;

    protected override AdUnit AdUnit => AdUnit.EmbeddedSquare;

    protected override Board[] Boards => boardsWithCrosspromoVideo;

    protected override bool IsAllowedRemotely => RemoteValue.GetParameter(DISABLE_PARAMETER, "", toUpper: true) != "TRUE";

    protected override bool IsBusy => currentAd is not null;

    public override void Hide()
    {
        // Forget comes first, so that currentAd is already null if the ad calls
        // HideElementDisplayingAdHandler while it is being hidden.
        Forget()?.Hide();
        base.Hide();
    }

    public void ClickedOnXpig()
    {
        if (currentAd is null)
            return;
        SfxManager.PlayClick();
        currentAd.Click();
    }

    protected override void OnCreated()
    {
        renderTexture = new RenderTexture(Resolution, Resolution, 0);
        rawImage.OrNone()?.Texture = renderTexture;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Forget()?.Hide();
        if (renderTexture != null)
            Destroy(renderTexture);
    }

    protected override void ShowAdInternal(CrossPromoService service)
    {
        // If the result is null or another kind of ad, currentAd stays null. IsBusy is then false,
        // and a later board can try again.
        currentAd = service.GetAd(AdUnit) as EmbeddedSquare;
        if (currentAd is null)
            return;
        currentAd.Shown += CurrentAdShown;
        currentAd.Show(renderTexture, Object, HideElementDisplayingAdHandler);
    }

    /// <summary>Opens the window when the first picture is ready.</summary>
    private void CurrentAdShown()
    {
        currentAd!.Shown -= CurrentAdShown;
        contentAnim.OrNone()?.Show();
    }

    private void HideElementDisplayingAdHandler(EmbeddedSquare square)
    {
        // Only react if the videos have ended by themselves. If `Hide` has ended them, it also closes the window.
        if (square == currentAd)
        {
            // Clears currentAd so that Hide closes the window without hiding the ended ad again.
            Forget();
            Hide();
        }
    }

    private EmbeddedSquare? Forget()
    {
        var ad = currentAd;
        currentAd = null;
        // Without this, a late Shown event would open the window for an ad that is no longer
        // current.
        ad?.Shown -= CurrentAdShown;
        return ad;
    }
}
