namespace GameContent;

/// <summary>Whoever comes down a ramp fast has fire in his pipes already before he leaps.</summary>
internal sealed class SlopeFire : Component
{
    /// <summary>Metres a second from which one sees it.</summary>
    private const float Fast = 14;

    /// <summary>Degrees by which it burns upward: where a ramp bends, straight back is below its deck.</summary>
    private const float Upward = 12;

    /// <summary>Degrees a second in which it comes to burn straight back in the air.</summary>
    private const float Rate = 50;

    private RearWheelDrive _vehicle = null!;
    private float _upward = Upward;

    protected override void OnCreated() => _vehicle = Get<RearWheelDrive>()!;

    protected override void FrameStep()
    {
        if (!GameManager.inGameplay || _vehicle.Rigid.Velocity.LengthSquared() < Fast * Fast)
            return;
        if (_vehicle.afterJump)
            _upward = Maths.MoveTowards(_upward, 0, Rate * Time.Delta);
        else
            PipeFire.Feed(_vehicle);
        foreach (var flame in _vehicle.boostParticlesOnVehicle)
            if (flame.Transform.Parent == _vehicle.inputRotationTrans)
                flame.Transform.LocalRotation = Maths.FromEuler(-_upward, 180, 0);
        Enabled = _upward > 0;
    }
}
