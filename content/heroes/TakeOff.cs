namespace GameContent;

/// <summary>Adds the high place from whose edge heroes take off. The camera is closer than for cars, because heroes are smaller.</summary>
internal static class TakeOff
{
    /// <summary>
    /// Distance from the waiting hero to the camera, in metres. The hero fills a third of the frame's height, and the
    /// finger below doesn't cover him.
    /// </summary>
    private const float CameraDistance = 3.2f;

    /// <summary>Size of the coins in the air. They are smaller than usual, so that the target behind them stays visible.</summary>
    private const float CoinSize = 0.9f;

    public static RampLine Edge(float top) => new() { Length = 21, Drop = 1, Kicker = 9, KickerAngle = 2, Lip = top };

    public static void Build(SceneBuilder s, Vector3 start)
    {
        s.Object("Start", at: start + new Vector3(0, 0.02f, 0)).Add<StartingPlayerLocation>();
        var view = s.Object("CameraParameters").Add<CameraParameters>();
        view.changeCameraDeltaVector0 = true;
        view.changeCameraDeltaVector1 = true;
        view.deltaVector0 = view.deltaVector1 = new Vector3(0, CameraDistance, -0.15f);
        // On the result screen, turn the camera to the place where the hero landed.
        view.changeFinishTargetRotationEuler = true;
        view.finishTargetRotationEuler = new Vector3(-58, 40, 0);
        view.changeWingsuitFinishTargetDelta = true;
        view.wingsuitFinishTargetDelta = new Vector3(0, 9.5f, 2);
    }

    /// <summary>Adds a few coins where heroes fall if the player lifts the finger early.</summary>
    public static void HangFirstCoins(SceneBuilder s, SceneObject scenery, float top)
    {
        var coins = s.Object("FirstCoins", scenery);
        coins.Add<ClearView>();
        var number = 0;
        foreach (var (distance, fall) in (ReadOnlySpan<(float, float)>)[(17, 21.3f), (26, 29), (36, 37.4f), (47, 46), (60, 54)])
            AirCoins.Add(s, coins, new Vector3(0, top - fall, distance), 4, 3, number++, CoinSize);
    }
}
