namespace GameContent;

/// <summary>Whoever has lost a level is carried a little farther each time: no two tries end in the same place, and nobody stays before a target for ever.</summary>
internal sealed class TailWind : Component
{
    // Shares of the speed, for each try after the first and for the square of their number: at first it is up to the player.
    private const float Growth = 0.058f;

    /// <summary>Where an edition has only a few levels, each try is to be another flight.</summary>
    private const float ShortRoadGrowth = 0.1f;
    private const float Rise = 0.006f;
    private const float Most = 1.4f;

    public void Blow()
    {
        if (NewCarCounterManager.Instance?.CarScript is not { } vehicle || GameManager.Instance is not { } game)
            return;
        var lost = Math.Max(game.AttemptsPerLevel - 1, 0);
        var wind = Math.Min(((Levels.IsHere ? Growth : ShortRoadGrowth) + Rise * lost) * lost, Most);
        vehicle.Rigid.Velocity *= new Vector3(1, 1, 1 + wind);
    }
}
