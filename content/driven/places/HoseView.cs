namespace GameContent;

/// <summary>Over a fire engine, from where its hose is aimed. Before that it is seen from nearer, and the mountain that burns.</summary>
internal sealed class HoseView : LeaningView
{
    private static readonly Shot Whole = new(new(-1.7f, 5, -9.6f), new(-0.5f, 0.5f, 0), 68);
    private static readonly Shot Aiming = new(new(2.5f, 5.9f, -10.6f), new(0, 1.3f, 8), 68);

    /// <summary>Metres.</summary>
    private const float PastRamp = 2.5f;

    /// <summary>Metres by which it looks higher, by how much it leans.</summary>
    private const float Ahead = 12;

    /// <summary>Of the way there, each second.</summary>
    private const float Rate = 1.6f;

    /// <summary>
    /// Of the way down a slope, which would be all that is to be seen otherwise: the mountain and its idol stand above it.
    /// </summary>
    private const float Downward = 0.5f;

    /// <summary>Of what others slide down a ramp: it is longer, and would leave the picture.</summary>
    private const float Slide = 0.55f;

    // The same as it leaps at the eye, and degrees by which it hangs aslant then.
    private const float Leaping = 0.5f;
    private const float Aslant = -15;

    /// <summary>Metres from the ramp's end where it is seen from the front already, and straight.</summary>
    private const float FromFront = 8;

    private float _part;

    protected override Shot Seen => Whole.Toward(Leaning, _part);

    /// <summary>Down a slope the eye goes up behind it, and still looks ahead.</summary>
    private Shot Leaning => Lean.X > 0
        ? Aiming with { Eye = Vector3.Transform(Aiming.Eye, Lean), Look = Aiming.Look + new Vector3(0, Ahead * Lean.X, 0) }
        : Aiming.Turned(Lean);

    protected override bool IsNow => rig.cameraState is not (CameraMove.State.landing or CameraMove.State.finish);

    /// <summary>Off a steep ramp it is hidden at first from who stands before that.</summary>
    protected override bool LeavesCloseups => RearWheelDrive.WorldPos.Z > PastRamp;

    /// <summary>In the air he looks ahead, however it leans.</summary>
    protected override float SlopeOf(Transform followed) =>
        NewCarCounterManager.Instance?.CarScript is { afterJump: true } ? 0 : followed.Forward.Y * (followed.Forward.Y < 0 ? Downward : 1);

    protected override void FrameStep()
    {
        base.FrameStep();
        if (GameManager.inGameplay)
            _part = Maths.MoveTowards(_part, 1, Rate * Time.Delta);
    }

    protected override void LateStep()
    {
        if (NewCarCounterManager.Instance?.CarScript?.Get<DriftPose>() is { } sliding)
        {
            if (GameManager.inGameplay && RearWheelDrive.WorldPos.Z < FromFront)
                sliding.Show(Slide * Maths.Soften(_part));
            else if (rig.Get<Closeups>()?.Now == Moment.Leap)
                sliding.Show(Leaping, Aslant);
        }
        base.LateStep();
    }
}
