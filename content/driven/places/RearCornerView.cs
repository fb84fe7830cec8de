namespace GameContent;

/// <summary>
/// Camera behind a vehicle that drifts and so shows its side. The vehicle stays large in a corner of the frame, with the course to the
/// target beside it.
/// </summary>
internal abstract class RearCornerView : EditionView
{
    /// <summary>How fast the camera changes from one view to the next, per second.</summary>
    private const float TransitionRate = 1.5f;

    /// <summary>How fast the camera follows a change of the slope, per second.</summary>
    private const float SlopeRate = 4;

    /// <summary>Speed at which the vehicle turns into the drift. With 1, the turn takes a second; with 2, half a second.</summary>
    private const float SlideRate = 2.2f;

    private readonly OpenSight _sight = new();
    private RunView _view = null!;
    private Closeups _closeups = null!;
    private float _slope;
    private float _slide;
    private float _air;
    private float _road;

    protected abstract Corner OnRamp { get; }

    protected abstract Corner InAir { get; }

    protected abstract Corner OnRoad { get; }

    /// <summary>The view right before the target: lower and with a wider lens, so that the whole target is visible.</summary>
    protected abstract Corner AtTarget { get; }

    /// <summary>How far the vehicle leans to ride on two wheels along the road, in degrees.</summary>
    protected virtual float Tilt => 0;

    /// <summary>Distance to the target at which the camera begins to move to its view of the target, in metres.</summary>
    private const float TargetViewFrom = 105;

    /// <summary>Distance to the target at which the camera has reached its view of the target, in metres.</summary>
    private const float TargetViewTo = 40;

    /// <summary>How steeply the ground rises, in metres up per metre ahead. The camera tilts by the same angle.</summary>
    protected virtual float SlopeOf(RearWheelDrive vehicle) => vehicle.afterJump && !vehicle.braking ? 0 : vehicle.Transform.Forward.Y;

    protected sealed override Shot Seen
    {
        get
        {
            var turned = Maths.FromEuler(0, DriftPose.Usual, 0);
            var near = SceneTarget.Ins.OrNone() is { } target
                ? Maths.InverseLerp(TargetViewFrom, TargetViewTo, target.EndPos.Z - RearWheelDrive.WorldPos.Z)
                : 0;
            return Of(OnRamp)
                .Toward(Of(InAir), _air)
                .Toward(Of(OnRoad), _road)
                .Toward(Of(AtTarget), near)
                .Turned(Quaternion.CreateFromAxisAngle(Vector3.UnitX, -_slope));

            Shot Of(Corner corner) => corner.Of(_view.Shape, turned, rig.Cam.Aspect);
        }
    }

    protected sealed override bool IsNow => GameManager.inGameplay;

    protected sealed override bool LeavesCloseups => true;

    protected override void OnFirstFrame()
    {
        _view = rig.Get<RunView>()!;
        _closeups = rig.Get<Closeups>()!;
    }

    public override void CameraStep()
    {
        var isFromFront = _closeups.Now is Moment.Jump or Moment.Win or Moment.Strike or Moment.Miss;
        if (NewCarCounterManager.Instance?.CarScript is { } vehicle)
        {
            var wanted = MathF.Asin(Maths.Clamp(SlopeOf(vehicle), -1, 1));
            _slope = Maths.Lerp(_slope, wanted, SlopeRate * Time.Delta);
            _air = isFromFront ? 1 : Maths.MoveTowards(_air, vehicle.afterJump ? 1 : 0, TransitionRate * Time.Delta);
            _road = Maths.MoveTowards(_road, vehicle.braking ? 1 : 0, TransitionRate * Time.Delta);
            _slide = isFromFront ? 0 : Maths.MoveTowards(_slide, IsNow && !GameManager.win ? 1 : 0, SlideRate * Time.Delta);
            if (_slide > 0)
                vehicle.Get<DriftPose>()?.Show(_slide, Tilt * Maths.Soften(_road));
        }
        base.CameraStep();
        if (rig.cameraState == CameraMove.State.downhill)
            _sight.CollectScenery();
        // After the landing, a vehicle that leaves the road passes behind grandstands.
        if (_road > 0 && rig.target.OrNone() is { } followed)
            _sight.Clear(rig.Cam.Transform.Position, followed);
    }
}
