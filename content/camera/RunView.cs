using static Game.CameraMove;

namespace GameContent;

/// <summary>
/// Sets up the camera rig before it moves: how far the camera is from the vehicle, and how wide its view is, in each phase of a run. The
/// whole vehicle is always visible, with its course ahead.
/// </summary>
internal sealed class RunView : Component
{
    /// <summary>
    /// The camera on the slope: low and near. The target appears below the buttons, and the vehicle in front of the ramp.
    /// </summary>
    public static readonly Framing OnSlope = new(new(0.8f, 4.6f, 2.05f), 68, 21);

    /// <summary>
    /// The camera is a little to the side of a flying vehicle, so that the vehicle's roof doesn't hide the course ahead. This is its
    /// distance to the side, as a fraction of its distance from the vehicle.
    /// </summary>
    private const float SideShareInAir = 0.14f;

    /// <summary>How fast the camera moves to the side of a flying vehicle, per second.</summary>
    private const float SideRate = 5;

    /// <summary>The value of <see cref="SideShareInAir"/> in <see cref="EditionsFromFlank"/>.</summary>
    private const float SideShareFromFlank = 0.46f;

    /// <summary>Editions that show a flying vehicle from a little to its side, as the main game does.</summary>
    private static readonly EditionSet EditionsFromFlank = MultiProjectTypeEnum.Dunevro;

    /// <summary>Whether the camera follows a flying vehicle from a little to its side.</summary>
    public static bool SeesFlank => Levels.IsProduct || EditionsFromFlank.HasCurrent;

    /// <summary>The camera from the start of a run until the vehicle reaches the slope.</summary>
    private static readonly Framing SettingOut = new(new(0.3f, 6.2f, 2.2f), 70, 15);

    /// <summary>
    /// Angle by which the camera's mount is tilted behind a long vehicle on the slope, in degrees. Behind other vehicles, the angle is
    /// larger and the camera lower. A long vehicle would then hide the course ahead.
    /// </summary>
    private const float LeanIfLong = 15;

    public static readonly Framing OnGround = new(new(0.4f, 12.5f, 2.6f), 56);
    public static readonly Framing AtFinish = new(new(0, 15, 2.4f), 56);

    /// <summary>
    /// The camera behind a driver who flies without his vehicle. It is closer, because he is smaller and his clothes should be visible.
    /// </summary>
    private static readonly Framing DriverInAir = CameraRig.InAir with { Place = CameraRig.InAir.Place * 0.56f };

    /// <summary>The camera is closer to small vehicles in the air, down to this fraction of the usual distance.</summary>
    private const float MinShareInAir = 0.78f;

    /// <summary>
    /// Distance of the camera while the vehicle flies over a long road, as a fraction of the usual distance, so that vehicles look large
    /// above the far ground.
    /// </summary>
    private const float ShareOverRoad = 0.9f;

    /// <summary>
    /// Smallest distance of the camera in the menu, as a fraction of the usual distance. The camera is closer to small vehicles.
    /// </summary>
    private const float MinShareInMenu = 0.86f;

    /// <summary>Share of the screen's height that is covered by labels and cards in the menu.</summary>
    private const float LabelHeight = 0.28f;

    /// <summary>How fast the camera moves to its position on the slope, per second.</summary>
    private const float SlopeRate = 3.5f;

    /// <summary>How fast the camera moves to its position in the air, per second.</summary>
    private const float AirRate = 2.5f;

    /// <summary>
    /// How fast the camera moves to a driver who flies without his vehicle, per second. It must keep him on screen when he is suddenly
    /// thrown out.
    /// </summary>
    private const float DriverRate = 9;

    private const float GroundRate = 0.8f;
    private const float InstantRate = 1000;

    // How long the camera rig takes to glide to its position above the vehicle, in seconds.
    private const float GlideTime = 0.6f;

    /// <summary>
    /// How fast the camera rig glides to its place above the vehicle after a sudden end of the run, per second. A run ends suddenly in the
    /// sea, for example, or when the player skips the rest.
    /// </summary>
    private const float SwingRate = 2.5f;

    /// <summary>
    /// Distance of the camera rig below a vehicle that flies on after a skip, in metres. It keeps the vehicle above the result screen's
    /// dial.
    /// </summary>
    private const float SkipDrop = 0.8f;

