namespace GameContent;

/// <summary>
/// Whoever comes down a ramp fast has fire in his pipes already before he leaps, and whoever rolls on has it along the road.
/// </summary>
internal sealed class SlopeFire : Component
{
    /// <summary>Metres a second from which one sees it.</summary>
    private const float Fast = 14;

    // Degrees by which it burns upward: on a straight way, and more for each radian a second in which the nose rises. Where a ramp
    // bends, straight back is below its deck.
    private const float Upward = 7;
    private const float Bent = 17;

    /// <summary>How soon it turns, in shares a second.</summary>
    private const float Rate = 9;

    /// <summary>Degrees that nobody sees.</summary>
    private const float Least = 0.2f;

    private RearWheelDrive _vehicle = null!;
    private float _upward = Upward;

    protected override void OnCreated() => _vehicle = Get<RearWheelDrive>()!;

    protected override void FrameStep()
    {
        var body = _vehicle.Rigid;
        if (!GameManager.inGameplay || body.Velocity.LengthSquared() < Fast * Fast)
            return;
        if (!_vehicle.afterJump || _vehicle.itsMegaRampCar && _vehicle.braking)
            PipeFire.Feed(_vehicle);
        _upward = Maths.Lerp(_upward, _vehicle.afterJump ? 0 : Upward + Bent * Maths.Clamp01(-body.Spin.X), Rate * Time.Delta);
        foreach (var flame in _vehicle.boostParticlesOnVehicle)
            if (flame.Transform.Parent == _vehicle.inputRotationTrans)
                flame.Transform.LocalRotation = Maths.FromEuler(-_upward, 180, 0);
        Enabled = _upward > Least || _vehicle.itsMegaRampCar;
    }
}
