namespace GameContent;

/// <summary>A high edge to fly off, seen as near as someone needs who is smaller than a car.</summary>
internal static class TakeOff
{
    /// <summary>
    /// Metres from the one who waits to the camera: he is a third of the picture's height, and the finger below him covers
    /// nothing of him.
    /// </summary>
    private const float Near = 3.2f;

    /// <summary>Of a coin on his way: he sees what he flies to behind it.</summary>
    private const float CoinSize = 0.9f;

    public static RampLine Edge(float top) => new() { Length = 21, Drop = 1, Kicker = 9, KickerAngle = 2, Lip = top };

    public static void Build(SceneBuilder s, Vector3 start)
    {
        s.Object("Start", at: start + new Vector3(0, 0.02f, 0)).Add<StartingPlayerLocation>();
        var view = s.Object("CameraParameters").Add<CameraParameters>();
        view.changeCameraDeltaVector0 = true;
        view.changeCameraDeltaVector1 = true;
        view.deltaVector0 = view.deltaVector1 = new Vector3(0, Near, -0.15f);
        // The result stands before the place where he came down, not before bare ground.
        view.changeFinishTargetRotationEuler = true;
        view.finishTargetRotationEuler = new Vector3(-58, 40, 0);
        view.changeWingsuitFinishTargetDelta = true;
        view.wingsuitFinishTargetDelta = new Vector3(0, 9.5f, 2);
    }

    /// <summary>A few for whoever can't fly yet, where he comes down.</summary>
    public static void HangFirstCoins(SceneBuilder s, SceneObject scenery, float top)
    {
        var coins = s.Object("FirstCoins", scenery);
        coins.Add<ClearView>();
        var number = 0;
        foreach (var (way, fall) in (ReadOnlySpan<(float, float)>)[(17, 21.3f), (26, 29), (36, 37.4f), (47, 46), (60, 54)])
            AirCoins.Add(s, coins, new Vector3(0, top - fall, way), 4, 3, number++, CoinSize);
    }
}
