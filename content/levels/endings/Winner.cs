namespace GameContent;

/// <summary>
/// The character who hit the target. He comes out of the target upright, lands, and cheers toward the camera. This object is at his feet.
/// </summary>
internal abstract class Winner : Component
{
    /// <summary>
    /// Pose of a winner who jumps with one fist in the air, the other hand on his hip and one knee up, and faces the camera.
    /// </summary>
    private static readonly BodyPose Leaping = new()
    {
        Hips = new(-4, 26, 0),
        Chest = new(-8, -4, 8),
        Head = new(8, -20, -12),
        RightArm = new(-8, 0, -148),
        LeftArm = new(14, 0, -54),
        LeftForeArm = new(0, 0, 100),
        RightLeg = new(14, 0, -10),
        RightTibia = new(34, 0, 0),
        RightFoot = new(30, 0, 0),
        LeftLeg = new(-64, 0, -46),
        LeftTibia = new(98, 0, 0),
    };

    private static readonly Vector3[] Flying = Leaping.Limbs;

    /// <summary>Poses of a winner who punches the air, first on one leg (`Cheering`) and then on both (`Waving`).</summary>
    private static readonly Vector3[] Cheering = (
        Leaping with
        {
            RightLeg = new(0, 0, -8),
            RightTibia = default,
            RightFoot = default,
        }
    ).Limbs;

    private static readonly Vector3[] Waving = (Leaping with
    {
        Chest = new(2, -4, -4),
        RightArm = new(-8, 0, -112),
        RightForeArm = new(0, 0, -50),
        RightLeg = new(0, 0, -16),
        RightTibia = default,
        RightFoot = default,
        LeftLeg = new(0, 0, -16),
        LeftTibia = default,
    }).Limbs;

    /// <summary>Time for which the winner keeps each cheering pose, in seconds.</summary>
    private const float PoseTime = 0.32f;

    /// <summary>Smoothing rate with which the winner changes from one pose to the next, per second.</summary>
    private const float PoseRate = 11;

    /// <summary>Height of the winner's hops while he cheers, in metres.</summary>
    private const float HopHeight = 0.15f;

    /// <summary>Distance to a wall at which the winner stops, in metres.</summary>
    private const float StopDistance = 0.7f;

    /// <summary>A winner on wheels stops this far before a wall, in metres.</summary>
    private const float StopDistanceOnWheels = 2.5f;

    /// <summary>How fast a winner on wheels brakes, in m/s².</summary>
    private const float RollingDeceleration = 6;

    /// <summary>How far a winner on wheels leans backward while he flies, in degrees.</summary>
    private const float FlightLean = 22;

    /// <summary>How quickly a winner on wheels leans forward or backward. A higher value is faster.</summary>
    private const float LeanRate = 6;

    /// <summary>
    /// When a winner on wheels leans back, he also turns his side to the camera. He turns by this many degrees for each degree of lean.
    /// </summary>
    private const float TurnPerLean = 2;

    /// <summary>A winner on his rear wheel leans back and rocks. This is how far he rocks, as a fraction of his lean.</summary>
    private const float WheelieRocking = 0.2f;

    /// <summary>Speed of the winner's rocking on his rear wheel, in radians per second.</summary>
    private const float WheelieFrequency = 5;

    /// <summary>Distance from the winner's middle back to his rear wheel, in metres.</summary>
    private const float AxleDistance = 0.8f;

    /// <summary>Height of the winner's chest above his feet, in metres.</summary>
    private const float ChestHeight = 1;

    /// <summary>Minimum speed of the winner's movements in slow motion, as a fraction of real time.</summary>
    protected float minTimeScale = 0.6f;

    /// <summary>The winner's pose until he lands.</summary>
    public Vector3[] inAir = Flying;

    /// <summary>How far the winner leans to one side until he lands, in degrees.</summary>
    public float tilt;

    /// <summary>True if the winner lands on wheels and rolls on, instead of turning to the camera.</summary>
    public bool rides;

    /// <summary>Angle of the wheelie after the landing, in degrees. 0 if the winner rides on all wheels.</summary>
    public float wheelieAngle;

    /// <summary>The winner's bones, in the order of `DriverBody.Limbs`. Empty if he keeps his pose.</summary>
    public Transform[] bones = [];

