/*
 * Chooses between the ad provider's video and a promotion for another game, and reports the
 * outcome of both through one set of events. ShowRewarded tries a promotion whose turn has come,
 * then the provider's video, then a promotion as a substitute, and finally reports a failure.
 * Listen forwards the provider's events, while the Promotion overrides raise the same events for
 * promotions. After a promotion is hidden or fails, the next one is loaded.
 */
using Palvane.CrossPromo;

namespace Zentrik.HyperCasual;

/// <summary>Shows a rewarded video of the ad provider or one for the publisher's other games, and reports the result.</summary>
public class RewardedMechanism() : FullScreenMechanism(AdUnit.Rewarded, new TurnRules("Rewarded", startTime: -1))
{
    /// <summary>
    /// The promotion callbacks carry no placement, so they report the one from the latest
    /// ShowRewarded call.
    /// </summary>
    private string lastPlacement = "";

    public event Action? VideoCachedSuccessfulEvent;

    public event Action<string>? VideoDisplayEvent;

    public event Action? VideoSuccessEvent;

    public event Action<string>? VideoFailEvent;

    public event Action? VideoCanceledEvent;

    public event Action? VideoClickEvent;

    /// <param name="withCP">Whether a loaded promotion for another game counts as ready even if the remote values say otherwise.</param>
    public bool IsRewardedReady(string placement, bool withCP)
    {
        if (Provider?.IsVideoAvailable(placement) == true)
            return true;
        // Asked before the rules are checked, because the question also loads a missing promotion,
        // even if the rules then refuse it.
        var isLoaded = IsCpRewardedReady();
        // withCP replaces only CountsAsReady. MayComeFirst must hold in either case.
        return Rules.MayComeFirst && (withCP || Rules.CountsAsReady) && isLoaded;
    }

    public bool IsRewardedShowed() => Provider?.IsVideoShowed() == true;

    /// <summary>Whether a promotion for another game is ready. Loads one if there is none.</summary>
    public bool IsCpRewardedReady() => IsPromotionReady();

    public bool IsCpRewardedAllowed() => Rules.IsAllowed;

    public void ShowRewarded(string placement)
    {
        lastPlacement = placement;
        // With an interval of 3, the turn comes after two counted ads (2 + 1 >= 3). An interval of
        // 0 gives no turns but still lets a promotion replace a missing video, and a negative one
        // prevents both. If no promotion can be shown, the video is tried next.
        if (Rules.HasTurn && ShowPromotion(onTurn: true))
            return;
        if (Provider?.IsVideoAvailable(placement) == true)
        {
            // Counts the ad when it is requested, not when the provider reports its display.
            Rules.AdShown();
            Provider.ShowVideo(placement);
        }
        else if (!Rules.IsOn || !ShowPromotion(onTurn: false))
        {
            StartRoutine(AfterFrame(() => OnVideoFailEvent(lastPlacement)));
        }
    }

    protected virtual void OnVideoCachedSuccessfulEvent() => VideoCachedSuccessfulEvent?.Invoke();

    protected virtual void OnVideoDisplayEvent(string placement) => VideoDisplayEvent?.Invoke(placement);

    protected virtual void OnVideoSuccessEvent() => VideoSuccessEvent?.Invoke();

    protected virtual void OnVideoFailEvent(string placement) => VideoFailEvent?.Invoke(placement);

    protected virtual void OnVideoCanceledEvent() => VideoCanceledEvent?.Invoke();

    protected virtual void OnVideoClickEvent() => VideoClickEvent?.Invoke();

    private protected override void Listen(IAdsProvider provider)
    {
        provider.VideoCachedSuccessfulEvent += OnVideoCachedSuccessfulEvent;
        provider.VideoDisplayEvent += OnVideoDisplayEvent;
        provider.VideoSuccessEvent += OnVideoSuccessEvent;
        provider.VideoFailEvent += OnVideoFailEvent;
        provider.VideoCanceledEvent += OnVideoCanceledEvent;
        provider.VideoClickEvent += OnVideoClickEvent;
    }

    private protected override void PromotionClicked() => OnVideoClickEvent();

    private protected override void PromotionShown() => OnVideoDisplayEvent(lastPlacement);

    private protected override void PromotionHidden() => StartRoutine(AfterFrame(() =>
    {
        // The reward is read from the promotion, so this has to happen before LoadNext destroys
        // it.
        if (Promotion is Rewarded { GrantReward: true })
            OnVideoSuccessEvent();
        else
            OnVideoCanceledEvent();
        LoadNext();
    }));

    private protected override void PromotionFailed() => StartRoutine(AfterFrame(() =>
    {
        OnVideoFailEvent(lastPlacement);
        LoadNext();
    }));

    private void LoadNext()
    {
        DestroyPromotion();
        LoadPromotion();
    }
}
