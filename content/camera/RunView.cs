using static Game.CameraMove;

namespace GameContent;

/// <summary>
/// Moves the camera nearer and farther where the rig leaves it in its place, and shows the rig's field of view through a
/// lens that keeps the vehicle large: the vehicle is to be seen whole all the time, with the way that it takes.
/// </summary>
internal sealed class RunView : Component
{
    /// <summary>Low and near: the target is below the buttons, and the vehicle stands on the deck that would be bare otherwise.</summary>
    public static readonly Framing OnSlope = new(new(0.8f, 4.6f, 2.05f), 68, 21);

    // In the air of the long road the vehicle is seen from a little beside, as a share of the distance: the way that is still to go
    // lies beside its roof, and not behind it. The eye sets out softly.
    private const float BesideInAir = 0.14f;
    private const float BesideRate = 5;

    /// <summary>The same where the rig stays straight behind.</summary>
    private const float FlankInAir = 0.46f;
    private static readonly EditionSet FromFlank = MultiProjectTypeEnum.Dunevro;

    /// <summary>The eye goes beside the vehicle in the air.</summary>
    public static bool SeesFlank => Levels.IsHere || FromFlank.HasCurrent;

    /// <summary>On the way there, from the first metre on.</summary>
    private static readonly Framing SettingOut = new(new(0.3f, 6.2f, 2.2f), 70, 15);

    /// <summary>Behind a long vehicle the eye stands higher, or that hides the way.</summary>
    private const float LongLean = 15;

    public static readonly Framing OnGround = new(new(0.4f, 12.5f, 2.6f), 56);
    public static readonly Framing AtFinish = new(new(0, 15, 2.4f), 56);

    /// <summary>He is smaller than a vehicle, and his clothes are to be seen.</summary>
    private static readonly Framing OfDriver = CameraRig.InAir with { Place = CameraRig.InAir.Place * 0.56f };

    /// <summary>A small vehicle is seen from nearer in the air, up to that share of the distance.</summary>
    private const float Nearest = 0.78f;

    /// <summary>The same over the long road, for all: the ground is far below them, and they are to be large before it.</summary>
    private const float OverRoad = 0.9f;

    /// <summary>The same before a run.</summary>
    private const float NearestInMenu = 0.86f;

    /// <summary>The share of the picture's height that is full of words and cards then.</summary>
    private const float Words = 0.28f;

    // Shares a second
    private const float SlopeRate = 3.5f;
    private const float AirRate = 2.5f;

    /// <summary>He is out of his vehicle at once, and not to leave the picture.</summary>
    private const float DriverRate = 9;

    private const float GroundRate = 0.8f;
    private const float AtOnce = 1000;

    // The rig goes to a place above the vehicle: a glide, no jump.
    private const float GlideTime = 0.6f;

    // Where a run ends in the middle of a flight, in the sea or by the skip button, the rig stops at once. The picture
    // swings out instead, above whatever the vehicle still does at that height.
    private const float SwingRate = 2.5f;

    // Degrees beside the middle of the picture at which the target is held in it, while the rig turns aside in a long
    // flight, up to so many metres before it. On the slope the way out of the run stands beside it.
    private const float MostOff = 8;
    private const float MostOffSlope = 3;
    private const float Passing = 15;
    private const float HoldRate = 3;

    // Degrees by which the eye looks down more steeply than the slope falls. It rises for that, by that share of what is
    // missing: it would sink to the deck otherwise, where a vehicle is only a flat tail, without roof and shadow.
    private const float Steeper = 2;
    private const float RiseShare = 0.7f;

    // Where the slope bends up again its end would hide the course: the eye looks down as steeply as before, and goes up
    // and back by so many metres.
    private const float LeastFall = 22;
    private static readonly Vector3 OverEnd = new(0, 1.3f, -0.6f);
    private const float OverEndRate = 7;

    // Degrees between the roof and the target's middle in flight, and by which the eye rises for that at most.
    private const float OverRoof = 3;
    private const float MostOver = 7;

