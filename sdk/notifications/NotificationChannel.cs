namespace Zentrik.HyperCasual;

/// <summary>The heading under which the device's settings list the game's messages.</summary>
public sealed record NotificationChannel(string Id, string Name, string Description)
{
    public const int DefaultImportance = 3;

    public int Importance { get; init; } = DefaultImportance;
}