    /// <summary>
    /// Largest angle between the target and the screen's middle in a long flight, in degrees. If the camera rig turns farther away from the
    /// target, the camera turns back by the difference.
    /// </summary>
    private const float MaxTargetAngle = 8;

    /// <summary>
    /// On the slope, the target stays within this many degrees of the screen's middle. Farther to the right, it would come close to the
    /// exit button.
    /// </summary>
    private const float MaxTargetAngleOnSlope = 3;

    /// <summary>The camera doesn't turn toward targets closer than this, in metres.</summary>
    private const float IgnoredDistance = 15;

    /// <summary>How fast the camera turns to keep the target on screen, per second.</summary>
    private const float HoldTargetRate = 3;

    /// <summary>
    /// The camera looks down at a steeper angle than the slope. The difference is this many degrees. Without this difference, the camera
    /// would sink to the ramp and show only the rear of the vehicle.
    /// </summary>
    private const float ExtraDownAngle = 2;

    /// <summary>If the camera looks down less steeply than it should, it makes up for this fraction of the difference.</summary>
    private const float RiseShare = 0.7f;

    /// <summary>
    /// Smallest angle at which the camera looks down, in degrees. Where the slope bends up again, its end would otherwise hide the
    /// course.
    /// </summary>
    private const float MinDownAngle = 22;

    /// <summary>Where the slope bends up, the camera moves up and back by this offset, in metres.</summary>
    private static readonly Vector3 OffsetOverEnd = new(0, 1.3f, -0.6f);

    /// <summary>Smoothing rate with which the camera moves to <see cref="OffsetOverEnd"/> and back, per second.</summary>
    private const float OverEndBlendRate = 7;

    /// <summary>How far above the roof the target's middle appears in flight, in degrees.</summary>
    private const float AngleOverRoof = 3;

    /// <summary>Largest angle by which the camera rises around the vehicle to show the target above the roof, in degrees.</summary>
    private const float MaxRaisedForTarget = 15;

    /// <summary>How much the view widens when the vehicle suddenly gets faster, in degrees.</summary>
    private const float WideningAngle = 11;

    private const float WideningRate = 16;

    /// <summary>How fast the view returns to its usual width, per second.</summary>
    private const float NarrowingRate = 2.6f;

    /// <summary>
    /// While a vehicle is steered to the right, the camera stays to its left, by this many metres for each metre per second of sideways
    /// speed.
    /// </summary>
    private const float RightBySpeed = 0.075f;

    /// <summary>
    /// While a vehicle is steered to the left, the camera moves farther to the left than the vehicle, by this many metres for each metre
    /// per second of sideways speed. The vehicle is already on the left of the screen and must not come too close to its edge.
    /// </summary>
    private const float LeftBySpeed = -0.04f;

    /// <summary>Above this sideways speed, in metres per second, the camera's reaction doesn't grow any more.</summary>
    private const float MaxSideSpeed = 12;

    /// <summary>How far the camera leans with the vehicle, in degrees for each metre per second of sideways speed.</summary>
    private const float RollBySpeed = 0.5f;

    /// <summary>How fast the camera reacts to a sideways movement, per second.</summary>
    private const float SwayRate = 7;

    /// <summary>
    /// Usual distance by which the camera rig lags behind the vehicle, in metres. The faster the vehicle, the larger the lag.
    /// </summary>
    private const float UsualLag = 1.6f;

    /// <summary>When the camera rig lags behind by more than usual, the camera makes up for this fraction of the additional lag.</summary>
    private const float LagShare = 0.7f;

    private const float CarLength = 4.6f;

    public CameraMove rig = null!;

    /// <summary>Distance of the camera from the vehicle, relative to the distance used for cars (1 = the same).</summary>
    public float distance = 1;

    /// <summary>
    /// Whether players see the closeup of the jump instead of this view. If so, the camera of this view can move to its position at once,
    /// unseen.
    /// </summary>
    public bool isUnseen;

    private Vector3 _lastPlace;
    private Vector3 _lastFollowedPlace;
    private Vector3 _rigSpeed;
    private Vector3 _finishPlace;
    private float _lastDelta;
    private bool _swings;
    private float _targetTurn;
    private float _raisedAngle;
    private float _pastEnd;
    private float _sideTarget;
    private float _sideOffset;
    private float _extraAngle;
    private float _extraAngleTarget;
    private float _sideSpeed;
    private float _lag;
    private float _menuShare = 1;
    private Body? _vehicle;
    private Framing _framing = CameraRig.AtStart;
    private Framing _onSlope = OnSlope;
    private Framing _inAir = CameraRig.InAir;

