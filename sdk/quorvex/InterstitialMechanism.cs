using Palvane;
using Palvane.CrossPromo;
using Palvane.Firebase;

namespace Zentrik.HyperCasual;

/// <summary>Shows an interstitial of the provider or one for the publisher's other games.</summary>
public sealed class InterstitialMechanism : Component
{
    private readonly TurnRules rules = new("Interstitial", startTime: 1);
    private IAdsProvider? adsProvider;
    private IAd? cpInterstitial;
    private string lastPlacement = "";
    private bool showBannerAgain;

    public event Action? InterstitialCloseEvent;

    public event Action<string>? InterstitialDisplayEvent;

    public event Action? InterstitialClickEvent;

    /// <summary>Nothing could be shown, or what was shown failed.</summary>
    public event Action? InterstitialFailEvent;

    /// <summary>Taken once.</summary>
    public IAdsProvider AdsProvider
    {
        set
        {
            if (adsProvider is not null)
                return;
            adsProvider = value;
            rules.MediationStarted();
            value.EndOfAdEvent += Close;
            value.InterstitialClickedEvent += Click;
            value.InterstitialDisplayEvent += placement => InterstitialDisplayEvent?.Invoke(placement);
            value.AdFailEvent += Fail;
        }
    }

    public void Initialize()
    {
        if (Core.GetService<IFirebaseRemoteConfigService>() is { } service)
        {
            if (service.IsRemoteConfigLoaded)
                GetConfiguration(service.RemoteConfig);
            service.RemoteConfigLoadingSucceeded += GetConfiguration;
        }
        Core.WillDeinitialize += DeinitializeCrossPromo;
    }

    protected override void OnDestroyed()
    {
        Core.WillDeinitialize -= DeinitializeCrossPromo;
        if (Core.GetService<IFirebaseRemoteConfigService>() is { } service)
            service.RemoteConfigLoadingSucceeded -= GetConfiguration;
    }

    public void GetConfiguration(IReadOnlyDictionary<string, string> values)
    {
        rules.Read();
        IsCpInterstitialReady();
    }

    public void StartCachingInterstitial() => adsProvider?.StartCachingInterstitial();

    public bool IsInterstitialReady(string placement)
    {
        if (adsProvider?.IsInterstitialReady(placement) == true)
            return true;
        var isLoaded = IsCpInterstitialReady();
        return rules.MayComeFirst && rules.CountsAsReady && isLoaded;
    }

    /// <summary>Loads one when none is held.</summary>
    public bool IsCpInterstitialReady()
    {
        if (cpInterstitial is null)
            LoadCpInterstitial();
        return cpInterstitial is not null;
    }

    public bool IsCpInterstitialAllowed() => rules.IsAllowed;

    public void ShowInterstitial(string placement)
    {
        lastPlacement = placement;
        if (rules.HasTurn && ShowPromotion(onTurn: true))
            return;
        if (adsProvider?.IsInterstitialReady(placement) == true)
        {
            rules.AdShown();
            adsProvider.ShowAdWithLocation(placement);
        }
        else if (!rules.IsOn || !ShowPromotion(onTurn: false))
        {
            StartRoutine(AfterFrame(Fail));
        }
    }

    public void DeinitializeCrossPromo() => DestroyCpInterstitial();

    private bool ShowPromotion(bool onTurn)
    {
        if (!IsCpInterstitialReady() || !rules.IsAllowed)
            return false;
        rules.PromotionShown(onTurn);
        cpInterstitial!.Show();
        return true;
    }

    private void LoadCpInterstitial()
    {
        if (!rules.IsOn || Core.GetService<CrossPromoService>()?.GetAd(AdUnit.Interstitial) is not { } ad)
            return;
        cpInterstitial = ad;
        ad.Clicked += Click;
        ad.Shown += CpInterstitialShown;
        ad.Hidden += CpInterstitialHidden;
        ad.ShowFailed += CpInterstitialFailed;
    }

    private void DestroyCpInterstitial()
    {
        if (cpInterstitial is not { } ad)
            return;
        ad.Clicked -= Click;
        ad.Shown -= CpInterstitialShown;
        ad.Hidden -= CpInterstitialHidden;
        ad.ShowFailed -= CpInterstitialFailed;
        ad.Destroy();
        cpInterstitial = null;
    }

    private void CpInterstitialShown()
    {
        if (BannerMechanism.BannerOnScreen)
        {
            Quorvex.HideBanner();
            showBannerAgain = true;
        }
        InterstitialDisplayEvent?.Invoke(lastPlacement);
    }

    private void CpInterstitialHidden() => StartRoutine(AfterFrame(() =>
    {
        DestroyCpInterstitial();
        Close();
    }));

    private void CpInterstitialFailed() => StartRoutine(AfterFrame(() =>
    {
        DestroyCpInterstitial();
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
        showBannerAgain = false;
        Quorvex.ShowBanner();
    }

    private static IEnumerator AfterFrame(Action action)
    {
        yield return Wait.EndOfFrame;
        action();
    }
}
