using System.Numerics;
using Game;
using GameContent;
using Palvane.Engine;

namespace Content.Tests.Scenes;

public sealed class SwellTests
{
    private const int PoolLevel = 11;

    [Theory]
    [InlineData(0, 760)]
    [InlineData(26, 760)]
    [InlineData(26, 320)]
    public void Wave_stays_below_the_vehicle_it_carries_at_any_speed_and_steering(int upgrades, int finger)
    {
        using var run = FreshRun.Start(new RunOptions { Content = Product.Content(), Hooks = Product.Hooks(), Seed = 3 });
        Product.ChooseLevel(PoolLevel);
        // Skips the lessons of the first runs, which pause the game.
        Preferences.Set("attemptsCounter", 5);
        Preferences.Set("attemptsEndCounter", 5);
        Preferences.Set("engineUpgradeIndex", upgrades);
        run.Load("Main");
        Assert.True(
            run.StepUntil(static () => GameManager.Instance is { IsInited: true } && NewCarCounterManager.Instance!.IsCarLoaded, 10)
        );
        run.Step(60);
        var wave = Search.First<Swell>()!.Get<MeshRenderer>()!;
        run.Pointer.Down(540, 900);
        Assert.True(run.StepUntil(static () => RearWheelDrive.WorldPos.Z > 25, seconds: 30));
        run.Pointer.Move(finger, 900);
        var carried = 0;
        run.StepUntil(() =>
        {
            var vehicle = RearWheelDrive.WorldPos;
            Assert.False(Sightline.Crosses(wave, vehicle + 3 * Vector3.UnitY, -2.9f * Vector3.UnitY), $"covered at {vehicle}");
            carried += Sightline.Crosses(wave, vehicle + 3 * Vector3.UnitY, -7 * Vector3.UnitY) ? 1 : 0;
            return vehicle.Z > 60;
        }, seconds: 10);
        Assert.True(carried > 10);
    }
}
