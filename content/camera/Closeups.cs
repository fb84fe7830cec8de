using static Game.CameraMove;

namespace GameContent;

/// <summary>
/// Shows the key moments of a run from near the vehicle: the jump, the crash and the win from the front, a miss from behind. The camera
/// swings around the vehicle and back, while the rig that carries it follows the vehicle as usual.
/// </summary>
internal sealed class Closeups : CameraControl
{
    /// <summary>Offset from a vehicle's origin to its middle, which doesn't move when the vehicle rolls over.</summary>
    private static readonly Vector3 MiddleAboveGround = new(0, 0.65f, 0);

    /// <summary>Duration of a swing to a closeup, in seconds of real time.</summary>
    private const float SwingTime = 0.45f;

    /// <summary>Duration of the swing back to the usual view, in seconds of real time.</summary>
    private const float BackTime = 0.5f;

    /// <summary>Duration of the swing to the view that is used on the ramp, in seconds of real time.</summary>
    private const float SlopeSwingTime = 1.3f;

    /// <summary>
    /// For this many seconds after another camera was active, the camera cuts to the view on the ramp instead of swinging there.
    /// </summary>
    private const float SettleTime = 0.3f;

    /// <summary>
    /// After the jump the camera cuts to a view from behind. At first it is turned around the vehicle by this angle, in degrees, so that it
    /// looks more toward the target.
    /// </summary>
    private const float AngleAfterJump = 9;

    /// <summary>Duration of the camera's swing to the usual view after the jump, in seconds of real time.</summary>
    private const float AfterJumpSwingTime = 1.2f;

    /// <summary>The camera's swing after the jump skips this fraction of its duration, because its beginning is slow.</summary>
    private const float AfterJumpStart = 0.32f;

    private const float RaiseRate = 4;

    /// <summary>Ground that is farther below the vehicle than this, in metres, is ignored.</summary>
    private const float MaxDepth = 20;

    /// <summary>Smoothing rate with which the camera follows the height of the ground, per second.</summary>
    private const float GroundRate = 10;

    /// <summary>Smallest height of the camera above the ground, in metres.</summary>
    private const float MinHeight = 0.8f;

    /// <summary>
    /// Smallest height of the camera above the ground after a win, in metres. From lower down, things on the ground behind the target would
    /// hide the vehicle.
    /// </summary>
    private const float MinHeightAfterWin = 2.3f;

    /// <summary>Position of the lamp that lights the vehicle, between the vehicle (0) and the camera (1).</summary>
    private const float LampDistance = 0.8f;

    /// <summary>Height of the lamp above the line from the vehicle to the camera, in metres.</summary>
    private const float LampHeight = 2;

    private const float JumpLight = 7;
    private const float NightLight = 2.2f;
    private const float SlopeNightLight = 6;
    private const float CrashLight = 2.7f;
    private const float MinLight = 0.05f;
    private const float LightRate = 9;

    /// <summary>Smallest distance between the driver's eyes and the target in the view from the seat, in metres.</summary>
    private const float MinToTarget = 2.2f;

    /// <summary>Length of the bonnet, in metres.</summary>
    private const float BonnetLength = 2.3f;

    /// <summary>
    /// When the vehicle's nose points above the driver's line of sight, the camera rises to look over the bonnet. It rises by at most this
    /// fraction of the bonnet's length.
    /// </summary>
    private const float MaxSeatRise = 0.7f;

    /// <summary>How far the driver looks up or down in flight, as a fraction of the angle at which the vehicle climbs or falls.</summary>
    private const float ClimbShareInFlight = 0.5f;

    /// <summary>How far the driver looks up where the ramp rises, as a fraction of the ramp's angle.</summary>
    private const float ClimbShareOnRamp = 1.5f;

    /// <summary>
    /// Smoothing rate of the change from <see cref="ClimbShareOnRamp"/> to <see cref="ClimbShareInFlight"/> after the jump, per second.
    /// </summary>
    private const float ClimbRate = 5;

    /// <summary>
    /// The faster the ramp turns the vehicle's nose up, the higher the driver looks. This is how much higher he looks if the nose turns by
    /// one radian per second, in metres of height for each metre ahead.
    /// </summary>
    private const float LookUpByBend = 0.75f;

    /// <summary>Smoothing rate with which the driver looks up when the vehicle's nose rises, per second.</summary>
    private const float BendRate = 12;

