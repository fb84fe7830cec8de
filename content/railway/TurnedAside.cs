namespace GameContent;

/// <summary>
/// From behind, an engine would be a box. It is seen turned aside, with its boiler and its chimney: before its run on a turntable, with its
/// face to the eye, and in the air and on the roofs as if it slid.
/// </summary>
internal sealed class TurnedAside : Component
{
    // Degrees: while it waits it looks back at the eye, which is on its right behind the ramp.
    private const float Waiting = -150;
    private const float Flying = 38;

    /// <summary>Degrees by which it rears up.</summary>
    private const float Rears = 9;

    /// <summary>Seconds until it looks ahead.</summary>
    private const float Turning = 0.9f;

    /// <summary>Of what is still to turn, in a second.</summary>
    private const float Rate = 4;

    /// <summary>Metres before the engine's middle: between it and its tender.</summary>
    public const float Coupling = -1.8f;

    public SceneObject tender = null!;

    private RearWheelDrive _engine = null!;
    private Closeups? _closeups;
    private Transform[] _looks = [];
    private RearingUp _start;
    private float _turn;
    private bool _wasNear;

    /// <summary>Degrees by which it still stands aside.</summary>
    public float Waits => Waiting * _start.Part;

    protected override void OnCreated() => _engine = Get<RearWheelDrive>()!;

    protected override void OnFirstFrame()
    {
        _closeups = CameraMove.Instance?.Get<Closeups>();
        _looks = [.. tender.AllBelow<Renderer>().Select(static look => look.Transform).Where(static look => look.Get<Body>() is null)];
    }

    protected override void LateStep()
    {
        if (_engine.inputRotationTrans.OrNone() is not { } seen || !ReferenceEquals(NewCarCounterManager.Instance?.CarScript, _engine))
            return;
        _start.Step(Turning);
        if (!_start.IsOver)
        {
            var around = Transform.Position + Coupling * Transform.Forward;
            var turn = Maths.FromEuler(0, Waits, 0);
            seen.ShowTurned(around, turn * Maths.FromEuler(-_start.Up(Rears) - _start.Tremble, 0, 0));
            foreach (var look in _looks)
                look.OrNone()?.ShowTurned(around, turn);
            return;
        }
        // Seen from the front, it comes at the eye. The picture is cut to that, and back.
        var isNear = !_engine.afterJump || _closeups.OrNone() is { Now: not (Moment.None or Moment.Strike) } || RoofLeap.IsSeen;
        var wanted = isNear || !GameManager.inGameplay ? 0 : Flying;
        _turn = isNear != _wasNear ? wanted : Maths.Lerp(_turn, wanted, Maths.Clamp01(Rate * Time.Delta));
        _wasNear = isNear;
        if (_turn > 0.1f)
            seen.ShowTurned(Transform.Position, Maths.FromEuler(0, _turn, 0));
    }
}
