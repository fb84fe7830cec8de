namespace GameContent;

/// <summary>
/// Lets each upgrade of the engine be felt in the next run: it drives the vehicle on along the ramp's last metres. What it
/// gives to the wheels is soon lost to their grip.
/// </summary>
internal sealed class UpgradePush : Component
{
    /// <summary>Metres before the ramp's end.</summary>
    private const float Way = 40;

    protected override void OnFirstFrame()
    {
        if (CarParameterManager.Instance is { } upgrades)
            Levels.Arrive((upgrades.engineUpgradeIndex + upgrades.tiresUpgradeIndex) / 2);
    }

    protected override void FrameStep()
    {
        if (!GameManager.inGameplay || GameManager.liveOps
            || NewCarCounterManager.Instance?.CarScript is not { afterJump: false } vehicle || CarParameterManager.Instance is not { } upgrades)
            return;
        var body = vehicle.Rigid;
        if (body.Position.Z is > -Way and < 0)
            body.Velocity *= MathF.Exp(MathF.Log(vehicle.performanceAccelerationMultiplier * Levels.HasteBy(upgrades.engineUpgradeIndex)) * body.Velocity.Z * Time.Delta / Way);
    }
}
