namespace Game;

// The part of the wheel of fortune that chooses the prizes on the wheel and gives the player what he has won.
public sealed partial class FortuneWheelPopup
{
    private const int NothingDrawn = -1;

    private bool wasClaimReward;
    private int rewardID = NothingDrawn;
    private int[] rewardValues = [];
    private string rewardValueText = "";

    /// <summary>Amount of the drawn prize, or -1 if there is none.</summary>
    public int RewardValue => (uint)rewardID < rewardValues.Length ? rewardValues[rewardID] : NothingDrawn;

    /// <summary>Whether there is a prize that the player has won but not claimed yet. Another spin would replace that prize.</summary>
    private bool HasPrize => rewardID != NothingDrawn;

    public int RoundRewardValue(int reward) => UpgradeReward.Reduce(reward);

    public void SetRewardValues()
    {
        for (var i = 0; i < rewardValues.Length; i++)
        {
            // Keep the value of a prize that was drawn but not claimed.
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
