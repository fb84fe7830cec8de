namespace Game;

public sealed class ButtonOpenGemsStore : ButtonOpenVideoCurrency
{
    /// <summary>The badge counts only the video for gems.</summary>
    public bool notifCountOnlyGems = true;

    private protected override CoinsStoreTypeEnum Group => CoinsStoreTypeEnum.Gems;

    private protected override bool CountsOnlyGroup => notifCountOnlyGems;
}
