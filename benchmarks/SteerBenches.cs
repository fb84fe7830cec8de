using System.Diagnostics;
using System.Globalization;
using Game;
using GameContent;

namespace Bench;

/// <summary>Measures how much steering and upgrades gain.</summary>
internal static class SteerBenches
{
    private const int Flights = 3;

    private static readonly (string Name, Func<RearWheelDrive, float> Aim)[] Lines =
    [
        ("none", static _ => 0),
        ("left", static _ => -AirSteering.Reach),
        ("right", static _ => AirSteering.Reach),
        ("rings", RingAhead),
        ("late", new AverageHand(RingAhead).Look),
    ];

    /// <summary>Ways to steer, each with the numbers of additional engine and boost upgrades to try.</summary>
    private static readonly (string Name, Func<RearWheelDrive, float>? Aim, (int Engine, int Boost)[] Bought)[] Hands =
    [
        ("still", static _ => 0, [(0, 0), (1, 0), (0, 1), (1, 1), (2, 2), (3, 3)]),
        ("clumsy", null, [(0, 0), (1, 1), (2, 2)]),
        ("steers", RingAhead, [(0, 0), (1, 1)]),
    ];

    /// <summary>
    /// Flies through the first N levels, or all if N is 0, with the usual upgrades and different ways to steer. Prints for each
    /// flight where it landed and ended ("!" marks a win), the rings it passed and its coins.
    /// </summary>
    public static Measurement Steer(int n)
    {
        using var player = new ScriptedPlayer(Benches.Seed, edition: Benches.Edition, before: Begin) { Buys = false };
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

    /// <summary>
    /// Compares what steering and upgrades contribute to a win. Flies through the first N levels, or all if N is 0, with more upgrades
    /// than usual: without steering, clumsily, and steering to the rings. Prints the distances in percent of the way to the target;
    /// "!" marks a win.
    /// </summary>
    public static Measurement Bought(int n)
    {
        using var player = new ScriptedPlayer(Benches.Seed, edition: Benches.Edition, before: Begin)
        {
            Buys = false,
            Style = PlayStyle.Clumsy,
        };
        var times = new List<double>();
        for (var level = 0; level < (n > 0 ? n : player.LevelCount); level++)
        {
            Console.Write(string.Create(CultureInfo.InvariantCulture, $"{level + 1,2}"));
            foreach (var (name, aim, all) in Hands)
            {
                Console.Write($" | {name}");
                foreach (var bought in all)
                {
                    Console.Write($" +{bought.Engine}/{bought.Boost}");
                    for (var i = 0; i < Flights; i++)
                    {
                        var start = Stopwatch.GetTimestamp();
                        player.Line = aim;
                        var (run, _) = Fly(player, level, bought);
                        times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
                        var share = double.Parse(run.Distance, CultureInfo.InvariantCulture) / run.Target;
                        Console.Write(string.Create(CultureInfo.InvariantCulture, $" {share * 100:0}{(run.Won ? "!" : "")}"));
                    }
                }
            }
            Console.WriteLine();
        }
        times.Sort();
        return new Measurement(times[times.Count / 2], times[times.Count * 99 / 100]);
    }

    /// <summary>Skips the tutorial, which only appears in a player's first runs.</summary>
    private static void Begin()
    {
        Preferences.Set("attemptsCounter", 10);
    }

    /// <param name="bought">Upgrades beyond the usual ones.</param>
    private static (PlayedRun Run, int Rings) Fly(ScriptedPlayer player, int level, (int Engine, int Boost) bought = default)
    {
        player.Choose(
            level,
            Math.Max(Array.FindIndex(NewCarCounterManager.Instance!.carParameters, one => one.name == Garage.VehicleOf(level)), 0)
        );
        var parameters = CarParameterManager.Instance!;
        parameters.engineUpgradeIndex = 2 * level + bought.Engine;
        parameters.tiresUpgradeIndex = 2 * level + bought.Boost;
        parameters.UpdateCurrentCarParameters();
        // Plays each run as the first attempt at the level.
        GameManager.Instance!.AttemptsPerLevel = 0;
        var rings = 0;
        player.Event = line => rings += line.Contains(" ring.passed", StringComparison.Ordinal) ? 1 : 0;
        return (player.Play(), rings);
    }

    /// <summary>Returns where the next ring or air jet is, or the target once it is near, in metres from the course's middle.</summary>
    private static float RingAhead(RearWheelDrive vehicle)
    {
        var at = vehicle.Rigid.Position.Z;
        var target = SceneTarget.Ins.OrNone();
        if (target != null && target.Transform.Position.Z - at < vehicle.Rigid.Velocity.Z)
            return target.Transform.Position.X;
        // Returns the next ring or air jet. Of two side by side, takes the one closer to the vehicle.
        return Search
                .All<AirThrow>()
                .Where(ring => ring.Enabled && ring.Transform.Position.Z > at)
                .MinBy(ring => ring.Transform.Position.Z + Math.Abs(ring.Transform.Position.X - vehicle.Rigid.Position.X) / 10)
                ?.Transform.Position.X
            ?? 0;
    }
}
