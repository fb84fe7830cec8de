namespace GameContent;

/// <summary>Whoever has lost a level is carried a little farther each time: no two tries end in the same place, and nobody stays before a target for ever.</summary>
internal sealed class TailWind : Component
{
    // Shares of the speed, for each try after the first.
    private const float Growth = 0.09f;
    private const float Most = 0.8f;

    public void Blow()
    {
        if (NewCarCounterManager.Instance?.CarScript is not { } vehicle || GameManager.Instance is not { } game)
            return;
        var wind = Maths.Clamp((game.AttemptsPerLevel - 1) * Growth, 0, Most);
        vehicle.Rigid.Velocity *= new Vector3(1, 1, 1 + wind);
    }
}
