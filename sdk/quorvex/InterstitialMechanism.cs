/*
 * Decides for each request whether the ad provider or a promotion fills it, and reports both
 * through the same events. A promotion whose turn it is goes first, then the provider's ad, then a
 * promotion as a substitute. Promotions that end are destroyed at the end of the frame, before
 * listeners hear of it, and a banner hidden for one is shown again.
 */
using Palvane.CrossPromo;

namespace Zentrik.HyperCasual;

/// <summary>Shows an interstitial of the ad provider or one for the publisher's other games.</summary>
public sealed class InterstitialMechanism() : FullScreenMechanism(AdUnit.Interstitial, new TurnRules("Interstitial", startTime: 1))
{
    private string lastPlacement = "";
    private bool showBannerAgain;

    public event Action? InterstitialCloseEvent;

    public event Action<string>? InterstitialDisplayEvent;

    public event Action? InterstitialClickEvent;

    /// <summary>Raised when no interstitial could be shown, or the visible one failed.</summary>
    public event Action? InterstitialFailEvent;

    public void StartCachingInterstitial() => Provider?.StartCachingInterstitial();

    public bool IsInterstitialReady(string placement)
    {
        if (Provider?.IsInterstitialReady(placement) == true)
            return true;
        // Runs before the conditions below, so that a missing promotion is loaded even if they
        // turn out false.
        var isLoaded = IsCpInterstitialReady();
        return Rules.MayComeFirst && Rules.CountsAsReady && isLoaded;
    }

    /// <summary>Whether a promotion for another game is ready. Loads one if there is none.</summary>
    public bool IsCpInterstitialReady() => IsPromotionReady();

    public bool IsCpInterstitialAllowed() => Rules.IsAllowed;

    public void ShowInterstitial(string placement)
    {
        // Kept because the promotion's own event carries no placement.
        lastPlacement = placement;
        // If no promotion can be shown on its turn, the request falls through to the provider.
        if (Rules.HasTurn && ShowPromotion(onTurn: true))
            return;
        if (Provider?.IsInterstitialReady(placement) == true)
        {
            Rules.AdShown();
            Provider.ShowAdWithLocation(placement);
        }
        else if (!Rules.IsOn || !ShowPromotion(onTurn: false))
        {
            // Waits for the end of the frame, so the caller is not called back from within its own
            // request.
            StartRoutine(AfterFrame(Fail));
        }
    }

    /// <summary>
    /// Runs for the first provider only, so handlers are not attached twice.
    /// </summary>
    private protected override void Listen(IAdsProvider provider)
    {
        provider.EndOfAdEvent += Close;
        provider.InterstitialClickedEvent += Click;
        provider.InterstitialDisplayEvent += placement => InterstitialDisplayEvent?.Invoke(placement);
        provider.AdFailEvent += Fail;
    }

    private protected override void PromotionClicked() => Click();

    private protected override void PromotionShown()
    {
        if (BannerMechanism.BannerOnScreen)
        {
            Quorvex.HideBanner();
            // Records that the banner was hidden here, so ReturnBanner does not show one that was
            // not on the screen before.
            showBannerAgain = true;
        }
        InterstitialDisplayEvent?.Invoke(lastPlacement);
    }

    private protected override void PromotionHidden() => StartRoutine(AfterFrame(() =>
    {
        // Must come before Close: a listener that asks for the next interstitial then gets a new
        // promotion, not the used one.
        DestroyPromotion();
        Close();
    }));

    private protected override void PromotionFailed() => StartRoutine(AfterFrame(() =>
    {
        DestroyPromotion();
        ReturnBanner();
        Fail();
    }));

    private void Click() => InterstitialClickEvent?.Invoke();

    private void Fail() => InterstitialFailEvent?.Invoke();

    private void Close()
    {
        ReturnBanner();
        InterstitialCloseEvent?.Invoke();
    }

    private void ReturnBanner()
    {
        if (!showBannerAgain)
            return;
        // Cleared first, so a further close does not request the banner again.
        showBannerAgain = false;
        Quorvex.ShowBanner();
    }
}
