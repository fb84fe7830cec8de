namespace Game;

/// <summary>A button that gives gems for a video.</summary>
public sealed class ButtonGemsForRV : ButtonForRV
{
    /// <summary>Whether any scene since the start of the program has had a button of this type.</summary>
    public static bool IsAvailableOnScene { get; private set; }

    private protected override bool CanShow(CoinsStorePanel store) => store.CanShowRewardVideoGems;

    private protected override void Ask(CoinsStorePanel store) => store.TryAddRewardVideoGems(RefreshButton, null);

    internal override void MarkAvailable() => IsAvailableOnScene = true;
}
