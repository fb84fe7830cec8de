namespace GameContent;

/// <summary>
/// Draws the car turned a little to the side, because the camera follows it from behind and would only see its tail. Before the run the
/// car also rears up. Physics is not affected.
/// </summary>
internal sealed class ShownFromSide : Component
{
    /// <summary>Degrees to the side before the run.</summary>
    private const float WaitingYaw = 20;

    /// <summary>Degrees to the side on the ramp.</summary>
    private const float RampYaw = 19;

    /// <summary>Degrees to the side in the air.</summary>
    private const float AirYaw = 20;

    /// <summary>Additional degrees when the car's nose points down. Otherwise only its underside would be seen.</summary>
    private const float NoseDownYaw = 45;

    /// <summary>Degrees by which the waiting car rears up.</summary>
    private const float RearUpAngle = 11;

    /// <summary>Share of the remaining turn that is made per second.</summary>
    private const float TurnRate = 5;

    /// <summary>Metres from the wheels to the middle of the car.</summary>
    private const float CenterHeight = 0.7f;

    private CarController _car = null!;
    private ChaseCamera? _view;

    /// <summary>The drawn parts without the physics bodies, which must stay where they are.</summary>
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
        // The camera cuts at this moment, so the car may turn at once.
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
            // Some parts come off or are destroyed during the run.
            if (look != null && look.IsBelow(Transform))
                look.ShowTurned(around, turn);
        }
    }
}
