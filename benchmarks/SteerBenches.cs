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
        ("late", new LateHand(RingAhead).Look),
    ];

    /// <summary>Who buys, and what: upgrades of the engine and of the boost beyond the usual ones.</summary>
    private static readonly (string Name, Func<RearWheelDrive, float>? Aim, (int Engine, int Boost)[] Bought)[] Hands =
    [
        ("still", static _ => 0, [(0, 0), (1, 0), (0, 1), (1, 1), (2, 2), (3, 3)]),
        ("clumsy", null, [(0, 0), (1, 1), (2, 2)]),
        ("steers", RingAhead, [(0, 0), (1, 1)]),
    ];

    /// <summary>
    /// Flights through the first N levels, 0: through all, by who has bought as much as most have there and has never lost: each line with
    /// the metres of its flights, the rings that threw it on and the coins. Won ones are marked.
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
    /// What decides a level, what one does or what one buys: flights through the first N levels, 0: through all, with so many
    /// more upgrades of the engine and of the boost than most come with, by a finger that is held still, by a clumsy one and by
    /// one that steers for what throws on. As percents of the way to the target; won ones are marked.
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

    /// <summary>By somebody who knows the game, and comes to no level with more upgrades than most.</summary>
    private static void Begin()
    {
        Preferences.Set("attemptsCounter", 10);
        for (var number = 1; number < 100; number++)
            Preferences.Set($"upgradesAtArrival{number}", 0);
    }

    /// <param name="bought">Upgrades beyond those that most come with.</param>
    private static (PlayedRun Run, int Rings) Fly(ScriptedPlayer player, int level, (int Engine, int Boost) bought = default)
    {
        player.Choose(
            level,
            Math.Max(Array.FindIndex(NewCarCounterManager.Instance!.carParameters, one => one.name == Garage.VehicleOf(level)), 0)
        );
        var parameters = CarParameterManager.Instance!;
        parameters.engineUpgradeIndex = (int)Levels.UpgradesNow + bought.Engine;
        parameters.tiresUpgradeIndex = (int)Levels.UpgradesNow + bought.Boost;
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
        return Search
                .All<AirThrow>()
                .Where(ring => ring.Enabled && ring.Transform.Position.Z > at)
                .MinBy(ring => ring.Transform.Position.Z + Math.Abs(ring.Transform.Position.X - vehicle.Rigid.Position.X) / 10)
                ?.Transform.Position.X
            ?? 0;
    }
}
