namespace Game;

/// <summary>A button that gives coins for a video.</summary>
public sealed class ButtonCoinsForRV : ButtonForRV
{
    /// <summary>Whether any scene since the start of the program has had a button of this type.</summary>
    public static bool IsAvailableOnScene { get; private set; }

    private protected override bool CanShow(CoinsStorePanel store) => store.CanShowRewardVideo;

    private protected override void Ask(CoinsStorePanel store) => store.TryAddRewardVideoCoins(RefreshButton, null);

    internal override void MarkAvailable() => IsAvailableOnScene = true;
}
