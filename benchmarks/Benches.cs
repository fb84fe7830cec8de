using System.Diagnostics;
using System.Globalization;

namespace Bench;

/// <summary>Runs the named benchmarks. Each prints one line: SCENE n=N median_ms=X p99_ms=X.</summary>
internal static class Benches
{
    private static readonly Dictionary<string, (int Standard, Func<int, Measurement> Run)> Known = new()
    {
        ["spin"] = (10000, CoreBenches.Spin),
        ["spawn"] = (2000, CoreBenches.Spawn),
        ["reload"] = (3000, CoreBenches.Reload),
        ["drive"] = (80000, PhysicsBenches.Drive),
        ["wall"] = (500, PhysicsBenches.Wall),
        ["flat"] = (100, PhysicsBenches.Flat),
        ["props"] = (300, PhysicsBenches.Props),
        ["ragdolls"] = (20, PhysicsBenches.Figures),
        ["draw"] = (2000, DrawBenches.Draw),
        ["start"] = (3, StartBenches.Start),
        ["play"] = (0, PlayBenches.Play),
        ["leaps"] = (0, JumpBenches.Jumps),
        ["steer"] = (0, SteerBenches.Steer),
        ["bought"] = (0, SteerBenches.Bought),
        ["range"] = (0, RangeBenches.Ranges),
        ["frames"] = (0, FrameBenches.Full),
        ["plainframes"] = (0, FrameBenches.Plain),
        ["sound"] = (10, SoundBenches.Runs),
        ["endure"] = (1000, PlayBenches.Endure),
    };

    /// <summary>The edition of the game whose levels are played. Null for the default one.</summary>
    public static string? Edition { get; private set; }

    /// <summary>Seed of the random numbers in the levels that are played.</summary>
    public static ulong Seed { get; private set; } = 1;

    /// <summary>
    /// The first level that is played. The player begins this level with the upgrades that could be bought with the coins from earlier
    /// levels.
    /// </summary>
    public static int FirstLevel { get; private set; } = 1;

    public static int Run(string[] words)
    {
        if (words.Length == 0 || !Known.TryGetValue(words[0], out var bench))
        {
            Console.Error.WriteLine($"Usage: bench SCENE [N [EDITION [SEED [FIRST_LEVEL]]]], with one of: {string.Join(", ", Known.Keys)}");
            return 2;
        }
        var n = words.Length > 1 ? int.Parse(words[1], NumberStyles.None, CultureInfo.InvariantCulture) : bench.Standard;
        Edition = words.ElementAtOrDefault(2);
        if (words.Length > 3)
            Seed = ulong.Parse(words[3], NumberStyles.None, CultureInfo.InvariantCulture);
        if (words.Length > 4)
            FirstLevel = int.Parse(words[4], NumberStyles.None, CultureInfo.InvariantCulture);
        try
        {
            Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{words[0]} n={n} {bench.Run(n)}"));
            return 0;
        }
        catch (TimeoutException stuck)
        {
            // Reports the failure instead of crashing, because the scripted player can't use the controls of some editions.
            Console.Error.WriteLine(stuck.Message);
            return 1;
        }
    }

    /// <summary>Measures how long an action takes, many times in a row. Before that, runs it half as many times to warm up.</summary>
    public static Measurement Measure(int rounds, Action action, Action? between = null)
    {
        var times = new double[rounds];
        for (var i = -rounds / 2; i < rounds; i++)
        {
            between?.Invoke();
            var start = Stopwatch.GetTimestamp();
            action();
            if (i >= 0)
                times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        Array.Sort(times);
        return new Measurement(times[rounds / 2], times[Math.Min(rounds - 1, rounds * 99 / 100)]);
    }
}
