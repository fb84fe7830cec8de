namespace GameContent;

/// <summary>Who dives and rises is seen from the side, from the first moment on: one sees how deep he is, and what comes next.</summary>
internal sealed class Alongside : LeaningView
{
    private static readonly Pair Waiting = new(new(-0.1f, 0.04f), 9.6f, new(0.56f, 0.32f), 68, 3);
    private static readonly Pair SettingOut = new(new(-0.12f, -0.06f), 9.4f, new(0.54f, 0.26f), 70, 2);

    /// <summary>From his own depth: all that he is to dive through stands before the light water.</summary>
    private static readonly Pair Diving = new(new(-0.38f, 0.08f), 11.8f, new(0.6f, 0.12f), 76, 3);

    /// <summary>The shell is as large as the picture: one sees all of it, and who dives into it.</summary>
    private static readonly Pair AtShell = new(new(-0.28f, -0.2f), 8.4f, new(0.26f, 0.1f), 88, 5);

    // Metres before it.
    private const float From = 52;
    private const float To = 14;

    /// <summary>The same where the eye does not turn after it any more.</summary>
    private const float Passing = 12;

    private static readonly Vector3 Afar = new(0, 0, 200);

    /// <summary>Of a boat, above its wheels.</summary>
    private static readonly Vector3 Middle = new(0, 1.3f, 0);

    /// <summary>Of the way from the one to the other, each second.</summary>
    private const float Rate = 0.8f;

    /// <summary>The same of what it slides on the ramp, as soon as the water carries it.</summary>
    private const float Straightening = 4;

    private float _part, _dives, _slides;
    private bool _isAloft;

    /// <summary>Who has won is seen as he comes out of the shell.</summary>
    public static void AddWithEnd(SceneBuilder s, Camera camera)
    {
        AddTo<Alongside>(s, camera);
        var rig = camera.Above<CameraMove>()!;
        rig.Object.Add<EndView>().rig = rig;
    }

    protected override Shot Seen
    {
        get
        {
            var way = (SceneTarget.Ins.OrNone() is { } target ? Bullseye.MiddleOf(target) - rig.target!.Position : Afar) - Middle;
            var seen = Waiting.Toward(SettingOut, _part).Toward(Diving, _dives).Toward(AtShell, Maths.InverseLerp(From, To, way.Z));
            return seen.Of(way, rig.Cam.Aspect, Passing).Turned(Lean).Moved(Middle);
        }
    }

    protected override bool IsNow => rig.cameraState != CameraMove.State.finish;

    protected override bool HoldsStrike => true;

    /// <summary>Down a drawn ramp, which is steeper than a sea's floor, it would be below the deck.</summary>
    protected override float SlopeOf(Transform followed) =>
        GameManager.liveOps && NewCarCounterManager.Instance?.CarScript is { afterJump: false } ? followed.Forward.Y : 0;

    protected override void LateStep()
    {
        // From behind it would be a screw and a ring.
        if (IsNow && NewCarCounterManager.Instance?.CarScript is { } vehicle)
        {
            _isAloft |= vehicle is { afterJump: true, allWheelsInAir: true };
            _slides = Maths.MoveTowards(
                _slides,
                GameManager.inGameplay && !_isAloft ? 1 : 0,
                (_isAloft ? Straightening : Rate) * Time.Delta
            );
            if (_slides > 0)
                vehicle.Get<DriftPose>()?.Show(Maths.Soften(_slides));
        }
        base.LateStep();
    }

    protected override void FrameStep()
    {
        base.FrameStep();
        if (GameManager.inGameplay)
            _part = Maths.MoveTowards(_part, 1, Rate * Time.Delta);
        if (NewCarCounterManager.Instance?.CarScript is { afterJump: true })
            _dives = Maths.MoveTowards(_dives, 1, Rate * Time.Delta);
    }
}
