namespace GameContent;

/// <summary>Registers the scenes of the editions that show the game from the side, and builds the parts that these scenes share.</summary>
internal static class SideView
{
    public static PhysicsMaterial2D Slick =>
        ContentStore.Shared("slick", static () => DataAsset.Create<PhysicsMaterial2D>(static m => m.Friction = 0));

    public static void RegisterJumps(ContentRegistry c)
    {
        c.Scene("Main", SideMainScene.BuildJumps);
        SplashScreen.Register(c, static () => HillLevels.Poster);
        HillLevels.Register(c);
        SlingshotRange.Register(c);
    }

    public static void RegisterSlingshot(ContentRegistry c)
    {
        c.Scene("Main", SideMainScene.BuildSlingshot);
        SplashScreen.Register(c, static () => SlingshotArt.Poster);
        SlingshotRange.Register(c);
    }

    /// <summary>
    /// Lets car parts pass through cars and each other. Parts overlap on the car and would push each other away when they come off.
    /// </summary>
    public static void LetPartsPass()
    {
        var part = Layers.Index("carPart2D");
        PhysicsWorld2D.SetLayersMeet(part, part, false);
        PhysicsWorld2D.SetLayersMeet(part, Layers.Index("car2D"), false);
    }

    /// <summary>Adds a camera on a rig that follows the car from the side.</summary>
    /// <param name="near">The camera's position on the rig while the car stands still.</param>
    /// <param name="far">The camera's position on the rig when the car is at full speed.</param>
    /// <param name="turn">Degrees by which the camera turns from the side view toward the direction of travel.</param>
    public static CameraMove2D AddCamera(SceneBuilder s, Vector2 at, Vector3 near, Vector3 far, float turn = 0)
    {
        var rig = s.Object("Camera", at: new Vector3(at, 0));
        var cameraObject = s.Object("Camera", rig, near, new Vector3(2.5f, turn, 0));
        cameraObject.Tag = Camera.MainTag;
        var camera = cameraObject.Add<Camera>();
        camera.Far = 1500;
        camera.FieldOfView = 50;
        cameraObject.Add<ImpactShake>();
        s.Scene.Lighting.ShadowFocus = rig.Transform;
        var view = rig.Add<CameraMove2D>();
        view.cameraDistance0 = near;
        view.cameraDistance1 = far;
        return view;
    }
}
