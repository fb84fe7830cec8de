namespace GameContent;

/// <summary>Position of a ring in the air between the ramp and the target.</summary>
/// <param name="Sideways">Sideways distance from the middle, in metres.</param>
/// <param name="After">Flight time after the first ring, in seconds.</param>
/// <param name="Share">Factor for the ring's push and its coins.</param>
internal readonly record struct AirPlace(float Sideways, float After = 0, float Share = 1)
{
    /// <summary>True for a golden ring, which is smaller and pushes the vehicle much farther.</summary>
    public bool IsGold { get; init; }

    /// <summary>Distance to each side that the ring swings, in metres.</summary>
    public float Swing { get; init; }

    /// <summary>True if the ring swings across the whole course. It reaches its place just when the vehicle arrives.</summary>
    public bool ComesOver { get; init; }
}
