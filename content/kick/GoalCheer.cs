namespace GameContent;

/// <summary>
/// Shows the kicker after the shot. If he has scored, he cheers in front of the goal, with the beaten keeper behind him. If he has missed,
/// he holds his hands on his head. He stands by his ball, or in front of the goal if the ball flew past it.
/// </summary>
internal sealed class GoalCheer : Component
{
    public const string Clip = "Cheer";
    public const string Regret = "Regret";

    /// <summary>Time after a goal until the cheering kicker is shown, in seconds. Until then, players see where the ball went.</summary>
    private const float CheerDelay = 0.5f;

    /// <summary>Time after a missed goal until the disappointed kicker is shown, in seconds.</summary>
    private const float RegretDelay = 0.6f;

    /// <summary>
    /// Distance of the kicker from the goal line, in metres. The whole goal, the spectators and the sky are behind him.
    /// </summary>
    private const float DistanceToGoal = 5.5f;

    /// <summary>The value of <see cref="DistanceToGoal"/> on the beach, where the goal is as wide as a castle.</summary>
    private const float DistanceToCastle = 15;

    private const float BesideBall = 0.6f;

    /// <summary>The kicker's place relative to a ball that has missed.</summary>
    private static readonly Vector3 FromMissedBall = new(-0.75f, 0, 0.5f);

    /// <summary>Direction from which the camera sees the kicker, in degrees.</summary>
    private const float ViewAngle = 173;

    /// <summary>Distance of the kicker from the middle of the frame, to the side, in metres.</summary>
    private const float ViewOffset = 0.42f;

    /// <summary>
    /// Height of the camera above the grass, in metres. It is low, so that little grass is visible in front of the kicker.
    /// </summary>
    private const float CameraHeight = 0.4f;

    /// <summary>Additional distance of the camera at the start of this view, in metres.</summary>
    private const float StartDistance = 1.2f;

    /// <summary>How fast the camera comes closer to the kicker, in metres per second for each metre that is left.</summary>
    private const float ApproachRate = 2.5f;

    /// <summary>The camera looks this much higher until the result screen appears, in metres.</summary>
    private const float LookUp = 0.3f;

    /// <summary>The ball's place at the feet of a kicker who has scored.</summary>
    private static readonly Vector3 BallAtFeet = new(0.24f, Balls.Radius, -0.35f);

    /// <summary>Height of the ball over the kicker's hands when he holds it up, in metres.</summary>
    private const float HeightOverHands = 0.3f;

    /// <summary>Distance of the camera until the result screen appears, as a fraction of the usual distance.</summary>
    private const float DistanceShare = 0.8f;

    public ClipPlayer figure = null!;

    /// <summary>True if a kicker who has scored holds up the ball, as he does on the beach.</summary>
    public bool holdsUp;

    private readonly PageFraming _page = new();
    private float _time;
    private float _extraDistance = StartDistance;

    protected override void LateStep()
    {
        if (CameraController.Instance is not { target: { } ball } view || !(GameManager.win || HasMissed))
            return;
        var before = _time;
        _time += Time.Delta;
        // Resets the near plane, which was changed for a ball close to the camera. Otherwise there would be a hole in the ground.
        Camera.Main!.Near = 0.4f;
        var delay = GameManager.win ? CheerDelay : RegretDelay;
        if (_time <= delay)
            return;
        if (before <= delay)
            Begin(view, ball);
        if (holdsUp && GameManager.win)
            HoldUp(ball);
        _page.Follow();
        _extraDistance = Maths.Lerp(_extraDistance, 0, Maths.Clamp01(ApproachRate * Time.RealDelta));
        var shot = FullLength.From(ViewAngle, _page, ViewOffset);
        shot = shot with
        {
            Position = (shot.Position with { Y = CameraHeight }) * _page.Toward(DistanceShare, 1),
            Look = shot.Look + Vector3.UnitY * _page.Left(LookUp),
        };
        var place = view.Transform;
        var camera = Camera.Main!;
        place.Position = figure.Transform.Position + shot.Position - new Vector3(0, 0, _extraDistance);
        place.Rotation = shot.Rotation;
        (camera.Transform.Position, camera.Transform.Rotation, camera.FieldOfView) = (place.Position, place.Rotation, shot.View);
    }

    /// <summary>True if the ball went past the goal.</summary>
    private static bool IsPast => SceneTarget.Ins!.MissedBy != default;

    /// <summary>True if the shot has missed. False if the keeper holds the ball, because the camera then shows the keeper.</summary>
    private bool HasMissed =>
        GameManager.wasInGameplay
        && !GameManager.inGameplay
        && (_time > RegretDelay || !Search.All<Goalkeeper>().Exists(static one => one.HasBall));

    public void Show(bool isShown) => figure.Below<SkinnedMeshRenderer>(inactive: true)!.Enabled = isShown;

    private void HoldUp(Transform ball)
    {
        var limbs = figure.Below<SkinnedMeshRenderer>(inactive: true)!.Joints;
        ball.Position =
            (limbs[DriverBody.Hands[0]]!.Position + limbs[DriverBody.Hands[1]]!.Position) / 2 + new Vector3(0, HeightOverHands, 0);
    }

    /// <summary>Puts the ball on the ground in front of the goal. After a skip, it may still be in the air or behind the line.</summary>
    private static void Land(Transform ball)
    {
        ball.Position = ball.Position with { Y = Balls.Radius, Z = Math.Min(ball.Position.Z, SceneTarget.Ins!.EndPos.Z - 1) };
        if (ball.Object.Get<Body>() is not { } body)
            return;
        body.Velocity = default;
        body.Spin = default;
    }

    private void Begin(CameraController view, Transform ball)
    {
        Show(true);
        view.usePos = false;
        view.useRot = false;
        Camera.Main!.Zoom = 1;
        if (!GameManager.win && !IsPast)
            Land(ball);
        var root = figure.Transform;
        root.Position =
            GameManager.win || IsPast
                ? new Vector3(ball.Position.X - BesideBall, 0, SceneTarget.Ins!.EndPos.Z - (holdsUp ? DistanceToCastle : DistanceToGoal))
                : (ball.Position + FromMissedBall) with
                {
                    Y = 0,
                };
        root.Rotation = Maths.FromEuler(0, 172, 0);
        figure.Play(GameManager.win ? Clip : Regret);
        if (GameManager.win)
        {
            ball.Object.Get<Body>()?.Kinematic = true;
            ball.Position = root.Position + BallAtFeet;
        }
        if (GameManager.win || IsPast)
            Search.First<Goalkeeper>()?.StandBehind(root.Position);
    }
}
