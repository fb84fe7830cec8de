namespace GameContent;

/// <summary>Shows its object on the result page of a run or mission that was won, or of one that was not.</summary>
internal sealed class OnlyWhenWon : WithBoard
{
    public bool won = true;

    /// <summary>Of several targets in a row only with the last one.</summary>
    public bool atLast;

    /// <summary>Of those who missed only who was too low.</summary>
    public bool ifTooLow;

    protected override void Tell(Board board)
    {
        if (board == Board.liveOps_resultPage)
            Object.SetActive(LiveOpsManager.Instance is { win: true } == won);
        else if (board == Board.resultPage)
            Object.SetActive(
                GameManager.win == won
                    && (!ifTooLow || SceneTarget.Ins.OrNone() is { MissedBy.Y: < 0 })
                    && (!atLast || LevelVariants.Instance is { } targets && targets.CurrentVariant == targets.VariantCount - 1)
            );
    }
}
