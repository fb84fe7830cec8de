namespace GameContent;

/// <summary>
/// Follows the car from behind and to its right, so that the car's side and the target are both in the frame. On the ramp the camera goes
/// down with the car. Right after take-off it shows the car from the front for a moment.
/// </summary>
internal sealed class ChaseCamera : Component
{
    private static readonly Shot WaitingShot = Behind(8, 20, 3.4f, 15, 11, 72, 3);
    private static readonly Shot RampShot = Behind(6.2f, 13, 1.7f, 14, 0, 78, -5);
    private static readonly Shot JumpShot = new(new(6.2f, 2.3f, -4.4f), new(0, 0.6f, 0), 66, 8);
    private static readonly Shot GroundShot = Behind(7.4f, 22, 1.6f, 14, 7, 72, 5);

    /// <summary>How the camera shows the car in the air: from below, in front of the sky.</summary>
    private static readonly Shot AirShot = Behind(6.7f, 23, -0.8f, 18.5f, -4, 80, 6);

    /// <summary>Up to this height above the ground the camera uses the ground shot, in metres.</summary>
    private const float GroundShotHeight = 3;

    /// <summary>Above this height the camera uses the air shot, in metres above the ground.</summary>
    private const float AirShotHeight = 11;

    /// <summary>How long the jump is shown from the front, in seconds.</summary>
    private const float JumpShotTime = 0.9f;

    /// <summary>How much the camera tilts with the slope of the ramp: 0 not at all, 1 fully.</summary>
    private const float TiltBySlope = 0.5f;

    /// <summary>How fast the camera moves from the waiting shot to the ramp shot, per second.</summary>
    private const float StartRate = 1.2f;

    /// <summary>How fast the camera adapts to the slope of the ramp and to the car's height, per second.</summary>
    private const float BlendRate = 3.5f;

    /// <summary>How fast the camera follows the car's height, per second. At a higher rate, bumps would shake the frame.</summary>
    private const float FollowRate = 14;

    /// <summary>Height of the car's middle above its wheels, in metres.</summary>
    private const float CenterHeight = 0.7f;

    /// <summary>
    /// Minimum height of the camera above the surface of the ramp, in metres. Otherwise the camera would be below the surface where a ramp
    /// curves up again.
    /// </summary>
    private const float MinHeightAboveDeck = 0.9f;

    /// <summary>The surface of the ramp is searched for up to this distance above and below the camera, in metres.</summary>
    private const float DeckSearchHeight = 12;

    private static readonly int Ground = 1 << Layers.Index("ground2D");

    private CameraMove2D _view = null!;
    private ImpactShake _jolt = null!;
    private Camera _camera = null!;
    private float _fall, _height, _jumpTime, _startBlend, _heightBlend, _lift;

    /// <summary>True while the jump is shown from the front.</summary>
    public bool IsJumpShot => _jumpTime is > 0 and < JumpShotTime;

    /// <summary>How the camera shows the car while it waits for the start.</summary>
    public static Shot StartShot => WaitingShot;

    private static Shot Behind(float far, float toSide, float high, float left, float down, float view, float roll)
    {
        var ((sin, cos), (ahead, along)) = (MathF.SinCos(toSide * Maths.ToRadians), MathF.SinCos(left * Maths.ToRadians));
        var place = new Vector3(-far * cos, high, -far * sin);
        return new(place, place + 10 * new Vector3(along, -MathF.Tan(down * Maths.ToRadians), ahead), view, roll);
    }

    protected override void OnCreated()
    {
        _view = Get<CameraMove2D>()!;
        _jolt = Below<ImpactShake>()!;
        _camera = Below<Camera>()!;
    }

    protected override void LateStep()
    {
        if (!_view.Enabled || CarController.Instance is not { } car)
            return;
        // Follow the middle of the car, because a tumbling car rotates around it.
        var at = car.Transform.Position + CenterHeight * (car.Transform.Up - Vector3.UnitY);
        _height = _height == 0 ? at.Y : Maths.Lerp(_height, at.Y, Maths.Clamp01(FollowRate * Time.Delta));
        var speed = CarController.Velocity;
        var fall = car.AfterJump ? 0 : MathF.Atan2(-speed.Y, Math.Max(speed.X, 4)) * TiltBySlope;
        _fall = Maths.Lerp(_fall, fall, Maths.Clamp01(BlendRate * Time.Delta));
        var isJumpShot = car.AfterJump && _jumpTime < JumpShotTime;
        if (car.AfterJump)
            _jumpTime += Time.Delta;
        if (GameManager.inGameplay)
            _startBlend = Maths.MoveTowards(_startBlend, 1, StartRate * Time.Delta);
        _heightBlend = Maths.Lerp(
            _heightBlend,
            Casts2D.Ray(car.carRigid.Position, -Vector2.UnitY, out var ground, AirShotHeight, Ground, triggers: false)
                ? Maths.InverseLerp(GroundShotHeight, AirShotHeight, ground.Distance)
                : 1,
            Maths.Clamp01(BlendRate * Time.Delta)
        );
        var shot = isJumpShot
            ? JumpShot
            : (car.AfterJump ? GroundShot.Toward(AirShot, _heightBlend) : WaitingShot.Toward(RampShot, _startBlend)).Turned(
                Maths.FromEuler(0, 0, -_fall * Maths.ToDegrees)
            );
        var place = at with { Y = _height } + shot.Position;
        var lift =
            !car.AfterJump
            && Casts2D.Ray(
                place.xy() + DeckSearchHeight * Vector2.UnitY,
                -Vector2.UnitY,
                out var deck,
                2 * DeckSearchHeight,
                Ground,
                triggers: false
            )
                ? Math.Max(deck.Point.Y + MinHeightAboveDeck - place.Y, 0)
                : 0;
        _lift = isJumpShot ? 0 : Maths.Lerp(_lift, lift, Maths.Clamp01(FollowRate * Time.Delta));
        _camera.Transform.Position = place + _lift * Vector3.UnitY;
        _jolt.restRotation = shot.Rotation;
        _camera.FieldOfView = shot.View;
    }
}
