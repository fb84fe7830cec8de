namespace GameContent;

/// <summary>Lets the keeper run out and dance behind a ball that has stopped in front of the goal.</summary>
internal sealed class KeeperDance : Component
{
    /// <summary>Speed at which the keeper runs out, in metres per second.</summary>
    private const float RunSpeed = 9;

    /// <summary>Distance from a keeper of scale 1 to the ball, in metres.</summary>
    private const float DistanceToBall = 2.6f;

    /// <summary>Height of a hop of the dancing keeper, in metres.</summary>
    private const float HopHeight = 0.55f;

    /// <summary>Duration of a hop of the dancing keeper, in seconds.</summary>
    private const float HopTime = 0.42f;

    /// <summary>How far the dancing keeper leans to each side, in degrees.</summary>
    private const float LeanAngle = 14;

    private static readonly Vector3 CameraOffset = new(0.4f, 1, -3.7f);

    public ObstacleMove walk = null!;

    private float _danceTime;

    protected override void FrameStep()
    {
        if (
            GameManager.inGameplay
            || !GameManager.wasInGameplay
            || GameManager.win
            || CameraController.Instance is not { target: { } ball } view
            || ball.Object.Get<Body>() is not { Kinematic: false }
        )
            return;
        // Distant goals are enlarged, and so are their keepers. Let them dance farther away, so that they don't look larger than others.
        var distance = (DistanceToBall - CameraOffset.Z) * Transform.Scale.X + CameraOffset.Z;
        var place = ball.Position with { Y = 0, Z = ball.Position.Z + distance };
        if (_danceTime == 0)
        {
            if (place.Z > Transform.Position.Z)
                return;
            walk.Enabled = false;
            Get<Goalkeeper>()!.StandUp();
            view.ChangePositionTargetOffset(CameraOffset, false);
            Transform.Position = Maths.MoveTowards(Transform.Position, place, RunSpeed * Time.Delta);
            if (Vector3.Distance(Transform.Position, place) > 0.1f)
                return;
        }
        _danceTime += Time.Delta;
        var turn = _danceTime / HopTime * MathF.PI;
        Transform.Position = place with { Y = HopHeight * Math.Abs(MathF.Sin(turn)) };
        Transform.LocalEuler = new Vector3(0, 0, LeanAngle * MathF.Sign(MathF.Sin(turn)));
    }
}
