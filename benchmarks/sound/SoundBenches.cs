using System.Diagnostics;
using System.Globalization;

namespace Bench;

internal static class SoundBenches
{
    private const double CrashTail = 0.4;

    private static readonly string[] CollectedInAir = ["Coin", "Ring", "Prize"];

    /// <summary>Records the sound of a new player's first N runs, writes it to a file and analyses its parts.</summary>
    public static Measurement Runs(int n)
    {
        var heard = new Mixdown();
        var times = new double[n];
        var marks = new List<(string Event, double Time)>();
        using (var player = new ScriptedPlayer())
        {
            Sound.Tap = block => heard.Add(block.Span);
            player.Event = line => marks.Add((line.Split(' ', 3)[2], heard.Seconds));
            for (var i = 0; i < n; i++)
            {
                var start = Stopwatch.GetTimestamp();
                player.Play();
                times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            }
        }
        var file = Path.Combine(Path.GetTempPath(), "sound.wav");
        heard.Save(file);

        var menus = heard.Parts();
        var starts = heard.Parts();
        var jumps = heard.Parts();
        var flights = heard.Parts();
        var crashes = heard.Parts();
        var menu = 0.0;
        for (var i = 0; i < marks.Count; i++)
        {
            var (line, time) = marks[i];
            switch (line.Split(' ')[0])
            {
                case "board.shown" when line.EndsWith("board=playMenu", StringComparison.Ordinal):
                    menu = time;
                    break;
                case "run.started":
                    menus.Add(menu + 0.4, Math.Min(time, menu + 1));
                    starts.Add(time + 0.3, time + 1.8);
                    break;
                case "vehicle.jumped":
                    jumps.Add(time - 1, time);
                    var hits = marks.Skip(i)
                        .TakeWhile(static mark => !mark.Event.StartsWith("run.ended", StringComparison.Ordinal))
                        .Where(static mark => IsCrash(mark.Event)).ToArray();
                    if (hits.Length == 0)
                        break;
                    flights.Add(time + 0.3, hits[0].Time);
                    crashes.Add(hits[0].Time, hits[^1].Time + CrashTail);
                    break;
            }
        }
        Print("crash: strongest line over its surroundings", "dB", crashes.Median(Analysis.StrongestLine), "below 10");
        Print("crash: 10 ms levels, 90th against 10th percentile", "dB", crashes.Median(Analysis.Liveliness), "15 or more");
        Print("crash: 2 to 5 kHz against the whole", "dB", crashes.Median(Analysis.Presence), "-12 to -9");
        Print("crash: loudest 0.4 s", "LUFS", crashes.Median(static part => Analysis.Loudest(part, 0.4)), "-10 to -8");
        Print("engine on a small loudspeaker, at the start", "LUFS", starts.Median(Analysis.SmallLoudness), "within 6 dB of");
        Print("engine on a small loudspeaker, before the jump", "LUFS", jumps.Median(Analysis.SmallLoudness), "the start");
        Print("flight: side against middle", "dB", flights.Median(Analysis.Width), "-14 to -8");
        Print("menu: side against middle", "dB", menus.Median(Analysis.Width), "-14 to -8");
        Print("menu: loudness", "LUFS", menus.Median(Analysis.Loudness), "-40 to -32");
        Print("everything: loudness", "LUFS", Analysis.Loudness(heard.All), "-17 to -15");
        Array.Sort(times);
        return new Measurement(times[n / 2], times[n * 99 / 100], $"file={file}");
    }

    /// <summary>
    /// Whether an event is a crash. Coins, rings and prizes in the air are also reported as hits, but don't count as crashes.
    /// </summary>
    private static bool IsCrash(string line) =>
        line.StartsWith("hit ", StringComparison.Ordinal)
        && !CollectedInAir.Any(thing => line.Contains($"object={thing} ", StringComparison.Ordinal));

    private static void Print(string what, string unit, double value, string goal) =>
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{what,-52} {value,6:0.0} {unit,-4}  goal: {goal}"));
}
