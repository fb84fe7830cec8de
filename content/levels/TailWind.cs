namespace GameContent;

/// <summary>Whoever has lost a level is carried a little farther each time: no two tries end in the same place, and nobody stays before a target for ever.</summary>
internal sealed class TailWind : Component
{
    // Shares of the speed, for each try after the first and for the square of their number: at first it is up to the player.
    private const float Growth = 0.058f;
    private const float Rise = 0.006f;
    private const float Most = 1.4f;

    /// <summary>The share of that where each upgrade is felt.</summary>
    private const float OnLongRoad = 0.25f;

    public void Blow()
    {
        if (NewCarCounterManager.Instance?.CarScript is not { } vehicle || GameManager.Instance is not { } game)
            return;
        var lost = Math.Max(game.AttemptsPerLevel - 1, 0);
        var wind = Math.Min((Growth + Rise * lost) * lost, Most) * (Levels.IsHere ? OnLongRoad : 1);
        vehicle.Rigid.Velocity *= new Vector3(1, 1, 1 + wind);
    }
}
