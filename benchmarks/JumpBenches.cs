using System.Globalization;
using Game;

namespace Bench;

internal static class JumpBenches
{
    private const int UsualUpgrades = 10;
    private static readonly int[] Upgrades = [0, 1, 2, 3, 4, 5, 6, 8, 10, 12, 15, 20, 30, 40];
    private static readonly int[] Vehicles = [0, 1, 2, 3, 4, 5];

    /// <summary>
    /// Prints how fast vehicles leave the ramps of the first N levels, or of all if N is 0: the first vehicle with more and more upgrades,
    /// then each vehicle with the same ten upgrades. Won runs are marked with "!".
    /// </summary>
    public static Measurement Jumps(int n)
    {
        using var player = new ScriptedPlayer(before: static () => Preferences.Set("attemptsCounter", 10)) { Buys = false };
        var times = new List<double>();
        var notFaster = 0;
        for (var level = 0; level < (n > 0 ? n : player.LevelCount); level++)
        {
            var upgraded = Array.ConvertAll(Upgrades, count => Jump(player, level, 0, count));
            var others = Array.ConvertAll(Vehicles, vehicle => Jump(player, level, vehicle, UsualUpgrades));
            for (var i = 1; i < upgraded.Length; i++)
                notFaster += Speed(upgraded[i]) <= Speed(upgraded[i - 1]) ? 1 : 0;
            times.AddRange(upgraded.Concat(others).Select(static run => run.Seconds * 1000));
            Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{level + 1,2} | {Tell(upgraded)} | {Tell(others)}"));
        }
        times.Sort();
        return new Measurement(times[times.Count / 2], times[times.Count * 99 / 100], $"not_faster={notFaster}");
    }

    private static string Tell(PlayedRun[] runs) =>
        string.Join(
            ' ',
            Array.ConvertAll(runs, static run => string.Create(CultureInfo.InvariantCulture, $"{Speed(run):0.0}{(run.Won ? "!" : "")}"))
        );

    private static float Speed(PlayedRun run) => float.TryParse(run.JumpSpeed, CultureInfo.InvariantCulture, out var speed) ? speed : 0;

    private static PlayedRun Jump(ScriptedPlayer player, int level, int vehicle, int upgrades)
    {
        player.Choose(level, vehicle);
        var parameters = CarParameterManager.Instance!;
        parameters.engineUpgradeIndex = upgrades;
        parameters.tiresUpgradeIndex = upgrades;
        parameters.UpdateCurrentCarParameters();
        // Plays each run as the first attempt at the level.
        GameManager.Instance!.AttemptsPerLevel = 0;
        return player.Play();
    }
}
