namespace Zentrik.HyperCasual;

/// <summary>A notification that the device shows at a given time, even if the game is closed.</summary>
public sealed record LocalNotification(string Title, string SmallIcon, DateTime FireTime)
{
    public string Text { get; init; } = "";
}
