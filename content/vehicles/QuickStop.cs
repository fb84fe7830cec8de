namespace GameContent;

/// <summary>
/// Stops a vehicle that has missed its target as soon as it is slow, because the result is only shown once the vehicle is stationary.
/// </summary>
internal sealed class QuickStop : Component
{
    /// <summary>A vehicle is slow below this speed, in metres per second.</summary>
    private const float SlowSpeed = 4;

    /// <summary>Above this vertical speed, in metres per second, the vehicle is still falling.</summary>
    private const float FallingSpeed = 1.2f;

    /// <summary>Smallest Y of the vehicle's up direction. Below it, the vehicle may still turn over onto its wheels.</summary>
    private const float MinUpY = 0.8f;

    /// <summary>How strongly the vehicle brakes: each second its speed falls by this power of e.</summary>
    private const float Drag = 6;

    protected override void PhysicsStep()
    {
        if (GameManager.win || NewCarCounterManager.Instance?.CarScript is not { braking: true, Rigid: { Kinematic: false } body } vehicle)
            return;
        var speed = body.Velocity;
        if (speed.Length() > SlowSpeed || Math.Abs(speed.Y) > FallingSpeed || vehicle.Transform.Up.Y < MinUpY)
            return;
        var left = MathF.Exp(-Drag * Time.Delta);
        body.Velocity = speed * left;
        body.Spin *= left;
    }
}
