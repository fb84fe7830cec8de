namespace GameContent;

/// <summary>
/// Lights flames in the vehicle's exhaust pipes as soon as it is fast on the ramp. If a vehicle drives on after the landing, its pipes burn
/// again.
/// </summary>
internal sealed class RampFire : Component
{
    /// <summary>The exhaust pipes burn when the vehicle is faster than this, in metres per second.</summary>
    private const float MinSpeed = 14;

    /// <summary>Upward angle of the flames on a straight ramp, in degrees.</summary>
    private const float StraightAngle = 7;

    /// <summary>
    /// Additional upward angle of the flames on a ramp that bends upward, in degrees. It applies in full if the vehicle's nose rises by at
    /// least 1 radian per second. Without it, the flames would disappear in the surface of the ramp.
    /// </summary>
    private const float AnglePerSpin = 17;

    /// <summary>
    /// How fast the flames from the exhaust pipes turn to a new angle. For each degree that is left, they turn by this many degrees per
    /// second.
    /// </summary>
    private const float TurnRate = 9;

    /// <summary>The flames point upward visibly only if their angle is larger than this, in degrees.</summary>
    private const float InvisibleAngle = 0.2f;

    private RearWheelDrive _vehicle = null!;
    private float _angle = StraightAngle;

    protected override void OnCreated() => _vehicle = Get<RearWheelDrive>()!;

    protected override void FrameStep()
    {
        var body = _vehicle.Rigid;
        if (!GameManager.inGameplay || body.Velocity.LengthSquared() < MinSpeed * MinSpeed)
            return;
        if (!_vehicle.afterJump || _vehicle.itsMegaRampCar && _vehicle.braking)
            PipeFire.Feed(_vehicle);
        _angle = Maths.Lerp(
            _angle,
            _vehicle.afterJump ? 0 : StraightAngle + AnglePerSpin * Maths.Clamp01(-body.Spin.X),
            TurnRate * Time.Delta
        );
        foreach (var flame in _vehicle.boostParticlesOnVehicle)
            if (flame.Transform.Parent == _vehicle.inputRotationTrans)
                flame.Transform.LocalRotation = Maths.FromEuler(-_angle, 180, 0);
        Enabled = _angle > InvisibleAngle || _vehicle.itsMegaRampCar;
    }
}
