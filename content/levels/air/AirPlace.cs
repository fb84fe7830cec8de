namespace GameContent;

/// <summary>Where a ring hangs.</summary>
/// <param name="Aside">Metres.</param>
/// <param name="After">Seconds of flight behind the first.</param>
/// <param name="Share">Of what a ring does and pays.</param>
internal readonly record struct AirPlace(float Aside, float After = 0, float Share = 1)
{
    /// <summary>Small, and throws much farther.</summary>
    public bool IsGold { get; init; }

    /// <summary>Metres to each side of its place that it goes, across the way.</summary>
    public float Swing { get; init; }

    /// <summary>It swings across the whole way, and hangs in its place just when somebody comes by.</summary>
    public bool ComesOver { get; init; }
}
