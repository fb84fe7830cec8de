using static Game.CameraMove;

namespace GameContent;

/// <summary>
/// Shows the great moments of a run from near the vehicle: the leap, the crash and the win from the front, a miss from
/// behind. The camera swings around the vehicle and back, while the rig goes on as if nothing had happened.
/// </summary>
internal sealed class Closeups : Component
{
    private enum Moment
    {
        None,

        /// <summary>The ramp is being drawn, and its end is to be seen.</summary>
        Drawing,

        /// <summary>The player is the driver.</summary>
        Seat,
        Leap,
        Crash,

        /// <summary>Into the pads below the target.</summary>
        Pads,

        /// <summary>At a wall, or where the run has ended: with the target that was missed.</summary>
        Miss,
        Win,

        /// <summary>Into something: a shredder, a gate.</summary>
        Away,
    }

    private static readonly Shot Drawing = new(new(22, 8, -24), new(-0.5f, -17, 32), 84);
    private static readonly Shot Leap = new(new(-2.3f, 1.9f, 8.3f), new(-0.62f, 1, 0), 60, -5);
    private static readonly Shot Crash = new(new(5.2f, 1.15f, 7.4f), new(0, 1.45f, 0.4f), 47, 5);

    /// <summary>Along the wall, with those who look on behind.</summary>
    private static readonly Shot Pads = new(new(8.2f, 0.9f, 0.4f), new(0, 1.9f, 0), 52, 4);

    private static readonly Shot Win = new(new(4.8f, 0.2f, 7.7f), new(0, 1.6f, 0), 54, 4);

    /// <summary>Metres to the target that it is drawn at least: right above the vehicle it would take the eye away from that.</summary>
    private const float LeastWay = 14;

    /// <summary>Degrees from the vehicle toward the target at which the eye looks: both are in the picture, the vehicle whole.</summary>
    private const float MostAside = 6.5f;

    /// <summary>The same where the target is right above it.</summary>
    private const float MostAbove = 11;

    /// <summary>As if the target were straight ahead.</summary>
    private static readonly Shot Miss = new(new(2.8f, 1.4f, -7.5f), new(0, 0.75f, 0), 61, 3);

    /// <summary>Far enough to have the target above the vehicle.</summary>
    private static readonly Shot BelowTarget = new(new(4.5f, 1.2f, -12), new(0, 2.2f, 0), 61, 3);

    /// <summary>Far targets are larger, and so is their wall: a higher one fills that picture, and the eye stays beside the vehicle.</summary>
    private const float HighestWall = 1.25f;

    private static readonly Shot Away = new(new(2.4f, 0.3f, -10), new(0, 0.9f, 0), 50, 3);

    /// <summary>Half the height of a vehicle: that point stays calm when it rolls over.</summary>
    private static readonly Vector3 Middle = new(0, 0.65f, 0);

    // Of the run, so that the slow motion at the lip is seen from the front.
    private const float LeapTime = 0.55f;

    // Real seconds
    private const float SwingTime = 0.45f;
    private const float BackTime = 0.5f;

    // Degrees by which the eye turns away where something stands in its way: toward the rear in a crash, to either side of
    // one that is over.
    private static readonly float[] Behind = [0, 45, 85];
    private static readonly float[] ToEitherSide = [0, -42, 35, -75, 65];
    private const float AsideRate = 5;
    private const float RaiseRate = 4;

    /// <summary>Metres between the eye and the pads beside it.</summary>
    private const float PadRoom = 1.6f;

    /// <summary>From the side a vehicle is longer: that much farther away is the eye there.</summary>
    private const float SideRoom = 0.32f;

    /// <summary>Sine of the angle at which a vehicle still looks short.</summary>
    private const float SeenFromFront = 0.55f;

    /// <summary>How far the eye goes to the right of the course's middle.</summary>
    private const float Way = 15;

    // How far below it the vehicle still has ground, in metres, and how soon the eye follows that.
    private const float Depth = 20;
    private const float GroundRate = 10;