    private readonly Surroundings _around = new();
    private Vector3 _place;
    private Vector3 _speed;
    private float _cheeredFor;
    private float _lean;
    private float _tilt;
    private bool _isUp;

    /// <summary>How long the winner first hangs in the air while he punches somebody in the face, in seconds of real time.</summary>
    protected float strikeTime;

    /// <summary>The winner's pose during `strikeTime`.</summary>
    protected Vector3[] strikePose = Flying;

    /// <summary>Height of the surface that the winner lands on, in metres. Null means the ground.</summary>
    protected float? floor;

    public bool HasLanded { get; private set; }

    /// <summary>The position of the winner's feet. Reading it for the first time makes the winner appear.</summary>
    public Vector3 Feet
    {
        get
        {
            if (!_isUp)
            {
                _isUp = true;
                (_place, _speed) = Rise();
                _lean = rides ? FlightLean : 0;
            }
            return _place;
        }
    }

    /// <summary>Takes control of the character from physics when the win is shown.</summary>
    /// <returns>Position of his feet, and his velocity.</returns>
    protected abstract (Vector3 Feet, Vector3 Speed) Rise();

    protected override void FrameStep()
    {
        if (!GameManager.win)
            return;
        var from = Feet;
        var time = Time.Delta == 0 ? 0 : Math.Max(Time.Delta, minTimeScale * Time.RealDelta);
        strikeTime -= Time.RealDelta;
        if (_speed != default && strikeTime <= 0)
            Fly(from + Vector3.UnitY, time);
        if (HasLanded)
        {
            _cheeredFor += time;
            _lean = Maths.Lerp(_lean, wheelieAngle * (1 + WheelieRocking * MathF.Sin(_cheeredFor * WheelieFrequency)), LeanRate * time);
        }
        _tilt = Maths.Lerp(_tilt, HasLanded ? 0 : tilt, LeanRate * time);
        Hold(!HasLanded ? InAir : _cheeredFor % (2 * PoseTime) < PoseTime ? Cheering : Waving, 1 - MathF.Exp(-PoseRate * time));
        var turn =
            rides || Camera.Main is not { } camera
                ? Quaternion.Identity
                : Maths.LookRotation((camera.Transform.Position - _place) with { Y = 0 });
        // Move the feet sideways, so that the winner's chest stays in place when he tilts.
        var sideways = Vector3.Transform(new Vector3(ChestHeight * MathF.Sin(_tilt * Maths.ToRadians), 0, 0), turn);
        var high =
            wheelieAngle > 0
                ? AxleDistance * MathF.Sin(_lean * Maths.ToRadians)
                : HopHeight * Math.Abs(MathF.Sin(_cheeredFor * MathF.PI / PoseTime));
        Transform.SetPose(_place + sideways + new Vector3(0, high, 0), turn * Maths.FromEuler(-_lean, -TurnPerLean * _lean, _tilt));
    }

    /// <summary>Takes the pose for the flight without a transition.</summary>
    protected void TakePose() => Hold(InAir, 1);

    private Vector3[] InAir => strikeTime > 0 ? strikePose : inAir;

    private void Hold(Vector3[] pose, float part)
    {
        for (var i = 0; i < bones.Length; i++)
        {
            bones[i].LocalPosition = Maths.Lerp(bones[i].LocalPosition, DriverBody.Limbs[i].Joint, part);
            bones[i].LocalRotation = Maths.Lerp(bones[i].LocalRotation, Maths.FromEuler(pose[i]), part);
        }
    }

    private void Fly(Vector3 chest, float time)
    {
        _speed += PhysicsWorld.Gravity * time;
        if (!_around.IsFree(chest, chest + new Vector3(0, 0, Math.Sign(_speed.Z) * (rides ? StopDistanceOnWheels : StopDistance))))
            _speed.Z = 0;
        _place += _speed * time;
        var ground = floor ?? _around.GroundBelow(chest);
        if (_speed.Y > 0 || _place.Y > ground)
            return;
        HasLanded = true;
        _place.Y = ground;
        _speed = rides ? new Vector3(0, 0, Maths.MoveTowards(_speed.Z, 0, RollingDeceleration * time)) : default;
    }
}
