using System.Diagnostics;

namespace Bench;

internal static class PlayBenches
{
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
}
