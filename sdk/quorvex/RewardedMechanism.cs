using Palvane;
using Palvane.CrossPromo;
using Palvane.Firebase;

namespace Zentrik.HyperCasual;

/// <summary>Shows a rewarded video of the provider or one for the publisher's other games, and tells how it went.</summary>
public class RewardedMechanism : Component
{
    private readonly TurnRules rules = new("Rewarded", startTime: -1);
    private IAdsProvider? adsProvider;
    private Rewarded? cpRewarded;
    private string lastPlacement = "";

    public event Action? VideoCachedSuccessfulEvent;

    public event Action<string>? VideoDisplayEvent;

    public event Action? VideoSuccessEvent;

    public event Action<string>? VideoFailEvent;

    public event Action? VideoCanceledEvent;

    public event Action? VideoClickEvent;

    /// <summary>Taken once.</summary>
    public IAdsProvider AdsProvider
    {
        set
        {
            if (adsProvider is not null)
                return;
            adsProvider = value;
            rules.MediationStarted();
            value.VideoCachedSuccessfulEvent += OnVideoCachedSuccessfulEvent;
            value.VideoDisplayEvent += OnVideoDisplayEvent;
            value.VideoSuccessEvent += OnVideoSuccessEvent;
            value.VideoFailEvent += OnVideoFailEvent;
            value.VideoCanceledEvent += OnVideoCanceledEvent;
            value.VideoClickEvent += OnVideoClickEvent;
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
        IsCpRewardedReady();
    }

    /// <param name="withCP">A loaded promotion counts although remote values say that it doesn't.</param>
    public bool IsRewardedReady(string placement, bool withCP)
    {
        if (adsProvider?.IsVideoAvailable(placement) == true)
            return true;
        var isLoaded = IsCpRewardedReady();
        return rules.MayComeFirst && (withCP || rules.CountsAsReady) && isLoaded;
    }

    public bool IsRewardedShowed() => adsProvider?.IsVideoShowed() == true;

    /// <summary>Loads one when none is held.</summary>
    public bool IsCpRewardedReady()
    {
        if (cpRewarded is null)
            LoadCpRewarded();
        return cpRewarded is not null;
    }

    public bool IsCpRewardedAllowed() => rules.IsAllowed;

    public void ShowRewarded(string placement)
    {
        lastPlacement = placement;
        if (rules.HasTurn && ShowPromotion(onTurn: true))
            return;
        if (adsProvider?.IsVideoAvailable(placement) == true)
        {
            rules.AdShown();
            adsProvider.ShowVideo(placement);
        }
        else if (!rules.IsOn || !ShowPromotion(onTurn: false))
        {
            StartRoutine(AfterFrame(() => OnVideoFailEvent(lastPlacement)));
        }
    }

    public void DeinitializeCrossPromo() => DestroyCpRewarded();

    protected virtual void OnVideoCachedSuccessfulEvent() => VideoCachedSuccessfulEvent?.Invoke();

    protected virtual void OnVideoDisplayEvent(string placement) => VideoDisplayEvent?.Invoke(placement);

    protected virtual void OnVideoSuccessEvent() => VideoSuccessEvent?.Invoke();

    protected virtual void OnVideoFailEvent(string placement) => VideoFailEvent?.Invoke(placement);

    protected virtual void OnVideoCanceledEvent() => VideoCanceledEvent?.Invoke();

    protected virtual void OnVideoClickEvent() => VideoClickEvent?.Invoke();

    private bool ShowPromotion(bool onTurn)
    {
        if (!IsCpRewardedReady() || !rules.IsAllowed)
            return false;
        rules.PromotionShown(onTurn);
        cpRewarded!.Show();
        return true;
    }

    private void LoadCpRewarded()
    {
        if (!rules.IsOn || Core.GetService<CrossPromoService>()?.GetAd(AdUnit.Rewarded) is not Rewarded ad)
            return;
        cpRewarded = ad;
        ad.Clicked += OnVideoClickEvent;
        ad.Shown += CpRewardedShown;
        ad.Hidden += CpRewardedHidden;
        ad.ShowFailed += CpRewardedFailed;
    }

    private void DestroyCpRewarded()
    {
        if (cpRewarded is not { } ad)
            return;
        ad.Clicked -= OnVideoClickEvent;
        ad.Shown -= CpRewardedShown;
        ad.Hidden -= CpRewardedHidden;
        ad.ShowFailed -= CpRewardedFailed;
        ad.Destroy();
        cpRewarded = null;
    }

    private void CpRewardedShown() => OnVideoDisplayEvent(lastPlacement);

    private void CpRewardedHidden() => StartRoutine(AfterFrame(() =>
    {
        if (cpRewarded is { GrantReward: true })
            OnVideoSuccessEvent();
        else
            OnVideoCanceledEvent();
        LoadNext();
    }));

    private void CpRewardedFailed() => StartRoutine(AfterFrame(() =>
    {
        OnVideoFailEvent(lastPlacement);
        LoadNext();
    }));

    private void LoadNext()
    {
        DestroyCpRewarded();
        LoadCpRewarded();
    }

    private static IEnumerator AfterFrame(Action action)
    {
        yield return Wait.EndOfFrame;
        action();
    }
}
