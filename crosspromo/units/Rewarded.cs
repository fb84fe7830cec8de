namespace Palvane.CrossPromo;

/// <summary>A promotion that gives a reward when the player has watched all of it.</summary>
public class Rewarded(AdData adData, DisplayedAdInfo info) : FullScreenAd(AdUnit.Rewarded, adData, info, RewardedController.HandleAdEvent)
{
    /// <summary>Raised when the promotion is hidden, with whether the player earned the reward.</summary>
    public event Action<bool>? HiddenWithResult;

    /// <summary>Whether the player has earned the reward. Known once the promotion is hidden.</summary>
    public bool GrantReward { get; protected set; }

    protected override void OnHidden(bool grantReward)
    {
        IsDestroyed = true;
        GrantReward = grantReward;
        HiddenWithResult?.Invoke(grantReward);
        RaiseHidden();
    }
}
