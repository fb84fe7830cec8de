namespace GameContent;

/// <summary>
/// Brings the vehicle to its speed limit on the ramp's last metres, so that each engine upgrade is noticeable in the next run. More torque
/// alone would hardly help, because the wheels have too little grip for it.
/// </summary>
internal sealed class UpgradePush : Component
{
    /// <summary>The push brings the vehicle to its speed limit over this many metres.</summary>
    private const float PushLength = 40;

    /// <summary>
    /// The push ends this many metres before the ramp's end. Otherwise, vehicles would still gain speed when the jump begins. Equal
    /// vehicles would then jump at different speeds, because the jump may begin a frame earlier or later.
    /// </summary>
    private const float PushEnd = 8;

    /// <summary>
    /// The push is spread over at least this many metres, so that a slow vehicle doesn't gain all the missing speed at the very end
    /// of the ramp.
    /// </summary>
    private const float MinLength = 4;

    /// <summary>
    /// On each metre of the ramp, the push raises the speed by at most this fraction. That is too little to make up for lifting the finger
    /// too early.
    /// </summary>
    private const float MaxGainPerMetre = 0.03f;

    /// <summary>
    /// Better vehicles have a stronger boost in the air and a higher speed limit on the ramp. If the boost is 10% stronger, the limit is
    /// 7.5% higher.
    /// </summary>
    private const float VehicleShare = 0.75f;

    /// <summary>Kilometres per hour in one metre per second.</summary>
    private const float Kmh = 3.6f;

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
        if (distanceLeft < 0 || distanceLeft > PushLength + PushEnd || speed < 1)
            return;
        var wanted = upgrades.currentParameters.speedLimit / Kmh * Maths.Lerp(1, vehicle.performanceFlyBoostMultiplier, VehicleShare);
        var gain = Maths.Clamp(MathF.Log(wanted / speed) / Math.Max(distanceLeft - PushEnd, MinLength), 0, MaxGainPerMetre);
        body.Velocity *= MathF.Exp(gain * speed * Time.Delta);
    }
}
