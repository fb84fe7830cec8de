namespace GameContent;

/// <summary>The moment before a blow of the opponent, in which a block still comes in time.</summary>
internal static class DrawingBack
{
    /// <summary>Seconds from when it is seen to when the blow meets.</summary>
    public const float Lead = 0.85f;

    /// <param name="last">Only in the last so many seconds of it.</param>
    public static bool IsSeen(FighterController? opponent, float last = Lead) =>
        opponent.OrNone() is { state: FighterController.State.attacking, lastHitAnimInfo: { animClip: { } clip } blow } striker
        && striker.IsCurrentAnimationProgressReached((blow.actionDelay - last) / clip.Length)
        && !striker.IsCurrentAnimationProgressReached(blow.actionDelay / clip.Length);
}
