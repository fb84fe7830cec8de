namespace GameContent;

/// <summary>Coins for knocking out the opponent, in addition to those for each hit.</summary>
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

    /// <summary>Pays the coins when the fight's screen closes, because the result screen counts them as soon as it opens.</summary>
    private void Pay(Board left)
    {
        if (left == Board.gamePlay && GameManager.win)
            PointsManager.Instance?.ShowHitNotification(Transform.Position + Vector3.UnitY, worth, false);
    }
}
