namespace GameContent;

/// <summary>
/// Whoever drives on with the wrong wheels is overtaken: the opponent sees that, and makes no mistake himself until it is made up for.
/// Nobody is so quick in the first race.
/// </summary>
internal sealed class RivalsChance : Component
{
    /// <summary>Seconds until he sees it.</summary>
    private const float Notices = 1.2f;

    /// <summary>Seconds of that which each second on the right wheels makes up for: more than who is a little late needs.</summary>
    private const float Forgives = 0.5f;

    private float _wrong;

    protected override void FrameStep()
    {
        if (
            CarTypeController.Instance is not { IsGame: true, CurrentLevel: > 0 } race
            || ChunkTypeController.Instance is not { CurrentChunk: { } ground } track
        )
            return;
        _wrong = ground.BestCarTypes.Contains(race.CurrentCarType) ? Math.Max(0, _wrong - Forgives * Time.Delta) : _wrong + Time.Delta;
        race.OpponentIsSure = _wrong > Notices;
        if (race.OpponentIsSure)
            race.ChangeOpponentCar(track.GetCurrentBestCar(forOpponent: true), force: false);
    }
}
