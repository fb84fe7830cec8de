namespace Game;

/// <summary>A button that gives coins for a video.</summary>
public sealed class ButtonCoinsForRV : ButtonForRV
{
    /// <summary>Whether a button of this type has existed since the game was started.</summary>
    public static bool IsAvailableOnScene { get; private set; }

    private protected override bool CanShow(CoinsStorePanel store) => store.CanShowRewardVideo;

    private protected override void Ask(CoinsStorePanel store) => store.TryAddRewardVideoCoins(RefreshButton, null);

    internal override void MarkAvailable() => IsAvailableOnScene = true;
}
