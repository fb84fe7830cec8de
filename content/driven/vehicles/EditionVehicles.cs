namespace GameContent;

/// <summary>Vehicles that each belong to a single edition.</summary>
internal static class EditionVehicles
{
    public static EditionVehicle Snowcat =>
        new(
            new()
            {
                name = "Snowcat",
                displayNameKey = "vehicle_snowcat",
                weight = 1500,
                itsWideVehicle = true,
            },
            SnowcatArt.Shape,
            new()
            {
                Travel = 0.3f,
                StartTorque = 3400,
                WheelMass = 30,
                Fragility = 1.3f,
                Lean = 26,
                Drift = 12.5f,
                Engine = (ClipType.engineLoopMedium, 0.4f, 2.2f),
            }
        )
        {
            Rears = 15,
            Room = 1.4f,
            RoomInMenu = 0.86f,
            Equip = static (_, vehicle) =>
            {
                vehicle.Get<LongVehicle>()!.placeInAir = CameraRig.InAir.Place * 1.04f;
                // Show the vehicle from the side, where its tracks and its plough are visible. From behind it looks like a box.
                vehicle.Get<StartingPose>()!.sideAngle = 50;
                vehicle.Get<DriftPose>()!.turned = new(-3, 32, 4);
                vehicle.Get<FlyingPose>()!.tilt = new(-8, 28, 14);
            },
        };

    /// <summary>A buggy with an electric engine, for places without air.</summary>
    public static EditionVehicle Rover =>
        new(
            new()
            {
                name = "Rover",
                displayNameKey = "vehicle_buggy",
                weight = 700,
            },
            BuggyArt.Shape with
            {
                Name = "rover",
                Paint = Color.Hex("FF5A1F"),
                Accent = Color.Hex("FFC51F"),
                Hub = Color.Hex("8A4BE0"),
            },
            new()
            {
                Travel = 0.55f,
                Frequency = 8,
                Damping = 0.45f,
                CenterOfMass = new(0.6f, 0),
                StartTorque = 2100,
                Fragility = 2.4f,
                Engine = (ClipType.engineElectricLoop, 0.45f, 2.2f),
            }
        );

    public static EditionVehicle Buggy =>
        new(
            new()
            {
                name = "Buggy",
                displayNameKey = "vehicle_buggy",
                weight = 800,
            },
            BuggyArt.Shape,
            new()
            {
                Travel = 0.55f,
                Frequency = 8,
                Damping = 0.45f,
                CenterOfMass = new(0.6f, 0),
                StartTorque = 2100,
                Fragility = 2.4f,
                Lean = 36,
                Drift = 14.5f,
                AirGrip = 6.5f,
                Engine = (ClipType.bikeEngineLoop, 0.45f, 2.2f),
            }
        )
        {
            Rears = 14,
            // Move the camera closer than for a car. From farther away, players would hardly see the small buggy in front of the sand.
            Equip = static (_, vehicle) => vehicle.Object.Add<LongVehicle>().placeInAir = CameraRig.InAir.Place * 0.66f,
        };

    public static EditionVehicle Flash =>
        new(
            new()
            {
                name = "Flash",
                displayNameKey = "vehicle_flash",
                weight = 1000,
            },
            FlashArt.Shape,
            new()
            {
                Frequency = 10,
                CenterOfMass = new(0.42f, 0.05f),
                StartTorque = 2200,
                Lean = 34,
                Drift = 14.5f,
                AirGrip = 6.5f,
                Engine = (ClipType.engineElectricLoop, 0.45f, 2.2f),
            }
        )
        {
            Rears = 13,
            Equip = FlashArt.AddLight,
        };

    public static EditionVehicle FireEngine =>
        new(
            new()
            {
                name = "FireEngine",
                displayNameKey = "vehicle_fire_engine",
                weight = 1900,
                itsWideVehicle = true,
            },
            FireEngineArt.Shape,
            new()
            {
                Travel = 0.45f,
                Frequency = 7.5f,
                Damping = 0.6f,
                CenterOfMass = new(0.85f, 0.1f),
                StartTorque = 5400,
                WheelMass = 40,
                Fragility = 1,
                Lean = 22,
                Drift = 12,
                AirGrip = 4.5f,
                Engine = (ClipType.engineLoop, 0.36f, 2.3f),
                Honks = true,
            }
        )
        {
            Rears = 11,
            Room = 1.35f,
            RoomInMenu = 1.12f,
            Equip = static (_, vehicle) => vehicle.Get<StartingPose>()!.sideAngle = StartingPose.HighTargetAngle,
        };

    public static EditionVehicle SchoolBus =>
        new(
            new()
            {
                name = "SchoolBus",
                displayNameKey = "vehicle_school_bus",
                weight = 1700,
                itsWideVehicle = true,
            },
            SchoolBusArt.Shape,
            new()
            {
                Travel = 0.45f,
                Frequency = 7.5f,
                Damping = 0.5f,
                CenterOfMass = new(0.85f, 0.1f),
                StartTorque = 4600,
                WheelMass = 35,
                Fragility = 1.2f,
                Lean = 26,
                Drift = 12,
                AirGrip = 4.5f,
                Engine = (ClipType.engineLoopMedium, 0.4f, 2.1f),
                Honks = true,
            }
        )
        {
            Rears = 12,
            Room = 1.35f,
            RoomInMenu = 0.84f,
            Equip = static (_, vehicle) => vehicle.Get<StartingPose>()!.sideAngle = 32,
        };

