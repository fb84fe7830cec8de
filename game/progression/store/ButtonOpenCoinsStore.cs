namespace Game;

/// <summary>Opens the currency store, and says how many rewards wait there.</summary>
public sealed class ButtonOpenCoinsStore : ButtonOpenCurrency
{
    public SceneObject? notificationContent;
    public UiText? notificationCountText;

    /// <summary>The dot counts the video for coins alone.</summary>
    public bool notifCountOnlyCoins;

    private protected override CoinsStoreTypeEnum Group => CoinsStoreTypeEnum.Coins;

    protected override void OnCreated()
    {
        base.OnCreated();
        if (CoinsStorePanel.Instance is null)
            return;
        NotificationDotChanged([0]);
        CoinsStorePanel.NotificationDotChangedEvent += NotificationDotChanged;
    }

    protected override void OnDestroyed() => CoinsStorePanel.NotificationDotChangedEvent -= NotificationDotChanged;

    public void NotificationDotChanged(int[] counts)
    {
        var group = (int)CoinsStoreTypeEnum.Coins;
        NotificationDot.Show(notificationContent, notificationCountText, counts[notifCountOnlyCoins && counts.Length > group ? group : 0]);
    }
}
