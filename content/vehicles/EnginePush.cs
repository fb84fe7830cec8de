namespace GameContent;

/// <summary>
/// Drives the vehicle on along the last metres of the ramp, the harder the better its engine is. What an engine gives to
/// the wheels is soon lost to their grip; this is felt with each upgrade.
/// </summary>
internal sealed class EnginePush : Component
{
    /// <summary>Metres before the ramp's end.</summary>
    private const float Way = 40;

    /// <summary>Of the speed, as a logarithm, over the upgrades. Late ones do less: the targets don't go on for ever.</summary>
    private static readonly Curve Gain = Curve.Lines((0, 0), (25, 0.375f), (50, 0.65f), (100, 0.8f), (200, 1));

    protected override void FrameStep()
    {
        if (!GameManager.inGameplay || GameManager.liveOps || NewCarCounterManager.Instance?.CarScript is not { afterJump: false } vehicle)
            return;
        var body = vehicle.Rigid;
        if (body.Position.Z is < -Way or > 0)
            return;
        var upgrades = CarParameterManager.Instance?.engineUpgradeIndex ?? 0;
        var gain = Gain.At(upgrades) - Gain.At(Levels.UpgradesNow);
        body.Velocity *= MathF.Exp((gain + MathF.Log(vehicle.performanceAccelerationMultiplier * Levels.HasteNow)) * body.Velocity.Z * Time.Delta / Way);
    }
}
