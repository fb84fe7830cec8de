namespace Game.Tests.Vehicles;

public class PowerIndicatorTests
{
    // The first value is the needle's position when the run starts, as a fraction of its full range. The last value is the power of the
    // launch.
    [Theory]
    [InlineData(0, 0.5f, 1.02f, 1f)]
    [InlineData(0.03f, 0.5f, 1.02f, 1f)]
    [InlineData(0.5f, 0.5f, 1.02f, 0.76f)]
    [InlineData(1, 0.5f, 1.02f, 0.5f)]
    [InlineData(1, 0, 1, 0.1f)]
    public void Needle_s_position_decides_the_power(float position, float min, float max, float power)
    {
        using var run = FreshRun.Start();
        PowerIndicator meter = null!;
        run.Load(s =>
        {
            s.Object("Wallets").Add<CoinsManager>();
            meter = s.Object("Meter").Add<PowerIndicator>();
            meter.angleCurve = new Curve(new CurveKey(0, -60 * position), new CurveKey(0.5f, -60 * position), new CurveKey(1, 60));
            meter.speed = 0;
            meter.minPower = min;
            meter.maxPower = max;
        });
        run.Step(2);
        meter.HandleOnGameplayStart();
        Assert.Equal(power, PowerIndicator.power, 0.001f);
        // Full power earns coins. A player who closes the game during the flight keeps them.
        Assert.Equal(power == 1 ? 100u : 0, CoinsManager.Instance!.CoinsValue);
    }
}