    /// <summary>How far the image tilts for each metre per second of sideways speed, in degrees.</summary>
    private const float LeanBySpeed = -0.5f;

    /// <summary>Largest tilt of the image, in degrees.</summary>
    private const float MaxLean = 6;

    /// <summary>Smoothing rate of the tilt, per second.</summary>
    private const float LeanRate = 6;

    /// <summary>By how much the view widens before a target, in degrees, so that the whole target stays visible.</summary>
    private const float WiderBeforeTarget = 30;

    /// <summary>Distance to the target at which the view starts to widen, in metres.</summary>
    private const float WiderFrom = 75;

    /// <summary>Distance to the target at which the view is widest, in metres.</summary>
    private const float WiderUntil = 25;

    public CameraMove rig = null!;
    public RunView view = null!;
    public Light lamp = null!;

    /// <summary>Distance of the camera, relative to the distance used for cars (1 = the same).</summary>
    public float distance = 1;

    /// <summary>Whether players draw the ramp before each run.</summary>
    public bool drawsFirst;

    /// <summary>Whether to skip the closeups of crashes, because the course ahead matters more.</summary>
    public bool staysBehind;

    /// <summary>Fraction of the screen's height that is covered at the lower edge during a run.</summary>
    public float covered;

    /// <summary>
    /// How much lower in the picture the vehicle is shown in the menu, where no label covers the lower edge, as a fraction of the
    /// screen's height.
    /// </summary>
    public float free;

    private readonly Surroundings _around = new();
    private readonly OpenSight _sight = new();
    private readonly CameraShake _shake = new();
    private readonly WholeVehicle _wholeVehicle = new();
    private readonly TargetInSight _targetInSight = new();
    private readonly SlopeView _slopeView = new();

    private SlowMotionCamera? _recorder;
    private MomentWatch _watch = null!;
    private Standpoints _standpoints = null!;
    private Moment _moment;
    private OrbitShot _orbit;
    private OrbitShot _from;
    private float _progress = 1;
    private float _swingTime = 1;
    private float _raised;
    private float? _groundHeight;
    private bool _wasJump;
    private float _climbShare = ClimbShareOnRamp;
    private float _activeTime;
    private float _lean;
    private float _noseSpeed;

    public Moment Now => _moment;

    public bool IsSeated => _moment == Moment.Seat;

    /// <summary>Progress of the camera's swing to the current closeup, 0 to 1.</summary>
    public float Arrived => Maths.Soften(_progress);

    protected override void OnFirstFrame()
    {
        _recorder = SlowMotionCamera.Instance;
        _watch = new MomentWatch(rig, _around);
        _standpoints = new Standpoints(rig, view, _around, _sight, distance);
    }

    public override CameraOrder Order => CameraOrder.Closeup;

    public override void CameraStep()
    {
        // Switches off the player's mirror setting while the camera aims. In the mirrored image the camera would turn the wrong way.
        var mirror = rig.Cam.ProjectionFactor;
        rig.Cam.ProjectionFactor = Matrix4x4.Identity;
        Follow();
        rig.Cam.ProjectionFactor = mirror;
    }

