namespace Game;

/// <summary>The prizes of the wheel of fortune, by slot.</summary>
/// <param name="Value">The amount, for prizes that do not grow with the player.</param>
/// <param name="PriceFactor">Of the highest price among the next upgrades.</param>
internal readonly record struct WheelSlot(WheelPrize Prize, int Value, float PriceFactor = 0)
{
    private static readonly WheelSlot[] Usual =
    [
        new(WheelPrize.Coins, 0, 1),
        new(WheelPrize.Gems, 5),
        new(WheelPrize.Coins, 0, 2),
        new(WheelPrize.Gems, 30),
        new(WheelPrize.Tickets, 1),
        new(WheelPrize.EngineLevel, 1),
        new(WheelPrize.Coins, 0, 3),
        new(WheelPrize.Gems, 15),
        new(WheelPrize.Tickets, 3),
        new(WheelPrize.TiresLevel, 1),
    ];

    // The coins of this edition are drawn anew every time.
    private static readonly WheelSlot[] First =
    [
        new(WheelPrize.TiresLevel, 1),
        new(WheelPrize.OfflineEarningLevel, 1),
        new(WheelPrize.EngineLevel, 1),
        new(WheelPrize.Coins, 0),
        new(WheelPrize.Nothing, 1),
        new(WheelPrize.Coins, 0),
    ];

    private static bool IsFirstEdition => MultiProjectTypeConfig.MultiProjectType == MultiProjectTypeEnum.Abrelo;

    public static WheelSlot At(int slot)
    {
        var slots = IsFirstEdition ? First : Usual;
        return (uint)slot < slots.Length ? slots[slot] : default;
    }

    public static int ValueOf(int slot, int minCoins)
    {
        var prize = At(slot);
        if (prize.Prize != WheelPrize.Coins)
            return prize.Value;
        if (!IsFirstEdition)
            return UpgradeReward.Of(prize.PriceFactor, minCoins);
        return slot == 3
            ? Amount.Round((1 + GameManager.CoinsMultiplier) * Chance.Range(500, 1501))
            : Amount.Round(GameManager.CoinsMultiplier * Chance.Range(4000, 6001));
    }
}
