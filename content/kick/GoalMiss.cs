using System.Globalization;
using Utils.Localizations;

namespace GameContent;

/// <summary>
/// Keeps the camera on the goal when the ball flies past it, and shows on the result screen by how much the ball missed, or that the keeper
/// saved it.
/// </summary>
internal sealed class GoalMiss : Component
{
    /// <summary>The camera's place relative to the middle of the goal line, far enough away to show the whole goal.</summary>
    private static readonly Vector3 GoalView = new(0, 3.4f, -26);

    /// <summary>How fast the camera moves to <see cref="GoalView"/> at first, as a fraction of its usual speed.</summary>
    private const float PanSpeed = 0.1f;

    /// <summary>Drag of a ball that has missed the goal. It stops soon, because players don't see it any more.</summary>
    private const float MissedDrag = 1.2f;

    private SceneTarget _goal = null!;
    private bool _isShown;

    protected override void OnCreated() => _goal = Get<SceneTarget>()!;

    protected override void FrameStep()
    {
        if (GameManager.win || _isShown)
            return;
        if (BoardManager.Instance is { CurrentBoard: Board.resultPage })
            ShowMiss();
        else if (
            GameManager.inGameplay
            && _goal.MissedBy == default
            && CameraController.Instance is { target: { } ball } view
            && ball.Position.Z > _goal.EndPos.Z
        )
            Watch(view, ball.Position);
    }

    private void Watch(CameraController view, Vector3 ball)
    {
        var size = _goal.Transform.Scale.X;
        var offset = ball.X - _goal.EndPos.X;
        var sideMiss = Math.Abs(offset) - GoalNet.HalfWidth * size;
        var heightMiss = ball.Y - GoalNet.Height * size;
        if (sideMiss < 0 && heightMiss < 0)
            return;
        _goal.MissedBy = sideMiss > heightMiss ? new Vector2(MathF.CopySign(sideMiss, offset), 0) : new Vector2(0, heightMiss);
        view.target!.Object.Get<Body>()?.Drag = MissedDrag;
        // While the ball rolls, its controller moves the camera farther away. The goal would become tiny.
        view.target.Object.Get<BallController>()?.Enabled = false;
        CameraController.landingDistanceCameraFactor = 1;
        view.target = _goal.overrideEndPos;
        view.ChangePositionTargetOffset(GoalView, false);
        CameraController.cameraFollowSpeed = PanSpeed;
    }

    /// <summary>Replaces the title of the result screen as soon as it opens. The usual title shows the remaining distance.</summary>
    private void ShowMiss()
    {
        if (ResultScreenManager.Instance is not { titleTxt: { Text.Length: > 0 } title } page)
            return;
        _isShown = true;
        // Hide the reason for the miss, because the title already tells it.
        page.Get<MissReason>()?.reason.Object.SetActive(false);
        if (Search.All<Goalkeeper>().Exists(static one => one.HasBall))
            title.Text = LocalizeString.GetLocalizeOrReplaceKey("saved");
        else if (_goal.MissedBy is var miss && miss != default)
            title.Text = LocalizeString.GetStringFormat(
                MissReason.KeyOf(miss),
                "{0}",
                MissReason.MetresOf(miss).ToString(CultureInfo.InvariantCulture)
            );
    }
}
