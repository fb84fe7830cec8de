namespace GameContent;

/// <summary>How a rider is shown after hitting the target of the edition.</summary>
internal static class BikeWinners
{
    private const int LeftHand = 5;
    private const int RightHand = 11;

    /// <summary>Shots of a winner who jumps out of the target and then rides toward the camera.</summary>
    public static readonly (Pair Falling, Pair Down) ToCamera = (
        new(new(0, -0.33f), 5.6f, new(0, -0.25f), 60, 8),
        new(new(-0.04f, -0.28f), 5.6f, new(0.04f, -0.06f), 58, 5)
    );

    /// <summary>Shows the rider with the target beside him, for targets that he would otherwise hide.</summary>
    public static readonly (Pair Falling, Pair Down) BesideTarget = (
        new(new(-0.24f, -0.24f), 3.4f, new(0.46f, 0.16f), 78, 6),
        new(new(-0.24f, -0.22f), 3.7f, new(0.46f, 0.16f), 76, 5)
    );

    /// <summary>A rider without the bike is drawn larger: otherwise he would look small in front of the target.</summary>
    private const float SizeOnFoot = 1.2f;

    private static readonly Shot UnderParasolShot = new(new(0.1f, 0.1f, 4.1f), new(-0.2f, 0.9f, 0), 66, -5);

    private static readonly BodyPose ArrivedPose = new()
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

    /// <summary>Shows the winner in the saddle.</summary>
    /// <param name="through">
    /// How far beyond the target the winner appears, in metres for a target of size 1. The camera looks back at him and must see the whole
    /// target.
    /// </param>
    /// <param name="pose">Pose of the rider; both arms in the air if null.</param>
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
        winner.withTarget = seen;
        winner.exitDistance = through;
        winner.wheelieAngle = 26;
        var look = winner.look;
        look.Add<MeshRenderer>().Show(Bikes.Whole(bike), Paints.Gloss, Paints.Glass);
        DriverSeat.AddFigure(s, look, bike.Seat, bike.Rider with { Pose = pose ?? BikeRider.Triumph });
        return winner;
    }

    /// <summary>Shows the winner in the saddle, or on foot if he has reached the target without the bike.</summary>
    public static void OnBikeOrFoot(SceneBuilder s, RearWheelDrive vehicle, CarShape bike, (Pair Falling, Pair Down) seen, float through)
    {
        var winner = OnBike(s, vehicle, bike, seen, through, BikeRider.TriumphInSaddle);
        winner.onFoot = s.Object("OnFoot", winner.Object, scale: new Vector3(SizeOnFoot));
        winner.onFoot.SetActive(false);
        winner.limbsOnFoot = DriverBody.Build(s, winner.onFoot, bike.Rider.Suit);
    }

    /// <summary>Shows the winner on foot, with his parasol and a parcel.</summary>
    public static void UnderParasol(SceneBuilder s, RearWheelDrive vehicle, Suit suit)
    {
        var winner = WinnersDouble.Put(s, vehicle, rides: false);
        winner.fallingShot = UnderParasolShot;
        winner.seenFrom = 12;
        var look = winner.look;
        var bones = DriverBody.Build(s, look, suit);
        DriverPose.Take(bones, ArrivedPose.Limbs);
        s.Put("Parasol", Parasol.Look, Paints.Shining, bones[RightHand].Object, new Vector3(0, -0.06f, 0));
        s.Put("Parcel", PileThings.Parcel(0), Paints.Matte, bones[LeftHand].Object, new Vector3(0, -0.3f, 0), default, 0.34f);
    }
}
