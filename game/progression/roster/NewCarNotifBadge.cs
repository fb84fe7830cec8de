using System.Globalization;

namespace Game;

/// <summary>A badge on the play menu with the number of vehicles that the player can unlock by visiting other games.</summary>
public sealed class NewCarNotifBadge : Component
{
    public SceneObject? notificationContent;
    public UiText? notificationCountText;

    protected override void OnCreated()
    {
        if (notificationContent == null)
            return;
        notificationContent.SetActive(false);
        if (QvPluginsBinding.IsReady)
            Listen();
        else
            QvPluginsBinding.InitializationEvent += QvPluginsBindingIsReady;
    }

    protected override void OnDestroyed()
    {
        QvPluginsBinding.InitializationEvent -= QvPluginsBindingIsReady;
        if (BoardManager.Instance is { } boards)
            boards.OnBoardShow -= BoardShow;
    }

    public void QvPluginsBindingIsReady()
    {
        QvPluginsBinding.InitializationEvent -= QvPluginsBindingIsReady;
        Listen();
        if (BoardManager.Instance is { } boards)
            BoardShow(boards.CurrentBoard);
    }

    private void Listen()
    {
        if (BoardManager.Instance is { } boards)
            boards.OnBoardShow += BoardShow;
    }

    public void BoardShow(Board board)
    {
        if (board == Board.playMenu)
            NotificationDotChanged(NewCarCounterManager.Instance?.GetNewVehiclesCount() ?? 0);
    }

    public void NotificationDotChanged(int count)
    {
        if (notificationContent == null)
            return;
        if (count != 0 && notificationCountText != null)
            notificationCountText.Text = count.ToString(CultureInfo.InvariantCulture);
        notificationContent.SetActive(count != 0);
    }
}
