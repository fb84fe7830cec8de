namespace Game;

public sealed class ButtonOpenCoinsStore : ButtonOpenVideoCurrency
{
    /// <summary>The dot counts the video for coins alone.</summary>
    public bool notifCountOnlyCoins;

    private protected override CoinsStoreTypeEnum Group => CoinsStoreTypeEnum.Coins;

    private protected override bool CountsOnlyGroup => notifCountOnlyCoins;
}
