namespace GameContent;

/// <summary>How only one edition sees a part of its runs. Stands after all else that moves the camera.</summary>
internal abstract class OwnView : CameraControl
{
    /// <summary>Of the way there and back, each second in real time.</summary>
    protected virtual float SwingRate => 1.4f;

    public CameraMove rig = null!;

    private float _part;
    private bool _gaveWay;

    protected abstract Shot Seen { get; }

    protected abstract bool IsNow { get; }

    /// <summary>On the way there the eye would come through the vehicle.</summary>
    protected virtual bool IsCut => false;

    /// <summary>On the way back, too.</summary>
    protected virtual bool IsCutBack => false;

    /// <summary>The leap, the hit and a run's end are seen from near, as everywhere: the picture is cut to that, and back.</summary>
    protected virtual bool LeavesCloseups => false;

    /// <summary>The same for the way down the ramp.</summary>
    protected virtual bool LeavesSlope => LeavesCloseups;

    /// <summary>The same for whoever comes down before his target.</summary>
    protected virtual bool LeavesSpinOut => false;

    /// <summary>Right before the target, too, which is large beside a small hero.</summary>
    protected virtual bool HoldsStrike => false;

    public static void AddTo<T>(SceneBuilder s, Camera camera) where T : OwnView, new()
    {
        var rig = camera.Above<CameraMove>()!;
        rig.Object.Add<T>().rig = rig;
    }

    public override CameraOrder Order => CameraOrder.OwnView;

    public override void CameraStep()
    {
        var isNow = IsNow && !GameManager.win;
        var moment = rig.Get<Closeups>()?.Now;
        // The picture of the hit is cut to that of the winner: on the way there the eye would pass through the target.
        var givesWay =
            moment == Moment.Win
            || moment == Moment.Strike && !HoldsStrike
            || LeavesSlope && moment == Moment.Slope
            || LeavesCloseups && moment is Moment.Leap or Moment.Miss
            || LeavesSpinOut && moment is Moment.SpinOut or Moment.Miss;
        var isBack = _gaveWay && !givesWay;
        // From the slope the eye goes on, without a cut.
        _gaveWay = givesWay && moment != Moment.Slope;
        if (givesWay)
        {
            _part = 0;
            return;
        }
        _part =
            isNow && (IsCut || isBack) ? 1
            : !isNow && IsCutBack ? 0
            : Maths.MoveTowards(_part, isNow ? 1 : 0, SwingRate * Time.RealDelta);
        if (_part == 0 || rig.target.OrNone() is not { } followed)
            return;
        var camera = rig.Cam;
        var eye = rig.Cam.Transform;
        var mount = rig.Cam.Transform.Parent!;
        var seen = Seen;
        var part = Maths.Soften(_part);
        // The eye keeps its place on the mount, which the rig goes on from.
        var place = Maths.Lerp(eye.Position, followed.Position + seen.Eye, part);
        mount.Rotation = Maths.Slerp(mount.Rotation, seen.Rotation * Quaternion.Inverse(CameraRig.Down), part);
        mount.Position += place - eye.Position;
        camera.Zoom = Maths.Lerp(camera.Zoom, camera.ZoomTo(seen.View), part);
    }
}
