/*
 * Sets up the cutscene in which a balloon lifts the winner away on a rope. Build hangs a hook with
 * a spring joint under the balloon, aims a camera at a point below the hook, and hands camera,
 * clip, spring and rope to a CutscenesController. BuildPassenger supplies the inactive ragdoll to
 * which the CutscenesTarget on the Passenger object points.
 */
namespace GameContent;

/// <summary>After a win the driver hangs on a rope and is carried away over the castle.</summary>
internal static class WayHome
{
    public static void Build(SceneBuilder s, Vector3 target)
    {
        var scene = s.Object("WayHome", null, target + new Vector3(0, 0, 20));
        var flight = s.Put("Balloon", SkyThings.Balloon(2), Paints.Matte, scene, new Vector3(0, 22, 0), default, 0.8f);
        var clips = scene.Add<ClipPlayer>();
        // The clip finds the balloon by its name, and its first key repeats the balloon's place,
        // so that it doesn't jump at the start.
        clips.AddClip(new AnimationClip("Rise").Move("Balloon", (0, new Vector3(0, 22, 0)), (6, new Vector3(5, 34, 14))));
        var hook = s.Object("Hook", flight, new Vector3(0, -11.5f, 0));
        // Kinematic, so that the weight on the spring can't pull the hook away from the balloon.
        hook.Add<Body>().Kinematic = true;
        var spring = hook.Add<SpringJoint>();
        (spring.Spring, spring.Damper, spring.RestLength) = (900, 90, 2);

        var end = scene.Add<CutscenesController>();
        var eye = s.Object("Eye", scene, new Vector3(-5, 12, -8)).Add<Camera>();
        (eye.Far, eye.FieldOfView) = (3000, 50);
        eye.Object.Add<CameraMirror>();
        eye.Object.Add<LookAtTarget>().customTarget = s.Object("Seen", hook, new Vector3(0, -2, 0)).Transform;
        (end.camera, end.animationsToEnable, end.duration) = (eye, [clips], 4);
        (end.useRagdoll, end.springJoint, end.startRagdollPosition) = (true, spring, s.Object("Start", scene, new Vector3(0, 9.6f, 0)).Transform);
        var rope = scene.Add<LineRenderer>();
        rope.SharedMaterial = Paints.Matte;
        rope.StartWidth = rope.EndWidth = 0.12f;
        (end.useLine, end.startLine) = (true, hook.Transform);
        s.Object("Passenger", scene).Add<CutscenesTarget>().ragdoll = BuildPassenger(s, scene);
    }

    /// <summary>Copied when he is needed.</summary>
    private static SceneObject BuildPassenger(SceneBuilder s, SceneObject scene)
    {
        var driver = s.Object("Driver", scene);
        driver.Layer = RearWheelDrive.Ragdoll1LayerValue;
        // Switched off before bones and bodies are added, so that they don't simulate while he
        // waits. The search for his skin must therefore include inactive objects.
        driver.SetActive(false);
        var bones = DriverBody.Build(s, driver, Suit.Racer);
        var bodies = DriverBody.AddBodies(bones);
        var look = scene.Add<LikeTheFlier>();
        (look.skin, look.bones) = (driver.Below<SkinnedMeshRenderer>(inactive: true)!, bones);
        var own = driver.Add<CutscenesTarget>();
        (own.ragdoll, own.pelvis, own.rigidAnchor) = (driver, bodies[DriverBody.Hips], bodies[DriverBody.Chest]);
        return driver;
    }
}
