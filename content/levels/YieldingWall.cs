namespace GameContent;

/// <summary>
/// A wall of pads below the target. Whoever hits it presses it in, the farther the higher and faster he comes, and is paid
/// by the blow. Only a jump leads over it.
/// </summary>
internal sealed class YieldingWall : Component
{
    /// <summary>Metres a second. What comes slower only leans against it.</summary>
    private const float Hard = 12;

    private const float PointsBySpeed = 2.5f;

    // Shares of the depth that a hit presses in.
    private const float LeastGiven = 0.15f;
    private const float MostGiven = 0.9f;

    private const float HalfVehicle = 2;

    /// <summary>A pad takes its neighbours with it: the eye stands before them.</summary>
    private const float Reach = 11;

    private const float Return = 1.2f;

    public Transform[] pads = [];
    public ParticleSystem[] stuffing = [];

    /// <summary>Where the pads stand, and where what holds them is.</summary>
    public float front, back;

    /// <summary>Metres a second of who comes straight out of the air.</summary>
    public float fast;

    /// <summary>Lets the eye follow.</summary>
    public SlowMotionTrigger blow = null!;

    /// <summary>Of the pads, before they are hit.</summary>
    public ClearView view = null!;

    private Body? _guest;
    private float _grip;
    private float _dent;
    private float _middle;

    private float Depth => back - front;

    /// <summary>Where the pads now stand, so far to the right.</summary>
    public float FaceAt(float x) => Transform.Position.Z + Pressed(x - Transform.Position.X);

    private float Pressed(float x) => _guest == null ? front : Math.Max(front, Maths.Lerp(front, _dent, 2.2f - Math.Abs(x - _middle) / Reach));

    protected override void TriggerBegan(Collider other)
    {
        if (_guest == null && GameManager.inGameplay && other.Above<RearWheelDrive>() is { } vehicle)
            _guest = vehicle.Rigid;
    }

    protected override void PhysicsStep()
    {
        if (_guest.OrNone() is not { } guest || !IsInside(guest))
            return;
        if (_grip == 0)
            Meet(guest);
        var left = MathF.Exp(-_grip * Time.Delta);
        guest.Velocity *= new Vector3(left, 1, left);
    }

    private void Meet(Body guest)
    {
        var speed = guest.Velocity.Z;
        _grip = Hard;
        // The eye is beside him now: each pad is to be seen.
        (view.near, view.room) = (0, 0);
        if (speed < Hard)
            return;
        // Whoever came down earlier has left the more of his speed in what he smashed.
        var height = Maths.Lerp(0.4f, 1, Transform.ToLocal(guest.Position).Y / Bullseye.Foot);
        _grip = speed / (Maths.Clamp(speed * speed / (fast * fast) * height, LeastGiven, MostGiven) * Depth);
        var place = guest.Position + new Vector3(0, 1, HalfVehicle);
        foreach (var cloud in stuffing)
        {
            cloud.Transform.Position = place;
            cloud.Play();
        }
        blow.ForceSlowMotion();
        SfxManager.Instance?.PlaySound(ClipType.universalHit1);
        PointsManager.Instance?.ShowHitNotification(place, (int)(speed * PointsBySpeed), true, Object);
    }

    private bool IsInside(Body guest) =>
        Transform.ToLocal(guest.Position) is { Z: < 0 } at && at.Z + HalfVehicle > front && at.Y < Bullseye.Foot;

    protected override void FrameStep()
    {
        if (_guest.OrNone() is not { } guest)
            return;
        var at = Transform.ToLocal(guest.Position);
        (_middle, _dent) = (at.X, IsInside(guest) ? Math.Min(at.Z + HalfVehicle, back) : front);
        foreach (var pad in pads)
        {
            var place = pad.LocalPosition;
            var wanted = Pressed(place.X);
            // What lags behind would hide who presses it.
            pad.LocalPosition = place with { Z = Math.Max(wanted, Maths.Lerp(place.Z, wanted, Return * Time.Delta)) };
        }
    }
}
