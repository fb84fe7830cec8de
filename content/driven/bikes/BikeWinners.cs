namespace GameContent;

/// <summary>How those look who have hit the target of their edition.</summary>
internal static class BikeWinners
{
    private const int LeftHand = 5, RightHand = 11;

    /// <summary>He leaps at the eye, and rolls up to it.</summary>
    public static readonly (Pair Falling, Pair Down) Leaping = (
        new(new(0, -0.33f), 5.6f, new(0, -0.25f), 60, 8),
        new(new(-0.04f, -0.28f), 5.6f, new(0.04f, -0.06f), 58, 5)
    );

    /// <summary>The same where what he has hit would be hidden behind him: it stands beside him.</summary>
    public static readonly (Pair Falling, Pair Down) PastTarget = (
        new(new(-0.24f, -0.24f), 3.4f, new(0.46f, 0.16f), 78, 6),
        new(new(-0.24f, -0.22f), 3.7f, new(0.46f, 0.16f), 76, 5)
    );

    /// <summary>Without the bike he would be small before what he has hit.</summary>
    private const float AloneSize = 1.2f;

    private static readonly Shot Floating = new(new(0.1f, 0.1f, 4.1f), new(-0.2f, 0.9f, 0), 66, -5);

    private static readonly BodyPose Arrived = new()
    {
        Hips = new(-4, 0, 0),
        Chest = new(-6, 0, 0),
        Head = new(10, 0, 0),
        LeftArm = new(-164, 0, -14),
        LeftForeArm = new(-10, 0, 0),
        RightArm = new(-172, 0, -4),
        RightForeArm = new(-4, 0, 0),
        LeftLeg = new(-16, 0, -14),
        RightLeg = new(6, 0, -14),
        LeftTibia = new(20, 0, 0),
        RightTibia = new(14, 0, 0),
    };

    /// <summary>In the saddle.</summary>
    /// <param name="through">Metres behind a target of usual size from where all of it is in the picture.</param>
    /// <param name="pose">How he holds himself; none: with both arms in the air.</param>
    public static WinnersDouble OnBike(
        SceneBuilder s,
        RearWheelDrive vehicle,
        CarShape bike,
        (Pair Falling, Pair Down) seen,
        float through,
        Vector3[]? pose = null
    )
    {
        var winner = WinnersDouble.Put(s, vehicle, rides: true);
        winner.before = seen;
        winner.through = through;
        winner.rears = 26;
        var look = winner.look;
        look.Add<MeshRenderer>().Show(Bikes.Whole(bike), Paints.Gloss, Paints.Glass);
        DriverSeat.AddFigure(s, look, bike.Seat, bike.Rider with { Pose = pose ?? BikeRider.Triumph });
        return winner;
    }

    /// <summary>Who has come there without his bike is seen without it.</summary>
    public static void OnBikeOrFoot(SceneBuilder s, RearWheelDrive vehicle, CarShape bike, (Pair Falling, Pair Down) seen, float through)
    {
        var winner = OnBike(s, vehicle, bike, seen, through, BikeRider.TriumphInSaddle);
        winner.onFoot = s.Object("OnFoot", winner.Object, scale: new Vector3(AloneSize));
        winner.onFoot.SetActive(false);
        winner.limbsOnFoot = DriverBody.Build(s, winner.onFoot, bike.Rider.Suit);
    }

    /// <summary>On his feet, with a parcel that he has not lost.</summary>
    public static void UnderParasol(SceneBuilder s, RearWheelDrive vehicle, Suit suit)
    {
        var winner = WinnersDouble.Put(s, vehicle, rides: false);
        winner.falling = Floating;
        winner.seenFrom = 12;
        var look = winner.look;
        var bones = DriverBody.Build(s, look, suit);
        DriverPose.Take(bones, Arrived.Limbs);
        s.Put("Parasol", Parasol.Look, Paints.Shining, bones[RightHand].Object, new Vector3(0, -0.06f, 0));
        s.Put("Parcel", PileThings.Parcel(0), Paints.Matte, bones[LeftHand].Object, new Vector3(0, -0.3f, 0), default, 0.34f);
    }
}
