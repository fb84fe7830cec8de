namespace Stage;

/// <summary>Messages for a player who is away. When one is due, the window shows it in the task bar until the player is back.</summary>
public static class Reminders
{
    private static readonly List<(DateTime Due, string Text)> Waiting = [];

    /// <param name="due">Local time at which the message is shown.</param>
    public static void Add(DateTime due, string text) => Waiting.Add((due, text));

    public static void Clear()
    {
        Waiting.Clear();
        GameWindow.Current?.TakeBackCall();
    }

    /// <summary>Shows the messages that are due. This is also called while the player is away and the game stands still.</summary>
    internal static void ShowDue()
    {
        for (var i = Waiting.Count - 1; i >= 0; i--)
        {
            if (Waiting[i].Due > Clock.LocalNow)
                continue;
            EventLines.Write("reminder.shown", ("text", Waiting[i].Text));
            GameWindow.Current?.CallPlayer(Waiting[i].Text);
            Waiting.RemoveAt(i);
        }
    }

    internal static void Reset() => Waiting.Clear();
}
