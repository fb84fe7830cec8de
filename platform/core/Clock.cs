namespace Stage;

/// <summary>The current date and time. In a run without a window, the clock starts at a given date and advances with the frames.</summary>
public static class Clock
{
    private static DateTime? _start;
    private static TimeSpan _moved;

    public static DateTime UtcNow => (_start is { } start ? start + TimeSpan.FromSeconds(Time.RealNow) : DateTime.UtcNow) + _moved;

    public static DateTime LocalNow => _start is null ? UtcNow.ToLocalTime() : DateTime.SpecifyKind(UtcNow, DateTimeKind.Local);

    /// <summary>Moves the clock, as if the player had changed the date.</summary>
    public static void Shift(TimeSpan by) => _moved += by;

    internal static void StartAt(DateTime? utc)
    {
        _start = utc is { } moment ? DateTime.SpecifyKind(moment, DateTimeKind.Utc) : null;
        _moved = TimeSpan.Zero;
    }
}
