using static Game.CameraMove;

namespace GameContent;

/// <summary>
/// Shows the great moments of a run from near the vehicle: the leap, the crash and the win from the front, a miss from
/// behind. The camera swings around the vehicle and back, while the rig goes on as if nothing had happened.
/// </summary>
internal sealed class Closeups : CameraControl
{
    /// <summary>Half the height of a vehicle: that point stays calm when it rolls over.</summary>
    private static readonly Vector3 Middle = new(0, 0.65f, 0);

    // Real seconds
    private const float SwingTime = 0.45f;
    private const float BackTime = 0.5f;
    private const float StartTime = 1.3f;

    /// <summary>Seconds after another camera.</summary>
    private const float TakenOver = 0.3f;

    // After the leap the vehicle is seen from behind at once, for the player wants to see where he flies: from so many
    // degrees beside the usual view, toward the target, on a calm way to it. A part of that is behind the eye when the picture changes.
    private const float AfterLeap = 9;
    private const float LeapSwing = 1.2f;
    private const float LeapPart = 0.32f;

    private const float RaiseRate = 4;

    // How far below it the vehicle still has ground, in metres, and how soon the eye follows that.
    private const float Depth = 20;
    private const float GroundRate = 10;

    // Of the eye above the ground, in metres. Behind a target low things stand in its way.
    private const float LeastHeight = 0.8f;
    private const float LeastAfterWin = 2.3f;

    // The lamp hangs on the way to the eye, and above it.
    private const float LampWay = 0.8f;
    private const float LampHeight = 2;
    private const float LeapLight = 7;
    private const float NightLight = 2.2f;
    private const float SlopeNightLight = 6;
    private const float CrashLight = 2.7f;
    private const float LeastLight = 0.05f;
    private const float LightRate = 9;

    public CameraMove rig = null!;
    public RunView view = null!;
    public Light lamp = null!;

    /// <summary>Distance of the eye, as a share of that from a car.</summary>
    public float distance = 1;

    /// <summary>The menu waits for a drawing.</summary>
    public bool drawsFirst;

    /// <summary>Crashes matter less than what is ahead.</summary>
    public bool staysBehind;

    /// <summary>The share of the picture's height that something covers at the lower edge.</summary>
    public float covered;

    /// <summary>The share of it by which the vehicle stands lower in the menu, where nothing is below it.</summary>
    public float free;

    private readonly Surroundings _around = new();
    private readonly OpenSight _sight = new();
    private readonly Tremor _tremor = new();
    private readonly WholeVehicle _whole = new();
    private readonly TargetInSight _target = new();
    private readonly SlopeView _slope = new();

    private SlowMotionCamera? _recorder;
    private MomentWatch _watch = null!;
    private Standpoints _standpoints = null!;
    private Moment _moment;
    private Aspect _now;
    private Aspect _from;
    private float _part = 1;
    private float _swingTime = 1;
    private float _raised;
    private float? _ground;
    private bool _wasLeap;
    private float _climb = OverRamp;
    private float _seen;
    private float _lean, _bend;

    public Moment Now => _moment;

    public bool IsSeated => _moment == Moment.Seat;

    /// <summary>How much of the way to where it sees this moment the eye has come, from 0 to 1.</summary>
    public float Arrived => Maths.Soften(_part);

    protected override void OnFirstFrame()
    {
        _recorder = SlowMotionCamera.Instance;
        _watch = new MomentWatch(rig, _around);
        _standpoints = new Standpoints(rig, view, _around, distance);
    }

    public override CameraOrder Order => CameraOrder.Closeup;

    // Stands behind the rig on its object, so it has the last word.
    public override void CameraStep()
    {
        // The player's mirror setting flips the finished picture. Measured in that, the camera would turn away from the vehicle.
        var mirror = rig.Cam.ProjectionFactor;
        rig.Cam.ProjectionFactor = Matrix4x4.Identity;
        Follow();
        rig.Cam.ProjectionFactor = mirror;
    }

