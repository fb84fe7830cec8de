namespace GameContent;

/// <summary>
/// A wreck that slides no more turns no more: bare floors and single wheels would spin on like tops. And it does not stay
/// on its side, on end or on its roof, where only its underside is seen.
/// </summary>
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

    // Heights of the upward way between which it lies on a side or stands on end.
    private const float OnRoof = -0.6f;
    private const float OnWheels = 0.75f;

    // Radians a second each second, toward standing upright.
    private const float Righting = 16;
    private const float Calm = 1.5f;

    // Off its roof it hops, and turns over in the air: metres a second upward, and radians a second. Something in its way may
    // throw it back.
    private const int MostHops = 3;
    private const float Hop = 5;
    private const float TurningOver = 3.4f;

    // Metres a second, metres and seconds: what is wedged in may be shaken for ever, and the run would not end.
    private const float Shaking = 0.5f;
    private const float Place = 0.8f;
    private const float Wedged = 2.5f;

    private const int Still = Freeze.PositionX | Freeze.PositionY | Freeze.PositionZ | Freeze.Rotation;

    private RearWheelDrive _vehicle = null!;
    private bool _isHeld;
    private int _hops;
    private Vector3 _place;
    private float _shaken;

    /// <summary>It still spins as somebody wants it to.</summary>
    public bool IsSpinning { get; set; }

    protected override void OnFirstFrame() => _vehicle = Get<RearWheelDrive>()!;

    protected override void PhysicsStep()
    {
        var body = _vehicle.Rigid;
        if (!_vehicle.braking || body.Kinematic)
            return;
        var speed = body.Velocity.Length();
        _shaken += Time.Delta;
        if (speed < Shaking || Vector3.Distance(body.Position, _place) > Place)
        {
            _place = body.Position;
            _shaken = 0;
        }
        if (_shaken > Wedged)
            body.Constraints = Still;
        if (speed < Slow && !IsSpinning)
        {
            var turn = body.Spin.Y;
            var most = speed * MostTurn;
            body.Spin = body.Spin with { Y = Maths.MoveTowards(turn, Maths.Clamp(turn, -most, most), Hold * Time.Delta) };
        }
        if (speed < Moved && _vehicle.Transform.Up.Y is > OnRoof and < OnWheels)
            ProudLanding.Right(_vehicle, Righting, Calm);
        if (_hops < MostHops && speed < Stands && !IsSpinning && !_vehicle.isOnWaterHit && _vehicle.Transform.Up.Y <= OnRoof)
        {
            _hops++;
            body.Velocity += Hop * Vector3.UnitY;
            body.Spin = TurningOver * _vehicle.Transform.Forward;
        }
        if (IsSpinning || speed > (_isHeld ? Moved : Stands) == !_isHeld)
            return;
        _isHeld = !_isHeld;
        body.Constraints = _isHeld ? body.Constraints | Freeze.RotationY : body.Constraints & ~Freeze.RotationY;
    }
}
