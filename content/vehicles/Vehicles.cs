namespace GameContent;

/// <summary>The vehicles of the game, with their models and their entries in the list that players choose from.</summary>
internal static class Vehicles
{
    /// <summary>The camera keeps more distance from vehicles taller than this, in metres.</summary>
    private const float HighRoof = 2.1f;

    /// <summary>Distance from the hips of a driver in an open vehicle to his raised hands, in metres.</summary>
    private const float RaisedHands = 1;

    private static readonly (CarSettings Entry, CarShape Shape, CarHandling Handling)[] All =
    [
        (new() { name = "Rally", displayNameKey = "vehicle_rally" }, CarShapes.Rally, new()),
        (
            new()
            {
                name = "Pixie",
                displayNameKey = "vehicle_pixie",
                weight = 720,
                speedMultiplier = 1.08f,
            },
            CarShapes.Pixie,
            new()
            {
                Frequency = 11,
                CenterOfMass = new(0.55f, 0.04f),
                StartTorque = 1300,
                Fragility = 2.4f,
                Lean = 38,
                Drift = 15,
                AirGrip = 8,
                Engine = (ClipType.engineElectricLoop, 0.5f, 2.4f),
            }
        ),
        (
            new()
            {
                name = "Baron",
                displayNameKey = "vehicle_baron",
                weight = 1350,
                speedMultiplier = 1.1f,
                itsWideVehicle = true,
            },
            CarShapes.Baron,
            new()
            {
                Frequency = 8.5f,
                CenterOfMass = new(0.42f, 0.08f),
                StartTorque = 3000,
                Pace = 1.065f,
                Fragility = 1.6f,
                Lean = 26,
                Drift = 12.5f,
                AirGrip = 4.5f,
                SteerAngle = 85,
                SpitsFire = true,
                Engine = (ClipType.engineLoop, 0.42f, 2.7f),
            }
        ),
        (
            new()
            {
                name = "Breeze",
                displayNameKey = "vehicle_breeze",
                weight = 900,
                speedMultiplier = 1.13f,
            },
            CarShapes.Breeze,
            new()
            {
                StartTorque = 1700,
                Pace = 1.085f,
                Lean = 34,
                Drift = 14,
                AirGrip = 6.5f,
                Engine = (ClipType.engineLoopMedium, 0.45f, 2.6f),
            }
        ),
        (
            new()
            {
                name = "Brute",
                displayNameKey = "vehicle_brute",
                weight = 2300,
                speedMultiplier = 1.15f,
                itsWideVehicle = true,
            },
            CarShapes.Brute,
            new()
            {
                Travel = 0.6f,
                Frequency = 7,
                Damping = 0.5f,
                CenterOfMass = new(0.95f, 0.06f),
                StartTorque = 9200,
                Pace = 1.125f,
                WheelMass = 60,
                Fragility = 0.9f,
                Lean = 20,
                Drift = 11.5f,
                AirGrip = 4,
                SteerAngle = 170,
                Engine = (ClipType.engineLoop, 0.36f, 2.3f),
                Honks = true,
            }
        ),
        (
            new()
            {
                name = "Tub",
                displayNameKey = "vehicle_tub",
                weight = 640,
                speedMultiplier = 1.2f,
            },
            CarShapes.Tub,
            new()
            {
                Frequency = 12,
                Damping = 0.35f,
                CenterOfMass = new(0.7f, -0.05f),
                AngularDrag = 0.3f,
                StartTorque = 1120,
                Pace = 1.06f,
                Fragility = 3,
                Lean = 46,
                Drift = 16,
                AirGrip = 4.5f,
                Engine = (ClipType.bikeEngineLoop, 0.45f, 2.3f),
            }
        ),
    ];

    /// <param name="equip">Adds equipment that only one edition has.</param>
    public static void Register(ContentRegistry c, Action<SceneBuilder, RearWheelDrive, CarShape>? equip = null)
    {
        foreach (var (entry, shape, handling) in All)
        {
            c.Template("Cars/" + entry.name, s =>
            {
                var vehicle = CarTemplate.Build(s, entry.name, shape, handling);
                NightLamps.AddTo(s, vehicle, shape);
                SprungPart.AddTo(vehicle, shape);
                if (shape.Roof > HighRoof)
                {
                    var high = vehicle.Object.Add<LongVehicle>();
                    high.distance = shape.Roof / HighRoof;
                    // Place the camera higher for tall vehicles, which would otherwise hide the ramp. More distance alone isn't enough.
                    high.placeOnSlope = RunView.OnSlope.Place * (high.distance * high.distance);
                    high.placeInAir = CameraRig.InAir.Place * high.distance;
                }
                if (shape.ExtraCameraHeight > 0)
                {
                    var deep = vehicle.Object.Add<DeepVehicle>();
                    deep.rise = shape.ExtraCameraHeight;
                    deep.inside = shape.Belt;
                    deep.head = shape.Seat.Y + RaisedHands;
                    BathSplash.AddTo(s, vehicle, shape.Belt);
                }
                equip?.Invoke(s, vehicle, shape);
            });
        }
    }

    /// <summary>Registers the vehicles without a roof, with the character that the player has chosen.</summary>
    /// <param name="equip">Adds equipment that only one edition has.</param>
    public static void RegisterOpen(ContentRegistry c, Action<SceneBuilder, RearWheelDrive>? equip = null)
    {
        foreach (var (entry, shape, handling) in All)
        {
            if (!shape.Open)
                continue;
            c.Template("Cars/" + entry.name, s =>
            {
                var vehicle = CarTemplate.Build(s, entry.name, shape, handling, Rider.Chosen);
                equip?.Invoke(s, vehicle);
            });
        }
    }

    public static void Fill(NewCarCounterManager roster) => Fill(roster, All);

    /// <param name="first">The vehicle with which a new player begins.</param>
    public static void Fill(NewCarCounterManager roster, string first)
    {
        Fill(roster);
        roster.carParameters = [.. roster.carParameters.OrderByDescending(entry => entry.name == first)];
    }

    public static void FillOpen(NewCarCounterManager roster) => Fill(roster, Array.FindAll(All, static entry => entry.Shape.Open));

    private static void Fill(NewCarCounterManager roster, (CarSettings Entry, CarShape Shape, CarHandling Handling)[] vehicles)
    {
        foreach (var (entry, shape, _) in vehicles)
            entry.sprite = Icons.Car(shape);
        roster.carParameters = Array.ConvertAll(vehicles, static entry => entry.Entry);
    }
}
