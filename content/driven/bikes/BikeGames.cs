namespace GameContent;

/// <summary>The editions in which somebody rides a motorbike: each has its place, and another bike to begin with.</summary>
internal static class BikeGames
{
    private static readonly Suit Crosser = new("crosser", Palette.White, Palette.ConeOrange, Palette.ConeOrange, Palette.White);

    private static readonly Suit Courier = new("courier", Palette.White, Palette.RailRed, Palette.Yellow, Palette.White);
    private static readonly Suit Daredevil = new("daredevil", Palette.White, Palette.Yellow, Palette.White, Palette.RailRed);

    private const float ParcelSize = 0.34f;

    /// <summary>Metres from where he sits back to the end of the saddle, on which his parcel stands.</summary>
    private const float SaddleEnd = 0.52f;

    /// <summary>Degrees by which a bike swings it to the eye in the air.</summary>
    public static readonly Vector3 Flank = new(-10, 92, -10);

    /// <summary>The same before a run, to the other side: there the target stands.</summary>
    private const float Aslant = 66;

    /// <summary>Metres from a bike's middle to its rear wheel.</summary>
    private const float ToAxle = 0.78f;

    /// <summary>He leaps up before the sky, and what he has missed stands whole above him.</summary>
    private static readonly Shot Fallen = new(new(0.5f, 1, -3.5f), new(-0.35f, 1.25f, 3), 64, 3);

    public static void RegisterMotocross(ContentRegistry c) =>
        Register(
            c,
            new MudCourse(),
            3,
            Near with
            {
                Aim = "bump_others",
                SteersFor = "bump_others",
                View = AddViews<BehindRider>,
            },
            Rider.Character,
            OverSaddle(Bikes.Hornet(Crosser)),
            OverSaddle(Bikes.Scooter(Crosser)),
            OverSaddle(Bikes.Chopper(Crosser))
        );

    public static void RegisterTerraces(ContentRegistry c) =>
        Register(
            c,
            new TerraceCourse(),
            6,
            Near with
            {
                NeedsNetwork = true,
                Aim = "fly_to_customers",
                View = AddViews<BesideParasol>,
            },
            Rider.Character,
            UnderParasol(Bikes.Scooter(Courier)),
            UnderParasol(Bikes.Chopper(Courier)),
            UnderParasol(Bikes.Hornet(Courier))
        );

    /// <summary>From behind it would be a wheel and a back.</summary>
    private static void ShowFlank(RearWheelDrive bike)
    {
        if (bike.Get<StartingPose>() is { } start)
        {
            start.aslant = Aslant;
            start.toAxle = ToAxle;
        }
        var pose = bike.Get<FlyingPose>()!;
        pose.hanging = Flank;
        pose.least = 0.75f;
    }

    /// <summary>It flies on below its rider.</summary>
    private static OwnVehicle OverSaddle(OwnVehicle bike) =>
        bike with
        {
            Equip = (s, vehicle) =>
            {
                bike.Equip!(s, vehicle);
                if (vehicle.ragdollController.OrNone() is { } rider)
                {
                    rider.Object.Add<BikeBelow>();
                    var whip = rider.Object.Add<Whip>();
                    whip.turned = new(-12, 92, -20);
                    whip.sway = new(6, 10, 10);
                    whip.striking = new(-18, 66, -20);
                    SeatSlide.AddTo(s, rider.ragdollObject!, isStar: true);
                }
                ShowFlank(vehicle);
                BikeWinners.OnBike(s, vehicle, bike.Shape, BikeWinners.PastTarget, 46);
            },
        };