    private void Follow()
    {
        var eye = rig.Cam.Transform;
        var mount = rig.Cam.Transform.Parent!;
        mount.LocalPosition = Vector3.Zero;
        mount.Rotation = view.Mount;
        mount.Position += view.Shift;
        _seen = rig.Cam.Enabled ? _seen + Time.RealDelta : 0;
        if (rig.target.OrNone() is not { } followed)
        {
            Show(view.View);
            return;
        }
        SceneTarget.Ins.OrNone()?.Get<SpinOut>()?.ShowTurned();
        var middle = followed.Position + Vector3.Transform(Middle, followed.Rotation) - Middle;
        _watch.Follow(drawsFirst, staysBehind);
        var moment = _watch.Now;
        view.isUnseen = moment == Moment.Leap;
        // The picture is cut to the leap and back, and to who has won in the air, or has only just hit something else.
        var isCutToWin =
            moment == Moment.Win && (_moment is Moment.None or Moment.Strike or Moment.Burst || _moment != Moment.Win && _part < 1);
        var isNew = moment == Moment.Leap || _moment == Moment.Leap || isCutToWin;
        if (moment != _moment)
        {
            // From the driver's seat it would come out through the side of the vehicle, and round to its front it would be a whip.
            // Halfway around a winner the target is only an edge.
            // Where another camera has shown the start, too.
            var isCut =
                moment is Moment.Drawing or Moment.Leap or Moment.Burst
                || moment == Moment.Slope && _seen < TakenOver
                || _moment == Moment.Seat
                || moment == Moment.Seat && _moment == Moment.Leap
                || isCutToWin;
            var isAfterLeap = _moment == Moment.Leap && moment == Moment.None;
            _swingTime = isAfterLeap ? LeapSwing : moment == Moment.Slope ? StartTime : moment == Moment.None ? BackTime : SwingTime;
            _from = isAfterLeap ? OfRig(eye, mount.Rotation * CameraRig.Down, middle) : _now;
            if (isAfterLeap)
                _from = _from with { Turn = _from.Turn + (Standpoints.TurnToTarget(middle) < 0 ? -AfterLeap : AfterLeap) };
            _moment = moment;
            _part = isCut ? 1 : isAfterLeap ? LeapPart : 0;
            // The eye comes down into the lines of air that it leaves behind. The first blow has ended them for good.
            if (
                NewCarCounterManager.Instance?.CarScript is
                { afterJump: true, afterFirstHit: false, braking: false, isOnWaterHit: false } flier
            )
                flier.flyParticles.OrNone()?.SetActive(moment != Moment.SpinOut);
        }
        var goal = moment switch
        {
            Moment.None => OfRig(eye, mount.Rotation * CameraRig.Down, middle),
            Moment.Seat => Ahead(followed),
            Moment.Slope when rig.targetRigid.OrNone() is { } vehicle => _slope.Of(rig.Cam, vehicle, view.Shape, middle, Middle),
            _ => _standpoints.Of(moment, _watch, middle, _now),
        };
        if (_part == 0 && IsBarred(_from, goal, middle))
            _part = 1;
        _part = Math.Min(_part + Time.RealDelta / _swingTime, 1);
        _now = _part < 1 ? _from.Toward(goal, Maths.Soften(_part)) : goal;
        Show(_now.View);
        var place = eye.Position;
        var turned = mount.Rotation * CameraRig.Down;
        if (moment == Moment.Slope)
        {
            // Above the deck it has its height.
            place = middle + _now.Shot.Eye;
            turned = _now.Shot.Rotation;
            _ground = null;
        }
        else if (moment != Moment.None || _part < 1)
        {
            var shot = _now.Shot;
            // Over what passes below it the eye swings, and does not jump.
            var ground = Math.Max(_around.GroundBelow(middle + shot.Eye with { Y = 3 }), middle.Y - Depth);
            // From below, a basin is a slab of water that hangs over the grass.
            if (Search.First<Wading>() is { } basin)
                ground = Math.Max(ground, basin.SurfaceBelow(middle + shot.Eye));
            ground = _ground is { } last ? Maths.Lerp(last, ground, GroundRate * Time.RealDelta) : ground;
            _ground = ground;
            var least = ground + (moment == Moment.Win && !_standpoints.IsUpright ? LeastAfterWin * distance : LeastHeight);
            shot = shot with { Eye = shot.Eye with { Y = Math.Max(shot.Eye.Y, least - middle.Y) } };
            place = middle + shot.Eye;
            turned = shot.Rotation;
        }
        else
        {
            _ground = null;
        }
        // The rig goes on tilting the camera on its mount: who cheers keeps his place between the words, and who leaps his edges.
        var tilt = moment == Moment.Leap || _standpoints.IsUpright ? eye.LocalRotation : CameraRig.Down;
        // What matters stands in the middle of what is left.
        _raised = Maths.Lerp(
            _raised,
            GameManager.inGameplay ? covered / 2
                : rig.cameraState == State.start ? -free
                : 0,
            RaiseRate * Time.RealDelta
        );
        // In flight he steers, and the picture stays calm.
        _tremor.Feel(rig.targetRigid);
        if (moment > Moment.Leap)
            turned *= _tremor.Turn;
        // From outside nothing covers the leap.
        if (moment != Moment.Leap)
            turned *= Maths.FromEuler(_now.View * _raised, 0, 0);
        Aim(turned);
        // Who sits in the vehicle looks where he flies, and not for the rest of it.
        var isWhole =
            moment <= Moment.Leap && moment != Moment.Seat
            || moment is Moment.Strike or Moment.Burst or Moment.SpinOut or Moment.Miss && !IsSeated && view.Drives && !RunView.DriverFlies;
        var isAhead = isWhole && moment == Moment.None && GameManager.inGameplay;
        var flies = rig.cameraState is State.jump or State.flying or State.closeToTarget;
        if (moment == Moment.Leap || _standpoints.IsUpright)
            _target.Cut();
        // Around the world's axis: the horizon stays level however far the eye turns aside.
        var straight = turned;
        Aim(Aside(_whole.Now) * straight);
        var swing = _target.Swing(rig.Cam, isAhead ? followed : null);
        place = middle + Vector3.Transform(place - middle, swing);
        straight = swing * straight;
        Aim(Aside(_whole.Now) * straight);
        Aim(straight * _target.Turn(rig.Cam, isAhead ? followed : null, view.Shape, flies));
        Aim(
            Aside(
                _whole.Turn(
                    rig.Cam,
                    isWhole && moment != Moment.Slope ? followed : null,
                    view.Shape,
                    isCut: isNew,
                    isCentred: moment == Moment.SpinOut
                )
            ) * turned
        );
        SceneTarget.Ins.OrNone()?.Get<ClearDisc>()?.Show(place, isAhead || moment == Moment.Slope ? followed : null);
        if (rig.cameraState == State.downhill)
            _sight.Begin();
        // In flight a post that flits past is a sign of speed.
        if (moment > Moment.Leap)
            _sight.Clear(place, followed);
        else
            _sight.End();
        Uncover(moment >= Moment.Leap && view.Drives && !RunView.DriverFlies ? followed : null);
        Light(moment, Vector3.Lerp(middle, place, LampWay));

        static Quaternion Aside(float degrees) => Maths.FromEuler(0, degrees, 0);

        void Aim(Quaternion seen)
        {
            turned = seen;
            mount.Rotation = turned * Quaternion.Inverse(tilt);
            mount.Position += place - eye.Position;
        }
    }