    public static EditionVehicle Submarine =>
        new(
            new()
            {
                name = "Submarine",
                displayNameKey = "vehicle_submarine",
                weight = 1300,
            },
            SubmarineArt.Shape,
            new()
            {
                Travel = 0.4f,
                Frequency = 8,
                Damping = 0.55f,
                CenterOfMass = new(0.7f, 0.05f),
                StartTorque = 3000,
                Fragility = 1.6f,
                Lean = 30,
                Drift = 13,
                Engine = (ClipType.engineElectricLoop, 0.32f, 1.6f),
            }
        )
        {
            Room = 1.12f,
            Equip = static (s, vehicle) =>
            {
                SubmarineArt.AddScrew(s, vehicle);
                SubmarineArt.PutCaptain(s, vehicle);
                vehicle.Get<FlyingPose>()!.tilt = new(-12, 42, 14);
                var start = vehicle.Get<StartingPose>()!;
                start.sideAngle = -StartingPose.AngleTowardTarget * 1.6f;
                start.rears = 12;
                vehicle.Get<DriftPose>()!.turned = new(-4, 46, 3);
                SubmarineArt.PutWinner(s, vehicle);
            },
        };

    /// <summary>The car that is filmed from the driver's seat, on the ramp and in the air.</summary>
    public static EditionVehicle Brickster =>
        new(
            new()
            {
                name = "Brickster",
                displayNameKey = "vehicle_classic",
                weight = 1000,
            },
            CarShapes.Baron with
            {
                Name = "brickster",
                Paint = Palette.Yellow,
                Accent = Palette.Dark,
                Hub = Palette.RailRed,
            },
            new()
            {
                Frequency = 10,
                CenterOfMass = new(0.42f, 0.05f),
                StartTorque = 2200,
                Lean = 34,
                Drift = 14.5f,
                AirGrip = 6.5f,
                Engine = (ClipType.engineLoopMedium, 0.45f, 2.4f),
            }
        )
        {
            Rears = 15,
            Equip = static (_, vehicle) =>
            {
                vehicle.Object.Add<CockpitView>();
                vehicle.Object.Add<LevelFlight>();
            },
        };

    public static EditionVehicle Cabrio =>
        new(
            new()
            {
                name = "Cabrio",
                displayNameKey = "vehicle_classic",
                weight = 1000,
            },
            CarShapes.Breeze with
            {
                Name = "cabrio",
                Length = 4.5f,
                Paint = Color.Hex("F0285C"),
                Accent = Palette.White,
                Hub = Palette.White,
                FrontAxle = 1.4f,
                RearAxle = -1.36f,
            },
            new()
            {
                Travel = 0.5f,
                Frequency = 12,
                Damping = 0.9f,
                Fragility = 0.5f,
                Lean = 14,
                Drift = 8,
                Engine = (ClipType.engineLoopMedium, 0.45f, 2.4f),
            }
        )
        {
            Rider = Rider.Driver,
            Equip = RollOn,
        };

    public static EditionVehicle Hauler =>
        new(
            new()
            {
                name = "Hauler",
                displayNameKey = "vehicle_hauler",
                weight = 2200,
                itsWideVehicle = true,
            },
            HaulerArt.Shape,
            new()
            {
                Travel = 0.55f,
                Frequency = 7,
                Damping = 0.7f,
                CenterOfMass = new(0.7f, 0.1f),
                StartTorque = 9000,
                WheelMass = 40,
                Lean = 10,
                Drift = 7,
                Engine = (ClipType.engineLoop, 0.36f, 2.2f),
                Honks = true,
            }
        )
        {
            Rears = 10,
            Room = 1.4f,
            RoomInMenu = 0.84f,
        };

    /// <summary>
    /// A tank truck for very high ramps. It lands more firmly than <see cref="Hauler"/> and rolls on. In the menu, the camera is farther
    /// away, so that the truck doesn't hide the lane lights above the ramp.
    /// </summary>
    public static EditionVehicle Tanker =>
        Hauler with
        {
            Rider = Rider.Driver,
            RoomInMenu = 1.02f,
            Handling = Hauler.Handling with { Frequency = 11, Damping = 0.9f, Fragility = 0.9f },
            Equip = static (s, vehicle) =>
            {
                RollOn(s, vehicle);
                // The front wheels point along the road, not toward the target.
                vehicle.Get<CarWheelsSteering>()!.towardFinishTarget = false;
            },
        };

    /// <summary>Lets a vehicle land on its wheels, keep all its parts and steer along the road.</summary>
    public static void RollOn(SceneBuilder s, RearWheelDrive vehicle)
    {
        vehicle.itsMegaRampCar = true;
        // Players can usually steer only until the landing. Here, they can steer until the vehicle hits something.
        vehicle.additionalEvents.CarJumpEvent.Bind(vehicle, static v => v.SetInputConstantForceState(true));
        vehicle.Get<LostWheel>()!.Enabled = false;
        vehicle.breakingDestroyCarParts = [];
        var damage = vehicle.carDamageController!;
        var steering = vehicle.Object.Add<CarWheelsSteering>();
        steering.maxAngle = 14;
        steering.steerWheels = [.. damage.frontWheelColliders];
        steering.wheels = [.. damage.frontWheelColliders, .. damage.rearWheelColliders];
    }
}
