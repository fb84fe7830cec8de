namespace GameContent;

/// <summary>
/// Who has scored cheers before the goal, and the one he has beaten is there. Who has missed has his hands on his head, beside
/// his ball or before the goal that it flew past.
/// </summary>
internal sealed class GoalCheer : Component
{
    public const string Clip = "Cheer";
    public const string Regret = "Regret";

    /// <summary>Seconds until then: first one sees the ball in the net.</summary>
    private const float Delay = 0.5f;
    private const float Regrets = 0.6f;

    /// <summary>What slows the ball down then: it stays in the picture.</summary>
    private const float Rest = 4;

    /// <summary>Metres before the line: the whole goal, its people and the sky are behind him.</summary>
    private const float BeforeGoal = 5.5f;

    /// <summary>The same of who has come with the ball: his goal is as wide as a castle.</summary>
    private const float BeforeCastle = 15;

    private const float BesideBall = 0.6f;

    /// <summary>From a ball that has missed.</summary>
    private static readonly Vector3 AtMissed = new(-0.75f, 0, 0.5f);

    // Degrees around him from which he is seen, and metres beside him that are in the middle of the picture.
    private const float From = 173;
    private const float Beside = 0.42f;

    /// <summary>Metres above the grass, of the eye: little of that is before him.</summary>
    private const float EyeHeight = 0.4f;

    /// <summary>The eye comes nearer at first, in metres and a second.</summary>
    private const float Nearing = 1.2f;
    private const float NearingRate = 2.5f;

    /// <summary>Metres that he is lower in the picture until the page comes.</summary>
    private const float Lower = 0.3f;

    /// <summary>From him: there one sees with what he has done it.</summary>
    private static readonly Vector3 AtFeet = new(0.24f, Balls.Radius, -0.35f);

    /// <summary>Metres over his hands, of the ball that he holds up.</summary>
    private const float OverHands = 0.3f;

    /// <summary>As long as he has the picture for himself the eye is nearer, by that share.</summary>
    private const float Close = 0.8f;

    public ClipPlayer figure = null!;

    /// <summary>Who has led the ball all the way holds it up.</summary>
    public bool holdsUp;

    private readonly PageFraming _page = new();
    private bool? _hasMissed;
    private float _over;
    private float _nearing = Nearing;

    protected override void LateStep()
    {
        if (CameraController.Instance is not { target: { } ball } view || !(GameManager.win || HasMissed(ball.Position)))
            return;
        var before = _over;
        _over += Time.Delta;
        // What the ball needed to be seen alone would cut a hole into the ground here.
        Camera.Main!.Near = 0.4f;
        var delay = GameManager.win ? Delay : Regrets;
        if (_over <= delay)
            return;
        if (before <= delay)
            Begin(view, ball);
        if (holdsUp && GameManager.win)
            HoldUp(ball);
        _page.Follow();
        _nearing = Maths.Lerp(_nearing, 0, Maths.Clamp01(NearingRate * Time.RealDelta));
        var shot = FullLength.From(From, _page, Beside);
        shot = shot with
        {
            Position = (shot.Position with { Y = EyeHeight }) * _page.Toward(Close, 1),
            Look = shot.Look + Vector3.UnitY * _page.Left(Lower),
        };
        var eye = view.Transform;
        var camera = Camera.Main!;
        eye.Position = figure.Transform.Position + shot.Position - new Vector3(0, 0, _nearing);
        eye.Rotation = shot.Rotation;
        (camera.Transform.Position, camera.Transform.Rotation, camera.FieldOfView) = (eye.Position, eye.Rotation, shot.View);
    }

    /// <summary>The ball is somewhere behind the goal.</summary>
    private static bool IsPast => SceneTarget.Ins!.MissedBy != default;

    /// <summary>What a keeper holds is looked at by others.</summary>
    private bool HasMissed(Vector3 ball) =>
        GameManager.wasInGameplay
        && !GameManager.inGameplay
        && (
            _hasMissed ??=
                (IsPast || ball.Y is > 0 and < 1 && ball.Z < SceneTarget.Ins!.EndPos.Z - 1)
                && !Search.All<Goalkeeper>().Exists(static one => one.HasBall)
        );

    public void Show(bool isShown) => figure.Below<SkinnedMeshRenderer>(inactive: true)!.Enabled = isShown;

    private void HoldUp(Transform ball)
    {
        var limbs = figure.Below<SkinnedMeshRenderer>(inactive: true)!.Joints;
        ball.Position = (limbs[DriverBody.Hands[0]]!.Position + limbs[DriverBody.Hands[1]]!.Position) / 2 + new Vector3(0, OverHands, 0);
    }

    private void Begin(CameraController view, Transform ball)
    {
        Show(true);
        view.usePos = false;
        view.useRot = false;
        Camera.Main!.Zoom = 1;
        var root = figure.Transform;
        root.Position =
            GameManager.win || IsPast
                ? new Vector3(ball.Position.X - BesideBall, 0, SceneTarget.Ins!.EndPos.Z - (holdsUp ? BeforeCastle : BeforeGoal))
                : (ball.Position + AtMissed) with
                {
                    Y = 0,
                };
        root.Rotation = Maths.FromEuler(0, 172, 0);
        figure.Play(GameManager.win ? Clip : Regret);
        if (ball.Object.Get<Body>() is { } body)
        {
            body.Drag = Rest;
            body.Kinematic = GameManager.win;
            if (GameManager.win)
                ball.Position = root.Position + AtFeet;
        }
        if (GameManager.win || IsPast)
            Search.First<Goalkeeper>()?.StandBehind(root.Position);
    }
}