    // Of the eye above the ground, in metres. Behind a target low things stand in its way.
    private const float LeastHeight = 0.8f;
    private const float LeastAfterWin = 2.3f;

    /// <summary>Distance of the eye from a driver who has left his vehicle, as a share of that from a car.</summary>
    private const float OnFoot = 0.6f;

    // When all is over the eye rises slowly, in metres and shares a second.
    private const float MostRisen = 1.8f;
    private const float RiseRate = 0.45f;

    /// <summary>Degrees a metre, away from the pads.</summary>
    private const float TurnByRise = 14;

    /// <summary>Metres by which the eye is higher over water, above what floats there.</summary>
    private const float OverWater = 1.4f;

    /// <summary>Metres between the eye and the middle of a vehicle that somebody was thrown out of.</summary>
    private const float WreckRoom = 4;

    // The lamp hangs on the way to the eye, and above it.
    private const float LampWay = 0.8f;
    private const float LampHeight = 2;
    private const float LeapLight = 7;
    private const float NightLight = 2.2f;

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

    private readonly Surroundings _around = new();

    private YieldingWall? _pads;
    private Moment _moment;
    private Aspect _now;
    private Aspect _from;
    private float _part = 1;
    private float _leapTime;
    private float _aside;
    private float _side;
    private float _raised;
    private float _risen;
    private float _ground;

    // Stands behind the rig on its object, so it has the last word.
    protected override void LateStep()
    {
        var (eye, mount) = (rig.Cam.Transform, rig.Cam.Transform.Parent!);
        (mount.LocalPosition, mount.LocalRotation) = (Vector3.Zero, CameraRig.Tilt);
        if (rig.target.OrNone() is not { } followed)
        {
            Show(view.View);
            return;
        }
        var moment = Choose();
        if (moment != _moment)
        {
            // From the driver's seat it would come out through the side of the vehicle.
            var isCut = moment == Moment.Drawing || _moment == Moment.Seat;
            (_moment, _from, _part) = (moment, _now, isCut ? 1 : 0);
        }
        _part = Math.Min(_part + Time.RealDelta / (moment == Moment.None ? BackTime : SwingTime), 1);
        if (rig.cameraState == State.finish)
            _risen = Maths.Lerp(_risen, MostRisen, RiseRate * Time.RealDelta);
        var middle = followed.Position + Vector3.Transform(Middle, followed.Rotation) - Middle;
        var goal = moment switch
        {
            Moment.Drawing => Aspect.Of(Drawing),
            Moment.Seat => Ahead(followed.Rotation),
            Moment.Leap => Aspect.Of(Near(Leap)),
            Moment.Crash => Beside(Near(Crash), middle),
            Moment.Pads => AlongPads(Near(Pads), middle),
            Moment.Miss => BeforeTarget(Near(_pads == null ? Miss : BelowTarget), middle),
            Moment.Win => Beside(Near(Win), middle),
            Moment.Away => Aspect.Of(Away),
            _ => OfRig(eye, mount.Rotation * CameraRig.Down, middle),
        };
        _now = _part < 1 ? _from.Toward(goal, _part * _part * (3 - 2 * _part)) : goal;
        Show(_now.View);
        var (place, turned) = (eye.Position, mount.Rotation * CameraRig.Down);
        if (moment != Moment.None || _part < 1)
        {
            var shot = _now.Shot;
            // Over what passes below it the eye swings, and does not jump.
            var ground = Math.Max(_around.GroundBelow(middle + shot.Eye with { Y = 3 }), middle.Y - Depth);
            _ground = Maths.Lerp(_ground, ground, GroundRate * Time.RealDelta);
            var least = _ground + (moment == Moment.Win ? LeastAfterWin * distance : LeastHeight);
            shot = shot with { Eye = shot.Eye with { Y = Math.Max(shot.Eye.Y, least - middle.Y) } };
            (place, turned) = (middle + shot.Eye, shot.Rotation);
        }
        // What matters stands in the middle of what is left.
        _raised = Maths.Lerp(_raised, GameManager.inGameplay ? covered / 2 : 0, RaiseRate * Time.RealDelta);
        mount.Rotation = turned * Maths.FromEuler(_now.View * _raised, 0, 0) * Quaternion.Inverse(CameraRig.Down);
        mount.Position += place - eye.Position;
        Light(moment, Vector3.Lerp(middle, place, LampWay));
    }