    /// <summary>Its rider floats on when he leaves it.</summary>
    private static OwnVehicle UnderParasol(OwnVehicle bike) =>
        bike with
        {
            Shape = bike.Shape with { Rider = bike.Shape.Rider with { AddClips = BikeRider.AddFloatingClips, Dress = Parasol.Hang } },
            Equip = (s, vehicle) =>
            {
                bike.Equip!(s, vehicle);
                s.Put(
                    "Parcel",
                    PileThings.Parcel(0),
                    Paints.Matte,
                    vehicle.Object,
                    new Vector3(0, bike.Shape.Belt, bike.Shape.RoofRear - SaddleEnd),
                    default,
                    ParcelSize
                );
                if (vehicle.ragdollController.OrNone() is { } rider)
                {
                    rider.Object.Add<ParasolFlight>();
                    var swing = rider.Object.Add<Whip>();
                    swing.turned = new(-6, 146, -16);
                    swing.sway = new(10, 14, 12);
                    swing.about = 2.2f;
                    swing.striking = new(14, 80, 0);
                    SeatSlide.AddTo(s, rider.ragdollObject!, isStar: true);
                }
                ShowFlank(vehicle);
                vehicle.happyEndingObject = Greeting.Put(s, vehicle.Object, Courier);
                BikeWinners.UnderParasol(s, vehicle, Courier);
            },
        };

    /// <summary>He keeps his seat.</summary>
    public static void RegisterShow(ContentRegistry c) =>
        Register(
            c,
            new ShowCourse(),
            3,
            new() { Eye = SimpleView.Build, Aim = "jump_through_fire" },
            Rider.Passenger,
            ForFlips(Bikes.Chopper(Daredevil)),
            ForFlips(Bikes.Hornet(Daredevil)),
            ForFlips(Bikes.Scooter(Daredevil))
        );

    /// <summary>In the air the finger turns it over, and steers it nowhere.</summary>
    private static OwnVehicle ForFlips(OwnVehicle bike) => bike with
    {
        Handling = bike.Handling with { Lean = 0 },
        // Nothing thin waves about where it turns over.
        Shape = bike.Shape with { Spoiler = false },
        Equip = (s, vehicle) =>
        {
            bike.Equip!(s, vehicle);
            // Faster riders would pass the target's paper between two physics steps.
            vehicle.useSpeedLimitClamp = true;
            var start = vehicle.Object.Add<StartingPose>();
            start.isWhole = true;
            start.aslant = Aslant;
            start.rears = 22;
            start.toAxle = ToAxle;
            var slide = vehicle.Object.Add<Sliding>();
            slide.isWhole = true;
            slide.turned = Bikes.Wheelie;
            BikeWinners.OnBikeOrFoot(s, vehicle, bike.Shape, BikeWinners.Leaping, 18);
        },
    };

    private static MainParts Near => new()
    {
        SteersInSky = true,
        Eye = static s =>
        {
            var eye = MainParts.FollowVehicle(s, 0.66f);
            OwnView.AddTo<BesideBike>(s, eye);
            return eye;
        },
    };

    /// <summary>How a rider is seen in flight, and after that, which has the last word.</summary>
    private static void AddViews<T>(SceneBuilder s, Camera eye) where T : OwnView, new()
    {
        OwnView.AddTo<T>(s, eye);
        var rig = eye.Above<CameraMove>()!;
        var end = rig.Object.Add<EndView>();
        end.rig = rig;
        end.showsMiss = true;
        end.showsFall = true;
        end.missed = Fallen;
        end.mostTurn = 50;
        BelowTarget.AddTo(s, rig, isOnFoot: true);
    }

    private static void Register(ContentRegistry c, Course place, int count, MainParts parts, Rider rider, params OwnVehicle[] bikes)
    {
        c.Scene(place.Name, place.Build);
        foreach (var bike in bikes)
            bike.Register(c, rider);
        SplashScreen.Register(c, () => LevelPictures.Flight(place, bikes[0].Shape));
        c.Scene("Main", s => MainScene.Build(s, parts with
        {
            Levels = (scene, levels) => Levels.Fill(scene, levels, [.. Enumerable.Range(0, count).Select(version => (place, version))]),
            Vehicles = roster => OwnVehicle.Fill(roster, bikes),
        }));
    }
}
