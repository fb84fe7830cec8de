namespace GameContent;

/// <summary>The coal wagon behind the locomotive. The coal flies off at take-off, and a little later the wagon is uncoupled.</summary>
internal static class Tender
{
    private const float Half = 1.35f;
    private const float Floor = 0.72f;
    private const float Rim = 1.5f;
    private const float WheelRadius = 0.42f;

    /// <summary>
    /// Time in which the wheels turn once in the animation clip, in seconds. At 20 metres per second the clip plays at normal speed.
    /// </summary>
    private const float WheelTurnTime = MathF.Tau * WheelRadius / 20;

    private static readonly Vector3 Coupling = new(0, 0.75f, Half + 0.45f);

    public static void Couple(SceneBuilder s, RearWheelDrive engine)
    {
        var tender = Make(s, "Tender", engine.Object, new Vector3(0, 0, LocomotiveArt.Shape.Length / -2 - 0.2f) - Coupling with { Y = 0 });
        s.Put("Look", s.Shared("mesh tender", Wagon), Paints.Gloss, tender).Add<HiddenWhenClose>();
        var hull = tender.Add<BoxCollider>();
        hull.Center = new Vector3(0, (Floor + Rim) / 2, 0);
        hull.Size = new Vector3(1.9f, Rim - Floor, 2 * Half);
        hull.Material = VehicleMaterials.Sheet;
        var body = tender.Add<Body>();
        // The tender is light, because its joint gives way to heavy bodies. At the top of the slope, the rear of a heavier tender would fly
        // up, in front of the camera.
        body.Mass = 1;
        body.MaxSpin = 20;
        AddWheels(s, tender);
        // The moving tender doesn't let the locomotive fall asleep, so it would slowly roll down the ramp before the run starts.
        engine.Get<Body>()!.Constraints |= Freeze.PositionZ;
        engine.additionalEvents.StartVehicleEvent.Bind(engine, static e => e.Rigid.Constraints &= ~Freeze.PositionZ);
        var joint = tender.Add<CharacterJoint>();
        joint.ConnectedBody = engine.Get<Body>();
        joint.Anchor = Coupling;
        // The joint lets the tender turn sideways behind the locomotive, but hardly lets it lean or rise.
        joint.Twist = new JointLimits(-5, 5);
        joint.Swing1 = 35;
        joint.Swing2 = 6;
        // After take-off the tender flies on its own. If the tender were still attached and touched something, the game would count that as
        // a landing of the locomotive.
        tender.Add<DetachTrailer>();
        AddCoal(s, tender);
        var view = engine.Object.Add<LongVehicle>();
        // The camera is high enough to show the locomotive and the ramp over the coal.
        view.placeOnSlope = new Vector3(0, 11.5f, 5.2f);
        view.distance = 1.3f;
        view.placeInAir *= 1.25f;
        engine.Get<StartingPose>()?.sideAngle = 0;
        engine.Object.Add<EnginePose>().tender = tender;
    }

    private static SceneObject Make(SceneBuilder s, string name, SceneObject parent, Vector3 at = default)
    {
        var made = s.Object(name, parent, at);
        made.Layer = RearWheelDrive.CarLayerValue;
        return made;
    }

    /// <summary>Adds the wheels. Invisible spheres slide on the ground, and an animation clip turns the visible wheels.</summary>
    private static void AddWheels(SceneBuilder s, SceneObject tender)
    {
        var ride = new AnimationClip("RideLoop", ClipWrap.Loop);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            foreach (var end in (ReadOnlySpan<int>)[-1, 1])
            {
                var name = $"Wheel {side} {end}";
                var wheel = Make(s, name, tender, new Vector3(side * 0.82f, WheelRadius, end * 0.8f));
                var ball = wheel.Add<SphereCollider>();
                ball.Radius = WheelRadius;
                ball.Material = VehicleMaterials.Ice;
                s.Put("Look", s.Shared("mesh tender wheel", Wheel), Paints.Matte, wheel).Add<HiddenWhenClose>();
                ride.Turn(name, (0, default), (WheelTurnTime, new Vector3(360, 0, 0)));
            }
        var clips = tender.Add<ClipPlayer>();
        clips.AddClip(ride);
        clips["RideLoop"]!.Speed = 0;
        tender.Add<SingleAnimSpeedController>().anim = clips;
        // Stops the wheels when the run ends. Otherwise they would keep turning on a wagon that lies still.
        var rest = tender.Add<SimpleAnimationPlayer>();
        rest.animName = "RideLoop";
        rest.animSpeed = 0;
        rest.stopOnGameplayEnd = true;
    }

