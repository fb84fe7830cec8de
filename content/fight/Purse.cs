namespace GameContent;

/// <summary>Who knocks the opponent out gets it, on top of what the blows paid.</summary>
internal sealed class Purse : Component
{
    public int worth;

    private BoardManager? _boards;

    protected override void OnFirstFrame()
    {
        _boards = BoardManager.Instance;
        _boards.OrNone()?.OnBoardHide += Pay;
    }

    protected override void OnDestroyed() => _boards.OrNone()?.OnBoardHide -= Pay;

    /// <summary>The result page settles everything as soon as it is entered.</summary>
    private void Pay(Board left)
    {
        if (left == Board.gamePlay && GameManager.win)
            PointsManager.Instance?.ShowHitNotification(Transform.Position + Vector3.UnitY, worth, false);
    }
}
