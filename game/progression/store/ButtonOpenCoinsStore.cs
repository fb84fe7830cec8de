namespace Game;

public sealed class ButtonOpenCoinsStore : ButtonOpenVideoCurrency
{
    /// <summary>The number on the button's badge includes only the video for coins, not the store's other rewards.</summary>
    public bool notifCountOnlyCoins;

    private protected override CoinsStoreTypeEnum Group => CoinsStoreTypeEnum.Coins;

    private protected override bool CountsOnlyGroup => notifCountOnlyCoins;
}
