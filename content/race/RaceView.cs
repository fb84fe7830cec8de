namespace GameContent;

/// <summary>Keeps the opponent in the picture: the further it falls back or flies aside, the more the camera looks back and away.</summary>
internal sealed class RaceView : Component
{
    // Metres behind from which on the winner is seen alone again, and over which the camera comes back to him.
    private const float Lost = 15;
    private const float Leaving = 4;

    /// <summary>Behind the line he is seen from nearer, before the people.</summary>
    private static readonly Vector3 Arrived = RaceScene.Seen(from: 12.5f, ahead: -0.6f, up: 1.7f);

    public CameraFollow? follow;
    public OpponentLane? lane;

    private bool _races;

    protected override void FrameStep()
    {
        if (follow == null)
            return;
        if (CarTypeController.Instance is not { IsGame: true, CurrentCar: { } car, OpponentCurrentCar: { } opponent })
        {
            if (_races)
                follow.SetTargetDelta(Arrived, deltaSpeed: 0, now: false);
            _races = false;
            return;
        }
        _races = true;
        var behind = car.WorldPosition.X - opponent.WorldPosition.X;
        behind *= Maths.Clamp01((Lost - behind) / Leaving);
        follow.SetTargetDelta(Racing(behind, lane.OrNone()?.InAir ?? 0), deltaSpeed: 0, now: false);
    }

    public static Vector3 Racing(float behind, float inAir) =>
        RaceScene.Seen(from: 17 + 0.9f * Math.Max(0, behind - 3) + 8 * inAir, ahead: -1.5f - 0.5f * Math.Max(0, behind) - 4.5f * inAir, up: 2.2f);
}
