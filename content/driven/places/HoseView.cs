namespace GameContent;

/// <summary>
/// The fire engine's camera. During a run, the camera looks over the engine from behind, so that players can aim the hose. Before the run,
/// it is closer to the engine and shows the burning mountain, too.
/// </summary>
internal sealed class HoseView : LeaningView
{
    private static readonly Shot WaitingShot = new(new(-1.7f, 5, -9.6f), new(-0.5f, 0.5f, 0), 68);
    private static readonly Shot AimingShot = new(new(2.5f, 5.9f, -10.6f), new(0, 1.3f, 8), 68);

    /// <summary>The closeup of the jump begins when the fire engine is this far beyond the end of the ramp, in metres.</summary>
    private const float CloseupFrom = 2.5f;

    /// <summary>
    /// On a downward slope, the camera aims higher: by this many metres, multiplied by the sine of half the camera's tilt.
    /// </summary>
    private const float LookUp = 12;

    /// <summary>How fast the camera changes from one view to another, in complete changes per second.</summary>
    private const float TransitionRate = 1.6f;

    /// <summary>
    /// How far the camera tilts with a downward slope, as a fraction of the slope's angle. If the camera tilted by the full angle, the
    /// mountain and its idol would be out of the frame.
    /// </summary>
    private const float SlopeFollowed = 0.5f;

    /// <summary>
    /// How far the fire engine turns sideways on the ramp, as a fraction of what other vehicles do. If it turned farther, the long vehicle
    /// would leave the frame.
    /// </summary>
    private const float RampSlide = 0.55f;

    /// <summary>How far the fire engine turns sideways while it jumps toward the camera, as a fraction of what other vehicles do.</summary>
    private const float JumpSlide = 0.5f;

    /// <summary>How far the fire engine tilts while it jumps toward the camera, in degrees.</summary>
    private const float JumpTilt = -15;

    /// <summary>
    /// Distance beyond the ramp's end at which the fire engine is no longer turned sideways, in metres. From there on, the camera films it
    /// from the front.
    /// </summary>
    private const float StraightFrom = 8;

    private float _transition;

    protected override Shot Seen => WaitingShot.Toward(AimingOnSlope, _transition);

    /// <summary>On a downward slope the camera rises behind the engine and still looks ahead.</summary>
    private Shot AimingOnSlope => Lean.X > 0
        ? AimingShot with
        {
            Position = Vector3.Transform(AimingShot.Position, Lean),
            Look = AimingShot.Look + new Vector3(0, LookUp * Lean.X, 0),
        }
        : AimingShot.Turned(Lean);

    protected override bool IsNow => rig.cameraState is not (CameraMove.State.landing or CameraMove.State.finish);

    /// <summary>
    /// Whether closeups may interrupt this view. Closeups begin when the fire engine is a little beyond the ramp. Before that, the ramp's
    /// steep end would hide the fire engine from a camera ahead.
    /// </summary>
    protected override bool LeavesCloseups => RearWheelDrive.WorldPos.Z > CloseupFrom;

    /// <summary>In the air the camera looks straight ahead, even if the fire engine tilts.</summary>
    protected override float SlopeOf(Transform followed) =>
        NewCarCounterManager.Instance?.CarScript is { afterJump: true }
            ? 0
            : followed.Forward.Y * (followed.Forward.Y < 0 ? SlopeFollowed : 1);

    protected override void FrameStep()
    {
        base.FrameStep();
        if (GameManager.inGameplay)
            _transition = Maths.MoveTowards(_transition, 1, TransitionRate * Time.Delta);
    }

    public override void CameraStep()
    {
        if (NewCarCounterManager.Instance?.CarScript?.Get<DriftPose>() is { } sliding)
        {
            if (GameManager.inGameplay && RearWheelDrive.WorldPos.Z < StraightFrom)
                sliding.Show(RampSlide * Maths.Soften(_transition));
            else if (rig.Get<Closeups>()?.Now == Moment.Jump)
                sliding.Show(JumpSlide, JumpTilt);
        }
        base.CameraStep();
    }
}
