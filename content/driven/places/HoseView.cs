namespace GameContent;

/// <summary>Over a fire engine, from where its hose is aimed. Before that it is seen from nearer, and the mountain that burns.</summary>
internal sealed class HoseView : LeaningView
{
    private static readonly Shot Whole = new(new(2.4f, 5.2f, -12.8f), new(0.2f, 0.4f, 0), 62);
    private static readonly Shot Aiming = new(new(2.5f, 5.9f, -10.6f), new(0, 1.3f, 8), 68);

    /// <summary>Metres.</summary>
    private const float PastRamp = 2.5f;

    /// <summary>Of the way there, each second.</summary>
    private const float Rate = 1.6f;

    private float _part;

    protected override Shot Seen => Whole.Toward(Aiming.Turned(Lean), _part);

    protected override bool IsNow => rig.cameraState is not (CameraMove.State.landing or CameraMove.State.finish);

    /// <summary>Off a steep ramp it is hidden at first from who stands before that.</summary>
    protected override bool LeavesCloseups => RearWheelDrive.WorldPos.Z > PastRamp;

    /// <summary>In the air he looks ahead, however it leans.</summary>
    protected override float SlopeOf(Transform followed) => NewCarCounterManager.Instance?.CarScript is { afterJump: true } ? 0 : followed.Forward.Y;

    protected override void FrameStep()
    {
        base.FrameStep();
        if (GameManager.inGameplay)
            _part = Maths.MoveTowards(_part, 1, Rate * Time.Delta);
    }
}
