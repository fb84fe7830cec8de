namespace GameContent;

/// <summary>Shows its object on the result screen only after a win, or only after a loss.</summary>
internal sealed class OnlyWhenWon : BoardListener
{
    /// <summary>False to show the object after a loss.</summary>
    public bool won = true;

    /// <summary>Where a level has several targets: only after the last one.</summary>
    public bool atLast;

    /// <summary>After a loss: only if the target was missed because the vehicle was too low.</summary>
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
