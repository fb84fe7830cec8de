namespace GameContent;

/// <summary>Falls out of the sky onto a vehicle, and stays on top of it, or jumps about there.</summary>
internal sealed class RoofLanding : Component
{
    /// <summary>Metres above the vehicle: it comes from outside the picture, and is soon past the coins that are counted there.</summary>
    private const float High = 17;

    private const float FallTime = 0.45f;

    // Seconds from one jump to the next, and of them on the roof.
    private const float Beat = 0.65f;
    private const float Touch = 0.15f;

    /// <summary>The share of a jump off a roof that leaps, too.</summary>
    private const float Carried = 0.4f;

    /// <summary>Degrees by which it still has to turn when it begins to fall.</summary>
    private const float Tumble = 260;

    // How it is pressed flat by the landing, and quivers.
    private const float Flat = 0.2f;
    private const float Calm = 6;
    private const float Pace = 26;

    /// <summary>Metres a second by which the vehicle goes down on its springs.</summary>
    private const float Push = 1.7f;

    /// <summary>Behind the middle of a vehicle, where each has its roof.</summary>
    private const float Behind = 0.35f;

    /// <summary>Metres by which it falls into a deep vehicle farther ahead: he may still sit there.</summary>
    private const float BeforeDriver = 0.6f;

    /// <summary>Height of the upward way: lower, the vehicle lies on its side, and that is what it comes down on.</summary>
    private const float Upright = 0.5f;

    /// <summary>The same of one that stands.</summary>
    private const float Level = 0.8f;

    // Half of the picture's height, in metres, up to which it has its own size, and how much larger it is at most: through a wide lens
    // it would be lost before the target.
    private const float Near = 4.3f;
    private const float Largest = 1.4f;

    // Metres from its feet to its head, where that may be in the picture, as a share of the height, and the least leap of a
    // vehicle under it.
    private const float Height = 1.95f;
    private const float Top = 0.84f;
    private const float Least = 0.35f;

    private const int Puffs = 12;
    private const int LowPuffs = 24;

    /// <summary>Of all that it throws up, from one jump to the next, while the result is shown.</summary>
    private const float Calming = 0.5f;

    /// <summary>Metres above the ground.</summary>
    private const float DustHeight = 0.5f;

    public ClipType sound;
    public float hop;

    /// <summary>It goes on jumping.</summary>
    public bool isLively;

    public ParticleSystem dust = null!;
    public ParticleSystem low = null!;

    /// <summary>Thrown up by each jump.</summary>
    public FallenThings? around;

    private readonly Surroundings _around = new();
    private readonly List<RayHit> _hits = [];
    private RearWheelDrive _vehicle = null!;
    private Vector3 _roof;
    private Quaternion _turn;
    private SpringyWheels _wheels = null!;
    private float _time;
    private int _jumps;
    private bool _bounces;
    private float _calm = 1;
    private float _size;

    /// <summary>What falls is put below it, on its origin.</summary>
    public static RoofLanding Build(SceneBuilder s, SceneObject parent, ClipType sound, float hop, bool isLively)
    {
        var landing = s.Object("LastThing", parent).Add<RoofLanding>();
        landing.sound = sound;
        landing.hop = hop;
        landing.isLively = isLively;
        landing.dust = EffectLooks.BurstOfDust(s.Object("RoofDust", parent), Palette.StrawLight);
        landing.dust.Look = landing.dust.Look with { Clear = EffectLooks.NearBumper, Speed = (3, 7), Radius = 2.9f };
        landing.low = EffectLooks.BlowDust(s.Object("LowRoofDust", parent), Palette.StrawLight);
        landing.Object.SetActive(false);
        return landing;
    }

    public void FallOn(RearWheelDrive vehicle)
    {
        _vehicle = vehicle;
        _wheels = new SpringyWheels(vehicle);
        if (!FindTop())
            return;
        Object.SetActive(true);
        Follow();
    }

    protected override void LateStep()
    {
        _time += Time.Delta;
        Follow();
    }

    private bool FindTop()
    {
        var top = float.NegativeInfinity;
        var up = _vehicle.Transform.Up is { Y: > Upright } own ? own : Vector3.UnitY;
        // It may still roll: physics have it farther ahead than it is seen.
        var place = _vehicle.Rigid.Position;
        var turn = _vehicle.Rigid.Rotation;
        var back = Quaternion.Inverse(turn);
        Casts.RayAll(place + Vector3.Transform(new Vector3(0, 0, -Behind), turn) + up * High, -up, _hits, High * 2, triggers: false);
        foreach (var hit in _hits)
        {
            if (hit.Body != _vehicle.Rigid || hit.Point.Y <= top)
                continue;
            // On the middle of the cabin, not at its rear edge.
            (top, _roof) = (
                hit.Point.Y,
                Vector3.Transform(hit.Point - place, back) with
                {
                    Z = Vector3.Transform(hit.Collider.Bounds.Center - place, back).Z,
                }
            );
        }
        if (_vehicle.Get<DeepVehicle>() is { } deep)
            _roof = _roof with { Y = Math.Min(_roof.Y, deep.inside), Z = _roof.Z + BeforeDriver };
        return float.IsFinite(top);
    }

