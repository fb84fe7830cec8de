namespace GameContent;

/// <summary>What vehicles have in this edition only: steering, lamps for the night, smoke and light for the public.</summary>
internal static class AvenueCar
{
    private const string Winged = "Baron";

    public static void Equip(SceneBuilder s, RearWheelDrive vehicle, CarShape shape)
    {
        var steering = vehicle.Object.Add<RigidMoveOnInput>();
        steering.moveRangeMinMax = StreetCourse.Reach;
        // In the air the car has a hand of its own.
        steering.moveInAir = steering.moveInAirWhenBoost = steering.rotInAirWhenBoost = false;
        AddNightLamps(s, vehicle, shape);
        AddHighBrakeLamp(s, vehicle, shape);
        AddShow(s, vehicle, shape);
        AddWheelSteering(vehicle);
        if (vehicle.Name == Winged)
            AddFlaps(s, vehicle, shape);
    }

    private static SceneObject Make(SceneBuilder s, string name, SceneObject parent, Vector3 at = default, Vector3 euler = default)
    {
        var made = s.Object(name, parent, at, euler);
        made.Layer = RearWheelDrive.CarLayerValue;
        return made;
    }

    private static void AddNightLamps(SceneBuilder s, RearWheelDrive vehicle, CarShape shape)
    {
        var lamps = Make(s, "NightLamps", vehicle.Object);
        lamps.Add<CarLights>();
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            var at = new Vector3(side * shape.Width * 0.34f, (shape.Sill + shape.Nose) / 2, shape.Length / 2);
            var beam = Make(s, "Beam", lamps, at, new Vector3(4, side * 3, 0));
            beam.Add<MeshRenderer>().Show(s.Shared("mesh lamp beam", Beam), BeamPaint);
            beam.Get<MeshRenderer>()!.CastsShadow = false;
        }
        var light = Make(s, "Light", lamps, new Vector3(0, 1.6f, shape.Length / 2 + 6)).Add<Light>();
        (light.Kind, light.Color, light.Intensity, light.Range) = (LightKind.Point, Color.Hex("FFE7B0"), 2.6f, 17);
    }

    private static Mesh Beam()
    {
        var mesh = new MeshBuilder { Variation = 0 };
        mesh.Push().Turn(90, 0, 0);
        // Fainter from ring to ring.
        for (var i = 0; i < 5; i++)
            mesh.Paint(Color.White.WithAlpha(0.5f - i * 0.1f)).Cylinder(new(0, i * 1.8f, 0), 0.14f + i * 0.34f, 1.8f, 12, 0.14f + (i + 1) * 0.34f, closed: false);
        return mesh.Pop().Build("lamp beam");
    }

    private static Material BeamPaint => ContentStore.Shared("lamp beam", static () => new Surface
    {
        Light = SurfaceLight.Unlit,
        Blend = SurfaceBlend.Fade,
        TwoSided = true,
        Color = Color.Hex("FFF0B8").WithAlpha(0.3f),
    }.Make("lamp beam"));

    /// <summary>At the upper edge of the rear window.</summary>
    private static void AddHighBrakeLamp(SceneBuilder s, RearWheelDrive vehicle, CarShape shape)
    {
        var lamp = Make(s, "HighBrakeLamp", vehicle.Object, new Vector3(0, shape.Open ? shape.Tail + 0.04f : shape.Roof + 0.03f, shape.Open ? -shape.Length * 0.42f : shape.RoofRear));
        lamp.Add<MeshRenderer>().Show(
            s.Shared("mesh high brake lamp", static () => new MeshBuilder().Box(default, new(0.8f, 0.09f, 0.12f), 0.02f).Build("high brake lamp")),
            ContentStore.Shared("high brake lamp", static () => Surface.Lamp("high brake lamp", Color.Hex("FF2030"), 1.4f)));
        vehicle.Object.Add<RearLights>().lights = [lamp];
    }

    /// <summary>As long as the finger is down: coloured smoke from the tail, and a line of light.</summary>
    private static void AddShow(SceneBuilder s, RearWheelDrive vehicle, CarShape shape)
    {
        var tail = Make(s, "Show", vehicle.Object, new Vector3(0, shape.Sill + 0.2f, -shape.Length / 2 - 0.1f), new Vector3(0, 180, 0));
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            EffectLooks.ShowSmoke(Make(s, "Smoke", tail, new Vector3(side * 0.7f, 0, 0)), side < 0 ? Palette.Cyan : Palette.Pink);
        tail.Add<ParticlesOnInput>();
        var trail = Make(s, "Trail", tail).Add<TrailRenderer>();
        (trail.Life, trail.Width, trail.Spacing) = (0.7f, 0.16f, 0.6f);
        trail.SharedMaterial = VehicleMaterials.Spark;
        trail.Colors = new ColorGradient((0, ScreenLook.Sun.WithAlpha(0.5f)), (1, ScreenLook.Sun.WithAlpha(0)));
        tail.Add<SwitchOnInput>().trail = trail;
    }

    /// <summary>After the landing the front wheels look for the target.</summary>
    private static void AddWheelSteering(RearWheelDrive vehicle)
    {
        var damage = vehicle.carDamageController!;
        var steering = vehicle.Object.Add<CarWheelsSteering>();
        (steering.EnableSteering, steering.maxAngle) = (true, 11);
        steering.steerWheels = [.. damage.frontWheelColliders];
        steering.wheels = [.. damage.frontWheelColliders, .. damage.rearWheelColliders];
    }

    /// <summary>This one rolls in the air under the finger, and shows how.</summary>
    private static void AddFlaps(SceneBuilder s, RearWheelDrive vehicle, CarShape shape)
    {
        vehicle.useInputRotation = true;
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            var hinge = Make(s, "Flap", vehicle.Object, new Vector3(side * (shape.Width / 2 + 0.4f), shape.Belt, -0.4f));
            hinge.Add<MeshRenderer>().Show(
                s.Shared("mesh flap", static () => new MeshBuilder(431).Paint(Palette.Yellow).Box(new(0, 0, -0.3f), new(0.9f, 0.08f, 0.8f), 0.03f).Paint(Palette.Dark).Rod(new(-0.5f, 0, 0), new(0.5f, 0, 0), 0.07f, 6).Build("flap")),
                Paints.Gloss);
            hinge.Add<SteeringFlaps>().maxAngleXWhenTurnLeft = side * 55;
        }
    }
}