    /// <summary>Adds the coal. The jump throws it up, each lump at a different speed.</summary>
    private static void AddCoal(SceneBuilder s, SceneObject tender)
    {
        var load = Make(s, "Load", tender, new Vector3(0, Rim + 0.05f, 0));
        load.Add<ClearView>().near = 6.5f;
        var burst = load.Add<EnableAllColliders>();
        var source = new ChanceSource(821);
        for (var i = 0; i < 15; i++)
        {
            var thrown = Make(s, "Thrown", load, new Vector3(i % 3 * 0.46f - 0.46f, source.Range(-0.05f, 0.2f), i / 3 * 0.46f - 0.92f));
            thrown.Transform.LocalEuler = new Vector3(source.Range(0f, 360f), source.Range(0f, 360f), 0);
            thrown.Add<Body>().Mass = 3;
            var lump = Make(s, "Lump", thrown);
            lump.Add<MeshRenderer>().Show(s.Shared($"mesh coal {i % 2}", () => Lump(i % 2)), Paints.Gloss);
            lump.Add<SphereCollider>().Radius = 0.3f;
            burst.parentWithCustomKinematicsAfterJump.Add(thrown);
        }
        burst.addVelocityMinMaxRandom = new Vector2(0.95f, 1.35f);
        burst.addForceOnJumpToCustomKinematics = 800;
        burst.ignoreHitWithCar = true;
    }

    private static Mesh Lump(int kind) =>
        new MeshBuilder((ulong)(822 + kind)) { Variation = 0.2f }
            .Paint(kind == 0 ? "2C2D38" : "3B3D4C")
            .Blob(default, new Vector3(0.32f, 0.25f, 0.29f), 0.3f)
            .Build($"coal {kind}");

    private static Mesh Wheel()
    {
        var mesh = new MeshBuilder(824) { Variation = 0.02f };
        mesh.Push().Turn(0, 0, 90);
        mesh.Paint(Palette.Dark)
            .Cylinder(new Vector3(0, -0.1f, 0), WheelRadius, 0.2f, 14)
            .Paint(Palette.Gold)
            .Cylinder(new Vector3(0, -0.13f, 0), 0.14f, 0.26f, 8);
        mesh.Pop().Paint(LocomotiveArt.Shape.Paint);
        for (var i = 0; i < 3; i++)
            mesh.Push().Turn(i * 60, 0, 0).Box(default, new Vector3(0.24f, 0.09f, WheelRadius * 1.7f), 0.02f).Pop();
        return mesh.Build("tender wheel");
    }

    private static Mesh Wagon()
    {
        var mesh = new MeshBuilder(825) { Variation = 0.03f };
        mesh.Paint(Palette.Dark)
            .Box(new Vector3(0, Floor - 0.1f, 0), new Vector3(1.5f, 0.24f, 2 * Half + 0.1f), 0.05f)
            .Rod(Coupling - new Vector3(0, 0.1f, 0.6f), Coupling + new Vector3(0, -0.1f, 0.15f), 0.09f);
        var height = Rim - Floor;
        var middle = (Rim + Floor) / 2;
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            mesh.Paint(LocomotiveArt.Shape.Paint)
                .Box(new Vector3(side * 0.95f, middle, 0), new Vector3(0.12f, height, 2 * Half), 0.03f)
                .Box(new Vector3(0, middle, side * Half), new Vector3(1.9f, height, 0.12f), 0.03f);
            mesh.Paint(Palette.Gold)
                .Box(new Vector3(side * 0.95f, Rim, 0), new Vector3(0.2f, 0.09f, 2 * Half + 0.2f), 0.02f)
                .Box(new Vector3(0, Rim, side * Half), new Vector3(2.1f, 0.09f, 0.2f), 0.02f);
            mesh.Box(new Vector3(side * 1.02f, middle, 0), new Vector3(0.05f, 0.1f, 2 * Half - 0.5f), 0.01f);
        }
        mesh.Paint("2C2D38").Blob(new Vector3(0, Rim - 0.28f, 0), new Vector3(0.92f, 0.3f, Half * 0.98f), 0.1f, 2);
        // Add lumps that stay in the load. The loose coal on top is hidden when the camera is close. Without these lumps, the load would
        // then look like a black slab.
        for (var i = 0; i < 15; i++)
            mesh.Paint(i % 2 == 0 ? "3B3D4C" : "555870")
                .Blob(new Vector3(i % 3 * 0.56f - 0.56f, Rim - 0.1f, i / 3 * 0.5f - 1), new Vector3(0.3f, 0.2f, 0.27f), 0.3f, 0);
        return mesh.Build("tender");
    }
}
