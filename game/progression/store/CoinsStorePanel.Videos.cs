namespace Game;

// The part of the store that gives rewards for videos, and shows a message with each reward.
public sealed partial class CoinsStorePanel
{
    private const float PriceFactor = 1.5f;
    private const float PriceOfGem = 15000;

    /// <summary>This object may be inactive in the scene's file. It is activated when the scene is loaded.</summary>
    public SceneObject? notifParentToEnable;

    public AnimatedObject? notifAnim;
    public UiText? notifRewardTxt;

    /// <summary>The message with the reward becomes a child of this object, so that it is drawn in front of the store.</summary>
    public Transform? notifReparentTrans;

    /// <summary>Texts that show how many coins a video pays. If there are none, the video is not offered.</summary>
    public UiText?[] rewardVideoCapacityTexts = [];

    /// <summary>Minimum reward of a video, in coins.</summary>
    public int rewardVideoMinValue = 500;

    public SceneObject? gemsNotifParentToEnable;
    public AnimatedObject? gemsNotifAnim;
    public UiText? gemsNotifRewardTxt;
    public Transform? gemsNotifReparentTrans;
    public UiText?[] gemsRewardVideoCapacityTexts = [];

    /// <summary>Minimum reward of a video, in gems.</summary>
    public int gemsRewardVideoMinValue = 2;

    public SceneObject? ticketsNotifParentToEnable;
    public AnimatedObject? ticketsNotifAnim;
    public UiText? ticketsNotifRewardTxt;
    public Transform? ticketsNotifReparentTrans;

    private readonly VideoOffer _coinsVideo = new();
    private readonly VideoOffer _gemsVideo = new();

    public int RewardVideoValue => _coinsVideo.Value;

    public int GemsRewardVideoValue => _gemsVideo.Value;

    public bool CanShowRewardVideo => _coinsVideo.CanShow;

    public bool CanShowRewardVideoGems => _gemsVideo.CanShow;

    private void SetUpNotifications()
    {
        SetUpNotification(notifParentToEnable, notifAnim, notifReparentTrans);
        SetUpNotification(gemsNotifParentToEnable, gemsNotifAnim, gemsNotifReparentTrans);
        SetUpNotification(ticketsNotifParentToEnable, ticketsNotifAnim, ticketsNotifReparentTrans);
    }

    private static void SetUpNotification(SceneObject? parent, AnimatedObject? anim, Transform? newParent)
    {
        parent.OrNone()?.SetActive(true);
        if (anim != null && newParent != null)
            anim.Transform.SetParent(newParent, keepWorld: false);
    }

    public int RoundRewardValue(int reward) => UpgradeReward.Reduce(reward);

    public void RefreshVideoRewardValue()
    {
        if (rewardVideoCapacityTexts.Length > 0)
        {
            _coinsVideo.Value = UpgradeReward.Of(PriceFactor, rewardVideoMinValue);
            ShowReward(rewardVideoCapacityTexts, _coinsVideo.Value);
        }
        if (gemsRewardVideoCapacityTexts.Length > 0)
        {
            _gemsVideo.Value = Math.Max(gemsRewardVideoMinValue, Amount.Round(UpgradeReward.HighestPrice / PriceOfGem));
            ShowReward(gemsRewardVideoCapacityTexts, _gemsVideo.Value);
        }
    }

    private static void ShowReward(UiText?[] texts, int reward)
    {
        foreach (var text in texts)
            UiTexts.SetText(text, "+" + AmountText.Of(reward));
    }

    public void TryAddRewardVideoCoins(Action? OnSucces, Action? OnFail) => _coinsVideo.Ask(BonusType.coins_store, OnSucces, OnFail);

    public void TryAddRewardVideoGems(Action? OnSucces, Action? OnFail) => _gemsVideo.Ask(BonusType.gems_store, OnSucces, OnFail);

    public void RewardVideoCoinsSucces()
    {
        if (!_coinsVideo.TryUse())
            return;
        if (RewardVideoValue > 0)
        {
            SfxManager.Instance?.PlaySound(ClipType.pickupCoin);
            CoinsManager.Instance?.AddCoins(RewardVideoValue, true, true);
            ShowRewardNotif(RewardVideoValue, true, false, false);
        }
        _coinsVideo.Succeed();
        RefreshNotificationDot();
    }

    public void RewardVideoGemsSucces()
    {
        if (!_gemsVideo.TryUse())
            return;
        if (GemsRewardVideoValue > 0)
        {
            SfxManager.Instance?.PlaySound(ClipType.pickupCoin);
            CoinsManager.Instance?.AddGems(GemsRewardVideoValue, true, true);
            ShowRewardNotif(GemsRewardVideoValue, false, true, false);
        }
        _gemsVideo.Succeed();
        RefreshNotificationDot();
    }

    public void RewardVideoCoinsFail() => _coinsVideo.Fail();

    public void RewardVideoGemsFail() => _gemsVideo.Fail();

    /// <summary>Shows a message with the reward. Its currency is the first one whose flag is true.</summary>
    public void ShowRewardNotif(int reward, bool coins, bool gems, bool tickets)
    {
        var (anim, text) = coins ? (notifAnim, notifRewardTxt)
            : gems ? (gemsNotifAnim, gemsNotifRewardTxt)
            : tickets ? (ticketsNotifAnim, ticketsNotifRewardTxt)
            : (null, null);
        if (anim == null || text == null)
            return;
        text.Text = "+" + AmountText.Of(reward);
        anim.Enable();
    }
}
