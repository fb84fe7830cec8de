namespace GameContent;

/// <summary>The scene after a win: the driver hangs on a rope below a balloon, which carries him away over the castle.</summary>
internal static class BalloonRescue
{
    public static void Build(SceneBuilder s, Vector3 target)
    {
        var scene = s.Object("WayHome", null, target + new Vector3(0, 0, 20));
        var flight = s.Put("Balloon", SkyThings.Balloon(2), Paints.Matte, scene, new Vector3(0, 22, 0), default, 0.8f);
        var clips = scene.Add<ClipPlayer>();
        clips.AddClip(
            new AnimationClip("Rise")
                .Move("Balloon", (0, new Vector3(0, 22, 0)), (6, new Vector3(5, 34, 14)))
                .Move("Camera", (0, new Vector3(-5, 12, -8)), (6, new Vector3(3, 17, 2)))
        );
        var hook = s.Object("Hook", flight, new Vector3(0, -11.5f, 0));
        hook.Add<Body>().Kinematic = true;
        var spring = hook.Add<SpringJoint>();
        spring.Spring = 900;
        spring.Damper = 90;
        spring.RestLength = 2;

        var end = scene.Add<CutscenesController>();
        var camera = s.Object("Camera", scene, new Vector3(-5, 12, -8)).Add<Camera>();
        camera.Far = 3000;
        camera.FieldOfView = 50;
        camera.Object.Add<CameraMirror>();
        camera.Object.Add<LookAtTarget>().customTarget = s.Object("Seen", hook, new Vector3(0, -4, 0)).Transform;
        end.camera = camera;
        end.animationsToEnable = [clips];
        end.duration = 4;
        // Keep showing the driver below the balloon. The usual camera would show the empty place that he has left.
        end.dontDisableCamera = true;
        end.useRagdoll = true;
        end.springJoint = spring;
        end.startRagdollPosition = s.Object("Start", scene, new Vector3(0, 9.6f, 0)).Transform;
        var rope = scene.Add<LineRenderer>();
        rope.SharedMaterial = Paints.Matte;
        rope.StartWidth = rope.EndWidth = 0.12f;
        end.useLine = true;
        end.startLine = hook.Transform;
        s.Object("Passenger", scene).Add<CutscenesTarget>().ragdoll = BuildPassenger(s, scene);
    }

    /// <summary>Builds the driver who hangs below the balloon. Each scene gets its own copy.</summary>
    private static SceneObject BuildPassenger(SceneBuilder s, SceneObject scene)
    {
        var driver = s.Object("Driver", scene);
        driver.Layer = RearWheelDrive.Ragdoll1LayerValue;
        driver.SetActive(false);
        var bones = DriverBody.Build(s, driver, Suit.Racer);
        var bodies = DriverBody.AddBodies(bones);
        var look = scene.Add<RescuedDriverClothes>();
        look.skin = driver.Below<SkinnedMeshRenderer>(inactive: true)!;
        look.bones = bones;
        var own = driver.Add<CutscenesTarget>();
        own.ragdoll = driver;
        own.pelvis = bodies[DriverBody.Hips];
        own.rigidAnchor = bodies[DriverBody.Chest];
        return driver;
    }
}
