namespace Game;

/// <summary>Opens the currency store on a group that has its own video, and shows how many rewards are available there.</summary>
public abstract class ButtonOpenVideoCurrency : ButtonOpenCurrency
{
    public SceneObject? notificationContent;
    public UiText? notificationCountText;

    /// <summary>The badge counts only the group's own video.</summary>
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
