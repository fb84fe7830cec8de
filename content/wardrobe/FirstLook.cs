namespace GameContent;

/// <summary>Before the first run of a level the view flies from the target to the driver, and waits beside him until he starts.</summary>
internal static class FirstLook
{
    /// <summary>Degrees.</summary>
    private const float Up = 4.5f;

    /// <param name="distance">Of the eye from him, as a share of that in a car.</param>
    public static void Build(SceneBuilder s, float distance)
    {
        var look = s.Object("FirstLook");
        // It looks at him, and he stands higher than what else belongs to the picture: the eye is turned up from there.
        var eye = s.Object("Eye", look, default, new Vector3(-Up, 0, 0)).Add<Camera>();
        eye.Far = 3000;
        eye.FieldOfView = 58;
        eye.Object.Add<CameraMirror>();
        StartLine.Put(s, look);
        var view = look.Add<CameraPOV>();
        view.myCam = eye;
        view.speed = 9;
        view.startCameraAnimSpeed = 5.5f;
        view.waitForSplashScreen = view.disableSceneobjectOnInput = view.allwaysLookAtTargetAndIgnoreFixedRotationAfterStartRotation = true;
        view.waitOnBoards = [Board.offlineEarnings, Board.rateMe];
        view.playAnimFromSceneTargetToPlayerOnFirstAttemptAtLevelIndex = [true, true, true, true, true, true];
        view.startCameraDelta0 = new Vector3(14, 70, -12);
        view.startCameraDelta1 = new Vector3(1.5f, 2.3f, -6.9f) * distance;
    }
}
