using System.Diagnostics;
using System.Globalization;
using Game;
using GameContent;

namespace Bench;

internal static class PlayBenches
{
    private const int LevelCount = 6;
    private const int VehicleCount = 6;

    /// <summary>A new player's runs, one line each. Speed: played seconds for one of ours.</summary>
    public static Measurement Play(int n)
    {
        using var player = new ScriptedPlayer();
        var times = new double[n];
        var played = 0.0;
        for (var i = 0; i < n; i++)
        {
            var start = Stopwatch.GetTimestamp();
            var begin = Time.RealNow;
            var run = player.Play();
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            played += Time.RealNow - begin;
            Console.WriteLine($"{i + 1} {run}");
        }
        var speed = played * 1000 / times.Sum();
        Array.Sort(times);
        return new Measurement(times[n / 2], times[n * 99 / 100], $"speed={speed:0} exceptions={player.Exceptions}");
    }

    /// <summary>For each of several players: the runs that each level took, in three passes through all of them.</summary>
    public static Measurement Pace(int n)
    {
        const int levels = 3 * LevelCount;
        const int mostRuns = 200;
        var times = new List<double>();
        for (var seed = 1; seed <= n; seed++)
        {
            using var player = new ScriptedPlayer((ulong)seed);
            var runs = new List<int>();
            for (var i = 0; i < mostRuns; i++)
            {
                var pass = LevelSelectController.Instance?.TotalLoopCount ?? 0;
                var start = Stopwatch.GetTimestamp();
                var run = player.Play();
                times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
                var level = pass * LevelCount + run.Level;
                while (runs.Count < level)
                    runs.Add(0);
                runs[level - 1]++;
                if (run.Won && level == levels)
                    break;
            }
            Console.WriteLine($"player {seed}: runs by level {string.Join(' ', runs)}");
        }
        times.Sort();
        return new Measurement(times[times.Count / 2], times[times.Count * 99 / 100]);
    }

    /// <summary>All levels with all vehicles, by a restless finger. What the memory grows by counts from run 100 on.</summary>
    public static Measurement Endure(int n)
    {
        using var player = new ScriptedPlayer { Whims = new ChanceSource(7) };
        var times = new double[n];
        var (heap, all) = (0.0, 0.0);
        for (var i = 0; i < n; i++)
        {
            var start = Stopwatch.GetTimestamp();
            player.Choose(i % LevelCount, i / LevelCount % VehicleCount);
            var run = player.Play();
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            if (i + 1 == 100)
                (heap, all) = Memory();
            if ((i + 1) % 50 == 0)
                Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{i + 1} heap={Memory().Heap:0.0} all={Memory().All:0} exceptions={player.Exceptions} {run}"));
        }
        var now = Memory();
        Array.Sort(times);
        return new Measurement(times[n / 2], times[n * 99 / 100], string.Create(
            CultureInfo.InvariantCulture,
            $"heap_growth={(now.Heap / heap - 1) * 100:0.0}% growth={(now.All / all - 1) * 100:0.0}% exceptions={player.Exceptions}"));
    }

    /// <summary>
    /// Whole frames from menu to menu, a run through one level with each vehicle. GALLIUM_NOOP=true leaves out what the
    /// graphics card would do, LP_NO_RAST=1 only the pixels.
    /// </summary>
    public static Measurement Frames(int level) => Frames(level, plain: false);

    /// <summary>The same in the look that the game chooses where pictures take too long, as without a graphics card.</summary>
    public static Measurement PlainFrames(int level) => Frames(level, plain: true);

    private static Measurement Frames(int level, bool plain)
    {
        Product.CompileEarly();
        using var player = new ScriptedPlayer(draws: true);
        if (plain)
            Preferences.Set("hqEnabled", 0);
        var times = new List<double>();
        var drawn = new List<double>();
        var frame = new FrameWatch();
        player.Frame = () =>
        {
            var drawing = Stopwatch.GetTimestamp();
            GamePicture.Draw();
            Gpu.Finish();
            drawn.Add(Stopwatch.GetElapsedTime(drawing).TotalMilliseconds);
            times.Add(frame.End());
        };
        player.MenuStands = frame.Begin;
        // The first run is what a session begins with; only the others are measured as a whole.
        for (var i = -1; i < VehicleCount; i++)
        {
            player.Choose(level - 1, Math.Max(i, 0));
            // Nobody presses sooner; here the frames before took no time.
            if (i < 0)
                Thread.Sleep(1500);
            player.Play();
            Console.WriteLine($"{i + 2} {frame.Slowest}");
            if (i >= 0)
                continue;
            times.Clear();
            drawn.Clear();
        }
        times.Sort();
        drawn.Sort();
        return new Measurement(times[times.Count / 2], times[times.Count * 99 / 100], string.Create(
            CultureInfo.InvariantCulture, $"draw_ms={drawn[drawn.Count / 2]:0.0} draw_p99_ms={drawn[drawn.Count * 99 / 100]:0.0}"));
    }

    /// <summary>In megabytes.</summary>
    private static (double Heap, double All) Memory()
    {
        GC.Collect();
        GC.WaitForPendingFinalizers();
        var heap = GC.GetTotalMemory(true) / 1e6;
        using var process = Process.GetCurrentProcess();
        return (heap, process.WorkingSet64 / 1e6);
    }
}