    private void Follow()
    {
        var cameraTransform = rig.Cam.Transform;
        var mount = rig.Cam.Transform.Parent!;
        mount.LocalPosition = Vector3.Zero;
        mount.Rotation = view.Mount;
        mount.Position += view.Shift;
        _activeTime = rig.Cam.Enabled ? _activeTime + Time.RealDelta : 0;
        if (rig.target.OrNone() is not { } followed)
        {
            Show(view.View);
            return;
        }
        var middle = followed.Position + Vector3.Transform(MiddleAboveGround, followed.Rotation) - MiddleAboveGround;
        _watch.Follow(drawsFirst, staysBehind);
        var moment = _watch.Now;
        view.isUnseen = moment == Moment.Jump;
        // Cuts to a win if the camera has shown the flight or the hit until now, or if it is still swinging to another view.
        var isCutToWin =
            moment == Moment.Win && (_moment is Moment.None or Moment.Strike or Moment.Burst || _moment != Moment.Win && _progress < 1);
        var isNew = moment == Moment.Jump || _moment == Moment.Jump || isCutToWin;
        if (moment != _moment)
        {
            // Cut to the new view where a moving camera would look wrong. From the driver's seat it would pass through the side of the
            // vehicle. On the way to the closeup of the jump it would be too fast. Halfway around a winner it would see the flat target
            // from the side, as a thin strip.
            var isCut =
                moment is Moment.Drawing or Moment.Jump or Moment.Burst
                || moment == Moment.Slope && _activeTime < SettleTime
                || _moment == Moment.Seat
                || moment == Moment.Seat && _moment == Moment.Jump
                || isCutToWin;
            var isAfterJump = _moment == Moment.Jump && moment == Moment.None;
            _swingTime =
                isAfterJump ? AfterJumpSwingTime
                : moment == Moment.Slope ? SlopeSwingTime
                : moment == Moment.None ? BackTime
                : SwingTime;
            _from = isAfterJump ? OfRig(cameraTransform, mount.Rotation * CameraRig.CameraOnMount, middle) : _orbit;
            if (isAfterJump)
                _from = _from with { Turn = _from.Turn + (Standpoints.TurnToTarget(middle) < 0 ? -AngleAfterJump : AngleAfterJump) };
            _moment = moment;
            _progress =
                isCut ? 1
                : isAfterJump ? AfterJumpStart
                : 0;
            // Hides the trails of air behind the vehicle when the camera swings into them. The first hit ends them for good.
            if (
                NewCarCounterManager.Instance?.CarScript is
                { afterJump: true, afterFirstHit: false, braking: false, isOnWaterHit: false } flier
            )
                flier.flyParticles.OrNone()?.SetActive(moment != Moment.Landing);
        }
        else if (moment == Moment.Win && _standpoints.TurnsToFront())
        {
            _swingTime = SwingTime;
            _from = _orbit;
            _progress = 0;
        }
        var goal = moment switch
        {
            Moment.None => OfRig(cameraTransform, mount.Rotation * CameraRig.CameraOnMount, middle),
            Moment.Seat => Ahead(followed),
            Moment.Slope when rig.targetRigid.OrNone() is { } vehicle => _slopeView.Of(
                rig.Cam,
                vehicle,
                view.Shape,
                middle,
                MiddleAboveGround
            ),
            _ => _standpoints.Of(moment, _watch, middle, _orbit),
        };
        if (_progress == 0 && IsBarred(_from, goal, middle))
            _progress = 1;
        _progress = Math.Min(_progress + Time.RealDelta / _swingTime, 1);
        _orbit = _progress < 1 ? _from.Toward(goal, Maths.Soften(_progress)) : goal;
        Show(_orbit.View);
        var place = cameraTransform.Position;
        var turned = mount.Rotation * CameraRig.CameraOnMount;
        if (moment == Moment.Slope)
        {
            // The view on the ramp has its own height above the deck and doesn't follow the ground.
            place = middle + _orbit.Shot.Position;
            turned = _orbit.Shot.Rotation;
            _groundHeight = null;
        }
        else if (moment != Moment.None || _progress < 1)
        {
            var shot = _orbit.Shot;
            // Follows the height of the ground softly. Otherwise the camera would jerk upward over every object that passes below it.
            var ground = Math.Max(_around.GroundBelow(middle + shot.Position with { Y = 3 }), middle.Y - MaxDepth);
            // Keeps the camera above the water of a pool. From below, the water would look like a slab over the grass.
            if (Search.First<Wading>() is { } basin)
                ground = Math.Max(ground, basin.SurfaceBelow(middle + shot.Position));
            ground = _groundHeight is { } last ? Maths.Lerp(last, ground, GroundRate * Time.RealDelta) : ground;
            _groundHeight = ground;
            var minHeight = ground + (moment == Moment.Win && !_standpoints.IsUpright ? MinHeightAfterWin * distance : MinHeight);
            shot = shot with { Position = shot.Position with { Y = Math.Max(shot.Position.Y, minHeight - middle.Y) } };
            place = middle + shot.Position;
            turned = shot.Rotation;
        }
        else
        {
            _groundHeight = null;
        }
        // The rig shakes the camera. Undo this in the closeup of the jump, and while a winner stands on his feet: the subject must keep its
        // place on screen.
        var tilt = moment == Moment.Jump || _standpoints.IsUpright ? cameraTransform.LocalRotation : CameraRig.CameraOnMount;
        // Centres the subject in the part of the screen that is free.
        _raised = Maths.Lerp(
            _raised,
            GameManager.inGameplay ? covered / 2
                : rig.cameraState == State.start ? -free
                : 0,
            RaiseRate * Time.RealDelta
        );
        // The camera shakes at hits, but not in flight, while the player steers.
        _shake.Feel(rig.targetRigid);
        if (moment > Moment.Jump)
            turned *= _shake.Rotation;
        // Moves the vehicle clear of the labels. In the closeup of the jump no label is in the way.
        if (moment != Moment.Jump)
            turned *= Maths.FromEuler(_orbit.View * _raised, 0, 0);
        Aim(turned);
        // Whether the whole vehicle must be on screen. The view from the seat doesn't show the vehicle.
        var isWhole =
            moment <= Moment.Jump && moment != Moment.Seat
            || moment is Moment.Strike or Moment.Burst or Moment.Landing or Moment.Miss && !IsSeated && view.Drives && !RunView.DriverFlies;
        var isAhead = isWhole && moment == Moment.None && GameManager.inGameplay;
        var flies = rig.cameraState is State.jump or State.flying or State.closeToTarget;
        if (moment == Moment.Jump || _standpoints.IsUpright)
            _targetInSight.Cut();
        // Turns around the world's vertical axis, so that the horizon stays level.
        var straight = turned;
        Aim(TurnedBy(_wholeVehicle.Now) * straight);
        var swing = _targetInSight.Swing(rig.Cam, isAhead ? followed : null);
        place = middle + Vector3.Transform(place - middle, swing);
        straight = swing * straight;
        Aim(TurnedBy(_wholeVehicle.Now) * straight);
        Aim(straight * _targetInSight.Turn(rig.Cam, isAhead ? followed : null, view.Shape, flies));
        Aim(
            TurnedBy(
                _wholeVehicle.Turn(
                    rig.Cam,
                    isWhole && moment != Moment.Slope ? followed : null,
                    view.Shape,
                    isCut: isNew,
                    isCentred: moment == Moment.Landing
                )
            ) * turned
        );
        SceneTarget.Ins.OrNone()?.Get<ClearDisc>()?.Show(place, isAhead || moment == Moment.Slope ? followed : null);
        if (rig.cameraState == State.downhill)
            _sight.CollectScenery();
        // In flight, things that pass close to the camera add to the feeling of speed, so they stay visible.
        if (moment > Moment.Jump)
            _sight.Clear(place, followed);
        else
            _sight.ShowAll();
        SetSubject(moment >= Moment.Jump && view.Drives && !RunView.DriverFlies ? followed : null);
        LightVehicle(moment, Vector3.Lerp(middle, place, LampDistance));

        static Quaternion TurnedBy(float degrees) => Maths.FromEuler(0, degrees, 0);

        void Aim(Quaternion seen)
        {
            turned = seen;
            mount.Rotation = turned * Quaternion.Inverse(tilt);
            mount.Position += place - cameraTransform.Position;
        }
    }

