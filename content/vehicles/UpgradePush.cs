namespace GameContent;

/// <summary>
/// Lets each upgrade be felt in the next run: a better engine than the ramp is made for drives the vehicle on along its
/// last metres, and a better boost pushes harder in the air. What an engine gives to the wheels is soon lost to their grip.
/// </summary>
internal sealed class UpgradePush : Component
{
    /// <summary>Metres before the ramp's end.</summary>
    private const float Way = 40;

    // By the upgrades beyond those that the level is made for; who is far ahead or behind gains and loses less by each.
    private static readonly Curve OfSpeed = Curve.Lines((-20, -0.5f), (-8, -0.315f), (0, 0), (8, 0.36f), (20, 0.63f));
    private static readonly Curve OfBoost = Curve.Lines((-20, -7.2f), (-8, -6), (0, 0), (8, 9.6f), (20, 17));

    protected override void OnFirstFrame()
    {
        if (GameManager.Instance is { AttemptsPerLevel: 0 } && CarParameterManager.Instance is { } upgrades)
            Levels.Arrive((upgrades.engineUpgradeIndex + upgrades.tiresUpgradeIndex) / 2);
    }

    protected override void FrameStep()
    {
        if (!GameManager.inGameplay || GameManager.liveOps
            || NewCarCounterManager.Instance?.CarScript is not { } vehicle || CarParameterManager.Instance is not { } upgrades)
            return;
        var body = vehicle.Rigid;
        if (vehicle.addFlyingBoost)
        {
            body.Velocity += vehicle.Transform.Forward * (OfBoost.At(upgrades.tiresUpgradeIndex - Levels.UpgradesNow) * Time.Delta);
        }
        else if (!vehicle.afterJump && body.Position.Z is > -Way and < 0)
        {
            var gain = OfSpeed.At(upgrades.engineUpgradeIndex - Levels.UpgradesNow) + MathF.Log(vehicle.performanceAccelerationMultiplier * Levels.HasteNow);
            body.Velocity *= MathF.Exp(gain * body.Velocity.Z * Time.Delta / Way);
        }
    }
}
