using System.Diagnostics;
using System.Globalization;
using System.Text;
using Game;
using GameContent;
using Tests;

namespace Bench;

internal static class PlayBenches
{
    private const int VehicleCount = 6;

    /// <summary>The player gives up a level after this many runs.</summary>
    private const int MaxRuns = 14;

    /// <summary>Number of upgrades of each kind that an average player has bought per level.</summary>
    private const float UpgradesPerLevel = 1.7f;

    /// <summary>Number of upgrades of each kind that a skilled player has bought per level.</summary>
    private const float SkilledUpgradesPerLevel = 1.4f;

    /// <summary>A player who skips levels starts with this many unspent coins for each upgrade that he already has.</summary>
    private const int CoinsPerUpgrade = 300;

    /// <summary>
    /// Plays N levels, or all levels once if N is 0, with each style of play. Prints one line per level, with the share of time spent on
    /// the ramp and the longest wait for the reward. For each run, the line also tells how many upgrades were bought before the run, how
    /// fast the vehicle took off, where it landed and stopped ("!" marks a win), how often it hit something, and how many coins it earned.
    /// </summary>
    public static Measurement Play(int n)
    {
        var times = new List<double>();
        var report = new List<string>();
        foreach (var style in Enum.GetValues<PlayStyle>())
        {
            FreshRun.Prepare();
            using var player = new ScriptedPlayer(Benches.Seed, edition: Benches.Edition, before: () => SkipLevels(style))
            {
                Style = style,
            };
            var last = Benches.FirstLevel - 1 + (n > 0 ? n : player.LevelCount);
            var max = 0;
            var same = 0;
            for (var level = Benches.FirstLevel; level <= last; level++)
            {
                var runs = new List<PlayedRun>();
                do
                {
                    var start = Stopwatch.GetTimestamp();
                    // Buys upgrades in the first level in any case, because its tutorial waits for that.
                    player.Buys = style != PlayStyle.Repeats || runs.Count == 0 || level == 1;
                    runs.Add(player.Play());
                    times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
                }
                while (!runs[^1].Won && runs.Count < MaxRuns);
                max = Math.Max(max, runs.Count);
                same += SameEnds(runs);
                Console.WriteLine(Tell(style, level, runs));
                if (!runs[^1].Won)
                    break;
            }
            report.Add($"{style}={max} same_ends={same}");
            if (player.Exceptions > 0)
                report.Add($"exceptions={player.Exceptions}");
        }
        times.Sort();
        return new Measurement(times[times.Count / 2], times[times.Count * 99 / 100], "most_runs: " + string.Join(' ', report));
    }

    /// <summary>Sets the saved values as if the player had just won the level before the first one that is played.</summary>
    private static void SkipLevels(PlayStyle style)
    {
        var skipped = Benches.FirstLevel - 1;
        if (skipped == 0)
            return;
        Product.ChooseLevel(skipped);
        var upgrades = (int)(skipped * (style == PlayStyle.Steers ? SkilledUpgradesPerLevel : UpgradesPerLevel));
        Product.PlayBefore(upgrades, skipped);
        Preferences.Set("offlineEarningUpgradeIndex", upgrades);
        Preferences.Set("coinsValueString", (upgrades * CoinsPerUpgrade).ToString(CultureInfo.InvariantCulture));
        if (skipped < Levels.Count)
            return;
        // A player who has won all levels once owns all vehicles and drives the best one.
        for (var vehicle = 0; vehicle < VehicleCount; vehicle++)
            Preferences.Set(string.Create(CultureInfo.InvariantCulture, $"cu{vehicle}"), 1);
        Preferences.Set("overrideCar", VehicleCount - 1);
    }

    /// <summary>Counts lost runs whose distance differs from that of the run before by less than 2 %.</summary>
    private static int SameEnds(List<PlayedRun> runs)
    {
        var same = 0;
        for (var i = 1; i < runs.Count; i++)
            if (!runs[i].Won && Math.Abs(Metres(i) - Metres(i - 1)) < 0.02 * Metres(i))
                same++;
        return same;

        double Metres(int run) => double.Parse(runs[run].Distance, CultureInfo.InvariantCulture);
    }

    private static string Tell(PlayStyle style, int level, List<PlayedRun> runs)
    {
        var line = new StringBuilder();
        line.Append(
            CultureInfo.InvariantCulture,
            $"{style,-7} {level,2} runs={runs.Count,-2} ramp={runs.Average(static run => run.Ramp / run.Seconds) * 100:0}%"
        );
        line.Append(
            CultureInfo.InvariantCulture,
            $" waiting={runs.Max(static run => run.Waiting):0.0} s {runs[^1].Vehicle} u{runs[^1].Engine}/{runs[^1].Boost} |"
        );
        foreach (var run in runs)
            line.Append(
                CultureInfo.InvariantCulture,
                $" +{run.Bought} {run.JumpSpeed}/{run.TakeOff:0.0} {run.Landed}>{run.Distance}m{(run.Won ? "!" : "")} {run.Hits}h {run.Reward}c,"
            );
        return line.ToString(0, line.Length - 1);
    }

    /// <summary>Plays N runs through all levels and vehicles, steering at random. Memory growth is measured from run 100 on.</summary>
    public static Measurement Endure(int n)
    {
        using var player = new ScriptedPlayer(7) { Style = PlayStyle.Clumsy };
        var times = new double[n];
        var heap = 0.0;
        var all = 0.0;
        for (var i = 0; i < n; i++)
        {
            var start = Stopwatch.GetTimestamp();
            player.Choose(i % player.LevelCount, i / player.LevelCount % VehicleCount);
            var run = player.Play();
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            if (i + 1 == 100)
                (heap, all) = Memory();
            if ((i + 1) % 50 == 0)
                Console.WriteLine(
                    string.Create(
                        CultureInfo.InvariantCulture,
                        $"{i + 1} heap={Memory().Heap:0.0} all={Memory().All:0} exceptions={player.Exceptions} {run}"
                    )
                );
        }
        var now = Memory();
        Array.Sort(times);
        return new Measurement(times[n / 2], times[n * 99 / 100], string.Create(
            CultureInfo.InvariantCulture,
            $"heap_growth={(now.Heap / heap - 1) * 100:0.0}% growth={(now.All / all - 1) * 100:0.0}% exceptions={player.Exceptions}"));
    }

    /// <summary>Memory in use, in megabytes.</summary>
    private static (double Heap, double All) Memory()
    {
        GC.Collect();
        GC.WaitForPendingFinalizers();
        var heap = GC.GetTotalMemory(true) / 1e6;
        using var process = Process.GetCurrentProcess();
        return (heap, process.WorkingSet64 / 1e6);
    }
}
