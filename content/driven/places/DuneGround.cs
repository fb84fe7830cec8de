namespace GameContent;

/// <summary>The dunes. A buggy on them is kept on its wheels and keeps its speed, and flies on from the last crest.</summary>
internal sealed class DuneGround : Component
{
    /// <summary>Angular acceleration that turns a vehicle upright, in rad/s².</summary>
    private const float UprightPull = 60;

    /// <summary>How strongly the vehicle's spin is damped, per second.</summary>
    private const float SpinDamping = 6;

    /// <summary>A vehicle on this ground loses at most this share of its speed per second, even after a hard landing.</summary>
    private const float MaxSpeedLoss = 0.03f;

    /// <summary>
    /// Extra gravity above the ground, in metres per second squared, so that fast vehicles land too instead of flying over it.
    /// </summary>
    private const float ExtraGravity = 18;

    /// <summary>Share of its speed that every vehicle loses per second over this ground, even in the air.</summary>
    public float drag;

    private float _speed;

    /// <summary>Reduces the vehicle's speed by this share after it has driven over an obstacle.</summary>
    public void Slow(float share) => _speed *= 1 - share;

    protected override void PhysicsStep()
    {
        if (
            NewCarCounterManager.Instance?.CarScript
            is not { afterJump: true, braking: false, undestroyableSemafor: > 0, Rigid.Kinematic: false } vehicle
        )
            return;
        TurnUpright.Step(vehicle, UprightPull, SpinDamping);
        var speed = vehicle.Rigid.Velocity;
        _speed = Math.Max(speed.Z, _speed * (1 - MaxSpeedLoss * Time.Delta)) * (1 - drag * Time.Delta);
        vehicle.Rigid.Velocity = new Vector3(speed.X, speed.Y - (vehicle.IsGrounded() ? 0 : ExtraGravity * Time.Delta), _speed);
    }
}
