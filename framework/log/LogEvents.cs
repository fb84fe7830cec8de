namespace Palvane;

/// <summary>Commands that a scene can bind to its events.</summary>
public static class LogEvents
{
    [EventMethod]
    public static void Info(string message) => Log.Info(message);

    [EventMethod]
    public static void Warning(string message) => Log.Warning(message);

    [EventMethod]
    public static void Error(string message) => Log.Error(message);
}
