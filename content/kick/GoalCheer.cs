namespace GameContent;

/// <summary>Who has scored is there at once and cheers beside his ball.</summary>
internal sealed class GoalCheer : Component
{
    public const string Clip = "Cheer";

    /// <summary>Seconds until the ball lies.</summary>
    private const float Delay = 0.9f;

    /// <summary>What slows the ball down then.</summary>
    private const float Rest = 4;

    /// <summary>From the ball.</summary>
    private static readonly Vector3 Place = new(-0.95f, 0, -0.4f);

    /// <summary>Goal, ball and the one who cheers.</summary>
    private static readonly Vector3 Seen = new(0.2f, 1.3f, -5);

    public ClipPlayer figure = null!;

    private float _won;

    protected override void FrameStep()
    {
        if (!GameManager.win || CameraController.Instance is not { target: { } ball } view)
            return;
        var before = _won;
        _won += Time.Delta;
        if (_won <= Delay)
            return;
        // Whatever part of its distance the view keeps now.
        view.ChangePositionTargetOffset(Seen / Math.Max(view.distanceFactor, 0.3f), false);
        if (before > Delay)
            return;
        // Out of the net it would roll away from him.
        ball.Object.Get<Body>()?.Drag = Rest;
        var root = figure.Transform;
        root.Position = (ball.Position + Place) with { Y = 0 };
        root.Rotation = Maths.FromEuler(0, 165, 0);
        figure.Play(Clip);
    }
}
