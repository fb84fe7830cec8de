namespace GameContent;

/// <summary>
/// Equipment that vehicles have only in this edition: smoke and light for the audience, and front wheels that turn
/// toward the target.
/// </summary>
internal static class AvenueCar
{
    private const string Winged = "Baron";

    /// <summary>How far the car rears up before the start, in degrees.</summary>
    private const float RearUpAngle = 14;

    public static void Equip(SceneBuilder s, RearWheelDrive vehicle, CarShape shape)
    {
        AddHighBrakeLamp(s, vehicle, shape);
        AddShow(s, vehicle, shape);
        AddWheelSteering(vehicle);
        if (vehicle.Get<StartingPose>() is { rears: 0 } start)
        {
            start.rears = RearUpAngle;
            start.toAxle = -shape.RearAxle;
        }
        if (vehicle.Name == Winged)
            AddFlaps(s, vehicle, shape);
    }

    private static SceneObject Make(SceneBuilder s, string name, SceneObject parent, Vector3 at = default, Vector3 euler = default)
    {
        var made = s.Object(name, parent, at, euler);
        made.Layer = RearWheelDrive.CarLayerValue;
        return made;
    }

    /// <summary>A brake lamp at the upper edge of the rear window.</summary>
    private static void AddHighBrakeLamp(SceneBuilder s, RearWheelDrive vehicle, CarShape shape)
    {
        var lamp = Make(
            s,
            "HighBrakeLamp",
            vehicle.Object,
            new Vector3(0, shape.Open ? shape.Tail + 0.04f : shape.Roof + 0.03f, shape.Open ? -shape.Length * 0.42f : shape.RoofRear)
        );
        lamp.Add<MeshRenderer>()
            .Show(
                s.Shared(
                    "mesh high brake lamp",
                    static () => new MeshBuilder().Box(default, new(0.8f, 0.09f, 0.12f), 0.02f).Build("high brake lamp")
                ),
                ContentStore.Shared("high brake lamp", static () => Surface.Lamp("high brake lamp", Color.Hex("FF2030"), 1.4f))
            );
        vehicle.Object.Add<RearLights>().lights = [lamp];
    }

    /// <summary>Coloured smoke and a line of light from the tail while the player touches the screen.</summary>
    private static void AddShow(SceneBuilder s, RearWheelDrive vehicle, CarShape shape)
    {
        var tail = Make(s, "Show", vehicle.Object, new Vector3(0, shape.Sill + 0.2f, -shape.Length / 2 - 0.1f), new Vector3(0, 180, 0));
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            SmokeLooks.ShowSmoke(Make(s, "Smoke", tail, new Vector3(side * 0.7f, 0, 0)), side < 0 ? Palette.Cyan : Palette.Pink);
        tail.Add<ParticlesOnInput>();
        var trail = Make(s, "Trail", tail).Add<TrailRenderer>();
        trail.Life = 0.7f;
        trail.Width = 0.16f;
        trail.Spacing = 0.6f;
        trail.SharedMaterial = VehicleMaterials.Spark;
        trail.Colors = new ColorGradient((0, ScreenLook.Sun.WithAlpha(0.5f)), (1, ScreenLook.Sun.WithAlpha(0)));
        tail.Add<SwitchOnInput>().trail = trail;
    }

    /// <summary>Lets the front wheels turn toward the target after the landing.</summary>
    private static void AddWheelSteering(RearWheelDrive vehicle)
    {
        var damage = vehicle.carDamageController!;
        var steering = vehicle.Object.Add<CarWheelsSteering>();
        steering.EnableSteering = true;
        steering.maxAngle = 11;
        steering.steerWheels = [.. damage.frontWheelColliders];
        steering.wheels = [.. damage.frontWheelColliders, .. damage.rearWheelColliders];
    }

    /// <summary>Lets the player roll the vehicle in the air, and adds a flap on each side that tilts when the player does so.</summary>
    private static void AddFlaps(SceneBuilder s, RearWheelDrive vehicle, CarShape shape)
    {
        vehicle.useInputRotation = true;
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            var hinge = Make(s, "Flap", vehicle.Object, new Vector3(side * (shape.Width / 2 + 0.4f), shape.Belt, -0.4f));
            hinge
                .Add<MeshRenderer>()
                .Show(
                    s.Shared(
                        "mesh flap",
                        static () =>
                            new MeshBuilder(431)
                                .Paint(Palette.Yellow)
                                .Box(new(0, 0, -0.3f), new(0.9f, 0.08f, 0.8f), 0.03f)
                                .Paint(Palette.Dark)
                                .Rod(new(-0.5f, 0, 0), new(0.5f, 0, 0), 0.07f, 6)
                                .Build("flap")
                    ),
                    Paints.Gloss
                );
            hinge.Add<SteeringFlaps>().maxAngleXWhenTurnLeft = side * 55;
        }
    }
}
