namespace GameContent;

/// <summary>
/// A car that the eye follows from behind is seen a little across its way, so that one knows it by its flank. Before its run it
/// rears up, too: it can hardly wait. Physics learns nothing of that.
/// </summary>
internal sealed class SeenAcross : Component
{
    // Degrees: before the run, as it slides down the ramp, in the air, and so many more on its nose, where it would show nothing
    // but its underside.
    private const float Waiting = 20, Sliding = 19, InAir = 20, OnNose = 45;

    /// <summary>Degrees by which it rears up.</summary>
    private const float Rears = 11;

    /// <summary>Of what is still to turn, in a second.</summary>
    private const float Rate = 5;

    /// <summary>Metres from its wheels.</summary>
    private const float Middle = 0.7f;

    private CarController _car = null!;
    private Chase? _view;

    /// <summary>Not the bodies themselves: those are for the run.</summary>
    private Transform[] _looks = [];

    private RearingUp _start;
    private float _turn;
    private bool _leapt;

    protected override void OnCreated() => _car = Below<CarController>()!;

    protected override void OnFirstFrame()
    {
        _view = Search.First<Chase>();
        _looks = [.. AllBelow<Renderer>().Select(static look => look.Transform).Where(static look => look.Get<Body2D>() is null)];
    }

    protected override void LateStep()
    {
        if (_car == null)
            return;
        _start.Step();
        var isLeaping = _view.OrNone() is { IsLeaping: true };
        var wanted =
            isLeaping || !GameManager.inGameplay || FinishTrigger.IsDone ? 0
            : !_car.AfterJump ? Sliding
            : (_car.IsOnGround ? 0 : InAir) + OnNose * Math.Max(_car.Transform.Up.X, 0);
        // The picture is cut there.
        _turn = isLeaping != _leapt ? wanted : Maths.Lerp(_turn, wanted, Maths.Clamp01(Rate * Time.Delta));
        _leapt = isLeaping;
        // On the ramp its wheels stay on the deck.
        if (!_car.AfterJump && _car.backwheel.OrNone()?.ConnectedBody is { } wheel)
            Show(
                wheel.Transform.Position,
                Quaternion.CreateFromAxisAngle(_car.Transform.Up, Maths.Lerp(_turn, Waiting, _start.Part) * Maths.ToRadians)
                    * Maths.FromEuler(0, 0, _start.Up(Rears) + _start.Tremble)
            );
        else if (_turn > 0.1f)
            Show(_car.Transform.Position + Middle * _car.Transform.Up, Maths.FromEuler(0, _turn, 0));
    }

    private void Show(Vector3 around, Quaternion turn)
    {
        foreach (var look in _looks)
        {
            // Some are lost on the way.
            if (look != null && look.IsBelow(Transform))
                look.ShowTurned(around, turn);
        }
    }
}
