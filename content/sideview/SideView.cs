namespace GameContent;

/// <summary>The scenes of the editions that are seen from the side.</summary>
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

    /// <summary>Parts lie on their car and on each other, so they may not push them when they come off.</summary>
    public static void LetPartsPass()
    {
        var part = Layers.Index("carPart2D");
        PhysicsWorld2D.SetLayersMeet(part, part, false);
        PhysicsWorld2D.SetLayersMeet(part, Layers.Index("car2D"), false);
    }

    /// <summary>A rig in the plane of play; the camera on it looks a little down on it.</summary>
    /// <param name="near">Where the camera is on the rig while nothing moves.</param>
    /// <param name="far">And at full speed.</param>
    /// <param name="turn">Degrees: the eye is behind the car, and sees what lies before it, where it is more than 0.</param>
    public static CameraMove2D AddCamera(SceneBuilder s, Vector2 at, Vector3 near, Vector3 far, float turn = 0)
    {
        var rig = s.Object("Camera", at: new Vector3(at, 0));
        var eye = s.Object("Eye", rig, near, new Vector3(2.5f, turn, 0));
        eye.Tag = Camera.MainTag;
        var camera = eye.Add<Camera>();
        camera.Far = 1500;
        camera.FieldOfView = 50;
        eye.Add<Jolt>();
        s.Scene.Lighting.ShadowFocus = rig.Transform;
        var view = rig.Add<CameraMove2D>();
        view.cameraDistance0 = near;
        view.cameraDistance1 = far;
        return view;
    }
}