    /// <summary>Where the sun stands behind the vehicle, and at night, the side that is seen has a lamp of its own.</summary>
    private void Light(Moment moment, Vector3 at)
    {
        var isNight = LevelSelectController.Instance is { IsCarLightsEnabled: true };
        lamp.Enabled = isNight || moment == Moment.Leap;
        lamp.Intensity = isNight ? NightLight : LeapLight;
        lamp.Transform.Position = at + Vector3.UnitY * LampHeight;
    }

    /// <summary>Out of the windscreen, the way that the vehicle takes: it may lean, the horizon does not.</summary>
    private Aspect Ahead(Quaternion vehicle)
    {
        // In a fall the target is to be seen, not the ground.
        const float fall = 0.5f;
        var eye = Vector3.Transform(CockpitView.Eye, vehicle);
        var way = (rig.targetRigid.OrNone()?.Velocity ?? Vector3.Zero) + Vector3.Transform(Vector3.UnitZ, vehicle);
        var look = eye + Vector3.Normalize(way with { Y = way.Y * fall }) * 20;
        // The camera comes from behind, straight on.
        return new(180 + MathF.Atan2(eye.X, eye.Z) * Maths.ToDegrees, -new Vector2(eye.X, eye.Z).Length(), eye.Y, look, CockpitView.View, 0);
    }

    private Shot Near(Shot shot) => shot with { Eye = shot.Eye * (IsOnFoot ? Math.Min(distance, OnFoot) : distance * view.Room) };

    /// <summary>Without a vehicle.</summary>
    private bool IsOnFoot => rig.target.OrNone()?.Get<RearWheelDrive>() is null;

    /// <summary>Inside the course, with a free view.</summary>
    private Aspect Beside(Shot shot, Vector3 middle)
    {
        var ahead = (rig.targetRigid.OrNone()?.Velocity ?? Vector3.Zero) with { Y = 0 } * Surroundings.Foresight;
        var seen = WithFreeView(OnCourse(Aspect.Of(shot), middle), Behind, middle, ahead);
        var right = Vector3.Transform(Vector3.UnitX, rig.target!.Rotation);
        var side = Math.Abs(Vector3.Dot(right, Vector3.Normalize(seen.Shot.Eye with { Y = 0 })));
        _side = Maths.Lerp(_side, Maths.InverseLerp(SeenFromFront, 1, side), AsideRate * Time.RealDelta);
        return seen with { Reach = seen.Reach * (1 + SideRoom * _side) };
    }

    /// <summary>Fences and stands begin beside it.</summary>
    private static Aspect OnCourse(Aspect seen, Vector3 middle)
    {
        var room = (Way - middle.X) / seen.Reach;
        return MathF.Sin(seen.Turn * Maths.ToRadians) <= room ? seen : seen with { Turn = 180 - MathF.Asin(Math.Max(room, -1)) * Maths.ToDegrees };
    }

    /// <summary>From the side, and the farther from behind the deeper the vehicle is in them.</summary>
    private Aspect AlongPads(Shot shot, Vector3 middle)
    {
        var seen = OnCourse(Aspect.Of(shot), middle);
        if (_pads == null)
            return seen;
        var free = _pads.FaceAt(middle.X + shot.Eye.X) - PadRoom - middle.Z;
        var turn = Math.Max(seen.Turn, MathF.Acos(Maths.Clamp(free / seen.Reach, -0.95f, 1)) * Maths.ToDegrees);
        return seen with { Turn = turn + _risen * TurnByRise, Reach = seen.Reach + _risen, Height = seen.Height + _risen };
    }