    // Degrees by which the lens opens for who is thrown on, and shares a second: at once, and slowly back.
    private const float Wider = 11;
    private const float WideningRate = 16;
    private const float NarrowingRate = 2.6f;

    // Who is steered goes aside in the picture before the eye follows him, and that leans a little with him. By metres a
    // second to the side; metres and degrees. On the left he has no room, for the target is on the right: the eye goes ahead of him.
    private const float AsideBySpeed = 0.075f;
    private const float LeftBySpeed = -0.04f;
    private const float MostSway = 12;
    private const float RollBySpeed = 0.5f;
    private const float SwayRate = 7;

    // The faster he is, the farther the rig stays behind, and the smaller he would be. In metres, and the share that is made up for.
    private const float UsualLag = 1.6f;
    private const float CaughtUp = 0.7f;

    /// <summary>Metres, from bumper to bumper.</summary>
    private const float CarLength = 4.6f;

    public CameraMove rig = null!;

    /// <summary>Distance of the eye, as a share of that from a car.</summary>
    public float distance = 1;

    /// <summary>The leap is shown from the front: the view behind takes its place at once.</summary>
    public bool isUnseen;

    private Vector3 _place;
    private Vector3 _speed;
    private Vector3 _end;
    private float _delta;
    private bool _swings;
    private float _held;
    private float _risen;
    private float _overEnd;
    private float _goesBeside;
    private float _beside;
    private float _wider;
    private float _widening;
    private float _sway;
    private float _late;
    private float _inMenu = 1;
    private Body? _vehicle;
    private Framing _framing = CameraRig.AtStart;
    private Framing _onSlope = OnSlope;
    private Framing _inAir = CameraRig.InAir;

    /// <summary>What a long vehicle needs, as a share of a car's.</summary>
    public float Room { get; private set; } = 1;

    /// <summary>Length of a small vehicle, as a share of a car's: a crash shows it from nearer.</summary>
    public float Size { get; private set; } = 1;

    /// <summary>Of the vehicle, from its origin.</summary>
    public Bounds Shape { get; private set; }

    /// <summary>The same with who sits in it.</summary>
    public Bounds Seen { get; private set; }

    /// <summary>Metres by which the eye stands higher beside the vehicle, to look into it.</summary>
    public float Rise { get; private set; }

    /// <summary>What it follows has wheels of its own.</summary>
    public bool Drives { get; private set; }

    /// <summary>How much of the picture's height is to be seen, in degrees.</summary>
    public float View => _framing.View + _wider;

    /// <summary>How the mount of the camera is turned.</summary>
    public Quaternion Mount =>
        Maths.FromEuler(0, _held, 0) * Leaning * Maths.FromEuler(_risen, 0, 0) * Maths.FromEuler(0, _sway * RollBySpeed, 0);

    /// <summary>Metres by which the eye stays behind to the side, and makes up for what the rig stays behind.</summary>
    public Vector3 Shift => new Vector3(_beside - _sway * (_sway < 0 ? LeftBySpeed : AsideBySpeed), 0, _late) + OverEnd * _overEnd;

    private Quaternion Leaning => Transform.Rotation * Maths.FromEuler(-_framing.Lean, 0, 0) * CameraRig.Tilt;

    /// <summary>Out of the vehicle, by himself.</summary>
    public static bool DriverFlies => RagdollController.Ins is { isAloft: true };

