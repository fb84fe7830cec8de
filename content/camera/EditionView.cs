namespace GameContent;

/// <summary>
/// A camera view that only one edition has. It is shown during a part of each run. After that, the camera blends back to the usual view.
/// </summary>
internal abstract class EditionView : CameraControl
{
    /// <summary>How fast the camera blends into this view and out of it, per second of real time.</summary>
    protected virtual float SwingRate => 1.4f;

    public CameraMove rig = null!;

    private float _blend;
    private bool _wasInterrupted;

    /// <summary>The shot to show, relative to what the rig follows.</summary>
    protected abstract Shot Seen { get; }

    /// <summary>Whether this view is active now.</summary>
    protected abstract bool IsNow { get; }

    /// <summary>Whether to cut to this view, because a blend would lead the camera through the vehicle.</summary>
    protected virtual bool IsCut => false;

    /// <summary>Whether the return to the usual view is also a cut instead of a blend.</summary>
    protected virtual bool IsCutBack => false;

    /// <summary>
    /// Whether <see cref="Closeups"/> replaces this view when the vehicle jumps and when it misses the target. The camera cuts to these
    /// closeups and back.
    /// </summary>
    protected virtual bool LeavesCloseups => false;

    /// <summary>Whether <see cref="Closeups"/> shows the ramp instead of this view.</summary>
    protected virtual bool LeavesSlope => LeavesCloseups;

    /// <summary>Whether <see cref="Closeups"/> shows landings short of the target instead of this view.</summary>
    protected virtual bool LeavesLanding => false;

    /// <summary>Whether this view stays while the vehicle hits the target. Otherwise the closeup of the hit replaces this view.</summary>
    protected virtual bool HoldsStrike => false;

    public static void AddTo<T>(SceneBuilder s, Camera camera)
        where T : EditionView, new()
    {
        var rig = camera.Above<CameraMove>()!;
        rig.Object.Add<T>().rig = rig;
    }

    public override CameraOrder Order => CameraOrder.EditionView;

    public override void CameraStep()
    {
        var isNow = IsNow && !GameManager.win;
        var moment = rig.Get<Closeups>()?.Now;
        // The usual closeups show the win, because a blend from this view to the winner would lead the camera through the target.
        var isInterrupted =
            moment == Moment.Win
            || moment == Moment.Strike && !HoldsStrike
            || LeavesSlope && moment == Moment.Slope
            || LeavesCloseups && moment is Moment.Jump or Moment.Miss
            || LeavesLanding && moment is Moment.Landing or Moment.Miss;
        var isBack = _wasInterrupted && !isInterrupted;
        // When the view on the slope ends, the camera blends to this view, without a cut.
        _wasInterrupted = isInterrupted && moment != Moment.Slope;
        if (isInterrupted)
        {
            _blend = 0;
            return;
        }
        _blend =
            isNow && (IsCut || isBack) ? 1
            : !isNow && IsCutBack ? 0
            : Maths.MoveTowards(_blend, isNow ? 1 : 0, SwingRate * Time.RealDelta);
        if (_blend == 0 || rig.target.OrNone() is not { } followed)
            return;
        var camera = rig.Cam;
        var cameraTransform = rig.Cam.Transform;
        var mount = rig.Cam.Transform.Parent!;
        var shot = Seen;
        var blend = Maths.Soften(_blend);
        // Moves only the mount. The camera keeps its place on the mount, because the usual view later continues from that place.
        var place = Maths.Lerp(cameraTransform.Position, followed.Position + shot.Position, blend);
        mount.Rotation = Maths.Slerp(mount.Rotation, shot.Rotation * Quaternion.Inverse(CameraRig.CameraOnMount), blend);
        mount.Position += place - cameraTransform.Position;
        camera.Zoom = Maths.Lerp(camera.Zoom, camera.ZoomTo(shot.View), blend);
    }
}
