using System.Diagnostics;
using System.Globalization;
using Game;
using GameContent;

namespace Bench;

/// <summary>Measures whole frames in the first run after the program's start: game code, loading and drawing.</summary>
internal static class FrameBenches
{
    /// <summary>Only one in this many frames is drawn: drawing on the processor takes far longer than the rest of a frame.</summary>
    private const int FramesPerPicture = 60;

    private static readonly (string Name, string? Edition, int Level)[] Places =
    [
        ("towers", null, 1),
        ("level2", null, 2),
        ("town", nameof(MultiProjectTypeEnum.Ostrivo), 0),
        ("castle", nameof(MultiProjectTypeEnum.Ostrivo), 5),
    ];

    /// <summary>
    /// Measures frames in level N of the list, or in all listed levels if N is 0. Each level runs in a new process, as for players, because
    /// frames are slowest the first time.
    /// </summary>
    public static Measurement Full(int n) => n > 0 ? Play(Places[n - 1], plain: false) : All("frames");

    /// <summary>Measures the same levels in low quality, which the game chooses on slow devices.</summary>
    public static Measurement Plain(int n) => n > 0 ? Play(Places[n - 1], plain: true) : All("plainframes");

    private static Measurement All(string bench)
    {
        var medians = new List<double>();
        var slowest = new List<double>();
        for (var i = 1; i <= Places.Length; i++)
        {
            var start = new ProcessStartInfo(
                "dotnet",
                [Path.Combine(AppContext.BaseDirectory, "Bench.dll"), bench, i.ToString(CultureInfo.InvariantCulture)]
            )
            {
                RedirectStandardOutput = true,
            };
            using var process = Process.Start(start)!;
            var line = process.StandardOutput.ReadToEnd().Trim();
            Console.WriteLine($"{Places[i - 1].Name,-6} {line[line.IndexOf("median_ms", StringComparison.Ordinal)..]}");
            medians.Add(Value("median_ms="));
            slowest.Add(Value("slowest_ms="));

            double Value(string key)
            {
                var value = line[(line.IndexOf(key, StringComparison.Ordinal) + key.Length)..];
                return double.Parse(value.Split(' ')[0], CultureInfo.InvariantCulture);
            }
        }
        return new Measurement(medians.Max(), slowest.Max());
    }

    private static Measurement Play((string Name, string? Edition, int Level) place, bool plain)
    {
        var compiler = Product.CompileEarly();
        using var player = new ScriptedPlayer(draws: true, edition: place.Edition, before: () =>
        {
            // Saves in the background and generates sounds in advance, as the game does in a window. Otherwise, frames would wait for both.
            Preferences.Open(Folders.Data, separately: true);
            DeviceFacts.IsBatch = false;
            Product.ChooseLevel(place.Level);
            if (plain)
                Preferences.Set("hqEnabled", 0);
        })
        {
            // Continues with a level that was not loaded before, because loading such a level takes longest.
            Next = place.Level + 1,
        };
        var times = new List<double>();
        var pictures = new List<double>();
        var frame = new FrameWatch();
        var count = 0;
        player.Frame = () =>
        {
            Rehearsal.GoOn();
            if (frame.End() is { } time)
                times.Add(time);
            if (++count % FramesPerPicture == 0)
            {
                Gpu.SetPixels(true);
                var start = Environment.CpuUsage.TotalTime;
                GamePicture.Draw();
                Gpu.Finish();
                pictures.Add((Environment.CpuUsage.TotalTime - start).TotalMilliseconds);
            }
        };
        // Starts the measurement here, because the scripted player's own work between two frames doesn't count.
        player.FrameBegins = () =>
        {
            Gpu.SetPixels(false);
            frame.Begin();
        };
        player.MenuStands = () =>
        {
            // Waits for the background compiler. A real player reads the menu for a while, so that the compiler finishes before the run.
            compiler.Join();
            new EarlyCompiler().Compile(typeof(FrameBenches).Assembly);
            times.Clear();
            pictures.Clear();
            frame.Forget();
        };
        player.Play();
        times.Sort();
        pictures.Sort();
        return new Measurement(times[times.Count / 2], times[times.Count * 99 / 100], string.Create(
            CultureInfo.InvariantCulture, $"picture_ms={pictures[pictures.Count / 2]:0.0} {frame.Slowest} load_ms={frame.Load:0.0}"));
    }
}
