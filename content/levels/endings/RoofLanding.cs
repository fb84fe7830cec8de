namespace GameContent;

/// <summary>A figure that falls out of the sky onto a vehicle's roof and stays there, or keeps jumping.</summary>
internal sealed class RoofLanding : Component
{
    /// <summary>Height above the vehicle at which the fall begins, in metres. At this height, the figure is outside the frame.</summary>
    private const float DropHeight = 17;

    private const float FallTime = 0.45f;

    /// <summary>Time from one jump of the figure to the next, in seconds.</summary>
    private const float JumpInterval = 0.65f;

    /// <summary>Time that the figure spends on the roof between two jumps, in seconds.</summary>
    private const float ContactTime = 0.15f;

    /// <summary>Factor for the height of the figure's jumps while the vehicle hops as well.</summary>
    private const float JumpFactorOnHop = 0.4f;

    /// <summary>Angle by which the figure turns while it falls, in degrees.</summary>
    private const float TumbleAngle = 260;

    /// <summary>How much the figure is squashed when it lands, as a fraction of its height.</summary>
    private const float SquashSize = 0.2f;

    /// <summary>How fast the squashed figure recovers, as a multiple of the remaining squash per second.</summary>
    private const float SquashDecay = 6;

    /// <summary>Speed at which the squashed figure swings between flat and tall, in radians per second.</summary>
    private const float SquashFrequency = 26;

    /// <summary>Distance from a vehicle's middle backward to the middle of its roof, in metres.</summary>
    private const float RoofOffset = 0.35f;

    /// <summary>
    /// The figure lands this much farther ahead in vehicles without a roof, in metres, because the driver may still sit in his seat.
    /// </summary>
    private const float OpenRoofOffset = 0.6f;

    /// <summary>
    /// Minimum Y of the vehicle's up vector at which the vehicle counts as upright. Below this value, the vehicle lies on its side or
    /// upside down, and the figure lands on whatever faces up.
    /// </summary>
    private const float MinStanding = 0.5f;

    /// <summary>Minimum Y of the vehicle's up vector at which the vehicle can hop.</summary>
    private const float MinLevel = 0.8f;

    /// <summary>
    /// The figure is enlarged if the camera shows more than this height above and below the middle of the frame, in metres. In such a
    /// wide shot the figure would be too small to notice.
    /// </summary>
    private const float NearHalfHeight = 4.3f;

    private const float MaxScale = 1.4f;

    /// <summary>Height of the figure, in metres.</summary>
    private const float FigureHeight = 1.95f;

    /// <summary>Highest position of the figure's head on the screen, as a fraction of the frame's height.</summary>
    private const float MaxHeadPosition = 0.84f;

    /// <summary>Smallest hop of the vehicle, as a fraction of a full hop.</summary>
    private const float MinHop = 0.35f;

    private const int Puffs = 12;
    private const int LowPuffs = 24;

    /// <summary>While the result screen is shown, each jump throws up less dust than the one before, by this factor.</summary>
    private const float ResultFactor = 0.5f;

    /// <summary>Height of the dust above the ground, in metres.</summary>
    private const float DustHeight = 0.5f;

    public ClipType sound;
    public float hop;

    /// <summary>True if the figure keeps jumping after the landing.</summary>
    public bool isLively;

    public ParticleSystem dust = null!;
    public ParticleSystem low = null!;

    /// <summary>Things on the ground that are thrown up by each jump of the figure on the roof.</summary>
    public FallenDebris? around;

    private readonly Surroundings _around = new();
    private readonly List<RayHit> _hits = [];
    private RearWheelDrive _vehicle = null!;
    private Vector3 _roof;
    private Quaternion _turn;
    private SpringyWheels _wheels = null!;
    private float _time;
    private int _jumps;
    private bool _bounces;
    private float _strength = 1;
    private float _hopSize;

