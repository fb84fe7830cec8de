namespace GameContent;

/// <summary>
/// The camera of a level's first run: it flies from the target to the driver and waits beside him until the run starts.
/// </summary>
internal static class FirstRunCamera
{
    /// <summary>How far above the driver the camera looks, in degrees.</summary>
    private const float TiltUp = 4.5f;

    /// <param name="distance">The camera's distance from the driver, relative to that for a normal car.</param>
    public static void Build(SceneBuilder s, float distance)
    {
        var look = s.Object("FirstLook");
        // The parent object turns toward the driver. The camera is tilted up from that direction, so that it looks a little above him.
        var camera = s.Object("Camera", look, default, new Vector3(-TiltUp, 0, 0)).Add<Camera>();
        camera.Far = 3000;
        camera.FieldOfView = 58;
        camera.Object.Add<CameraMirror>();
        StartLine.Put(s, look);
        var view = look.Add<CameraPOV>();
        view.myCam = camera;
        view.speed = 9;
        view.startCameraAnimSpeed = 5.5f;
        view.waitForSplashScreen = view.disableSceneobjectOnInput = view.allwaysLookAtTargetAndIgnoreFixedRotationAfterStartRotation = true;
        view.waitOnBoards = [Board.offlineEarnings, Board.rateMe];
        view.playAnimFromSceneTargetToPlayerOnFirstAttemptAtLevelIndex = [true, true, true, true, true, true];
        view.startCameraDelta0 = new Vector3(14, 70, -12);
        view.startCameraDelta1 = new Vector3(1.5f, 2.3f, -6.9f) * distance;
    }
}
