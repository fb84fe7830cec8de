namespace Zentrik.HyperCasual;

/// <summary>A source of ads from other companies.</summary>
public interface IAdsProvider
{
    /// <summary>Raised when the visible interstitial has failed.</summary>
    event Action? AdFailEvent;

    event Action? EndOfAdEvent;

    event Action? InterstitialCachedSuccessfulEvent;

    event Action? InterstitialCachedFailEvent;

    event Action<string>? InterstitialDisplayEvent;

    event Action? InterstitialClickedEvent;

    event Action? GetInterstitialRequestEvent;

    event Action? VideoCachedSuccessfulEvent;

    event Action? VideoCachedFailEvent;

    event Action<string>? VideoDisplayEvent;

    /// <summary>Raised when a video was closed and the reward was earned.</summary>
    event Action? VideoSuccessEvent;

    event Action<string>? VideoFailEvent;

    /// <summary>Raised when a video was closed before the reward was earned.</summary>
    event Action? VideoCanceledEvent;

    event Action? VideoClickEvent;

    event Action? GetVideoRequestEvent;

    event Action? BannerShowEvent;

    event Action? BannerHideEvent;

    event Action? BannerIsNotShownEvent;

    event Action<string>? ClickOnBannerEvent;

    void Initialize(bool autoInterstitialCaching);

    /// <summary>Sets whether the player has consented. Takes effect when <see cref="Initialize"/> is called.</summary>
    void SetConsent(bool consent);

    void StartCachingInterstitial();

    bool IsInterstitialReady(string placement);

    void ShowAdWithLocation(string placement);

    bool IsVideoAvailable(string placement);

    bool IsVideoShowed();

    void ShowVideo(string placement);

    void ShowBanner();

    void HideBanner();
}
