namespace Game;

public sealed class ButtonOpenGemsStore : ButtonOpenVideoCurrency
{
    /// <summary>The number on the button's badge includes only the video for gems, not the store's other rewards.</summary>
    public bool notifCountOnlyGems = true;

    private protected override CoinsStoreTypeEnum Group => CoinsStoreTypeEnum.Gems;

    private protected override bool CountsOnlyGroup => notifCountOnlyGems;
}
