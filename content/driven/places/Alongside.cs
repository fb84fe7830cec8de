namespace GameContent;

/// <summary>Who dives and rises is seen from the side, from the first moment on: one sees how deep he is, and what comes next.</summary>
internal sealed class Alongside : LeaningView
{
    private static readonly Shot Waiting = new(new(3.3f, 2.6f, -8.2f), new(-0.3f, 0.5f, 2.2f), 66, 3);
    private static readonly Shot SettingOut = new(new(3.3f, 3, -8.9f), new(-0.75f, 0.5f, 4.4f), 64, 2);

    /// <summary>From his own depth: all that he is to dive through stands before the light water.</summary>
    private static readonly Shot Diving = new(new(3.7f, 0.8f, -7.1f), new(0.15f, 0.9f, 1), 76, 2);

    /// <summary>The shell is larger than the picture: farther aside the eye sees all of it, and who dives into it.</summary>
    private static readonly Shot AtShell = new(new(8.2f, 1.5f, -7.4f), new(-0.9f, 2.6f, 5), 84, 5);

    // Metres before it.
    private const float From = 52;
    private const float To = 14;

    /// <summary>Of the way from the one to the other, each second.</summary>
    private const float Rate = 0.8f;

    private float _part, _dives;

    protected override Shot Seen
    {
        get
        {
            var left = SceneTarget.Ins.OrNone() is { } target ? target.EndPos.Z - RearWheelDrive.WorldPos.Z : From;
            return Waiting.Toward(SettingOut, _part).Toward(Diving, _dives).Toward(AtShell, Maths.InverseLerp(From, To, left)).Turned(Lean);
        }
    }

    protected override bool IsNow => rig.cameraState != CameraMove.State.finish;

    /// <summary>Down a drawn ramp, which is steeper than a sea's floor, it would be below the deck.</summary>
    protected override float SlopeOf(Transform followed) => GameManager.liveOps && NewCarCounterManager.Instance?.CarScript is { afterJump: false } ? followed.Forward.Y : 0;

    protected override void FrameStep()
    {
        base.FrameStep();
        if (GameManager.inGameplay)
            _part = Maths.MoveTowards(_part, 1, Rate * Time.Delta);
        if (NewCarCounterManager.Instance?.CarScript is { afterJump: true })
            _dives = Maths.MoveTowards(_dives, 1, Rate * Time.Delta);
    }
}
