using System.Globalization;

namespace Game;

public static class TimeUtils
{
    /// <summary>Seconds since 1970, rounded.</summary>
    public static int GetNowSeconds() => (int)Math.Round((Clock.UtcNow - DateTime.UnixEpoch).TotalSeconds);

    /// <summary>
    /// A stored moment from which something is counted. One that lies ahead comes from a clock that was wrong: the time begins anew.
    /// </summary>
    public static int GetStart(string key, int standard)
    {
        var start = Preferences.Get(key, standard);
        var now = GetNowSeconds();
        if (start <= now)
            return start;
        Preferences.Set(key, now);
        return now;
    }

    /// <summary>Minutes and seconds, with hours in front when there are any.</summary>
    public static string GetTimeString(int seconds)
    {
        seconds = Math.Max(0, seconds);
        var hours = seconds / 3600;
        var minutes = seconds / 60 % 60;
        return hours > 0
            ? string.Create(CultureInfo.InvariantCulture, $"{hours:00}:{minutes:00}:{seconds % 60:00}")
            : string.Create(CultureInfo.InvariantCulture, $"{minutes:00}:{seconds % 60:00}");
    }
}
