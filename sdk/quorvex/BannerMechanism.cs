using Palvane;
using Palvane.CrossPromo;
using Zentrik.HyperCasual;

/// <summary>
/// Keeps one banner on the screen while the game requests it: either from the ad provider or one for the publisher's other games.
/// Full-screen ads hide it temporarily.
/// </summary>
public sealed class BannerMechanism : Component
{
    private const float StandardRefreshTime = 20;

    private static BannerMechanism? instance;

    private IAdsProvider? adsProvider;
    private IAd? currentlyDisplayedCrossPromoBanner;
    private bool bannerOnScreen;
    private bool bannerShouldBeShowed;
    private bool xpigOnScreen;
    private bool interstitialOnScreen;
    private bool bannerQueued;
    private bool timerRunning;
    private int count;
    private int interval;
    private double timer;
    private float refreshTimer;
    private double xpigBannerTime;

    /// <summary>Raised when a banner for another game becomes visible.</summary>
    public event Action? BannerShown;

    public static BannerMechanism? Instance => instance.OrNone();

    public static bool BannerOnScreen => Instance is { bannerOnScreen: true };

    public IAdsProvider? AdsProvider
    {
        get => adsProvider;
        set
        {
            adsProvider?.BannerShowEvent -= CatchBanner;
            adsProvider = value;
            value?.BannerShowEvent += CatchBanner;
        }
    }

    protected override void OnCreated()
    {
        instance = this;
        Quorvex.InterstitialCloseEvent += AfterFullscreenAd;
        Quorvex.InterstitialFailEvent += AfterFullscreenAd;
        Quorvex.VideoCancelEvent += AfterFullscreenAd;
        Quorvex.VideoFailEvent += AfterFullscreenAd;
        Quorvex.VideoSuccessEvent += AfterFullscreenAd;
    }

    protected override void OnDestroyed()
    {
        Quorvex.InterstitialCloseEvent -= AfterFullscreenAd;
        Quorvex.InterstitialFailEvent -= AfterFullscreenAd;
        Quorvex.VideoCancelEvent -= AfterFullscreenAd;
        Quorvex.VideoFailEvent -= AfterFullscreenAd;
        Quorvex.VideoSuccessEvent -= AfterFullscreenAd;
    }

    protected override void FrameStep()
    {
        if (timerRunning && Time.RealNow - timer > refreshTimer)
            ReloadBanners();
    }

    public void ShowBanner()
    {
        if (!Quorvex.InitializationComplete || bannerOnScreen)
            return;
        if (interstitialOnScreen)
        {
            // Remembers that the game wants a banner. When a full-screen ad closes, the game may request a banner before this component
            // knows that the ad is gone.
            bannerShouldBeShowed = true;
            return;
        }
        HideBanner(userAction: true);
        bannerShouldBeShowed = true;
        ReadRefreshTime();
        ReadInterval();
        timerRunning = true;
        timer = Time.RealNow;
        if (interval >= 1 && count % interval == 0)
        {
            ShowCrossPromoBanner();
        }
        else if (adsProvider is not null)
        {
            adsProvider.ShowBanner();
            bannerOnScreen = true;
            count++;
        }
        else if (!bannerQueued)
        {
            bannerQueued = true;
            StartRoutine(ShowWhenThereIsAProvider());
        }
    }

    /// <param name="userAction">Whether the game no longer wants a banner. Otherwise, the banner comes back later.</param>
    public void HideBanner(bool userAction)
    {
        if (xpigOnScreen)
            xpigBannerTime += Time.RealNow - timer;
        if (userAction)
            bannerShouldBeShowed = false;
        bannerOnScreen = xpigOnScreen = timerRunning = false;
        if (currentlyDisplayedCrossPromoBanner is { } banner)
        {
            banner.Shown -= OnBannerShown;
            if (xpigBannerTime > refreshTimer)
            {
                banner.Destroy();
                currentlyDisplayedCrossPromoBanner = null;
            }
            else
            {
                banner.Hide();
            }
        }
        if (xpigBannerTime > refreshTimer)
            xpigBannerTime = 0;
        adsProvider?.HideBanner();
    }

    public void FullscreenAdShowed()
    {
        interstitialOnScreen = true;
        Cover();
    }

    public void AfterFullscreenAd()
    {
        interstitialOnScreen = false;
        Return();
    }

    public void MoreGamesShowed() => Cover();

    public void AfterMoreGames() => Return();

    /// <summary>Called when the ad provider's banner arrives late. Hides it if another banner is already visible.</summary>
    public void CatchBanner()
    {
        if (xpigOnScreen)
            adsProvider?.HideBanner();
    }

    /// <summary>
    /// Replaces the visible banner by another one. Does nothing if there are no banners for other games, because the ad provider then
    /// changes its banner itself.
    /// </summary>
    public void ReloadBanners()
    {
        if (interval == 0)
            return;
        HideBanner(userAction: false);
        ShowBanner();
    }

    private void Cover()
    {
        if (bannerOnScreen)
            HideBanner(userAction: false);
    }

    private void Return()
    {
        if (bannerShouldBeShowed && !bannerOnScreen)
            ShowBanner();
    }

    private void OnBannerShown() => BannerShown?.Invoke();

    private void ShowCrossPromoBanner()
    {
        xpigOnScreen = true;
        currentlyDisplayedCrossPromoBanner ??= Core.GetService<CrossPromoService>()?.GetAd(AdUnit.Banner);
        if (currentlyDisplayedCrossPromoBanner is { } banner)
        {
            banner.Shown += OnBannerShown;
            banner.Show();
        }
        adsProvider?.HideBanner();
        bannerOnScreen = true;
        count++;
    }

    private IEnumerator ShowWhenThereIsAProvider()
    {
        while (adsProvider is null)
            yield return Wait.RealSeconds(1);
        bannerQueued = false;
        // Shows the banner, unless it is no longer wanted or a full-screen ad covers it now.
        if (bannerShouldBeShowed && !interstitialOnScreen)
            adsProvider.ShowBanner();
    }

    private void ReadRefreshTime()
    {
        var text = Quorvex.GetParameter("BannerRefreshTime");
        if (text.Length == 0)
            refreshTimer = StandardRefreshTime;
        else if (Parameters.TryParse(text, out float seconds))
            refreshTimer = seconds;
        else
            EngineLog.Warning("xpig banner time refresh parse error: " + text);
        if (refreshTimer == 0)
            refreshTimer = StandardRefreshTime;
    }

    private void ReadInterval()
    {
        var text = Quorvex.GetParameter("XpigBannerInterval");
        if (!Parameters.TryParse(text, out interval) && text.Length > 0)
            EngineLog.Warning("zub banner config parse error: " + text);
    }
}
