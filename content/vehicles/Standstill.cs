namespace GameContent;

/// <summary>A wreck that slides no more turns no more: bare floors and single wheels would spin on like tops.</summary>
internal sealed class Standstill : Component
{
    // Metres a second. Whoever is faster spins as he was hit, and whoever stands is held until something moves him.
    private const float Slow = 5;
    private const float Stands = 1.5f;
    private const float Moved = 3;

    /// <summary>Radians for each metre that it still slides.</summary>
    private const float MostTurn = 0.4f;

    /// <summary>Radians a second each second.</summary>
    private const float Hold = 9;

    private RearWheelDrive _vehicle = null!;
    private bool _isHeld;

    protected override void OnFirstFrame() => _vehicle = Get<RearWheelDrive>()!;

    protected override void PhysicsStep()
    {
        var body = _vehicle.Rigid;
        if (!_vehicle.braking || body.Kinematic)
            return;
        var speed = body.Velocity.Length();
        if (speed < Slow)
        {
            var (turn, most) = (body.Spin.Y, speed * MostTurn);
            body.Spin = body.Spin with { Y = Maths.MoveTowards(turn, Maths.Clamp(turn, -most, most), Hold * Time.Delta) };
        }
        if (speed > (_isHeld ? Moved : Stands) == !_isHeld)
            return;
        _isHeld = !_isHeld;
        body.Constraints = _isHeld ? body.Constraints | Freeze.RotationY : body.Constraints & ~Freeze.RotationY;
    }
}