    /// <summary>
    /// Builds the component. Add the falling figure's meshes as children of the returned object, at its origin.
    /// </summary>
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
        var up = _vehicle.Transform.Up is { Y: > MinStanding } own ? own : Vector3.UnitY;
        // Use the position of the physics body. While the vehicle rolls, the visible vehicle is a little behind its physics body.
        var place = _vehicle.Rigid.Position;
        var turn = _vehicle.Rigid.Rotation;
        var back = Quaternion.Inverse(turn);
        var above = place + Vector3.Transform(new Vector3(0, 0, -RoofOffset), turn) + up * DropHeight;
        Casts.RayAll(above, -up, _hits, DropHeight * 2, triggers: false);
        foreach (var hit in _hits)
        {
            if (hit.Body != _vehicle.Rigid || hit.Point.Y <= top)
                continue;
            // Land on the middle of the cabin, not at its rear edge.
            (top, _roof) = (
                hit.Point.Y,
                Vector3.Transform(hit.Point - place, back) with
                {
                    Z = Vector3.Transform(hit.Collider.Bounds.Center - place, back).Z,
                }
            );
        }
        if (_vehicle.Get<DeepVehicle>() is { } deep)
            _roof = _roof with { Y = Math.Min(_roof.Y, deep.inside), Z = _roof.Z + OpenRoofOffset };
        return float.IsFinite(top);
    }

    private void Follow()
    {
        var since = _time - FallTime;
        if (since < 0)
        {
            // The figure faces the camera until it lands. It leans with the vehicle, which may still be falling onto its wheels.
            var toCamera = _vehicle.Transform.ToLocal(Camera.Main?.Transform.Position ?? default);
            _turn = Maths.LookRotation(toCamera with { Y = 0 });
        }
        else if (since >= _jumps * JumpInterval && (_jumps == 0 || isLively))
        {
            Land();
        }
        var left = Math.Clamp(-since / FallTime, 0, 1);
        var jump = since - Math.Max(_jumps - 1, 0) * JumpInterval;
        var isVehicleInAir =
            _bounces
            && Camera.Main is { } camera
            && RoofHop.Show(
                _vehicle.Transform,
                camera.Transform.Position,
                (jump - ContactTime) / (JumpInterval - ContactTime),
                isLeft: _jumps % 2 == 1,
                _hopSize
            );
        var roof = _vehicle.Transform.ToWorld(_roof);
        var height = since < 0 ? DropHeight * left : Hop(jump) - (isVehicleInAir ? 0 : _wheels.Compress(jump));
        Transform.Position = roof + Vector3.UnitY * height;
        Transform.Rotation = _vehicle.Transform.Rotation * _turn * Maths.FromEuler(0, 0, left * TumbleAngle);
        var flat = since < 0 ? 0 : SquashSize * MathF.Exp(-SquashDecay * jump) * MathF.Cos(SquashFrequency * jump);
        Transform.LocalScale = new Vector3(1 + flat / 2, 1 - flat, 1 + flat / 2) * SizeFor(Camera.Main);
    }

    private float SizeFor(Camera? camera) =>
        camera == null || GameManager.win
            ? 1
            : Maths.Clamp(
                Vector3.Dot(Transform.Position - camera.Transform.Position, camera.Transform.Forward)
                    * camera.HalfHeight()
                    / NearHalfHeight,
                1,
                MaxScale
            );

    /// <summary>
    /// Size of the vehicle's next hop, as a fraction of a full hop. The hop is smaller if a full one would lift the figure on the roof so
    /// high that it covers the coin and speed displays.
    /// </summary>
    private float HopSize(Camera? camera)
    {
        if (camera == null)
            return 1;
        var head = _vehicle.Transform.ToWorld(_roof) + Vector3.UnitY * (FigureHeight * Transform.LocalScale.Y);
        var away = Vector3.Dot(head - camera.Transform.Position, camera.Transform.Forward);
        return Maths.Clamp((MaxHeadPosition - camera.WorldToViewport(head).Y) * 2 * camera.HalfHeight() * away / RoofHop.Rise, MinHop, 1);
    }

    private float Hop(float since)
    {
        var part = (since - ContactTime) / (JumpInterval - ContactTime);
        return part is > 0 and < 1 ? 4 * hop * (_bounces ? JumpFactorOnHop : 1) * part * (1 - part) : 0;
    }

    private void Land()
    {
        _jumps++;
        _strength *= BoardManager.Instance?.CurrentBoardIs(Board.resultPage) == true ? ResultFactor : 1;
        _hopSize = _strength * HopSize(Camera.Main);
        _bounces = _strength > ResultFactor * ResultFactor && CrashLanding.IsLast && !GameManager.win && _vehicle.Transform.Up.Y > MinLevel;
        if (_wheels.HaveContact || _bounces)
            Shake();
        if (_jumps > 1)
            return;
        foreach (var part in _vehicle.AllBelow<SprungPart>())
            part.Shut();
        SfxManager.Instance?.PlaySound(sound);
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
        low.Emit((int)(LowPuffs * _hopSize));
        around.OrNone()?.Throw(_hopSize);
        if (_strength == 1)
            Search.First<GroundBurst>()?.Again(ground.Y);
    }

    /// <summary>
    /// Makes a splash if the vehicle is in water. Only every second jump makes one, because a splash lasts as long as two jumps.
    /// </summary>
    private bool TrySplash()
    {
        var rises = _bounces && _strength == 1 && _jumps % 2 == 1;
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
