using System.Globalization;
using Utils.Localizations;

namespace GameContent;

/// <summary>
/// Where a ball has flown past the goal the eye stays with that, and the result tells by how much it has missed. One that was
/// held is told as such.
/// </summary>
internal sealed class GoalMiss : Component
{
    /// <summary>From the middle of the goal line: all of it is in the picture.</summary>
    private static readonly Vector3 Seen = new(0, 3.4f, -26);

    /// <summary>How soon the eye turns there.</summary>
    private const float Pan = 0.1f;

    private SceneTarget _goal = null!;
    private bool _isTold;

    protected override void OnCreated() => _goal = Get<SceneTarget>()!;

    protected override void FrameStep()
    {
        if (GameManager.win || _isTold)
            return;
        if (BoardManager.Instance is { CurrentBoard: Board.resultPage })
            Tell();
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
        var aside = ball.X - _goal.EndPos.X;
        var wide = Math.Abs(aside) - GoalNet.Half * size;
        var high = ball.Y - GoalNet.Height * size;
        if (wide < 0 && high < 0)
            return;
        _goal.MissedBy = wide > high ? new Vector2(MathF.CopySign(wide, aside), 0) : new Vector2(0, high);
        view.target = _goal.overrideEndPos;
        view.ChangePositionTargetOffset(Seen, false);
        CameraController.cameraFollowSpeed = Pan;
    }

    /// <summary>As soon as the page has its title, which counts the way that was left.</summary>
    private void Tell()
    {
        if (ResultScreenManager.Instance is not { titleTxt: { Text.Length: > 0 } title } page)
            return;
        _isTold = true;
        // Once is enough.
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
