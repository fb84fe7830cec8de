namespace GameContent;

/// <summary>Shows the object with this component on the result screen only after a win, or only after a loss.</summary>
internal sealed class OnlyWhenWon : BoardListener
{
    /// <summary>Whether the object is shown after a win. False shows it after a loss.</summary>
    public bool won = true;

    /// <summary>Whether the object is shown only after the last target, in levels with several targets.</summary>
    public bool atLast;

    /// <summary>
    /// After a loss: whether the object is shown only if the vehicle missed the target because it was too low.
    /// </summary>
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
