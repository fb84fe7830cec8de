namespace GameContent;

/// <summary>
/// Shows a close-up from the front when the car reaches the flag pole. A car that stops before the pole gets the same close-up on the
/// result screen.
/// </summary>
internal sealed class Arrival : Component
{
    private static readonly Shot FrontShot = new(new(5.8f, 1.1f, -9.4f), new(-0.3f, 1.7f, 0), 50);

    /// <summary>
    /// Height of the point that the camera looks at while the result is shown, in metres above the car's wheels. Negative values are below
    /// the wheels.
    /// </summary>
    private const float ResultLookHeight = -0.8f;

    /// <summary>Camera distance while the result is shown, as a multiple of the usual distance.</summary>
    private const float ResultDistance = 1.2f;

    /// <summary>How fast the camera moves to the front of the car, per second.</summary>
    private const float BlendRate = 4;

    /// <summary>How fast the camera follows the car, per second. At a higher rate, bumps would shake the frame.</summary>
    private const float FollowRate = 18;

    /// <summary>Distance from the car back to the target that it has just broken through, in metres.</summary>
    private const float BoardOffset = 4;

    public FinishBoard board = null!;

    /// <summary>Height of the ground at a distance from the ramp.</summary>
    public Func<float, float> groundHeight = null!;

    private readonly PageFraming _framing = new();
    private Vector3 _target, _fromPlace;
    private Quaternion _fromRotation;
    private float _fromFieldOfView, _blend;
    private bool _isShown;

    public void Begin()
    {
        if (CarController.Instance is not { } car || CameraMove2D.Instance is not { } view)
            return;
        // If the player has skipped the flight, the car is already shown from the front when it reaches the pole.
        if (!_isShown)
            StartShot(car, view);
        // Cut to the front at once: a moving camera would pass through the pieces of the board.
        _blend = 1;
        board.Transform.Position = board.Transform.Position with { X = _target.X - BoardOffset };
        board.Break(_target);
    }

    private void StartShot(CarController car, CameraMove2D view)
    {
        _isShown = true;
        _target = car.Transform.Position;
        var camera = view.Transform.Child(0);
        _fromPlace = camera.Position;
        _fromRotation = camera.Rotation;
        _fromFieldOfView = camera.Get<Camera>()!.FieldOfView;
        view.Enabled = false;
        camera.Get<ImpactShake>()!.Enabled = false;
    }

    protected override void LateStep()
    {
        if (CarController.Instance is not { } car || CameraMove2D.Instance is not { } view)
            return;
        if (!_isShown && BoardManager.Instance?.CurrentBoardIs(Board.resultPage) == true)
            StartShot(car, view);
        if (!_isShown)
            return;
        _framing.Follow();
        _blend = Maths.Lerp(_blend, 1, Maths.Clamp01(BlendRate * Time.RealDelta));
        _target = Maths.Lerp(_target, car.Transform.Position, Maths.Clamp01(FollowRate * Time.RealDelta));
        var shot = _framing.Of(FrontShot, ResultLookHeight, ResultDistance);
        // Raise the camera where the road rises in front of the car. Otherwise, the roadside would hide the car.
        var rise = Math.Max(groundHeight(_target.X + shot.Position.X) - groundHeight(_target.X), 0);
        shot = shot with { Position = shot.Position + rise * Vector3.UnitY };
        view.Transform.Position = _target;
        var camera = view.Transform.Child(0);
        camera.Position = Maths.Lerp(_fromPlace, _target + shot.Position, _blend);
        camera.Rotation = Maths.Slerp(_fromRotation, shot.Rotation, _blend);
        camera.Get<Camera>()!.FieldOfView = Maths.Lerp(_fromFieldOfView, shot.View, _blend);
    }
}
