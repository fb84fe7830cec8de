namespace Game;

/// <summary>Opens the currency store, and says how many rewards wait there.</summary>
public sealed class ButtonOpenGemsStore : ButtonOpenCurrency
{
    public SceneObject? notificationContent;
    public UiText? notificationCountText;

    /// <summary>The dot counts the video for gems alone.</summary>
    public bool notifCountOnlyGems = true;

    private protected override CoinsStoreTypeEnum Group => CoinsStoreTypeEnum.Gems;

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
        var group = (int)CoinsStoreTypeEnum.Gems;
        NotificationDot.Show(notificationContent, notificationCountText, counts[notifCountOnlyGems && counts.Length > group ? group : 0]);
    }
}
