namespace GameContent;

/// <summary>
/// From behind a vehicle and a little beside it, which slides and shows its flank: it is large and whole in a corner of the picture,
/// and the way to the target lies beside it.
/// </summary>
internal abstract class BesideTail : OwnView
{
    /// <summary>Shares a second from one view to the next.</summary>
    private const float Rate = 1.5f;

    /// <summary>How soon the eye feels that the way bends.</summary>
    private const float SlopeRate = 4;

    /// <summary>Of what it slides at full speed, each second.</summary>
    private const float SlideRate = 2.2f;

    private RunView _view = null!;
    private Closeups _closeups = null!;
    private float _slope, _slide, _air, _road;

    protected abstract Corner OnRamp { get; }

    protected abstract Corner InAir { get; }

    protected abstract Corner OnRoad { get; }

    /// <summary>Lower, and through a wider lens: one looks up at the whole target.</summary>
    protected abstract Corner AtTarget { get; }

    /// <summary>Degrees by which it rolls along the road on two wheels.</summary>
    protected virtual float Tilt => 0;

    // Metres before the target: of the way there.
    private const float ComesNear = 105, IsNear = 40;

    /// <summary>Upward, as a share of the way: the eye leans as that does.</summary>
    protected virtual float SlopeOf(RearWheelDrive vehicle) => vehicle.afterJump && !vehicle.braking ? 0 : vehicle.Transform.Forward.Y;

    protected sealed override Shot Seen
    {
        get
        {
            var turned = Maths.FromEuler(0, DriftPose.Usual, 0);
            var near = SceneTarget.Ins.OrNone() is { } target
                ? Maths.InverseLerp(ComesNear, IsNear, target.EndPos.Z - RearWheelDrive.WorldPos.Z)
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

    protected override void OnFirstFrame() => (_view, _closeups) = (rig.Get<RunView>()!, rig.Get<Closeups>()!);

    protected override void LateStep()
    {
        var isFromFront = _closeups.Now is Moment.Leap or Moment.Win or Moment.Strike or Moment.Miss;
        if (NewCarCounterManager.Instance?.CarScript is { } vehicle)
        {
            var wanted = MathF.Asin(Maths.Clamp(SlopeOf(vehicle), -1, 1));
            _slope = Maths.Lerp(_slope, wanted, SlopeRate * Time.Delta);
            _air = isFromFront ? 1 : Maths.MoveTowards(_air, vehicle.afterJump ? 1 : 0, Rate * Time.Delta);
            _road = Maths.MoveTowards(_road, vehicle.braking ? 1 : 0, Rate * Time.Delta);
            _slide = isFromFront ? 0 : Maths.MoveTowards(_slide, IsNow && !GameManager.win ? 1 : 0, SlideRate * Time.Delta);
            if (_slide > 0)
                vehicle.Get<DriftPose>()?.Show(_slide, Tilt * Maths.Soften(_road));
        }
        base.LateStep();
    }
}
