using System.Globalization;

namespace Zentrik.HyperCasual;

/// <summary>The device's service for local notifications. On a desktop, the window shows them while the program runs.</summary>
public static class LocalNotifications
{
    private static readonly Dictionary<string, NotificationChannel> Channels = [];
    private static readonly List<LocalNotification> Waiting = [];

    public static IReadOnlyList<LocalNotification> Scheduled => Waiting;

    public static void RegisterChannel(NotificationChannel channel) => Channels[channel.Id] = channel;

    public static void Send(LocalNotification notification, string channelId)
    {
        if (!Channels.ContainsKey(channelId))
            throw new ArgumentException($"There is no channel \"{channelId}\".", nameof(channelId));
        Waiting.Add(notification);
        Reminders.Add(notification.FireTime, notification.Title);
        EventLines.Write(
            "notification.scheduled",
            ("title", notification.Title),
            ("at", notification.FireTime.ToString("s", CultureInfo.InvariantCulture)));
    }

    /// <summary>Cancels all scheduled notifications and removes the visible ones.</summary>
    public static void CancelAll()
    {
        if (Waiting.Count == 0)
            return;
        EventLines.Write("notification.cancelled", ("count", Waiting.Count));
        Waiting.Clear();
        Reminders.Clear();
    }
}
