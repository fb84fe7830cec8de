using System.Globalization;

namespace Game;

// Counts how often the game was started, and how many runs were started and finished.
public sealed partial class GameManager
{
    private const int NotRead = -1;
    private const int RunsPerDayTarget = 10;

    private static int _sessionCount;
    private static bool _sessionCounted;

    private readonly PrefsValue _attempts = new("attemptsCounter", 0);
    private int _endedAttempts = NotRead;

    /// <summary>Number of starts of the game, including this one.</summary>
    public static int SessionCounter
    {
        get
        {
            IncreaseSessionCount();
            return _sessionCount;
        }
        set
        {
            if (SessionCounter == value)
                return;
            _sessionCount = value;
            Preferences.Set("sessionsCounter", value);
        }
    }

    /// <summary>Number of started runs.</summary>
    public int AttemptsCounter
    {
        get => _attempts.ValueInt;
        set => _attempts.ValueInt = value;
    }

    /// <summary>Number of finished runs. Older saves without this count start with the number of started runs.</summary>
    public int AttemptsEndCounter
    {
        get
        {
            if (_endedAttempts != NotRead)
                return _endedAttempts;
            if (!Preferences.Has("attemptsEndCounter"))
                Preferences.Set("attemptsEndCounter", AttemptsCounter);
            return _endedAttempts = Preferences.Get("attemptsEndCounter", 0);
        }
        set
        {
            if (AttemptsEndCounter == value)
                return;
            _endedAttempts = value;
            Preferences.Set("attemptsEndCounter", value);
        }
    }

    public int AttemptsWithoutSkipEndCounter
    {
        get => Preferences.Get("AttemptsWithoutSkipEndCounter", 0);
        set => Preferences.Set("AttemptsWithoutSkipEndCounter", value);
    }

    /// <summary>Number of started runs since the level was last won or a level was unlocked.</summary>
    public int AttemptsPerLevel
    {
        get => Preferences.Get("AttemptsPerLevel", 0);
        set => Preferences.Set("AttemptsPerLevel", value);
    }

    private static void IncreaseSessionCount()
    {
        if (_sessionCounted)
            return;
        _sessionCounted = true;
        _sessionCount = Preferences.Get("sessionsCounter", 0) + 1;
        Preferences.Set("sessionsCounter", _sessionCount);
    }

    /// <summary>Counts the runs of a day. The count starts again if the last counted run was at least 24 hours ago.</summary>
    private static void CountRunOfDay()
    {
        var now = Clock.UtcNow + TimeZoneOffset;
        if (
            !DateTime.TryParseExact(
                Preferences.Get("LastRunDate", ""),
                "o",
                CultureInfo.InvariantCulture,
                DateTimeStyles.RoundtripKind,
                out var last
            )
        )
            last = DateTime.MinValue;
        if (now - last >= TimeSpan.FromDays(1))
            Preferences.Set("RunCount", 0);
        var count = Preferences.Get("RunCount", 0);
        if (count >= RunsPerDayTarget)
            return;
        Preferences.Set("RunCount", count + 1);
        Preferences.Set("LastRunDate", now.ToString("o", CultureInfo.InvariantCulture));
        if (count + 1 == RunsPerDayTarget)
            EventManager.LogCustomAppsflyerEvent("GAMEPLAY_10_TIMES_PER_DAY");
    }
}