    private void Follow()
    {
        var since = _time - FallTime;
        if (since < 0)
        {
            // It looks at who plays, and leans as the vehicle does: that may still come down on its wheels.
            var way = _vehicle.Transform.ToLocal(Camera.Main?.Transform.Position ?? default);
            _turn = Maths.LookRotation(way with { Y = 0 });
        }
        else if (since >= _jumps * Beat && (_jumps == 0 || isLively))
        {
            Land();
        }
        var left = Math.Clamp(-since / FallTime, 0, 1);
        var jump = since - Math.Max(_jumps - 1, 0) * Beat;
        var isAloft =
            _bounces
            && Camera.Main is { } camera
            && Bounce.Show(_vehicle.Transform, camera.Transform.Position, (jump - Touch) / (Beat - Touch), isLeft: _jumps % 2 == 1, _size);
        var roof = _vehicle.Transform.ToWorld(_roof);
        var height = since < 0 ? High * left : Hop(jump) - (isAloft ? 0 : _wheels.Give(jump));
        Transform.Position = roof + Vector3.UnitY * height;
        Transform.Rotation = _vehicle.Transform.Rotation * _turn * Maths.FromEuler(0, 0, left * Tumble);
        var flat = since < 0 ? 0 : Flat * MathF.Exp(-Calm * jump) * MathF.Cos(Pace * jump);
        Transform.LocalScale = new Vector3(1 + flat / 2, 1 - flat, 1 + flat / 2) * SizeFor(Camera.Main);
    }

    private float SizeFor(Camera? camera) =>
        camera == null || GameManager.win
            ? 1
            : Maths.Clamp(
                Vector3.Dot(Transform.Position - camera.Transform.Position, camera.Transform.Forward) * camera.HalfHeight() / Near,
                1,
                Largest
            );

    /// <summary>As a share of a whole leap, up to where coins and speed are told.</summary>
    private float Room(Camera? camera)
    {
        if (camera == null)
            return 1;
        var head = _vehicle.Transform.ToWorld(_roof) + Vector3.UnitY * (Height * Transform.LocalScale.Y);
        var away = Vector3.Dot(head - camera.Transform.Position, camera.Transform.Forward);
        return Maths.Clamp((Top - camera.WorldToViewport(head).Y) * 2 * camera.HalfHeight() * away / Bounce.Rise, Least, 1);
    }

    private float Hop(float since)
    {
        var part = (since - Touch) / (Beat - Touch);
        return part is > 0 and < 1 ? 4 * hop * (_bounces ? Carried : 1) * part * (1 - part) : 0;
    }

    private void Land()
    {
        _jumps++;
        _calm *= BoardManager.Instance?.CurrentBoardIs(Board.resultPage) == true ? Calming : 1;
        _size = _calm * Room(Camera.Main);
        _bounces = _calm > Calming * Calming && SpinOut.IsLast && !GameManager.win && _vehicle.Transform.Up.Y > Level;
        if (_wheels.Stand || _bounces)
            Shake();
        if (_jumps > 1)
            return;
        foreach (var part in _vehicle.AllBelow<SprungPart>())
            part.Shut();
        SfxManager.Instance?.PlaySound(sound);
        // Before that a push would keep the run from ending.
        if (CameraMove.Instance is { cameraState: CameraMove.State.finish } && _vehicle.Rigid is { Kinematic: false } body)
            body.Velocity -= Vector3.UnitY * Push;
    }

    private void Shake()
    {
        if (TrySplash())
            return;
        var ground = _vehicle.Rigid.Position with { Y = _around.GroundBelow(_vehicle.Rigid.Position + Vector3.UnitY) };
        dust.Transform.Position = ground + Vector3.UnitY * DustHeight;
        dust.Emit(Puffs);
        if (!_bounces)
            return;
        low.Transform.Position = ground;
        low.Emit((int)(LowPuffs * _size));
        around.OrNone()?.Throw(_size);
        if (_calm == 1)
            Search.First<GroundBurst>()?.Again(ground.Y);
    }

    /// <summary>Water stands up around a vehicle for as long as two jumps take.</summary>
    private bool TrySplash()
    {
        var rises = _bounces && _calm == 1 && _jumps % 2 == 1;
        if (_vehicle.isOnWaterHit)
        {
            if (rises)
                Search.First<Flotsam>()?.Splash(_vehicle);
            return true;
        }
        if (Search.First<Wading>() is not { } basin || !basin.Holds(_vehicle.Rigid.Position))
            return false;
        if (rises)
            basin.Splash();
        return true;
    }
}
