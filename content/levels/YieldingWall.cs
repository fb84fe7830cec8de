namespace GameContent;

/// <summary>
/// A deep wall of pads before the target. Whoever hits it presses it in, the farther the higher and faster he comes, and
/// is paid by the blow. It stays as it was left: the next hit begins there, and the last one breaks through to the target.
/// </summary>
internal sealed class YieldingWall : Component
{
    private const string Pressed = "wallPressed";
    private const string PressedLevel = "wallPressedLevel";

    /// <summary>Metres a second. What comes slower only leans against it.</summary>
    private const float Hard = 12;

    private const float Fast = 42;

    private const float PointsBySpeed = 2.5f;

    // Shares of the depth: what a hit adds, at the ground and at the top, and from where on the wall gives up.
    private const float LeastGiven = 0.4f;
    private const float MostGiven = 0.6f;
    private const float Broken = 0.85f;

    // Kilograms: a heavy vehicle presses it in by half as much again.
    private const float UsualMass = 1000;
    private const float LargeMass = 2300;

    private const float HalfVehicle = 2;

    /// <summary>Metres that even he is slowed on who comes down just before the end.</summary>
    private const float LeastWay = 2;

    /// <summary>A pad takes its neighbours with it.</summary>
    private const float Reach = 11;

    private const float Give = 14;
    private const float Return = 1.2f;

    public Transform[] pads = [];
    public ParticleSystem[] stuffing = [];

    /// <summary>Where the pads stood at first, and where what holds them is.</summary>
    public float front, back;

    /// <summary>Nobody passes it before the wall is broken.</summary>
    public BoxCollider hold = null!;

    /// <summary>Lets the eye follow.</summary>
    public SlowMotionTrigger blow = null!;

    private float _pressed;
    private Body? _guest;
    private float _grip;
    private bool _isBroken;

    private float Depth => back - front;

    protected override void OnCreated()
    {
        // A level that is begun anew finds it whole, and so does who comes from another one.
        if (GameManager.Instance is { AttemptsPerLevel: > 0 } && Preferences.Get(PressedLevel, 0) == LevelSelectController.CurrentPrefsID)
            _pressed = Preferences.Get(Pressed, 0f) * Depth;
        for (var i = 0; i < pads.Length; i++)
            pads[i].LocalPosition = pads[i].LocalPosition with { Z = Rest(i) };
    }

    /// <summary>The more it was hit, the more crookedly it stands.</summary>
    private float Rest(int pad) => front + _pressed * (1 + (pad * 5 % 4 - 1.5f) * 0.08f);

    protected override void TriggerBegan(Collider other)
    {
        if (_guest == null && GameManager.inGameplay && other.Above<RearWheelDrive>() is { } vehicle)
            _guest = vehicle.Rigid;
    }

    protected override void PhysicsStep()
    {
        if (_guest.OrNone() is not { } guest)
            return;
        if (_isBroken)
        {
            PassThrough(guest);
            return;
        }
        if (!IsInside(guest))
            return;
        if (_grip == 0)
            Meet(guest);
        if (_isBroken)
            return;
        var left = MathF.Exp(-_grip * Time.Delta);
        guest.Velocity *= new Vector3(left, 1, left);
    }

    private void Meet(Body guest)
    {
        var speed = guest.Velocity.Z;
        if (speed < Hard)
        {
            _grip = Hard;
            return;
        }
        var at = Transform.ToLocal(guest.Position);
        var from = at.Z + HalfVehicle - front;
        var weight = Maths.Lerp(1, 1.5f, (guest.Mass - UsualMass) / (LargeMass - UsualMass));
        var given = weight * Maths.Lerp(LeastGiven, MostGiven, at.Y / Bullseye.Foot) * Maths.Lerp(0.5f, 1, speed / Fast) * Depth;
        _isBroken = _pressed > 0 && from + given > Broken * Depth;
        if (_isBroken)
        {
            Break(guest);
        }
        else
        {
            var to = Math.Min(from + given, Broken * Depth);
            _grip = speed / Math.Max(to - from, LeastWay);
            Preferences.Set(Pressed, to / Depth);
            Preferences.Set(PressedLevel, LevelSelectController.CurrentPrefsID);
        }
        var place = guest.Position + new Vector3(0, 1, HalfVehicle);
        foreach (var cloud in stuffing)
        {
            cloud.Transform.Position = place;
            cloud.Play();
        }
        blow.ForceSlowMotion();
        SfxManager.Instance?.PlaySound(_isBroken ? ClipType.wallCement : ClipType.universalHit1);
        PointsManager.Instance?.ShowHitNotification(place, (int)(speed * PointsBySpeed), true, Object);
    }

    /// <summary>The pads fly out of the way.</summary>
    private void Break(Body guest)
    {
        hold.Enabled = false;
        foreach (var pad in pads)
        {
            var aside = pad.Position.X - guest.Position.X;
            pad.Object.Add<BoxCollider>().Size = new Vector3(3.4f, 3.4f, 1.6f);
            var body = pad.Object.Add<Body>();
            body.Mass = 5;
            body.Velocity = new Vector3(Math.Sign(aside) * 9 + aside, 15 - Math.Abs(aside) * 0.6f, guest.Velocity.Z * 0.7f);
            body.Spin = new Vector3(aside, 2, 4);
        }
    }

    /// <summary>Brings the target down on whoever comes through.</summary>
    private void PassThrough(Body guest)
    {
        if (Transform.ToLocal(guest.Position).Z < -HalfVehicle)
            return;
        _guest = null;
        blow.ForceSlowMotion();
        SceneTarget.Ins.OrNone()?.HitTarget(guest);
    }

    private bool IsInside(Body guest) =>
        Transform.ToLocal(guest.Position) is { Z: < 0 } at && at.Z + HalfVehicle > front + _pressed && at.Y < Bullseye.Foot;

    protected override void FrameStep()
    {
        if (_isBroken || _guest.OrNone() is not { } guest)
            return;
        var at = Transform.ToLocal(guest.Position);
        var dent = IsInside(guest) ? Math.Min(at.Z + HalfVehicle, back) : front;
        for (var i = 0; i < pads.Length; i++)
        {
            var place = pads[i].LocalPosition;
            var rest = Rest(i);
            var wanted = Math.Max(rest, Maths.Lerp(rest, dent, 1.2f - Math.Abs(place.X - at.X) / Reach));
            pads[i].LocalPosition = place with { Z = Maths.Lerp(place.Z, wanted, (wanted > place.Z ? Give : Return) * Time.Delta) };
        }
    }
}
