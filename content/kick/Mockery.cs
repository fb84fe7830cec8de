namespace GameContent;

/// <summary>Where a ball has stopped before the goal, the one who keeps that runs out and dances behind it.</summary>
internal sealed class Mockery : Component
{
    /// <summary>Metres a second.</summary>
    private const float Speed = 9;

    /// <summary>Metres behind the ball.</summary>
    private const float Behind = 2.6f;

    // Metres, seconds and degrees of a hop.
    private const float Hop = 0.55f;
    private const float Period = 0.42f;
    private const float Lean = 14;

    private static readonly Vector3 Seen = new(0.4f, 1, -3.7f);

    public ObstacleMove walk = null!;

    private float _danced;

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
        var place = ball.Position with { Y = 0, Z = ball.Position.Z + Behind };
        if (_danced == 0)
        {
            if (place.Z > Transform.Position.Z)
                return;
            walk.Enabled = false;
            Get<Goalkeeper>()!.StandUp();
            view.ChangePositionTargetOffset(Seen, false);
            Transform.Position = Maths.MoveTowards(Transform.Position, place, Speed * Time.Delta);
            if (Vector3.Distance(Transform.Position, place) > 0.1f)
                return;
        }
        _danced += Time.Delta;
        var turn = _danced / Period * MathF.PI;
        Transform.Position = place with { Y = Hop * Math.Abs(MathF.Sin(turn)) };
        Transform.LocalEuler = new Vector3(0, 0, Lean * MathF.Sign(MathF.Sin(turn)));
    }
}