    /// <summary>Distance that the camera keeps from a long vehicle, relative to the distance used for cars (1 = the same).</summary>
    public float Room { get; private set; } = 1;

    /// <summary>Length of a small vehicle, as a fraction of a car's. Crashes of small vehicles are shown from nearer.</summary>
    public float Size { get; private set; } = 1;

    /// <summary>Box around the vehicle, relative to the vehicle's origin.</summary>
    public Bounds Shape { get; private set; }

    /// <summary>Box around the vehicle and its driver, relative to the vehicle's origin.</summary>
    public Bounds Seen { get; private set; }

    /// <summary>Extra height of the camera beside the vehicle, in metres, to look into it.</summary>
    public float Rise { get; private set; }

    /// <summary>Whether the camera rig follows a vehicle rather than a person.</summary>
    public bool Drives { get; private set; }

    /// <summary>The camera's vertical field of view, in degrees.</summary>
    public float View => _framing.View + _extraAngle;

    /// <summary>World rotation of the camera's mount.</summary>
    public Quaternion Mount =>
        Maths.FromEuler(0, _targetTurn, 0)
        * Leaning
        * Maths.FromEuler(_raisedAngle, 0, 0)
        * Maths.FromEuler(0, _sideSpeed * RollBySpeed, 0);

    /// <summary>Offset of the camera's mount from the camera rig, in metres.</summary>
    public Vector3 Shift =>
        new Vector3(_sideOffset - _sideSpeed * (_sideSpeed < 0 ? LeftBySpeed : RightBySpeed), 0, _lag) + OffsetOverEnd * _pastEnd;

    private Quaternion Leaning => Transform.Rotation * Maths.FromEuler(-_framing.Lean, 0, 0) * CameraRig.Tilt;

    /// <summary>Whether the driver flies without his vehicle.</summary>
    public static bool DriverFlies => RagdollController.Ins is { isAloft: true };

    // Runs before the camera rig, because this component was added to the object first.
    protected override void LateStep()
    {
        LookAtVehicle();
        if (rig.cameraState == State.finish && GameManager.skipWasUsed && rig.target.OrNone() is { } skipped)
            StayWith(skipped.Position);
        else if (rig.cameraState == State.finish && !rig.updatePos)
            Swing();
        else if (_lastDelta > 0)
            _rigSpeed = (Transform.Position - _lastPlace) / _lastDelta;
        _lastPlace = Transform.Position;
        _lastFollowedPlace = rig.target.OrNone()?.Position ?? _lastFollowedPlace;
        _lastDelta = Time.Delta;
        _targetTurn = Maths.Lerp(
            _targetTurn,
            rig.cameraState switch
            {
                State.afterClick or State.downhill => AngleToTarget(MaxTargetAngleOnSlope),
                State.jump or State.flying => AngleToTarget(MaxTargetAngle),
                _ => 0,
            },
            HoldTargetRate * Time.Delta
        );
        _raisedAngle = Maths.Lerp(
            _raisedAngle,
            rig.cameraState switch
            {
                State.afterClick or State.downhill or State.beforeJump => AngleTooLow(),
                State.jump or State.flying when Drives && !DriverFlies => AngleToClearRoof(),
                _ => 0,
            },
            SlopeRate * Time.Delta
        );
        _pastEnd = Maths.Lerp(
            _pastEnd,
            rig.cameraState is State.downhill or State.beforeJump ? PastSlopesEnd() : 0,
            OverEndBlendRate * Time.Delta
        );
        GoBeside();
        _extraAngleTarget = Maths.Lerp(_extraAngleTarget, 0, NarrowingRate * Time.Delta);
        _extraAngle = Maths.Lerp(_extraAngle, _extraAngleTarget, WideningRate * Time.Delta);
        var steered =
            rig.cameraState is State.jump or State.flying
            && NewCarCounterManager.Instance?.CarScript is { afterFirstHit: false, CanUseTurnOnInput: true, Rigid: var body }
                ? body.Velocity.X
                : 0;
        _sideSpeed = Maths.Lerp(_sideSpeed, Maths.Clamp(steered, -MaxSideSpeed, MaxSideSpeed), SwayRate * Time.Delta);
        _lag = Maths.Lerp(_lag, rig.cameraState is State.jump or State.flying && Drives && !DriverFlies ? Lag() : 0, AirRate * Time.Delta);
        switch (rig.cameraState)
        {
            case State.startLiveOps:
            case State.start when GameManager.liveOps:
                Approach(CameraRig.AtStart, InstantRate);
                break;
            case State.start when Drives && Room == 1 && GameManager.inGameplay:
                Approach(SettingOut, SlopeRate);
                break;
            case State.start when Room > 1 || Drives && Size < 1:
                Approach(
                    CameraRig.AtStart with
                    {
                        Place = AboveWords(CameraRig.AtStart.Place * Math.Max(Room * _menuShare * Size, MinShareInMenu)),
                    },
                    InstantRate
                );
                break;
            case State.afterClick or State.downhill or State.beforeJump:
                Approach(_onSlope, SlopeRate);
                break;
            case State.jump or State.flying or State.landing or State.closeToTarget when DriverFlies:
                Approach(DriverInAir, DriverRate);
                break;
            case State.jump or State.flying:
            case State.closeToTarget when NewCarCounterManager.Instance?.CarScript is { afterFirstHit: false }:
                Approach(_inAir, AirRate);
                break;
            case State.landing or State.closeToTarget:
                Approach(OnGround, GroundRate);
                break;
            case State.finish:
                rig.cameraMoveSmoothTime = GlideTime;
                Approach(AtFinish, GroundRate);
                break;
        }
    }

