namespace Game;

// What the slots pay, and the claim of what was won.
public sealed partial class FortuneWheelPopup
{
    private const int NothingDrawn = -1;

    private bool wasClaimReward;
    private int rewardID = NothingDrawn;
    private int[] rewardValues = [];
    private string rewardValueText = "";

    /// <summary>-1 when nothing was drawn.</summary>
    public int RewardValue => (uint)rewardID < rewardValues.Length ? rewardValues[rewardID] : NothingDrawn;

    /// <summary>From the draw to the claim. Another spin would take what was won.</summary>
    private bool HasPrize => rewardID != NothingDrawn;

    public int RoundRewardValue(int reward) => UpgradeReward.Reduce(reward);

    public void SetRewardValues()
    {
        for (var i = 0; i < rewardValues.Length; i++)
        {
            // What was won and not claimed yet stays what was shown.
            if (i != rewardID)
                rewardValues[i] = WheelSlot.ValueOf(i, minCoinsReward);
            UiTexts.SetText(slotsRewardTxt[i], "+" + AmountText.Of(rewardValues[i]));
        }
    }

    public void ButtonClaimReward()
    {
        if (wasClaimReward)
            return;
        wasClaimReward = true;
        AddReward();
        if (canUseTimer)
        {
            PopupTimeStart = TimeUtils.GetNowSeconds();
            StartTimer();
        }
        foreach (var anim in claimAnims)
            anim.OrNone()?.EnableRewers();
        Show();
    }

    public void AddReward()
    {
        var value = RewardValue;
        var prize = WheelSlot.At(rewardID).Prize;
        rewardID = NothingDrawn;
        if (value == NothingDrawn)
            return;
        new Prize(prize, value).Give(withAnim: true);
        OwedPrizes.Forget();
        if (prize is PrizeKind.Coins or PrizeKind.Gems or PrizeKind.Tickets)
            SfxManager.Instance?.PlaySound(ClipType.pickupCoin);
    }
}
