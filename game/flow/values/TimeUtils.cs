using System.Globalization;

namespace Game;

public static class TimeUtils
{
    public static int GetNowSeconds() => (int)Math.Round((Clock.UtcNow - DateTime.UnixEpoch).TotalSeconds);

    /// <summary>
    /// Returns a stored start time. If it is in the future because the device's clock was changed, the current time replaces it.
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

    /// <summary>Formats a duration as minutes and seconds. Adds hours if it is an hour or longer.</summary>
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
