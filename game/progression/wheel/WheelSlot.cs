namespace Game;

/// <summary>A slot of the wheel of fortune: its prize and how the amount is calculated.</summary>
/// <param name="Value">The amount, for prizes that do not grow with the player.</param>
/// <param name="PriceFactor">
/// For prizes that grow with the player's progress: the amount as a multiple of an upgrade's price. Of the upgrades that the player can buy
/// next, the most expensive one counts.
/// </param>
public readonly record struct WheelSlot(PrizeKind Prize, int Value, float PriceFactor = 0)
{
    /// <summary>Editions with their own prizes. The amounts of coins are drawn at random whenever the wheel opens.</summary>
    private static readonly EditionSet DrawsCoins = MultiProjectTypeEnum.Abrelo;

    private static readonly WheelSlot[] Usual =
    [
        new(PrizeKind.Coins, 0, 1),
        new(PrizeKind.Gems, 5),
        new(PrizeKind.Coins, 0, 2),
        new(PrizeKind.Gems, 30),
        new(PrizeKind.Tickets, 1),
        new(PrizeKind.EngineLevel, 1),
        new(PrizeKind.Coins, 0, 3),
        new(PrizeKind.Gems, 15),
        new(PrizeKind.Tickets, 3),
        new(PrizeKind.TiresLevel, 1),
    ];

    private static readonly WheelSlot[] OfLots =
    [
        new(PrizeKind.TiresLevel, 1),
        new(PrizeKind.OfflineEarningLevel, 1),
        new(PrizeKind.EngineLevel, 1),
        new(PrizeKind.Coins, 0),
        new(PrizeKind.Nothing, 1),
        new(PrizeKind.Coins, 0),
    ];

    public static ReadOnlySpan<WheelSlot> All => DrawsCoins.HasCurrent ? OfLots : Usual;

    public static WheelSlot At(int slot) => (uint)slot < All.Length ? All[slot] : default;

    public static int ValueOf(int slot, int minCoins)
    {
        var prize = At(slot);
        if (prize.Prize != PrizeKind.Coins)
            return prize.Value;
        if (!DrawsCoins.HasCurrent)
            return UpgradeReward.Of(prize.PriceFactor, minCoins);
        return slot == 3
            ? Amount.Round((1 + GameManager.CoinsMultiplier) * Chance.Range(500, 1501))
            : Amount.Round(GameManager.CoinsMultiplier * Chance.Range(4000, 6001));
    }
}
