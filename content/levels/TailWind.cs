namespace GameContent;

/// <summary>Whoever has lost a level again and again is carried a little farther each time: nobody stays before a target for ever.</summary>
internal sealed class TailWind : Component
{
    /// <summary>Runs that everybody has to master by himself.</summary>
    private const int Calm = 2;

    // Shares of the speed.
    private const float Growth = 0.06f;
    private const float Most = 0.8f;

    public void Blow()
    {
        if (NewCarCounterManager.Instance?.CarScript is not { } vehicle || GameManager.Instance is not { } game)
            return;
        var wind = Maths.Clamp((game.AttemptsPerLevel - Calm) * Growth, 0, Most);
        vehicle.Rigid.Velocity *= new Vector3(1, 1, 1 + wind);
    }
}