    /// <summary>What flies about in a leap or a crash is seen around the vehicle, not before it.</summary>
    private void Uncover(Transform? vehicle)
    {
        var camera = _recorder.OrNone()?.Eye ?? rig.Cam;
        camera.Subject = vehicle == null ? null : new(vehicle, view.Shape, camera.Transform.Position);
    }

    /// <summary>The eye does not travel through what stands between two free places: the picture is cut.</summary>
    private bool IsBarred(Aspect from, Aspect to, Vector3 middle)
    {
        const int steps = 6;
        if (!_around.IsFree(middle + Vector3.UnitY, middle + to.Shot.Eye))
            return false;
        var last = middle + from.Shot.Eye;
        for (var i = 1; i <= steps; i++)
        {
            var next = middle + from.Toward(to, (float)i / steps).Shot.Eye;
            if (!_around.IsFree(last, next))
                return true;
            last = next;
        }
        return false;
    }

    /// <summary>Where the sun stands behind the vehicle, after a hit and at night, the side that is seen has a lamp of its own.</summary>
    private void Light(Moment moment, Vector3 at)
    {
        var wanted =
            moment == Moment.Leap ? LeapLight
            : moment >= Moment.Win ? CrashLight
            : !Daylight.IsNight ? 0
            : moment == Moment.Slope ? SlopeNightLight
            : NightLight;
        // There the picture is cut, later the vehicle is seen all the time.
        lamp.Intensity = moment == Moment.Leap || _wasLeap ? wanted : Maths.Lerp(lamp.Intensity, wanted, LightRate * Time.RealDelta);
        lamp.Enabled = lamp.Intensity > LeastLight;
        _wasLeap = moment == Moment.Leap;
        lamp.Transform.Position = at + Vector3.UnitY * LampHeight;
    }

    /// <summary>Metres.</summary>
    private const float BeforeTarget = 2.2f;

