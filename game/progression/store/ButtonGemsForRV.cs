namespace Game;

/// <summary>Gems for a video.</summary>
public sealed class ButtonGemsForRV : ButtonForRV
{
    /// <summary>There was such a button in this process.</summary>
    public static bool IsAvailableOnScene { get; private set; }

    private protected override bool CanShow(CoinsStorePanel store) => store.CanShowRewardVideoGems;

    private protected override void Ask(CoinsStorePanel store) => store.TryAddRewardVideoGems(RefreshButton, null);

    internal override void MarkAvailable() => IsAvailableOnScene = true;
}
