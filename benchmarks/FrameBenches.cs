using System.Diagnostics;
using System.Globalization;
using Game;
using GameContent;

namespace Bench;

/// <summary>Whole frames of a session's first run: what the player waits for, and what a picture costs.</summary>
internal static class FrameBenches
{
    /// <summary>A picture costs far more than the rest of its frame where the processor draws: one of so many is enough.</summary>
    private const int FramesPerPicture = 60;

    private static readonly (string Name, string? Edition, int Level)[] Places =
    [
        ("towers", null, 1),
        ("level2", null, 2),
        ("town", nameof(MultiProjectTypeEnum.Ostrivo), 0),
        ("castle", nameof(MultiProjectTypeEnum.Ostrivo), 5),
    ];

    /// <summary>Place N; 0: all, each in a program of its own as players start it, since a frame is slow only the first time.</summary>
    public static Measurement Full(int n) => n > 0 ? Play(Places[n - 1], plain: false) : All("frames");

    /// <summary>The same in the look that the game chooses where pictures take too long.</summary>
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
            // As in a window: no frame waits for the disk or for a sound to be made.
            Preferences.Open(Folders.Data, aside: true);
            DeviceFacts.IsBatch = false;
            Product.ChooseLevel(place.Level);
            if (plain)
                Preferences.Set("hqEnabled", 0);
        })
        {
            // A place that was not seen before takes longest to load.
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
        // What the scripted player thinks between two frames is no work of the game.
        player.FrameBegins = () =>
        {
            Gpu.SetPixels(false);
            frame.Begin();
        };
        player.MenuStands = () =>
        {
            // Here the frames before took no time. A player who reads the menu gives it as much.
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
