namespace Game;

public sealed class ButtonOpenCoinsStore : ButtonOpenVideoCurrency
{
    /// <summary>The badge counts only the video for coins.</summary>
    public bool notifCountOnlyCoins;

    private protected override CoinsStoreTypeEnum Group => CoinsStoreTypeEnum.Coins;

    private protected override bool CountsOnlyGroup => notifCountOnlyCoins;
}
