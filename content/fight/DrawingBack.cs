namespace GameContent;

/// <summary>The moment before a blow of the opponent, in which a block still comes in time.</summary>
internal static class DrawingBack
{
    /// <summary>Seconds from when it is seen to when the blow meets.</summary>
    public const float Lead = 0.85f;

    public static bool IsSeen(FighterController? opponent) =>
        opponent.OrNone() is { state: FighterController.State.attacking, lastHitAnimInfo: { animClip: { } clip } blow } striker
        && striker.IsCurrentAnimationProgressReached((blow.actionDelay - Lead) / clip.Length)
        && !striker.IsCurrentAnimationProgressReached(blow.actionDelay / clip.Length);
}
