namespace GameContent;

/// <summary>Keeps the opponent in the picture: the further it falls back, the more the camera looks back and away.</summary>
internal sealed class RaceView : Component
{
    /// <summary>Nobody waits for whoever is further behind.</summary>
    private const float MostBehind = 12;

    public CameraFollow? follow;

    protected override void FrameStep()
    {
        if (follow == null || CarTypeController.Instance is not { IsGame: true, CurrentCar: { } car, OpponentCurrentCar: { } opponent })
            return;
        var behind = Math.Min(car.WorldPosition.X - opponent.WorldPosition.X, MostBehind);
        follow.SetTargetDelta(Racing(behind), deltaSpeed: 0, now: false);
    }

    public static Vector3 Racing(float behind) =>
        RaceScene.Seen(from: 26 + 1.5f * Math.Max(0, behind - 5), ahead: 1 - Math.Max(0, behind - 3), up: 3.2f);
}