    /// <summary>Widens the view for a moment, as if speed stretched the image.</summary>
    public void Widen() => _extraAngleTarget = WideningAngle;

    private void GoBeside()
    {
        var share =
            Levels.IsProduct ? SideShareInAir
            : EditionsFromFlank.HasCurrent ? SideShareFromFlank
            : 0;
        var wanted = rig.cameraState is State.jump or State.flying ? share * _inAir.Place.Y : 0;
        _sideTarget = Maths.Lerp(_sideTarget, wanted, SideRate * Time.Delta);
        _sideOffset = Maths.Lerp(_sideOffset, _sideTarget, SideRate * Time.Delta);
        if (isUnseen)
            _sideTarget = _sideOffset = wanted;
    }

    /// <summary>Angle by which the camera must turn to keep the target on screen, in degrees.</summary>
    private float AngleToTarget(float max)
    {
        if (
            SceneTarget.Ins.OrNone() is not { } target
            || target.Transform.Position - Transform.Position is not { Z: > IgnoredDistance } toTarget
        )
            return 0;
        var look = Vector3.Transform(Vector3.UnitZ, Leaning * CameraRig.CameraOnMount);
        var off = Maths.SignedAngle(look with { Y = 0 }, toTarget with { Y = 0 }, Vector3.UnitY);
        return off - Maths.Clamp(off, -max, max);
    }

    /// <summary>Lowers the camera so that labels don't hide the rear of a long vehicle.</summary>
    private Vector3 AboveWords(Vector3 place)
    {
        var end = Vector3.Transform(new Vector3(0, Shape.Min.Y, Shape.Min.Z), Quaternion.Inverse(CameraRig.Menu.Rotation));
        var lowest = (1 - 2 * LabelHeight) * MathF.Tan(CameraRig.Menu.View / 2 * Maths.ToRadians);
        return place with { Z = Math.Min(place.Z, end.Y + lowest * (end.Z + place.Y)) };
    }

    /// <summary>
    /// Angle by which the camera must rise, in degrees. When a vehicle tips over an edge, the camera rig turns more slowly than the vehicle
    /// and would stay too low.
    /// </summary>
    private float AngleTooLow()
    {
        if (rig.target.OrNone() is not { } followed)
            return 0;
        var look = Vector3.Transform(Vector3.UnitZ, Leaning * CameraRig.CameraOnMount);
        return RiseShare * Math.Max(Math.Max(DownAngleOf(followed.Forward), MinDownAngle) - DownAngleOf(look) + ExtraDownAngle, 0);
    }

