using Palvane;
using Palvane.CrossPromo;
using Palvane.Firebase;

namespace Zentrik.HyperCasual;

/// <summary>
/// Base for full-screen ads. Holds a promotion for another game that can replace an ad, and the rules that decide when the promotion
/// replaces the ad.
/// </summary>
public abstract class FullScreenMechanism : Component
{
    private readonly AdUnit unit;

    private protected FullScreenMechanism(AdUnit unit, TurnRules rules)
    {
        this.unit = unit;
        Rules = rules;
    }

    /// <summary>The provider of ads from other companies. It can be set only once.</summary>
    public IAdsProvider AdsProvider
    {
        set
        {
            if (Provider is not null)
                return;
            Provider = value;
            Rules.MediationStarted();
            Listen(value);
        }
    }

    private protected IAdsProvider? Provider { get; private set; }

    private protected TurnRules Rules { get; }

    private protected IAd? Promotion { get; private set; }

    public void Initialize()
    {
        FollowRemoteConfig();
        Core.InitializationSucceeded += FollowRemoteConfig;
        Core.WillDeinitialize += DeinitializeCrossPromo;
    }

    protected override void OnDestroyed()
    {
        Core.InitializationSucceeded -= FollowRemoteConfig;
        Core.WillDeinitialize -= DeinitializeCrossPromo;
        if (Core.GetService<IFirebaseRemoteConfigService>() is { } service)
            service.RemoteConfigLoadingSucceeded -= GetConfiguration;
    }

    public void GetConfiguration(IReadOnlyDictionary<string, string> values)
    {
        Rules.Read();
        IsPromotionReady();
    }

    public void DeinitializeCrossPromo() => DestroyPromotion();

    // Reads the remote values. If their service doesn't exist yet, this method is called again once all services have started.
    private void FollowRemoteConfig()
    {
        if (Core.GetService<IFirebaseRemoteConfigService>() is not { } service)
            return;
        if (service.IsRemoteConfigLoaded)
            GetConfiguration(service.RemoteConfig);
        service.RemoteConfigLoadingSucceeded -= GetConfiguration;
        service.RemoteConfigLoadingSucceeded += GetConfiguration;
    }

    /// <summary>Whether a promotion for another game is ready. Loads one if there is none.</summary>
    private protected bool IsPromotionReady()
    {
        if (Promotion is null)
            LoadPromotion();
        return Promotion is not null;
    }

    private protected bool ShowPromotion(bool onTurn)
    {
        if (!IsPromotionReady() || !Rules.IsAllowed)
            return false;
        Rules.PromotionShown(onTurn);
        Promotion!.Show();
        return true;
    }

    private protected void LoadPromotion()
    {
        if (!Rules.IsOn || Core.GetService<CrossPromoService>()?.GetAd(unit) is not { } ad)
            return;
        Promotion = ad;
        ad.Clicked += PromotionClicked;
        ad.Shown += PromotionShown;
        ad.Hidden += PromotionHidden;
        ad.ShowFailed += PromotionFailed;
    }

    private protected void DestroyPromotion()
    {
        if (Promotion is not { } ad)
            return;
        ad.Clicked -= PromotionClicked;
        ad.Shown -= PromotionShown;
        ad.Hidden -= PromotionHidden;
        ad.ShowFailed -= PromotionFailed;
        ad.Destroy();
        Promotion = null;
    }

    private protected abstract void Listen(IAdsProvider provider);

    private protected abstract void PromotionClicked();

    private protected abstract void PromotionShown();

    private protected abstract void PromotionHidden();

    private protected abstract void PromotionFailed();

    private protected static IEnumerator AfterFrame(Action action)
    {
        yield return Wait.EndOfFrame;
        action();
    }
}
