namespace GameContent;

/// <summary>
/// A deep wall of pads. A vehicle dents it the farther the faster it comes, in a cloud of stuffing, and is paid by the
/// blow.
/// </summary>
internal sealed class YieldingWall : Component
{
    /// <summary>How far the pads can be pressed.</summary>
    public const float Depth = 18;

    /// <summary>Metres a second. What comes slower only leans against it.</summary>
    private const float Hard = 12;

    private const float PointsBySpeed = 2.5f;

    // How soon the pads take a vehicle's speed: whoever comes higher, or a little farther, sinks in deeper.
    private const float GripBelow = 6;
    private const float GripAbove = 3;

    private const float HalfVehicle = 2;

    /// <summary>A pad takes its neighbours with it.</summary>
    private const float Reach = 11;

    private const float Give = 14;
    private const float Return = 1.2f;

    public Transform[] pads = [];
    public ParticleSystem[] stuffing = [];

    /// <summary>Where the pads stand.</summary>
    public float front;

    private Body? _guest;
    private float _grip;

    protected override void TriggerBegan(Collider other)
    {
        if (_guest != null || !GameManager.inGameplay || other.Above<RearWheelDrive>() is not { } vehicle)
            return;
        _guest = vehicle.Rigid;
        _grip = Maths.Lerp(GripBelow, GripAbove, Transform.ToLocal(_guest.Position).Y / Bullseye.Foot);
        var speed = _guest.Velocity.Z;
        if (speed < Hard)
            return;
        var at = _guest.Position + new Vector3(0, 1, HalfVehicle);
        foreach (var cloud in stuffing)
        {
            cloud.Transform.Position = at;
            cloud.Play();
        }
        PointsManager.Instance?.ShowHitNotification(at, (int)(speed * PointsBySpeed), true, Object);
    }

    protected override void PhysicsStep()
    {
        if (_guest.OrNone() is not { } guest || !IsInside(guest))
            return;
        var left = MathF.Exp(-_grip * Time.Delta);
        guest.Velocity *= new Vector3(left, 1, left);
    }

    private bool IsInside(Body guest) =>
        Transform.ToLocal(guest.Position) is { Z: < 0 } at && at.Z + HalfVehicle > front && at.Y < Bullseye.Foot;

    protected override void FrameStep()
    {
        if (_guest.OrNone() is not { } guest)
            return;
        var at = Transform.ToLocal(guest.Position);
        var dent = IsInside(guest) ? Math.Min(at.Z + HalfVehicle - front, Depth) : 0;
        foreach (var pad in pads)
        {
            var place = pad.LocalPosition;
            var wanted = front + dent * Maths.Clamp01(1.2f - Math.Abs(place.X - at.X) / Reach);
            var speed = wanted > place.Z ? Give : Return;
            pad.LocalPosition = place with { Z = Maths.Lerp(place.Z, wanted, speed * Time.Delta) };
        }
    }
}