    // Stands before the rig on its object, so it moves first.
    protected override void LateStep()
    {
        LookAtVehicle();
        if (rig.cameraState == State.finish && !rig.updatePos)
            Swing();
        else if (_delta > 0)
            _speed = (Transform.Position - _place) / _delta;
        _place = Transform.Position;
        _delta = Time.Delta;
        _held = Maths.Lerp(_held, rig.cameraState switch
        {
            State.afterClick or State.downhill => Missing(MostOffSlope),
            State.jump or State.flying => Missing(MostOff),
            _ => 0,
        }, HoldRate * Time.Delta);
        _risen = Maths.Lerp(_risen, rig.cameraState switch
        {
            State.afterClick or State.downhill or State.beforeJump => Sunk(),
            State.jump or State.flying when Drives && !DriverFlies => Hidden(),
            _ => 0,
        }, SlopeRate * Time.Delta);
        _overEnd = Maths.Lerp(_overEnd, rig.cameraState is State.downhill or State.beforeJump ? BentUp() : 0, OverEndRate * Time.Delta);
        GoBeside();
        _widening = Maths.Lerp(_widening, 0, NarrowingRate * Time.Delta);
        _wider = Maths.Lerp(_wider, _widening, WideningRate * Time.Delta);
        var steered =
            rig.cameraState is State.jump or State.flying
            && NewCarCounterManager.Instance?.CarScript is { afterFirstHit: false, CanUseTurnOnInput: true, Rigid: var body }
                ? body.Velocity.X
                : 0;
        _sway = Maths.Lerp(_sway, Maths.Clamp(steered, -MostSway, MostSway), SwayRate * Time.Delta);
        _late = Maths.Lerp(
            _late,
            rig.cameraState is State.jump or State.flying && Drives && !DriverFlies ? Lag() : 0,
            AirRate * Time.Delta
        );
        switch (rig.cameraState)
        {
            case State.startLiveOps:
            case State.start when GameManager.liveOps:
                Approach(CameraRig.AtStart, AtOnce);
                break;
            case State.start when Drives && Room == 1 && GameManager.inGameplay:
                Approach(SettingOut, SlopeRate);
                break;
            case State.start when Room > 1 || Drives && Size < 1:
                Approach(
                    CameraRig.AtStart with
                    {
                        Place = AboveWords(CameraRig.AtStart.Place * Math.Max(Room * _inMenu * Size, NearestInMenu)),
                    },
                    AtOnce
                );
                break;
            case State.afterClick or State.downhill or State.beforeJump:
                Approach(_onSlope, SlopeRate);
                break;
            case State.jump or State.flying or State.landing or State.closeToTarget when DriverFlies:
                Approach(OfDriver, DriverRate);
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

    /// <summary>For a moment, as if the speed drew the picture apart.</summary>
    public void Widen() => _widening = Wider;

    private void GoBeside()
    {
        var share = Levels.IsHere ? BesideInAir : FromFlank.HasCurrent ? FlankInAir : 0;
        var wanted = rig.cameraState is State.jump or State.flying ? share * _inAir.Place.Y : 0;
        _goesBeside = Maths.Lerp(_goesBeside, wanted, BesideRate * Time.Delta);
        _beside = Maths.Lerp(_beside, _goesBeside, BesideRate * Time.Delta);
        if (isUnseen)
            _goesBeside = _beside = wanted;
    }

    /// <summary>Degrees by which the target would leave the picture.</summary>
    private float Missing(float most)
    {
        if (SceneTarget.Ins.OrNone() is not { } target || target.Transform.Position - Transform.Position is not { Z: > Passing } way)
            return 0;
        var look = Vector3.Transform(Vector3.UnitZ, Leaning * CameraRig.Down);
        var off = Maths.SignedAngle(look with { Y = 0 }, way with { Y = 0 }, Vector3.UnitY);
        return off - Maths.Clamp(off, -most, most);
    }

    /// <summary>The eye goes down as far as the end of a long vehicle would stand behind the words.</summary>
    private Vector3 AboveWords(Vector3 place)
    {
        var end = Vector3.Transform(new Vector3(0, Shape.Min.Y, Shape.Min.Z), Quaternion.Inverse(CameraRig.Menu.Rotation));
        var lowest = (1 - 2 * Words) * MathF.Tan(CameraRig.Menu.View / 2 * Maths.ToRadians);
        return place with { Z = Math.Min(place.Z, end.Y + lowest * (end.Z + place.Y)) };
    }

    /// <summary>Degrees by which the eye is too low behind a vehicle that tips over an edge faster than the rig turns.</summary>
    private float Sunk()
    {
        if (rig.target.OrNone() is not { } followed)
            return 0;
        var look = Vector3.Transform(Vector3.UnitZ, Leaning * CameraRig.Down);
        return RiseShare * Math.Max(Math.Max(Fall(followed.Forward), LeastFall) - Fall(look) + Steeper, 0);
    }

    /// <summary>How much of the slope's fall is over, from 0 to 1.</summary>
    private float BentUp() => rig.target.OrNone() is { } followed ? Maths.Clamp01(1 - Fall(followed.Forward) / LeastFall) : 0;

    /// <summary>Degrees by which the eye is too low to see the target over the roof.</summary>
    private float Hidden()
    {
        if (
            SceneTarget.Ins.OrNone() is not { } target
            || rig.target.OrNone() is not { } followed
            || target.Transform.Position.Z < followed.Position.Z + Passing
        )
            return 0;
        var eye = rig.Cam.Transform.Position;
        var roof = followed.Position + new Vector3(0, Shape.Max.Y, 0);
        return Maths.Clamp(_risen + Fall(Bullseye.MiddleOf(target) - eye) - Fall(roof - eye) + OverRoof, 0, MostOver);
    }

    private float Lag() =>
        rig.target.OrNone() is { } followed ? CaughtUp * Math.Max(followed.Position.Z - Transform.Position.Z - UsualLag, 0) : 0;

    /// <summary>Degrees below the horizon.</summary>
    private static float Fall(Vector3 way) => MathF.Asin(Maths.Clamp(-way.Y / Math.Max(way.Length(), 0.01f), -1, 1)) * Maths.ToDegrees;

    private void LookAtVehicle()
    {
        if (ReferenceEquals(_vehicle, rig.targetRigid))
            return;
        _vehicle = rig.targetRigid;
        var own = _vehicle.OrNone()?.Get<LongVehicle>();
        Room = own?.distance ?? 1;
        _inMenu = own?.inMenu ?? 1;
        Shape = VehicleOutline.Of(_vehicle);
        Size = Math.Min(Shape.Size.Z / CarLength, 1);
        var deep = _vehicle.OrNone()?.Get<DeepVehicle>();
        Rise = deep?.rise ?? 0;
        Seen = Bounds.Between(Shape.Min, Shape.Max with { Y = Math.Max(Shape.Max.Y, deep?.head ?? 0) });
        Drives = _vehicle.OrNone()?.Get<RearWheelDrive>() is not null;
        _onSlope = own is null ? OnSlope : OnSlope with { Place = own.placeOnSlope, Lean = LongLean };
        _inAir = CameraRig.InAir with
        {
            Place = own?.placeInAir ?? CameraRig.InAir.Place * (Drives ? Math.Max(Size * (Levels.IsHere ? OverRoad : 1), Nearest) : 1),
        };
    }

    /// <summary>The later phases go on from there.</summary>
    private void Approach(Framing framing, float rate)
    {
        var eye = rig.Cam.Transform;
        _framing = (_framing with { Place = eye.LocalPosition }).Toward(
            framing with
            {
                Place = framing.Place * distance,
            },
            rate * Time.Delta
        );
        eye.LocalPosition = rig.deltaVector0 = rig.deltaVector1 = _framing.Place;
    }

    private void Swing()
    {
        if (!_swings)
            _end = Transform.Position;
        _swings = true;
        if (rig.target != null)
            _end = rig.target.Position with { Y = _end.Y };
        var away = Transform.Position - _end;
        var push = (_speed + away * SwingRate) * Time.Delta;
        var kept = MathF.Exp(-SwingRate * Time.Delta);
        Transform.Position = _end + (away + push) * kept;
        _speed = (_speed - push * SwingRate) * kept;
    }
}
