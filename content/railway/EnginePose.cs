namespace GameContent;

/// <summary>
/// Draws the locomotive turned sideways, so that its boiler and chimney are visible. Before the run, the locomotive faces the camera on a
/// turntable. In the air and on roofs, it points to the right of the direction in which it moves. Physics is not affected.
/// </summary>
internal sealed class EnginePose : Component
{
    /// <summary>
    /// Angle of the waiting locomotive on the turntable, in degrees. The locomotive points backward, because the camera is behind it.
    /// </summary>
    private const float WaitingAngle = -150;

    /// <summary>How far the flying locomotive is turned to the right, in degrees.</summary>
    private const float FlyingAngle = 38;

    /// <summary>How far the locomotive rears up at the start, in degrees.</summary>
    private const float RearingAngle = 9;

    /// <summary>Time that the locomotive takes to face forward at the start, in seconds.</summary>
    private const float TurnTime = 0.9f;

    /// <summary>How fast the drawn angle follows the wanted one, per second.</summary>
    private const float FollowRate = 4;

    /// <summary>Position of the coupling, in metres from the locomotive's middle. Locomotive and tender turn around it.</summary>
    public const float Coupling = -1.8f;

    public SceneObject tender = null!;

    private RearWheelDrive _engine = null!;
    private Closeups? _closeups;
    private Transform[] _looks = [];
    private RearingUp _start;
    private float _turn;
    private bool _wasNear;

    /// <summary>Current angle of the waiting locomotive on the turntable, in degrees.</summary>
    public float Waits => WaitingAngle * _start.Part;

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
        _start.Step(TurnTime);
        if (!_start.IsOver)
        {
            var around = Transform.Position + Coupling * Transform.Forward;
            var turn = Maths.FromEuler(0, Waits, 0);
            seen.ShowTurned(around, turn * Maths.FromEuler(-_start.Up(RearingAngle) - _start.Tremble, 0, 0));
            foreach (var look in _looks)
                look.OrNone()?.ShowTurned(around, turn);
            return;
        }
        // In the air, the locomotive is drawn at an angle. In closeups it points straight ahead, because the camera is in front of it. When
        // a closeup begins or ends, the angle changes at once, because the camera cuts to another view.
        var isNear = !_engine.afterJump || _closeups.OrNone() is { Now: not (Moment.None or Moment.Strike) } || RoofJumpCloseup.IsSeen;
        var wanted = isNear || !GameManager.inGameplay ? 0 : FlyingAngle;
        _turn = isNear != _wasNear ? wanted : Maths.Lerp(_turn, wanted, Maths.Clamp01(FollowRate * Time.Delta));
        _wasNear = isNear;
        if (_turn > 0.1f)
            seen.ShowTurned(Transform.Position, Maths.FromEuler(0, _turn, 0));
    }
}
