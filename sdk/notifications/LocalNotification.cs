namespace Zentrik.HyperCasual;

/// <summary>A message that the device shows at a time of its own clock, also when the game is closed.</summary>
public sealed record LocalNotification(string Title, string SmallIcon, DateTime FireTime)
{
    public string Text { get; init; } = "";
}
