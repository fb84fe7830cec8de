namespace GameContent;

/// <summary>Keeps the opponent in the picture: the further it falls back or flies aside, the more the camera looks back and away.</summary>
internal sealed class RaceView : Component
{
    /// <summary>Nobody waits for whoever is further behind.</summary>
    private const float MostBehind = 12;

    public CameraFollow? follow;
    public OpponentLane? lane;

    protected override void FrameStep()
    {
        if (follow == null || CarTypeController.Instance is not { IsGame: true, CurrentCar: { } car, OpponentCurrentCar: { } opponent })
            return;
        var behind = Math.Min(car.WorldPosition.X - opponent.WorldPosition.X, MostBehind);
        follow.SetTargetDelta(Racing(behind, lane.OrNone()?.InAir ?? 0), deltaSpeed: 0, now: false);
    }

    public static Vector3 Racing(float behind, float inAir) =>
        RaceScene.Seen(from: 26 + 1.5f * Math.Max(0, behind - 5) + 8 * inAir, ahead: 1 - Math.Max(0, behind - 3) - 4.5f * inAir, up: 3.2f);
}
