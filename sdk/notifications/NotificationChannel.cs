namespace Zentrik.HyperCasual;

/// <summary>A category of notifications in the device's settings.</summary>
public sealed record NotificationChannel(string Id, string Name, string Description)
{
    public const int DefaultImportance = 3;

    public int Importance { get; init; } = DefaultImportance;
}
