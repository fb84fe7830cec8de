namespace GameContent;

/// <summary>Who has hit the target comes out of it upright, lands and cheers to whoever watches. He stands on his origin.</summary>
internal abstract class Winner : Component
{
    /// <summary>He leaps with a fist in the air, the other hand on his hip, and a knee up, his face to the eye.</summary>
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

    /// <summary>On one leg, and then on both, he strikes the air.</summary>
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

    /// <summary>Seconds for which he holds his arms one way.</summary>
    private const float Beat = 0.32f;

    /// <summary>How soon he takes a pose.</summary>
    private const float Pace = 11;

    /// <summary>Metres: he cannot keep still.</summary>
    private const float Hop = 0.15f;

    /// <summary>Metres before him where a wall stops him.</summary>
    private const float Room = 0.7f;

    // On wheels: the same, metres a second by which he slows down each second, and degrees by which he leans back until he is down.
    private const float RoomOnWheels = 2.5f;
    private const float Brake = 6;
    private const float Leaning = 22;
    private const float Righting = 6;

    /// <summary>Degrees by which he swings his flank to the eye, for each of those.</summary>
    private const float Flank = 2;

    // Of what he rears up, to and fro, and radians a second; and metres from his middle back to the wheel that he rolls on.
    private const float Rocking = 0.2f;
    private const float RockingPace = 5;
    private const float ToAxle = 0.8f;

    /// <summary>Metres above his feet.</summary>
    private const float Chest = 1;

    /// <summary>In the slow picture of the hit he moves nearly as fast as ever: a share of time.</summary>
    protected float steady = 0.6f;

    /// <summary>How he holds himself until he is down.</summary>
    public Vector3[] inAir = Flying;

    /// <summary>Degrees by which he leans to one side until he is down.</summary>
    public float tilt;

    /// <summary>He lands on wheels and rolls on, in place of turning to the eye.</summary>
    public bool rides;

    /// <summary>Degrees by which he rolls on with his front wheel in the air.</summary>
    public float rears;

    /// <summary>In the order of his limbs; none if he keeps his pose.</summary>
    public Transform[] bones = [];

    private readonly Surroundings _around = new();
    private Vector3 _place, _speed;
    private float _stood;
    private float _lean, _tilt;
    private bool _isUp;

    /// <summary>Seconds in real time for which he stays where he is at first, with his fist in somebody's face.</summary>
    protected float strikes;

    /// <summary>How he holds himself for so long.</summary>
    protected Vector3[] striking = Flying;

    /// <summary>Metres, of what he comes down on; none: the ground.</summary>
    protected float? floor;

    public bool HasLanded { get; private set; }

    /// <summary>What he stands on, or will.</summary>
    public Vector3 Feet
    {
        get
        {
            if (!_isUp)
            {
                _isUp = true;
                (_place, _speed) = Rise();
                _lean = rides ? Leaning : 0;
            }
            return _place;
        }
    }

    /// <summary>From now on nothing pushes him.</summary>
    /// <returns>Where his feet are, and his speed.</returns>
    protected abstract (Vector3 Feet, Vector3 Speed) Rise();

    protected override void FrameStep()
    {
        if (!GameManager.win)
            return;
        var from = Feet;
        var time = Time.Delta == 0 ? 0 : Math.Max(Time.Delta, steady * Time.RealDelta);
        strikes -= Time.RealDelta;
        if (_speed != default && strikes <= 0)
            Fly(from + Vector3.UnitY, time);
        if (HasLanded)
        {
            _stood += time;
            _lean = Maths.Lerp(_lean, rears * (1 + Rocking * MathF.Sin(_stood * RockingPace)), Righting * time);
        }
        _tilt = Maths.Lerp(_tilt, HasLanded ? 0 : tilt, Righting * time);
        Hold(!HasLanded ? InAir : _stood % (2 * Beat) < Beat ? Cheering : Waving, 1 - MathF.Exp(-Pace * time));
        var turn =
            rides || Camera.Main is not { } eye
                ? Quaternion.Identity
                : Maths.LookRotation((eye.Transform.Position - _place) with { Y = 0 });
        // His chest stays where it is.
        var aside = Vector3.Transform(new Vector3(Chest * MathF.Sin(_tilt * Maths.ToRadians), 0, 0), turn);
        var high = rears > 0 ? ToAxle * MathF.Sin(_lean * Maths.ToRadians) : Hop * Math.Abs(MathF.Sin(_stood * MathF.PI / Beat));
        Transform.SetPose(_place + aside + new Vector3(0, high, 0), turn * Maths.FromEuler(-_lean, -Flank * _lean, _tilt));
    }

    /// <summary>The one in the air, at once.</summary>
    protected void TakePose() => Hold(InAir, 1);

    private Vector3[] InAir => strikes > 0 ? striking : inAir;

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
        if (!_around.IsFree(chest, chest + new Vector3(0, 0, Math.Sign(_speed.Z) * (rides ? RoomOnWheels : Room))))
            _speed.Z = 0;
        _place += _speed * time;
        var ground = floor ?? _around.GroundBelow(chest);
        if (_speed.Y > 0 || _place.Y > ground)
            return;
        HasLanded = true;
        _place.Y = ground;
        _speed = rides ? new Vector3(0, 0, Maths.MoveTowards(_speed.Z, 0, Brake * time)) : default;
    }
}
