namespace GameContent;

/// <summary>
/// Lets each upgrade of the engine be felt in the next run: it drives the vehicle on along the ramp's last metres. What it
/// gives to the wheels is soon lost to their grip.
/// </summary>
internal sealed class UpgradePush : Component
{
    /// <summary>Metres before the ramp's end.</summary>
    private const float Way = 40;

    /// <summary>Metres: in less nothing is made up for.</summary>
    private const float Last = 4;

    /// <summary>For each metre, as a share of the speed: who has let go before still loses by it.</summary>
    private const float Most = 0.02f;

    /// <summary>The share of what a better vehicle is better by.</summary>
    private const float OfVehicle = 0.75f;

    protected override void OnFirstFrame()
    {
        if (CarParameterManager.Instance is { } upgrades)
            Levels.Arrive(UpgradesWithCoins(upgrades));
    }

    /// <summary>
    /// Engine and boost on average, once all coins are spent on them: nobody is to buy so much at once that he need not steer.
    /// </summary>
    private static int UpgradesWithCoins(CarParameterManager upgrades)
    {
        var engine = upgrades.engineUpgradeIndex;
        var boost = upgrades.tiresUpgradeIndex;
        var coins = CoinsManager.Instance?.CoinsValue ?? 0L;
        while (true)
        {
            var least = Math.Min(engine, boost);
            coins -= upgrades.GetPrice(least);
            if (coins < 0)
                return (engine + boost) / 2;
            if (engine == least)
                engine++;
            else
                boost++;
        }
    }

    protected override void FrameStep()
    {
        if (
            !GameManager.inGameplay
            || GameManager.liveOps
            || !PlayerInput.AnyHeld
            || NewCarCounterManager.Instance?.CarScript is not { afterJump: false } vehicle
            || CarParameterManager.Instance is not { } upgrades
        )
            return;
        var body = vehicle.Rigid;
        var left = -body.Position.Z;
        var speed = body.Velocity.Z;
        if (left is < 0 or > Way || speed < 1)
            return;
        var wanted = Levels.SpeedBy(upgrades.engineUpgradeIndex) * Maths.Lerp(1, vehicle.performanceFlyBoostMultiplier, OfVehicle);
        var gain = Math.Min(MathF.Log(wanted / speed) / Math.Max(left, Last), Most);
        body.Velocity *= MathF.Exp(gain * speed * Time.Delta);
    }
}