    /// <summary>Tells the effects where the vehicle is, so that debris flies around it and not in front of it.</summary>
    private void SetSubject(Transform? vehicle)
    {
        var camera = _recorder.OrNone()?.ActiveCamera ?? rig.Cam;
        camera.Subject = vehicle == null ? null : new(vehicle, view.Shape, camera.Transform.Position);
    }

    /// <summary>Whether scenery between the two camera positions forces the camera to cut instead of swinging.</summary>
    private bool IsBarred(OrbitShot from, OrbitShot to, Vector3 middle)
    {
        const int steps = 6;
        if (!_around.IsFree(middle + Vector3.UnitY, middle + to.Shot.Position))
            return false;
        var last = middle + from.Shot.Position;
        for (var i = 1; i <= steps; i++)
        {
            var next = middle + from.Toward(to, (float)i / steps).Shot.Position;
            if (!_around.IsFree(last, next))
                return true;
            last = next;
        }
        return false;
    }

    /// <summary>
    /// Lights the visible side of the vehicle at night, after a hit, and in the closeup of the jump, because the sun may be behind the
    /// vehicle there.
    /// </summary>
    private void LightVehicle(Moment moment, Vector3 at)
    {
        var wanted =
            moment == Moment.Jump ? JumpLight
            : moment >= Moment.Win ? CrashLight
            : !Daylight.IsNight ? 0
            : moment == Moment.Slope ? SlopeNightLight
            : NightLight;
        // The light changes at once when the camera cuts to another view, and softly otherwise.
        lamp.Intensity = moment == Moment.Jump || _wasJump ? wanted : Maths.Lerp(lamp.Intensity, wanted, LightRate * Time.RealDelta);
        lamp.Enabled = lamp.Intensity > MinLight;
        _wasJump = moment == Moment.Jump;
        lamp.Transform.Position = at + Vector3.UnitY * LampHeight;
    }

