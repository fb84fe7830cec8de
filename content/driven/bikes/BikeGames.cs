namespace GameContent;

/// <summary>The editions with motorbike riders. Each has its own scenery and its own first bike.</summary>
internal static class BikeGames
{
    private static readonly Suit Crosser = new("crosser", Palette.White, Palette.ConeOrange, Palette.ConeOrange, Palette.White);

    private static readonly Suit Courier = new("courier", Palette.White, Palette.RailRed, Palette.Yellow, Palette.White);
    private static readonly Suit Daredevil = new("daredevil", Palette.White, Palette.Yellow, Palette.White, Palette.RailRed);

    private const float ParcelSize = 0.34f;

    /// <summary>Distance from the rider back to the end of the saddle, where his parcel is, in metres.</summary>
    private const float SaddleEnd = 0.52f;

    /// <summary>Rotation that turns the side of a flying bike toward the camera, in degrees.</summary>
    public static readonly Vector3 FlightTurn = new(-10, 92, -10);

    /// <summary>How far a bike is turned before the run, in degrees.</summary>
    private const float WaitingYaw = 66;

    /// <summary>Distance from the middle of a bike back to its rear wheel, in metres.</summary>
    private const float ToRearAxle = 0.78f;

    /// <summary>
    /// The shot after a miss. The rider bounces on the ground. The camera is so low that he appears in front of the sky, below the target.
    /// </summary>
    private static readonly Shot MissShot = new(new(0.5f, 1, -3.5f), new(-0.35f, 1.25f, 3), 64, 3);

