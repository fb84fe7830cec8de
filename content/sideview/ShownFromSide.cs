namespace GameContent;

/// <summary>
/// Draws the car turned a little to the side, because the camera follows it from behind and would only see its tail. Before the run the
/// car also rears up. Physics is not affected.
/// </summary>
internal sealed class ShownFromSide : Component
{
    /// <summary>How far the drawn car is turned sideways before the run, in degrees.</summary>
    private const float WaitingYaw = 20;

    /// <summary>How far the drawn car is turned sideways on the ramp, in degrees.</summary>
    private const float RampYaw = 19;

    /// <summary>How far the drawn car is turned sideways in the air, in degrees.</summary>
    private const float AirYaw = 20;

    /// <summary>Extra turn when the car's nose points down, in degrees. Otherwise only its underside would be visible.</summary>
    private const float NoseDownYaw = 45;

    /// <summary>Angle at which the waiting car rears up, in degrees.</summary>
    private const float RearUpAngle = 11;

    /// <summary>How fast the drawn car turns, in degrees per second for each degree that is left.</summary>
    private const float TurnRate = 5;

    /// <summary>Height of the car's middle above its wheels, in metres.</summary>
    private const float CenterHeight = 0.7f;

    private CarController _car = null!;
    private ChaseCamera? _view;

    /// <summary>The visible parts of the car. The physics bodies are not among them, because they must stay where they are.</summary>
    private Transform[] _looks = [];

    private RearingUp _start;
    private float _turn;
    private bool _wasJumpShot;

    protected override void OnCreated() => _car = Below<CarController>()!;

    protected override void OnFirstFrame()
    {
        _view = Search.First<ChaseCamera>();
        _looks = [.. AllBelow<Renderer>().Select(static look => look.Transform).Where(static look => look.Get<Body2D>() is null)];
    }

    protected override void LateStep()
    {
        if (_car == null)
            return;
        _start.Step();
        var isJumpShot = _view.OrNone() is { IsJumpShot: true };
        var wanted =
            isJumpShot || !GameManager.inGameplay || FinishTrigger.IsDone ? 0
            : !_car.AfterJump ? RampYaw
            : (_car.IsOnGround ? 0 : AirYaw) + NoseDownYaw * Math.Max(_car.Transform.Up.X, 0);
        // Turn the car at once if the camera cuts at this moment.
        _turn = isJumpShot != _wasJumpShot ? wanted : Maths.Lerp(_turn, wanted, Maths.Clamp01(TurnRate * Time.Delta));
        _wasJumpShot = isJumpShot;
        // On the ramp the car turns around its rear wheel, so that the wheels stay on the deck.
        if (!_car.AfterJump && _car.backwheel.OrNone()?.ConnectedBody is { } wheel)
            Show(
                wheel.Transform.Position,
                Quaternion.CreateFromAxisAngle(_car.Transform.Up, Maths.Lerp(_turn, WaitingYaw, _start.Part) * Maths.ToRadians)
                    * Maths.FromEuler(0, 0, _start.Up(RearUpAngle) + _start.Tremble)
            );
        else if (_turn > 0.1f)
            Show(_car.Transform.Position + CenterHeight * _car.Transform.Up, Maths.FromEuler(0, _turn, 0));
    }

    private void Show(Vector3 around, Quaternion turn)
    {
        foreach (var look in _looks)
        {
            // Skip parts that have come off the car or were destroyed during the run.
            if (look != null && look.IsBelow(Transform))
                look.ShowTurned(around, turn);
        }
    }
}
