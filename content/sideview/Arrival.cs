namespace GameContent;

/// <summary>
/// Shows a close-up from the front when the car reaches the flag pole, and makes the car hop onto its wheels if it lies on its
/// roof. A car that stops before the pole gets the same close-up on the result screen.
/// </summary>
internal sealed class Arrival : Component
{
    private static readonly Shot FrontShot = new(new(5.8f, 1.1f, -9.4f), new(-0.3f, 1.7f, 0), 50);

    /// <summary>Height at which the camera looks while the result is shown, in metres from the car's wheels.</summary>
    private const float ResultLookHeight = -0.8f;

    /// <summary>Camera distance while the result is shown, as a multiple of the usual distance.</summary>
    private const float ResultDistance = 1.2f;

    /// <summary>How fast the camera moves to the front of the car, per second.</summary>
    private const float BlendRate = 4;

    /// <summary>How fast the camera follows the car, per second. It is not instant, so that a hop doesn't shake the frame.</summary>
    private const float FollowRate = 18;

    /// <summary>Fraction of its speed that an arrived car loses per second. It comes to rest in front of the spectators.</summary>
    private const float Braking = 4.5f;

    /// <summary>A car that leans more than this many degrees can't get back onto its wheels on its own.</summary>
    private const float MaxRestingLean = 50;

    /// <summary>Forward speed of the hop, in metres per second.</summary>
    private const float HopSpeed = 4;

    /// <summary>Upward speed of the hop, in metres per second.</summary>
    private const float HopRise = 7;

    /// <summary>How fast a hopping car turns upright: degrees per second for each degree of lean.</summary>
    private const float TurnRate = 7;

    /// <summary>Maximum turning speed of a hopping car, in degrees per second.</summary>
    private const float MaxTurnSpeed = 420;

    /// <summary>Time after the hop before touching the ground ends the run, in seconds.</summary>
    private const float MinHopTime = 0.5f;

    /// <summary>Time after which the run ends in any case, in seconds.</summary>
    private const float MaxWait = 1.6f;

    /// <summary>Minimum forward speed during the hop, in metres per second. A car without any would hang in the air.</summary>
    private const float MinSpeed = 1.2f;

    /// <summary>Distance from the car back to the board that it has just broken through, in metres.</summary>
    private const float BoardOffset = 4;

    public FinishBoard board = null!;

    private readonly PageFraming _framing = new();
    private Vector3 _target, _fromPlace;
    private Quaternion _fromRotation;
    private float _fromFieldOfView, _blend, _waited;
    private bool _isShown, _hasHopped;

    public void Begin()
    {
        if (_isShown || CarController.Instance is not { } car || CameraMove2D.Instance is not { } view)
            return;
        // The run continues until the car is back on its wheels.
        CarController.IgnoreGameOverUpsideDown = CarController.IgnoreGameOverVelocity = true;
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
        view.Transform.Position = _target;
        var camera = view.Transform.Child(0);
        camera.Position = Maths.Lerp(_fromPlace, _target + shot.Position, _blend);
        camera.Rotation = Maths.Slerp(_fromRotation, shot.Rotation, _blend);
        camera.Get<Camera>()!.FieldOfView = Maths.Lerp(_fromFieldOfView, shot.View, _blend);
    }

    protected override void PhysicsStep()
    {
        // Wait until the car is in the finish area, which slows it first.
        if (!FinishTrigger.IsDone || CarController.Instance is not { } car)
            return;
        if (_waited > MaxWait)
        {
            // The car is stationary or still rolling. End the run, or a finger that is still down would drive the car out of
            // the frame.
            car.GameOver(false);
            return;
        }
        var up = car.Transform.Up;
        var lean = MathF.Atan2(-up.X, up.Y) * Maths.ToDegrees;
        if (!_hasHopped && Math.Abs(lean) > MaxRestingLean)
        {
            _hasHopped = true;
            _waited = 0;
            car.carRigid.Velocity = new Vector2(Math.Max(car.carRigid.Velocity.X, HopSpeed), HopRise);
        }
        if (!_hasHopped)
        {
            car.carRigid.Velocity *= new Vector2(1 - Braking * Time.Delta, 1);
            if (car.AnyWheelsTouchingSomething)
                _waited += Time.Delta;
            return;
        }
        _waited += Time.Delta;
        if (_waited > MinHopTime && car.AnyWheelsTouchingSomething)
            _waited = MaxWait;
        car.carRigid.Velocity = car.carRigid.Velocity with { X = Math.Max(car.carRigid.Velocity.X, MinSpeed) };
        car.carRigid.AngularVelocity = Maths.Clamp(-lean * TurnRate, -MaxTurnSpeed, MaxTurnSpeed);
    }
}
