namespace GameContent;

/// <summary>
/// Makes each engine upgrade noticeable in the next run, by a push on the ramp's last metres. Torque alone is mostly lost
/// to the wheels' grip.
/// </summary>
internal sealed class UpgradePush : Component
{
    /// <summary>The push begins this many metres before the ramp's end.</summary>
    private const float PushLength = 40;

    /// <summary>
    /// The push is spread over at least this many metres, so that it can't make up for everything at the very end.
    /// </summary>
    private const float MinLength = 4;

    /// <summary>Largest gain for each metre, as a fraction of the speed. Letting go too early still costs speed.</summary>
    private const float MaxGainPerMetre = 0.02f;

    /// <summary>Fraction of a better vehicle's advantage that counts here.</summary>
    private const float VehicleShare = 0.75f;

    protected override void OnFirstFrame()
    {
        if (CarParameterManager.Instance is { } upgrades)
            Levels.Arrive(UpgradesWithCoins(upgrades));
    }

    /// <summary>
    /// Average of engine and boost upgrades once all coins are spent on them. Levels are fitted to it, so that players
    /// can't buy so much at once that steering becomes unnecessary.
    /// </summary>
    private static int UpgradesWithCoins(CarParameterManager upgrades)
    {
        var engine = upgrades.engineUpgradeIndex;
        var boost = upgrades.tiresUpgradeIndex;
        var coins = CoinsManager.Instance?.CoinsValue ?? 0L;
        while (true)
        {
            var lowest = Math.Min(engine, boost);
            coins -= upgrades.GetPrice(lowest);
            if (coins < 0)
                return (engine + boost) / 2;
            if (engine == lowest)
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
        var distanceLeft = -body.Position.Z;
        var speed = body.Velocity.Z;
        if (distanceLeft is < 0 or > PushLength || speed < 1)
            return;
        var wanted = Levels.SpeedBy(upgrades.engineUpgradeIndex) * Maths.Lerp(1, vehicle.performanceFlyBoostMultiplier, VehicleShare);
        var gain = Math.Min(MathF.Log(wanted / speed) / Math.Max(distanceLeft, MinLength), MaxGainPerMetre);
        body.Velocity *= MathF.Exp(gain * speed * Time.Delta);
    }
}
