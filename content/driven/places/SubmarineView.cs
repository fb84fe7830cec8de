namespace GameContent;

/// <summary>The submarine's camera. It films from the side, so that players see how deep the boat is and what comes next.</summary>
internal sealed class SubmarineView : LeaningView
{
    private static readonly Pair Waiting = new(new(-0.1f, 0.04f), 9.6f, new(0.56f, 0.32f), 68, 3);
    private static readonly Pair SettingOut = new(new(-0.12f, -0.06f), 9.4f, new(0.54f, 0.26f), 70, 2);

    /// <summary>The camera is at the boat's depth, so that obstacles stand out against the light water.</summary>
    private static readonly Pair Diving = new(new(-0.38f, 0.08f), 11.8f, new(0.6f, 0.12f), 76, 3);

    /// <summary>The view of the target, a giant shell. It fills the frame while the boat dives into it.</summary>
    private static readonly Pair AtShell = new(new(-0.28f, -0.2f), 8.4f, new(0.26f, 0.1f), 88, 5);

    /// <summary>Distance to the shell at which the camera begins to move to its view of the shell, in metres.</summary>
    private const float ShellViewFrom = 52;

    /// <summary>Distance to the shell at which the camera has reached its view of the shell, in metres.</summary>
    private const float ShellViewTo = 14;

    /// <summary>When the boat is closer than this to the giant shell, in metres, the camera stops turning toward the shell.</summary>
    private const float StopTurningAt = 12;

    /// <summary>The point that the camera looks at in scenes without a target.</summary>
    private static readonly Vector3 FarAhead = new(0, 0, 200);

    /// <summary>The boat's middle, relative to the vehicle's origin, which is at its bottom.</summary>
    private static readonly Vector3 BoatMiddle = new(0, 1.3f, 0);

    /// <summary>How fast one view changes to the next, per second.</summary>
    private const float TransitionRate = 0.8f;

    /// <summary>How fast a boat that slid down the ramp straightens once it floats, per second.</summary>
    private const float StraightenRate = 4;

    private float _start;
    private float _dive;
    private float _slide;
    private bool _isFloating;

    /// <summary>Adds this camera, and the one that shows winners coming out of the giant shell that is the target.</summary>
    public static void AddWithEnd(SceneBuilder s, Camera camera)
    {
        AddTo<SubmarineView>(s, camera);
        var rig = camera.Above<CameraMove>()!;
        rig.Object.Add<EndView>().rig = rig;
    }

    protected override Shot Seen
    {
        get
        {
            var fromBoat = SceneTarget.Ins.OrNone() is { } target ? Bullseye.MiddleOf(target) - rig.target!.Position : FarAhead;
            var toTarget = fromBoat - BoatMiddle;
            var atShell = Maths.InverseLerp(ShellViewFrom, ShellViewTo, toTarget.Z);
            var seen = Waiting.Toward(SettingOut, _start).Toward(Diving, _dive).Toward(AtShell, atShell);
            return seen.Of(toTarget, rig.Cam.Aspect, StopTurningAt).Turned(Lean).Moved(BoatMiddle);
        }
    }

    protected override bool IsNow => rig.cameraState != CameraMove.State.finish;

    protected override bool HoldsStrike => true;

    /// <summary>
    /// In missions, players draw the ramp. It can be so steep that a level camera would be below its surface, so the camera tilts with the
    /// slope.
    /// </summary>
    protected override float SlopeOf(Transform followed) =>
        GameManager.liveOps && NewCarCounterManager.Instance?.CarScript is { afterJump: false } ? followed.Forward.Y : 0;

    public override void CameraStep()
    {
        // Turn the boat a little on the ramp: from straight behind, players would see only its propeller.
        if (IsNow && NewCarCounterManager.Instance?.CarScript is { } vehicle)
        {
            _isFloating |= vehicle is { afterJump: true, allWheelsInAir: true };
            _slide = Maths.MoveTowards(
                _slide,
                GameManager.inGameplay && !_isFloating ? 1 : 0,
                (_isFloating ? StraightenRate : TransitionRate) * Time.Delta
            );
            if (_slide > 0)
                vehicle.Get<DriftPose>()?.Show(Maths.Soften(_slide));
        }
        base.CameraStep();
    }

    protected override void FrameStep()
    {
        base.FrameStep();
        if (GameManager.inGameplay)
            _start = Maths.MoveTowards(_start, 1, TransitionRate * Time.Delta);
        if (NewCarCounterManager.Instance?.CarScript is { afterJump: true })
            _dive = Maths.MoveTowards(_dive, 1, TransitionRate * Time.Delta);
    }
}