    public static void RegisterMotocross(ContentRegistry c) =>
        Register(
            c,
            new MudCourse(),
            3,
            NearParts with
            {
                HoldText = "bump_others",
                SteersFor = "bump_others",
                AddToCamera = AddViews<BehindRider>,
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
            NearParts with
            {
                NeedsNetwork = true,
                HoldText = "fly_to_customers",
                AddToCamera = AddViews<BesideParasol>,
            },
            Rider.Character,
            UnderParasol(Bikes.Scooter(Courier)),
            UnderParasol(Bikes.Chopper(Courier)),
            UnderParasol(Bikes.Hornet(Courier))
        );

    /// <summary>Turns the bike's side toward the camera. From behind only a wheel and the rider's back would be seen.</summary>
    private static void ShowSide(RearWheelDrive bike)
    {
        if (bike.Get<StartingPose>() is { } start)
        {
            start.sideAngle = WaitingYaw;
            start.toAxle = ToRearAxle;
        }
        var pose = bike.Get<FlyingPose>()!;
        pose.tilt = FlightTurn;
        pose.minTurn = 0.75f;
    }

    /// <summary>A bike whose rider flies on alone when he lets go of it in the air.</summary>
    private static EditionVehicle OverSaddle(EditionVehicle bike) =>
        bike with
        {
            Equip = (s, vehicle) =>
            {
                bike.Equip!(s, vehicle);
                if (vehicle.ragdollController.OrNone() is { } rider)
                {
                    var whip = rider.Object.Add<SideSwing>();
                    whip.turned = new(-12, 92, -20);
                    whip.sway = new(6, 10, 10);
                    whip.striking = new(-18, 66, -20);
                    SeatSlide.AddTo(s, rider.ragdollObject!, isStar: true);
                }
                ShowSide(vehicle);
                BikeWinners.OnBike(s, vehicle, bike.Shape, BikeWinners.BesideTarget, 46);
            },
        };

    /// <summary>Gives the bike's rider a parasol. When the rider lets go of the bike, he floats on under the parasol.</summary>
    private static EditionVehicle UnderParasol(EditionVehicle bike) =>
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
                    var swing = rider.Object.Add<SideSwing>();
                    swing.turned = new(-6, 146, -16);
                    swing.sway = new(10, 14, 12);
                    swing.pivotHeight = 2.2f;
                    swing.striking = new(14, 80, 0);
                    SeatSlide.AddTo(s, rider.ragdollObject!, isStar: true);
                }
                ShowSide(vehicle);
                vehicle.happyEndingObject = Greeting.Put(s, vehicle.Object, Courier);
                BikeWinners.UnderParasol(s, vehicle, Courier);
            },
        };

    /// <summary>Registers the edition in which the rider always stays in the saddle.</summary>
    public static void RegisterShow(ContentRegistry c) =>
        Register(
            c,
            new ShowCourse(),
            3,
            new() { MakeCamera = SimpleView.Build, HoldText = "jump_through_fire", Strengths = SetFlipBoost },
            Rider.Passenger,
            ForFlips(Bikes.Chopper(Daredevil)),
            ForFlips(Bikes.Hornet(Daredevil)),
            ForFlips(Bikes.Scooter(Daredevil))
        );

    /// <summary>
    /// Makes the boost long and weak. The boost pushes in the direction of the bike's nose, so it adds hardly any speed during a flip. The
    /// speed comes from a strong engine.
    /// </summary>
    private static void SetFlipBoost(CarParameterManager upgrades)
    {
        VehicleParameters.StrongEngine(4500)(upgrades);
        upgrades.minParameters.flyingBoost = 3;
        upgrades.minParameters.flyingBoostTime = 2;
        upgrades.maxParameters.flyingBoost = 12;
        upgrades.maxParameters.flyingBoostTime = 6;
        upgrades.max200Parameters.flyingBoost = 15;
        upgrades.max200Parameters.flyingBoostTime = 7;
    }

    /// <summary>Lets the boost turn bikes over backward in the air.</summary>
    private static void LetBoostFlip(LevelSelectController levels)
    {
        foreach (var level in levels.levelParameters)
        {
            level.useInputAngularVelocity = true;
            level.inputAngularVelocitySpeed = 1;
            level.inputAngularVelocityLimit = StuntFlips.TurnSpeed;
            level.inputMaxRot = 0; // No angle stops the flip.
        }
    }

    /// <summary>A bike that players can flip in the air, but not steer.</summary>
    private static EditionVehicle ForFlips(EditionVehicle bike) => bike with
    {
        Handling = bike.Handling with { Lean = 0 },
        // Leave out the pennant, because it would wave about as the bike flips.
        Shape = bike.Shape with { Spoiler = false },
        Equip = (s, vehicle) =>
        {
            bike.Equip!(s, vehicle);
            // Limit the speed. A faster bike could pass the paper target between two physics steps.
            vehicle.useSpeedLimitClamp = true;
            var start = vehicle.Object.Add<StartingPose>();
            start.isWhole = true;
            start.sideAngle = WaitingYaw;
            start.rears = 22;
            start.toAxle = ToRearAxle;
            var slide = vehicle.Object.Add<DriftPose>();
            slide.isWhole = true;
            slide.turned = Bikes.Wheelie;
            BikeWinners.OnBikeOrFoot(s, vehicle, bike.Shape, BikeWinners.ToCamera, 18);
        },
    };

    private static MainParts NearParts => new()
    {
        SteersInSky = true,
        MakeCamera = static s =>
        {
            var camera = MainParts.FollowVehicle(s, 0.66f);
            EditionView.AddTo<BesideBike>(s, camera);
            return camera;
        },
    };

    /// <summary>Adds the views of a flying rider and of the run's end.</summary>
    private static void AddViews<T>(SceneBuilder s, Camera camera) where T : EditionView, new()
    {
        EditionView.AddTo<T>(s, camera);
        var rig = camera.Above<CameraMove>()!;
        var end = rig.Object.Add<EndView>();
        end.rig = rig;
        end.showsMiss = true;
        end.showsFall = true;
        end.missed = MissShot;
        end.maxTurn = 50;
        // After a skip, the rider still flies while the result is shown. All of him has to fit between the title and the dial.
        end.missedHeight = -0.1f;
        end.missedReach = 1.5f;
        BelowTarget.AddTo(s, rig, isOnFoot: true);
    }

    private static void Register(ContentRegistry c, Course place, int count, MainParts parts, Rider rider, params EditionVehicle[] bikes)
    {
        c.Scene(place.Name, place.Build);
        foreach (var bike in bikes)
            bike.Register(c, rider);
        SplashScreen.Register(c, () => LevelPictures.Flight(place, bikes[0].Shape));
        c.Scene("Main", s => MainScene.Build(s, parts with
        {
            Levels = (scene, levels) =>
            {
                Levels.Fill(scene, levels, [.. Enumerable.Range(0, count).Select(version => (place, version))]);
                if (rider == Rider.Passenger)
                    LetBoostFlip(levels);
            },
            Vehicles = roster => EditionVehicle.Fill(roster, bikes),
        }));
    }
}
