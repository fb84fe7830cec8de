namespace GameContent;

/// <summary>The motorbikes, in the colours of their riders.</summary>
internal static class Bikes
{
    public static EditionVehicle Hornet(Suit suit) => new(
        new() { name = "Hornet", displayNameKey = "vehicle_hornet", weight = 420 },
        Shape("hornet", suit),
        Handling)
    {
        Equip = FreeHand,
    };

    public static EditionVehicle Scooter(Suit suit) =>
        new(
            new()
            {
                name = "Scooter",
                displayNameKey = "vehicle_scooter",
                weight = 380,
                speedMultiplier = 1.06f,
            },
            Shape("scooter", suit) with
            {
                WheelRadius = 0.34f,
                WheelWidth = 0.22f,
                FrontAxle = 0.72f,
                RearAxle = -0.62f,
                Length = 2.1f,
                Sill = 0.34f,
                Belt = 0.86f,
                Roof = 1.06f,
            },
            Handling with
            {
                Engine = (ClipType.engineElectricLoop, 0.6f, 2.6f),
            }
        )
        {
            Equip = FreeHand,
        };

    public static EditionVehicle Chopper(Suit suit) =>
        new(
            new()
            {
                name = "Chopper",
                displayNameKey = "vehicle_chopper",
                weight = 520,
                speedMultiplier = 1.12f,
            },
            Shape("chopper", suit) with
            {
                FrontAxle = 1.22f,
                RearAxle = -0.8f,
                Length = 2.9f,
                Belt = 0.84f,
                Roof = 1.14f,
                WheelWidth = 0.3f,
                Spoiler = true,
            },
            Handling with
            {
                Engine = (ClipType.engineLoopMedium, 0.36f, 2),
            }
        )
        {
            Equip = FreeHand,
        };

    /// <summary>The whole bike in one mesh, for bikes that nobody rides.</summary>
    public static Mesh Whole(CarShape bike) =>
        ContentStore.Shared(
            "mesh whole " + bike.Name,
            () => new MeshBuilder().Build("whole " + bike.Name, mesh => Icons.AddCar(mesh, bike))
        );

    /// <summary>Rotation of a bike on the ramp, in degrees.</summary>
    public static readonly Vector3 Wheelie = new(-18, 70, 4);

    /// <summary>Lets players steer a rider who has jumped off his bike, and lets him collect things that hang in the air.</summary>
    private static void FreeHand(SceneBuilder s, RearWheelDrive bike)
    {
        bike.Get<DriftPose>()?.turned = Wheelie;
        bike.Get<StartingPose>()?.rears = 22;
        if (bike.ragdollController.OrNone() is not { } rider)
            return;
        rider.Object.Layer = RearWheelDrive.CarLayerValue;
        rider.Object.Add<HeroSteering>();
    }

    private static CarHandling Handling => new()
    {
        Travel = 0.4f,
        Frequency = 9,
        CenterOfMass = new(0.45f, 0),
        StartTorque = 1100,
        WheelMass = 12,
        Fragility = 2.4f,
        Lean = 40,
        Drift = 15,
        AirGrip = 7,
        Engine = (ClipType.bikeEngineLoop, 0.5f, 2.6f),
    };

    private static CarShape Shape(string name, Suit suit) => new()
    {
        Name = $"{name} {suit.Name}",
        Length = 2.4f,
        Width = 0.56f,
        Sill = 0.4f,
        Belt = 0.98f,
        Nose = 0.95f,
        Tail = 0.95f,
        Roof = 1.16f,
        WheelRadius = 0.45f,
        WheelWidth = 0.24f,
        FrontAxle = 0.86f,
        RearAxle = -0.78f,
        Screen = 0.5f,
        RoofFront = 0.34f,
        RoofRear = -0.24f,
        RearScreen = -0.6f,
        Paint = suit.Trim,
        Accent = suit.Stripe,
        Hub = suit.Helmet,
        Spoiler = false,
        Open = true,
        HasSaddle = true,
        Rider = new(suit, BikeRider.Seated, BikeRider.AddClips) { IsAstride = true },
        MakeArt = static shape => new BikeArt(shape),
    };
}
