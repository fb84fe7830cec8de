namespace GameContent;

/// <summary>
/// Stands behind the car and to its right, so that one sees its side, and beside it what it flies to. On the ramp the eye goes
/// down with it. Right after the leap the car comes toward the eye.
/// </summary>
internal sealed class Chase : Component
{
    private static readonly Shot Waiting = Behind(8, 20, 3.4f, 15, 11, 72, 3);
    private static readonly Shot OnRamp = Behind(6.2f, 13, 1.7f, 14, 0, 78, -5);
    private static readonly Shot Leaping = new(new(6.2f, 2.3f, -4.4f), new(0, 0.6f, 0), 66, 8);
    private static readonly Shot OnGround = Behind(7.4f, 22, 1.6f, 14, 7, 72, 5);

    /// <summary>High up it is seen before the sky.</summary>
    private static readonly Shot InAir = Behind(6.7f, 23, -0.8f, 18.5f, -4, 80, 6);

    // Metres above the ground, by which the eye goes from the one to the other.
    private const float Low = 3, High = 11;

    /// <summary>Seconds for which the leap is seen from the front.</summary>
    private const float Leap = 0.9f;

    /// <summary>Of the slope's fall, by which the eye looks down more steeply.</summary>
    private const float Steep = 0.5f;

    /// <summary>Of the way from the start to the ramp's view, in a second.</summary>
    private const float SettingOut = 1.2f;

    /// <summary>Of what still parts the eye from the slope's fall, in a second.</summary>
    private const float Rate = 3.5f;

    /// <summary>Of what still parts the eye from the car's height, in a second: a bump is not to shake the picture.</summary>
    private const float Following = 14;

    /// <summary>Metres from its wheels.</summary>
    private const float Middle = 0.7f;

    /// <summary>Metres above the slope behind the car: in the valley of a ramp the eye would be under its deck.</summary>
    private const float OverDeck = 0.9f;

    /// <summary>Metres from which a deck is looked for above the eye.</summary>
    private const float Above = 12;

    private static readonly int Ground = 1 << Layers.Index("ground2D");

    private CameraMove2D _view = null!;
    private Jolt _jolt = null!;
    private Camera _eye = null!;
    private float _fall, _height, _leapt, _onRamp, _above, _lift;

    /// <summary>The car comes toward the eye.</summary>
    public bool IsLeaping => _leapt is > 0 and < Leap;

    /// <summary>How the eye stands while nothing moves.</summary>
    public static Shot Start => Waiting;

    private static Shot Behind(float far, float aside, float high, float left, float down, float view, float roll)
    {
        var ((sin, cos), (ahead, along)) = (MathF.SinCos(aside * Maths.ToRadians), MathF.SinCos(left * Maths.ToRadians));
        var eye = new Vector3(-far * cos, high, -far * sin);
        return new(eye, eye + 10 * new Vector3(along, -MathF.Tan(down * Maths.ToRadians), ahead), view, roll);
    }

    protected override void OnCreated() => (_view, _jolt, _eye) = (Get<CameraMove2D>()!, Below<Jolt>()!, Below<Camera>()!);

    protected override void LateStep()
    {
        if (!_view.Enabled || CarController.Instance is not { } car)
            return;
        // It turns over around its middle.
        var at = car.Transform.Position + Middle * (car.Transform.Up - Vector3.UnitY);
        _height = _height == 0 ? at.Y : Maths.Lerp(_height, at.Y, Maths.Clamp01(Following * Time.Delta));
        var speed = CarController.Velocity;
        var fall = car.AfterJump ? 0 : MathF.Atan2(-speed.Y, Math.Max(speed.X, 4)) * Steep;
        _fall = Maths.Lerp(_fall, fall, Maths.Clamp01(Rate * Time.Delta));
        var isLeaping = car.AfterJump && _leapt < Leap;
        if (car.AfterJump)
            _leapt += Time.Delta;
        if (GameManager.inGameplay)
            _onRamp = Maths.MoveTowards(_onRamp, 1, SettingOut * Time.Delta);
        _above = Maths.Lerp(
            _above,
            Casts2D.Ray(car.carRigid.Position, -Vector2.UnitY, out var ground, High, Ground, triggers: false)
                ? Maths.InverseLerp(Low, High, ground.Distance)
                : 1,
            Maths.Clamp01(Rate * Time.Delta)
        );
        var shot = isLeaping
            ? Leaping
            : (car.AfterJump ? OnGround.Toward(InAir, _above) : Waiting.Toward(OnRamp, _onRamp)).Turned(
                Maths.FromEuler(0, 0, -_fall * Maths.ToDegrees)
            );
        var eye = at with { Y = _height } + shot.Eye;
        var lift =
            !car.AfterJump
            && Casts2D.Ray(eye.xy() + Above * Vector2.UnitY, -Vector2.UnitY, out var deck, 2 * Above, Ground, triggers: false)
                ? Math.Max(deck.Point.Y + OverDeck - eye.Y, 0)
                : 0;
        _lift = isLeaping ? 0 : Maths.Lerp(_lift, lift, Maths.Clamp01(Following * Time.Delta));
        _eye.Transform.Position = eye + _lift * Vector3.UnitY;
        _jolt.still = shot.Rotation;
        _eye.FieldOfView = shot.View;
    }
}