    // How long it is before the windscreen, in metres, and how steeply above his way it may stand.
    private const float Bonnet = 2.3f;
    private const float MostRising = 0.7f;

    // Of the way up and down that the vehicle takes, what the driver looks, and how soon he looks elsewhere.
    private const float AlongFlight = 0.5f;
    private const float OverRamp = 1.5f;
    private const float ClimbRate = 5;

    /// <summary>Up, for each radian a second in which the nose rises, and how soon.</summary>
    private const float OverBend = 0.75f;
    private const float BendRate = 12;

    // Degrees for each metre a second to the side, and at most, and how soon he leans.
    private const float LeanBySpeed = -0.5f;
    private const float MostLean = 6;
    private const float LeanRate = 6;

    // Before a target he sees more and more around him, so that it stays whole: degrees, and metres from where on and up to where.
    private const float Wide = 30, WideFrom = 75, WideTo = 25;

    /// <summary>Out of the windscreen, the way that the vehicle takes: it may lean, the horizon does not.</summary>
    private Aspect Ahead(Transform followed)
    {
        // In a fall the target is to be seen, not the ground; before a leap the end of the ramp with the sky above it, and not
        // only the deck.
        _climb = Maths.Lerp(
            _climb,
            NewCarCounterManager.Instance?.CarScript is { afterJump: false } ? OverRamp : AlongFlight,
            ClimbRate * Time.Delta
        );
        var vehicle = followed.Rotation;
        var eye = Vector3.Transform(CockpitView.Eye, vehicle);
        // The bonnet meets the target before the windscreen does.
        var seen = CockpitView.View;
        if (SceneTarget.Ins.OrNone() is { Transform.Position: var target } && target.Z > followed.Position.Z)
        {
            eye.Z = Math.Min(eye.Z, target.Z - followed.Position.Z - BeforeTarget);
            seen += Wide * Maths.InverseLerp(WideFrom, WideTo, target.Z - followed.Position.Z);
        }
        var way = Vector3.Transform(Vector3.UnitZ, vehicle);
        // Who is thrown back by a wall still looks at it.
        if (rig.targetRigid.OrNone() is { Velocity: { Z: > 0 } velocity })
            way += velocity;
        // Where a ramp bends up he looks over its end, and not at its deck.
        _bend = Maths.Lerp(
            _bend,
            rig.targetRigid.OrNone() is { } body && NewCarCounterManager.Instance?.CarScript is { afterJump: false }
                ? Maths.Clamp(-body.Spin.X, 0, 1)
                : 0,
            BendRate * Time.Delta
        );
        way = Vector3.Normalize(way with { Y = way.Y * (way.Y > 0 ? _climb : AlongFlight) }) + OverBend * _bend * Vector3.UnitY;
        // With its nose up it would hide what it falls to: he rises from his seat as far as that.
        eye.Y += Maths.Clamp(Vector3.Transform(Vector3.UnitZ, vehicle).Y - way.Y, 0, MostRising) * Bonnet;
        var look = eye + way * 20;
        // The camera comes from behind, straight on.
        return new(
            180 + MathF.Atan2(eye.X, eye.Z) * Maths.ToDegrees,
            -new Vector2(eye.X, eye.Z).Length(),
            eye.Y,
            look,
            seen,
            Lean(rig.targetRigid)
        );
    }

    /// <summary>Into the way that he steers: the picture leans with him.</summary>
    private float Lean(Body? vehicle)
    {
        _lean = Maths.Lerp(
            _lean,
            vehicle.OrNone() is { } body ? Maths.Clamp(body.Velocity.X * LeanBySpeed, -MostLean, MostLean) : 0,
            LeanRate * Time.Delta
        );
        return _lean;
    }

    private Aspect OfRig(Transform eye, Quaternion turned, Vector3 middle)
    {
        var place = eye.Position - middle;
        var forward = Vector3.Transform(Vector3.UnitZ, turned);
        var look = place - forward * Vector3.Dot(place, forward);
        var level = Vector3.Transform(Vector3.UnitY, Maths.LookRotation(forward));
        var roll = Maths.SignedAngle(level, Vector3.Transform(Vector3.UnitY, turned), forward);
        var shown = Aspect.Of(new Shot(place, look, view.View, roll));
        return shown with { Turn = (shown.Turn + 360) % 360 };
    }

    /// <summary>Through the lens that makes so much of the rig's field of view.</summary>
    private void Show(float degrees) =>
        rig.Cam.Zoom = rig.Cam.ZoomTo(degrees);
}
