namespace GameContent;

/// <summary>
/// Whoever has lost a level is carried a little farther each time: no two tries end in the same place, and nobody stays before a
/// target for ever.
/// </summary>
internal sealed class TailWind : Component
{
    // Shares of the speed, by the tries that were lost. Where an edition has only a few levels, each try is to be another flight.
    public static readonly Curve OnShortRoad = Curve.Lines((0, 0), (1, 0.106f), (2, 0.224f), (4, 0.496f), (8, 1.18f), (9.4f, 1.4f));

    /// <summary>Where each upgrade is felt, it is up to the player for longer.</summary>
    public static readonly Curve OnLongRoad = Curve.Lines((0, 0), (1, 0.035f), (2, 0.07f), (3, 0.13f), (4, 0.25f), (10, 0.9f), (13, 1.4f));

    /// <summary>Where help is seen: the same way down the ramp leads off it as fast each time.</summary>
    public static readonly Curve Calm = Curve.Constant(0);

    /// <summary>What an engine adds where it is felt at the ramp's end, by its upgrades.</summary>
    private static readonly Curve OfEngine = Curve.Lines((0, 0), (10, 0.3f), (40, 0.7f));

    public Curve ofTries = OnShortRoad;

    public bool isOfEngine;

    /// <summary>Metres a second ahead.</summary>
    public float most = float.PositiveInfinity;

    public void Blow()
    {
        if (NewCarCounterManager.Instance?.CarScript is not { } vehicle)
            return;
        var wind = ofTries.At(Levels.LostTries);
        if (isOfEngine)
            wind += OfEngine.At(CarParameterManager.Instance?.engineUpgradeIndex ?? 0);
        var speed = vehicle.Rigid.Velocity;
        vehicle.Rigid.Velocity = speed with { Z = Math.Min(speed.Z * (1 + wind), most) };
    }
}
