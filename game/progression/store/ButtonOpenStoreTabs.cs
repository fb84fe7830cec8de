namespace Game;

/// <summary>Opens the store on the tab that was open last.</summary>
public sealed class ButtonOpenStoreTabs : Component
{
    public SceneObject? notificationContent;
    public UiText? notificationCountText;

    protected override void OnCreated()
    {
        Get<Button>()?.OnClick.Add(Clicked);
        NotificationDotChanged(0);
        StoreTabs.NotificationDotChangedEvent += NotificationDotChanged;
        // Read the current count, because the store may have counted the rewards before the menu was created.
        StoreTabs.Instance?.RefreshNotificationDot();
    }

    protected override void OnDestroyed() => StoreTabs.NotificationDotChangedEvent -= NotificationDotChanged;

    public void NotificationDotChanged(int count) => NotificationDot.Show(notificationContent, notificationCountText, count);

    public void Clicked()
    {
        SfxManager.PlayClick();
        BoardManager.Instance?.ShowBoard(Board.carSelect);
    }
}
