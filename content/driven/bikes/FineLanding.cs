namespace GameContent;

/// <summary>
/// How who has hit the target is seen from then on: he comes out of it upright, and lands while it still bursts behind him. What
/// the blow has thrown about goes its own way unseen, and ends the run as ever.
/// </summary>
internal sealed class FineLanding : Component
{
    // Metres a second, and each second.
    private const float Pace = 10;
    private const float Lift = 5;
    private const float Fall = 13;
    private const float Brake = 6;

    /// <summary>Metres behind the target's face: there all of it is behind him, and nothing before the lens.</summary>
    private const float Through = 15;

    /// <summary>Metres from his hips down to what he lands on.</summary>
    private const float Hips = 0.9f;

    /// <summary>The same up to where the eye looks for him.</summary>
    private const float Middle = 0.65f;

    /// <summary>Metres that are free before him.</summary>
    private const float Room = 2.5f;

    // Degrees by which he leans back in the air, and how soon he is upright again.
    private const float Leaning = 9;
    private const float Righting = 6;

    // Metres, and radians a second: he cannot keep still.
    private const float Hop = 0.15f;
    private const float Beat = 8;

    private const int LeftHand = 5, RightHand = 11;

    private static readonly FighterPose Arrived = new()
    {
        Hips = new(-4, 0, 0), Chest = new(-6, 0, 0), Head = new(-10, 0, 0), LeftArm = new(-164, 0, -14), LeftForeArm = new(-10, 0, 0), RightArm = new(-172, 0, -4), RightForeArm = new(-4, 0, 0),
        LeftLeg = new(-16, 0, -14), RightLeg = new(6, 0, -14), LeftTibia = new(20, 0, 0), RightTibia = new(14, 0, 0),
    };

    public SceneObject look = null!;

    private readonly Surroundings _around = new();
    private readonly List<Renderer> _others = [];
    private Vector3 _place;
    private Vector3 _speed;
    private float _lean = Leaning;
    private float _stands;

    /// <summary>Where the eye looks for him.</summary>
    public Vector3 Place
    {
        get
        {
            if (!look.ActiveSelf)
                Begin();
            return _place + new Vector3(0, Middle, 0);
        }
    }

    /// <summary>In the saddle, with both arms in the air.</summary>
    public static void OnBike(SceneBuilder s, RearWheelDrive vehicle, CarShape bike)
    {
        var look = Put(s, vehicle);
        look.Add<MeshRenderer>().Show(Bikes.Whole(bike), Paints.Gloss, Paints.Glass);
        DriverSeat.AddFigure(s, look, bike.Seat, bike.Rider with { Pose = BikeRider.Triumph });
    }

    /// <summary>On his feet, with a parcel that he has not lost.</summary>
    public static void UnderParasol(SceneBuilder s, RearWheelDrive vehicle, Suit suit)
    {
        var look = Put(s, vehicle);
        var bones = DriverBody.Build(s, look, suit);
        DriverPose.Take(bones, Arrived.Limbs);
        s.Put("Parasol", Parasol.Look, Paints.Shining, bones[RightHand].Object, new Vector3(0, -0.06f, 0));
        s.Put("Parcel", PileThings.Parcel(0), Paints.Matte, bones[LeftHand].Object, new Vector3(0, -0.3f, 0), default, 0.34f);
    }

    private static SceneObject Put(SceneBuilder s, RearWheelDrive vehicle)
    {
        var winner = s.Object("Winner", vehicle.Object).Add<FineLanding>();
        winner.look = s.Object("Look", winner.Object);
        winner.look.SetActive(false);
        return winner.look;
    }

    protected override void OnFirstFrame()
    {
        Above<RearWheelDrive>()!.Object.AllBelow(_others, inactive: true);
        _others.RemoveAll(look.AllBelow<Renderer>(inactive: true).Contains);
    }

    protected override void FrameStep()
    {
        if (!GameManager.win)
            return;
        if (!look.ActiveSelf)
            Begin();
        Move();
    }

    private void Begin()
    {
        // He stands there already.
        Above<RearWheelDrive>()?.happyEndingObject = null;
        foreach (var other in _others)
            other.OrNone()?.Enabled = false;
        Transform.SetParent(null);
        _place = (CameraMove.Instance?.target.OrNone()?.Position ?? Transform.Position) - new Vector3(0, Hips, 0);
        _place.Y = Math.Max(_place.Y, 0);
        if (SceneTarget.Ins.OrNone() is { } target)
            _place.Z = Math.Max(_place.Z, target.EndPos.Z + Through);
        _speed = new Vector3(0, Lift, Pace);
        Transform.SetPose(_place, Maths.FromEuler(-_lean, 0, 0));
        look.SetActive(true);
    }

    private void Move()
    {
        _speed.Y -= Fall * Time.Delta;
        var chest = _place + Vector3.UnitY;
        if (!_around.IsFree(chest, chest + new Vector3(0, 0, Room)))
            _speed.Z = 0;
        _place += _speed * Time.Delta;
        var ground = Math.Max(_around.GroundBelow(chest), 0);
        if (_place.Y <= ground)
        {
            (_place.Y, _speed.Y) = (ground, 0);
            _speed.Z = Maths.MoveTowards(_speed.Z, 0, Brake * Time.Delta);
            _lean = Maths.Lerp(_lean, 0, Righting * Time.Delta);
            _stands += Time.Delta;
        }
        Transform.SetPose(_place + new Vector3(0, Hop * Math.Abs(MathF.Sin(_stands * Beat)), 0), Maths.FromEuler(-_lean, 0, 0));
    }
}
