namespace GameContent;

/// <summary>How those look who have hit the target of their edition.</summary>
internal static class BikeWinners
{
    private const int LeftHand = 5, RightHand = 11;

    private static readonly Shot Leaping = new(new(2, -0.3f, 4.5f), new(0, 0.8f, 0), 60, 8);

    private static readonly Shot Floating = new(new(0.7f, -1, 3.9f), new(0, 1, 0), 66, -5);

    private static readonly BodyPose Arrived = new()
    {
        Hips = new(-4, 0, 0), Chest = new(-6, 0, 0), Head = new(-10, 0, 0), LeftArm = new(-164, 0, -14), LeftForeArm = new(-10, 0, 0), RightArm = new(-172, 0, -4), RightForeArm = new(-4, 0, 0),
        LeftLeg = new(-16, 0, -14), RightLeg = new(6, 0, -14), LeftTibia = new(20, 0, 0), RightTibia = new(14, 0, 0),
    };

    /// <summary>In the saddle, with both arms in the air.</summary>
    public static void OnBike(SceneBuilder s, RearWheelDrive vehicle, CarShape bike)
    {
        var winner = WinnersDouble.Put(s, vehicle, rides: true);
        (winner.falling, winner.through) = (Leaping, 24);
        var look = winner.look;
        look.Add<MeshRenderer>().Show(Bikes.Whole(bike), Paints.Gloss, Paints.Glass);
        DriverSeat.AddFigure(s, look, bike.Seat, bike.Rider with { Pose = BikeRider.Triumph });
    }

    /// <summary>On his feet, with a parcel that he has not lost.</summary>
    public static void UnderParasol(SceneBuilder s, RearWheelDrive vehicle, Suit suit)
    {
        var winner = WinnersDouble.Put(s, vehicle, rides: false);
        (winner.falling, winner.seenFrom) = (Floating, 12);
        var look = winner.look;
        var bones = DriverBody.Build(s, look, suit);
        DriverPose.Take(bones, Arrived.Limbs);
        s.Put("Parasol", Parasol.Look, Paints.Shining, bones[RightHand].Object, new Vector3(0, -0.06f, 0));
        s.Put("Parcel", PileThings.Parcel(0), Paints.Matte, bones[LeftHand].Object, new Vector3(0, -0.3f, 0), default, 0.34f);
    }
}
