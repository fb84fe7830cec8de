using Game.Tests.Flow;

namespace Game.Tests.Progression;

public class SideViewUpgradeTests
{
    [Fact]
    public void Side_view_upgrades_restart_on_each_level_at_continuing_prices()
    {
        using var run = new FlowRun(
            MultiProjectTypeEnum.Farrowen,
            remoteValues: "_GAME_UPGRADE_MULTIPLIER_LEVEL_0 = 50",
            levels: static levels =>
            {
                levels.levelParameters[0].predefinedEngineLevel = 10;
                levels.levelParameters[0].allUpgradesMultiplier = Curve.Constant(2);
            },
            main: static s =>
            {
                var upgrades = s.Object("Upgrades").Add<Car2DParameters>();
                upgrades.priceCurve = upgrades.parameterSpeedCurve = upgrades.parameterBoostPowerCurve = Curve.Line(0, 0, 200, 200);
            }).Start();
        Assert.True(run.Run.StepUntil(static () => QvPluginsBinding.IsReady, 5));
        var car = Car2DParameters.Instance!;
        Assert.Equal((40, 80), (MathF.Round(car.GetSpeed(40, true)), MathF.Round(car.GetBoostPower(40, true))));
        for (var i = 0; i < 6; i++)
            car.AddVideoEngineReward();
        Assert.Equal((16, 32), (MathF.Round(car.GetSpeed(-1, true)), MathF.Round(car.GetBoostPower(-1, true))));
        car.engineUpgradeIndexPerLevel = Car2DParameters.MaxUpgradesLevels;
        car.AddVideoEngineReward();
        Assert.Equal((Car2DParameters.MaxUpgradesLevels, 7), (car.engineUpgradeIndexPerLevel, car.GetEngineUpgradePrice()));
        Assert.Equal((0, 7, 2), (car.GetCurrentMinUpgradePrice(), car.GetCurrentMaxUpgradePrice(), car.GetAverageUpgradePrice()));
    }
}
