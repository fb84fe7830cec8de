namespace Game;

/// <summary>
/// Opens the part of the store in which the player gets a currency for watching a video. Also shows how many rewards are available.
/// </summary>
public abstract class ButtonOpenVideoCurrency : ButtonOpenCurrency
{
    public SceneObject? notificationContent;
    public UiText? notificationCountText;

    /// <summary>
    /// Whether the number on the button's badge includes only the video for this currency, not the store's other rewards.
    /// </summary>
    private protected abstract bool CountsOnlyGroup { get; }

    protected override void OnCreated()
    {
        base.OnCreated();
        if (CoinsStorePanel.Instance is not { } store)
            return;
        NotificationDotChanged(store.GetAvailableCountPerGroup());
        CoinsStorePanel.NotificationDotChangedEvent += NotificationDotChanged;
    }

    protected override void OnDestroyed() => CoinsStorePanel.NotificationDotChangedEvent -= NotificationDotChanged;

    public void NotificationDotChanged(int[] counts)
    {
        var group = (int)Group;
        NotificationDot.Show(notificationContent, notificationCountText, counts[CountsOnlyGroup && counts.Length > group ? group : 0]);
    }
}