    /// <summary>How far the slope has levelled out, from 0 to 1.</summary>
    private float PastSlopesEnd() =>
        rig.target.OrNone() is { } followed ? Maths.Clamp01(1 - DownAngleOf(followed.Forward) / MinDownAngle) : 0;

    /// <summary>Angle by which the camera must rise around the vehicle to show the target above the roof, in degrees.</summary>
    private float AngleToClearRoof()
    {
        if (
            SceneTarget.Ins.OrNone() is not { } target
            || rig.target.OrNone() is not { } followed
            || target.Transform.Position.Z < followed.Position.Z + IgnoredDistance
        )
            return 0;
        var camera = rig.Cam.Transform.Position;
        var roof = followed.Position + new Vector3(0, Shape.Max.Y, 0);
        var targetBelowRoof = DownAngleOf(Bullseye.MiddleOf(target) - camera) - DownAngleOf(roof - camera);
        return Maths.Clamp(_raisedAngle + targetBelowRoof + AngleOverRoof, 0, MaxRaisedForTarget);
    }

    private float Lag() =>
        rig.target.OrNone() is { } followed ? LagShare * Math.Max(followed.Position.Z - Transform.Position.Z - UsualLag, 0) : 0;

    /// <summary>Angle of a direction below the horizon, in degrees.</summary>
    private static float DownAngleOf(Vector3 direction) =>
        MathF.Asin(Maths.Clamp(-direction.Y / Math.Max(direction.Length(), 0.01f), -1, 1)) * Maths.ToDegrees;

    private void LookAtVehicle()
    {
        if (ReferenceEquals(_vehicle, rig.targetRigid))
            return;
        _vehicle = rig.targetRigid;
        var own = _vehicle.OrNone()?.Get<LongVehicle>();
        Room = own?.distance ?? 1;
        _menuShare = own?.inMenu ?? 1;
        Shape = VehicleOutline.Of(_vehicle);
        Size = Math.Min(Shape.Size.Z / CarLength, 1);
        var deep = _vehicle.OrNone()?.Get<DeepVehicle>();
        Rise = deep?.rise ?? 0;
        Seen = Bounds.Between(Shape.Min, Shape.Max with { Y = Math.Max(Shape.Max.Y, deep?.head ?? 0) });
        Drives = _vehicle.OrNone()?.Get<RearWheelDrive>() is not null;
        _onSlope = own is null ? OnSlope : OnSlope with { Place = own.placeOnSlope, Lean = LeanIfLong };
        _inAir = CameraRig.InAir with
        {
            Place =
                own?.placeInAir
                ?? CameraRig.InAir.Place * (Drives ? Math.Max(Size * (Levels.IsProduct ? ShareOverRoad : 1), MinShareInAir) : 1),
        };
    }

    /// <summary>
    /// Moves the camera a step toward a framing. When the next phase of the run begins, the camera moves on from where it is.
    /// </summary>
    private void Approach(Framing framing, float rate)
    {
        var cameraTransform = rig.Cam.Transform;
        _framing = (_framing with { Place = cameraTransform.LocalPosition }).Toward(
            framing with
            {
                Place = framing.Place * distance,
            },
            rate * Time.Delta
        );
        cameraTransform.LocalPosition = rig.deltaVector0 = rig.deltaVector1 = _framing.Place;
    }

    /// <summary>Moves the rig along with a vehicle that flies on after the player has skipped the rest of the run.</summary>
    private void StayWith(Vector3 vehicle)
    {
        // The rig's own movement would lag behind the vehicle.
        rig.updatePos = false;
        Transform.Position = Maths.Lerp(
            Transform.Position + vehicle - _lastFollowedPlace,
            vehicle - SkipDrop * Vector3.UnitY,
            SwingRate * Time.Delta
        );
    }

    private void Swing()
    {
        if (!_swings)
            _finishPlace = Transform.Position;
        _swings = true;
        if (rig.target != null)
            _finishPlace = rig.target.Position with { Y = _finishPlace.Y };
        var away = Transform.Position - _finishPlace;
        var push = (_rigSpeed + away * SwingRate) * Time.Delta;
        var kept = MathF.Exp(-SwingRate * Time.Delta);
        Transform.Position = _finishPlace + (away + push) * kept;
        _rigSpeed = (_rigSpeed - push * SwingRate) * kept;
    }
}
