namespace GameContent;

/// <summary>Tells when the opponent draws back for a hit. At that moment, the player can still block the hit.</summary>
internal static class HitWindUp
{
    /// <summary>Time from the start of the wind-up until the hit lands, in seconds.</summary>
    public const float WarningTime = 0.85f;

    public static bool IsVisible(FighterController? opponent) =>
        opponent.OrNone() is { state: FighterController.State.attacking, lastHitAnimInfo: { animClip: { } clip } move } striker
        && striker.IsCurrentAnimationProgressReached((move.actionDelay - WarningTime) / clip.Length)
        && !striker.IsCurrentAnimationProgressReached(move.actionDelay / clip.Length);
}
