namespace Game;

public sealed class ButtonOpenGemsStore : ButtonOpenVideoCurrency
{
    /// <summary>The dot counts the video for gems alone.</summary>
    public bool notifCountOnlyGems = true;

    private protected override CoinsStoreTypeEnum Group => CoinsStoreTypeEnum.Gems;

    private protected override bool CountsOnlyGroup => notifCountOnlyGems;
}