    private Aspect WithFreeView(Aspect seen, float[] ways, Vector3 middle, Vector3 ahead)
    {
        var aside = 0f;
        foreach (var way in ways)
        {
            var eye = middle + (seen with { Turn = seen.Turn + way }).Shot.Eye with { Y = 2 };
            if (IsAtWreck(eye) || !_around.IsFree(middle + Vector3.UnitY, eye) || !_around.IsFree(middle + Vector3.UnitY, eye + ahead))
                continue;
            aside = way;
            break;
        }
        _aside = Maths.Lerp(_aside, aside, AsideRate * Time.RealDelta);
        return seen with { Turn = seen.Turn + _aside };
    }

    /// <summary>The vehicle that was left would fill the picture.</summary>
    private bool IsAtWreck(Vector3 eye) =>
        IsOnFoot && NewCarCounterManager.Instance?.CarScript is { } vehicle && Vector3.Distance(vehicle.rigid.Position, eye) < WreckRoom;

    /// <summary>From behind, with the vehicle in the lower half of the picture and the target in the upper one.</summary>
    private Aspect BeforeTarget(Shot shot, Vector3 middle)
    {
        var seen = Aspect.Of(shot);
        var floats = NewCarCounterManager.Instance?.CarScript is { isOnWaterHit: true };
        seen = seen with { Height = seen.Height + _risen + (floats ? OverWater : 0) };
        if (SceneTarget.Ins.OrNone() is not { } target)
            return seen;
        var way = target.Transform.Position + new Vector3(0, Bullseye.Middle, 0) - middle;
        way.Z = Math.Max(way.Z, LeastWay);
        seen = WithFreeView(seen with { Turn = seen.Turn + MathF.Atan2(way.X, way.Z) * Maths.ToDegrees }, ToEitherSide, middle, Vector3.Zero);
        var eye = seen.Shot.Eye;
        var (near, far) = (Maths.Normalise(shot.Look - eye), Maths.Normalise(way - eye));
        return seen with { Look = eye + Vector3.Lerp(near, far, Math.Min(0.42f, (_pads == null ? MostAside : MostAbove) / Maths.Angle(near, far))) * seen.Reach };
    }

    private Moment Choose()
    {
        if (_moment == Moment.Away || FinishTarget.IsDone || ShredderTarget.IsShredding)
            return Moment.Away;
        if (drawsFirst && rig.cameraState == State.start)
            return Moment.Drawing;
        if (GameManager.inGameplay && !GameManager.win && NewCarCounterManager.Instance?.CarScript is { afterFirstHit: false } driven && driven.Get<CockpitView>() is not null)
            return Moment.Seat;
        if (NewCarCounterManager.Instance?.CarScript is not { afterJump: true } vehicle)
            return Moment.None;
        if (GameManager.win)
            return Moment.Win;
        // What has left the vehicle flies on.
        if (!staysBehind && !RunView.DriverFlies)
        {
            var isOver = _moment == Moment.Miss || rig.cameraState == State.finish && !(_moment == Moment.Pads && _pads.OrNone()?.Transform.Scale.Y > HighestWall);
            var isHeld = isOver || _pads != null || _around.HoldSoon(vehicle.Rigid, out _pads);
            if (!isOver && _pads != null)
                return Moment.Pads;
            if (vehicle.afterFirstHit || vehicle.isOnWaterHit)
            {
                if (isHeld)
                    return Moment.Miss;
                // Who rolls on must see the way.
                return vehicle.itsMegaRampCar ? Moment.None : Moment.Crash;
            }
        }
        if (rig.cameraState == State.finish)
            return Moment.None;
        _leapTime += Time.Delta;
        return _leapTime < LeapTime ? Moment.Leap : Moment.None;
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
        rig.Cam.Zoom = MathF.Tan(rig.Cam.FieldOfView * Maths.ToRadians / 2) / MathF.Tan(degrees * Maths.ToRadians / 2);
}