    /// <summary>The view through the windscreen, along the vehicle's course. The horizon stays level when the vehicle leans.</summary>
    private OrbitShot Ahead(Transform followed)
    {
        // During a fall the driver looks at the target, not at the ground. Before the jump he looks at the ramp's end and the sky above it,
        // not only at the deck.
        _climbShare = Maths.Lerp(
            _climbShare,
            NewCarCounterManager.Instance?.CarScript is { afterJump: false } ? ClimbShareOnRamp : ClimbShareInFlight,
            ClimbRate * Time.Delta
        );
        var vehicle = followed.Rotation;
        var camera = Vector3.Transform(CockpitView.HeadPosition, vehicle);
        // Keeps the camera outside the target while the front of the vehicle breaks into the target.
        var seen = CockpitView.View;
        if (SceneTarget.Ins.OrNone() is { Transform.Position: var target } && target.Z > followed.Position.Z)
        {
            camera.Z = Math.Min(camera.Z, target.Z - followed.Position.Z - MinToTarget);
            seen += WiderBeforeTarget * Maths.InverseLerp(WiderFrom, WiderUntil, target.Z - followed.Position.Z);
        }
        var direction = Vector3.Transform(Vector3.UnitZ, vehicle);
        // A driver who is thrown back by a wall keeps looking at the wall.
        if (rig.targetRigid.OrNone() is { Velocity: { Z: > 0 } velocity })
            direction += velocity;
        // Where the ramp bends up, the nose of the vehicle rises. The faster it rises, the higher the driver looks, to see over the end of
        // the ramp.
        _noseSpeed = Maths.Lerp(
            _noseSpeed,
            rig.targetRigid.OrNone() is { } body && NewCarCounterManager.Instance?.CarScript is { afterJump: false }
                ? Maths.Clamp(-body.Spin.X, 0, 1)
                : 0,
            BendRate * Time.Delta
        );
        direction =
            Vector3.Normalize(direction with { Y = direction.Y * (direction.Y > 0 ? _climbShare : ClimbShareInFlight) })
            + LookUpByBend * _noseSpeed * Vector3.UnitY;
        // When the vehicle's nose rises, the camera rises, too. Otherwise the nose would hide the ground below.
        camera.Y += Maths.Clamp(Vector3.Transform(Vector3.UnitZ, vehicle).Y - direction.Y, 0, MaxSeatRise) * BonnetLength;
        var look = camera + direction * 20;
        // The views from behind have an angle near 180 degrees. The driver's seat gets this angle, too, with a negative distance, so that
        // the camera moves straight to the seat. With an angle near 0, it would swing around the vehicle.
        return new(
            180 + MathF.Atan2(camera.X, camera.Z) * Maths.ToDegrees,
            -new Vector2(camera.X, camera.Z).Length(),
            camera.Y,
            look,
            seen,
            Lean(rig.targetRigid)
        );
    }

    /// <summary>Tilts the image into the turn when the vehicle moves sideways.</summary>
    private float Lean(Body? vehicle)
    {
        _lean = Maths.Lerp(
            _lean,
            vehicle.OrNone() is { } body ? Maths.Clamp(body.Velocity.X * LeanBySpeed, -MaxLean, MaxLean) : 0,
            LeanRate * Time.Delta
        );
        return _lean;
    }

    private OrbitShot OfRig(Transform cameraTransform, Quaternion turned, Vector3 middle)
    {
        var place = cameraTransform.Position - middle;
        var forward = Vector3.Transform(Vector3.UnitZ, turned);
        var look = place - forward * Vector3.Dot(place, forward);
        var level = Vector3.Transform(Vector3.UnitY, Maths.LookRotation(forward));
        var roll = Maths.SignedAngle(level, Vector3.Transform(Vector3.UnitY, turned), forward);
        var shown = OrbitShot.Of(new Shot(place, look, view.View, roll));
        return shown with { Turn = (shown.Turn + 360) % 360 };
    }

    /// <summary>Zooms until the vertical view angle has the given value, in degrees.</summary>
    private void Show(float degrees) => rig.Cam.Zoom = rig.Cam.ZoomTo(degrees);
}
