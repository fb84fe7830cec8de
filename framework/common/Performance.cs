/*
 * Keeps one stopwatch per key, which StartExecution restarts, EndExecution stops and logs, and the
 * TryGet methods read. Callers compiled without CORE_DIAGNOSTICS lose their start and end calls
 * but keep the reads, which then find no key and return false.
 */
using System.Diagnostics;

namespace Palvane.Diagnostics;

/// <summary>Measures the duration of named operations. Builds without CORE_DIAGNOSTICS contain none of these calls.</summary>
public static class Performance
{
    private const string Preamble = "Performance:";

    private static readonly Dictionary<string, Stopwatch> RegisteredExecutions = [];

    [Conditional("CORE_DIAGNOSTICS")]
    public static void StartExecution(string key)
    {
        if (!RegisteredExecutions.TryGetValue(key, out var watch))
            RegisteredExecutions[key] = watch = new Stopwatch();
        // Restarting discards the earlier time of the same key, so overlapping operations need
        // different keys.
        watch.Restart();
    }

    [Conditional("CORE_DIAGNOSTICS")]
    public static void EndExecution(string key)
    {
        if (!RegisteredExecutions.TryGetValue(key, out var watch))
        {
            if (Log.IsCreated)
                Log.InfoFormat("{0} The key \"{1}\" not being currently measured. ignoring", Preamble, key);
            return;
        }
        watch.Stop();
        // Ticks last 100 nanoseconds, and milliseconds are cut to whole numbers: 15,000 ticks are
        // logged as 1 ms.
        Log.InfoFormat(
            "{0} Execution of \"{1}\" took {2} ms ({3} ticks)", Preamble, key, (int)watch.ElapsedMilliseconds, watch.Elapsed.Ticks);
    }

    public static bool TryGetExecutionTimeTicks(string key, out long ticks)
    {
        ticks = 0;
        if (!RegisteredExecutions.TryGetValue(key, out var watch))
        {
            Log.InfoFormat("{0} The key \"{1}\" has not been measured", Preamble, key);
            return false;
        }
        // If the watch is still running, this is the time so far.
        ticks = watch.Elapsed.Ticks;
        return true;
    }

    public static bool TryGetExecutionTimeSeconds(string key, out float seconds)
    {
        var found = TryGetExecutionTimeTicks(key, out var ticks);
        seconds = (float)TimeSpan.FromTicks(ticks).TotalSeconds;
        return found;
    }
}
