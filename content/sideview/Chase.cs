namespace GameContent;

/// <summary>
/// Stands behind the car, so that one sees where it flies. On the steep of the ramp, whose edge would hide it from there, the
/// eye is beside it.
/// </summary>
internal sealed class Chase : Component
{
    // Degrees from the side view toward the way of the car, and by which the eye looks down.
    private const float Behind = 57, Beside = 6;
    private const float Down = 12;

    // Metres to the eye, at rest and at full speed, and by which the car is left of the picture's middle.
    private const float Near = 10, Far = 12, ToLeft = 0.25f;

    /// <summary>Above the ground that the car stands on.</summary>
    private const float Height = 3;

    /// <summary>Of the way to where it should be, in a second.</summary>
    private const float Rate = 3.5f;

    /// <summary>Of its speed, that goes downward where the eye is beside it.</summary>
    private const float Steep = 0.5f;

    private CameraMove2D _view = null!;
    private Jolt _eye = null!;
    private float _turn = Behind;

    /// <summary>How the eye stands while nothing moves.</summary>
    public static (Vector3 Place, float Turn, float Down) Start => (Place(Behind, Near), Behind, Down);

    protected override void OnCreated() => (_view, _eye) = (Get<CameraMove2D>()!, Below<Jolt>()!);

    protected override void LateStep()
    {
        var fall = CarController.Instance is { AfterJump: false } ? -CarController.Velocity.Y / Math.Max(CarController.Velocity.Length(), 4) : 0;
        _turn = Maths.Lerp(_turn, Maths.Lerp(Behind, Beside, fall / Steep), Maths.Clamp01(Rate * Time.Delta));
        (_view.cameraDistance0, _view.cameraDistance1) = (Place(_turn, Near), Place(_turn, Far));
        _eye.still = Maths.FromEuler(Down, _turn, 0);
    }

    private static Vector3 Place(float turn, float away)
    {
        var (sin, cos) = MathF.SinCos(turn * Maths.ToRadians);
        return new(ToLeft * cos - away * sin, Height, -ToLeft * sin - away * cos);
    }
}
