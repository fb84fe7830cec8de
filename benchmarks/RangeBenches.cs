using System.Globalization;
using Game;
using GameContent;

namespace Bench;

/// <summary>Measures how far vehicles and heroes with different numbers of upgrades fly while the finger is held still.</summary>
internal static class RangeBenches
{
    private static readonly int[] Upgrades = [0, 4, 8, 12, 16, 20, 24, 28, 32, 36, 40, 50, 70, 100, 199];

    public static Measurement Ranges(int n)
    {
        using var player = new ScriptedPlayer(
            Benches.Seed,
            edition: Benches.Edition,
            before: static () =>
            {
                Product.ChooseLevel(Benches.FirstLevel - 1);
                Preferences.Set("attemptsCounter", 10);
            }
        )
        {
            Buys = false,
            Style = PlayStyle.Steers,
        };
        player.Line = static _ => 0;
        for (var level = 0; level < (n > 0 ? n : player.LevelCount); level++)
        {
            Console.Write($"{level + 1,2} {Garage.VehicleOf(level),-6}");
            foreach (var count in Upgrades)
            {
                // After a win in the last level, the levels begin again with farther targets.
                LevelSelectController.Instance!.TotalLoopCount = 0;
                player.Choose(
                    level,
                    Math.Max(Array.FindIndex(NewCarCounterManager.Instance!.carParameters, one => one.name == Garage.VehicleOf(level)), 0)
                );
                var parameters = CarParameterManager.Instance!;
                parameters.engineUpgradeIndex = count;
                parameters.tiresUpgradeIndex = count;
                parameters.engineUpgradeIndexPerLevel = count;
                parameters.tiresUpgradeIndexPerLevel = count;
                parameters.UpdateCurrentCarParameters();
                GameManager.Instance!.AttemptsPerLevel = 0;
                var above = float.NaN;
                var end = 0f;
                var high = 0f;
                var air = 0.0;
                player.Frame = () =>
                {
                    if (
                        NewCarCounterManager.Instance?.CarScript is not { afterJump: true } vehicle
                        || SceneTarget.Ins.OrNone() is not { } target
                    )
                        return;
                    var hero = RagdollController.Ins is { ragdollEnabled: true } one ? one : null;
                    var isFlying = hero is null
                        ? !vehicle.afterFirstHit && !vehicle.isOnWaterHit
                        : hero.IsSteered || hero.isAloft;
                    if (!isFlying)
                        return;
                    var at = hero?.position ?? vehicle.Rigid.Position;
                    end = at.Z;
                    air += Time.Delta;
                    high = Math.Max(high, at.Y);
                    if (float.IsNaN(above) && at.Z > Bullseye.MiddleOf(target).Z - 3)
                        above = at.Y - Bullseye.MiddleOf(target).Y;
                };
                var run = player.Play();
                player.Frame = null;
                var result = float.IsNaN(above)
                    ? string.Create(CultureInfo.InvariantCulture, $"{end / run.Target * 100:0}%")
                    : string.Create(CultureInfo.InvariantCulture, $"{MathF.Round(above):+0;-0;0}m");
                Console.Write(
                    string.Create(
                        CultureInfo.InvariantCulture,
                        $" | u{count} {result}{(run.Won ? "!" : "")} v{run.TakeOff:0} h{high:0} {air:0.0}s"
                    )
                );
            }
            Console.WriteLine();
        }
        return new Measurement(0, 0);
    }
}
