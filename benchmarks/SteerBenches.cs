using System.Diagnostics;
using System.Globalization;
using Game;
using GameContent;

namespace Bench;

/// <summary>What steering is worth.</summary>
internal static class SteerBenches
{
    private const int Flights = 3;

    /// <summary>Metres from the middle: as far as the finger can lead.</summary>
    private const float Outermost = 13;

    private static readonly (string Name, Func<RearWheelDrive, float> Aim)[] Lines =
    [
        ("none", static _ => 0),
        ("left", static _ => -Outermost),
        ("right", static _ => Outermost),
        ("rings", RingAhead),
    ];

    /// <summary>
    /// Flights through the first N levels, 0: through all, by who has bought as much as most have there and has never lost: each line with
    /// the metres of its flights, the rings that threw it on and the coins. Won ones are marked.
    /// </summary>
    public static Measurement Steer(int n)
    {
        using var player = new ScriptedPlayer(Benches.Seed, edition: Benches.Edition, before: static () => Preferences.Set("attemptsCounter", 10)) { Buys = false };
        var times = new List<double>();
        for (var level = 0; level < (n > 0 ? n : player.LevelCount); level++)
        {
            Console.Write(string.Create(CultureInfo.InvariantCulture, $"{level + 1,2}"));
            foreach (var (name, aim) in Lines)
            {
                Console.Write($" | {name}");
                for (var i = 0; i < Flights; i++)
                {
                    var start = Stopwatch.GetTimestamp();
                    player.Line = aim;
                    var (run, rings) = Fly(player, level);
                    times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
                    Console.Write($" {run.Landed}>{run.Distance}{(run.Won ? "!" : "")}({rings}) {run.Reward}c");
                }
            }
            Console.WriteLine();
        }
        times.Sort();
        return new Measurement(times[times.Count / 2], times[times.Count * 99 / 100]);
    }

    private static (PlayedRun Run, int Rings) Fly(ScriptedPlayer player, int level)
    {
        // A level is harder for who arrives with many.
        var parameters = CarParameterManager.Instance!;
        (parameters.engineUpgradeIndex, parameters.tiresUpgradeIndex) = (0, 0);
        player.Choose(level, 0);
        parameters = CarParameterManager.Instance!;
        parameters.engineUpgradeIndex = parameters.tiresUpgradeIndex = (int)Levels.UpgradesNow;
        parameters.UpdateCurrentCarParameters();
        // Nobody is helped for having lost before.
        GameManager.Instance!.AttemptsPerLevel = 0;
        var rings = 0;
        player.Event = line => rings += line.Contains(" ring.passed", StringComparison.Ordinal) ? 1 : 0;
        return (player.Play(), rings);
    }

    /// <summary>Metres from the middle to the next thing that throws on; before the target only that counts.</summary>
    private static float RingAhead(RearWheelDrive vehicle)
    {
        var at = vehicle.Rigid.Position.Z;
        var target = SceneTarget.Ins.OrNone();
        if (target != null && target.Transform.Position.Z - at < vehicle.Rigid.Velocity.Z)
            return target.Transform.Position.X;
        // Of two side by side the nearer one.
        return Search.All<AirThrow>().Where(ring => ring.Enabled && ring.Transform.Position.Z > at)
            .MinBy(ring => ring.Transform.Position.Z + Math.Abs(ring.Transform.Position.X - vehicle.Rigid.Position.X) / 10)?.Transform.Position.X ?? 0;
    }
}
