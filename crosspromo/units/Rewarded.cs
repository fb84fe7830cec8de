namespace Palvane.CrossPromo;

/// <summary>A promotion that pays when it was watched to its end.</summary>
public class Rewarded(AdData adData, DisplayedAdInfo info) : FullScreenAd(AdUnit.Rewarded, adData, info, RewardedController.HandleAdEvent)
{
    /// <summary>Tells whether the player has earned the reward.</summary>
    public event Action<bool>? HiddenWithResult;

    /// <summary>The player has earned the reward. Known once the promotion is hidden.</summary>
    public bool GrantReward { get; protected set; }

    protected override void OnHidden(bool grantReward)
    {
        IsDestroyed = true;
        GrantReward = grantReward;
        HiddenWithResult?.Invoke(grantReward);
        RaiseHidden();
    }
}
