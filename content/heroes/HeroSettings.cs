namespace GameContent;

/// <summary>One of those who fly without a vehicle.</summary>
internal sealed record HeroSettings(string Name, Suit Suit, Wings Wings)
{
    /// <summary>Speed of the flight; 1 is that of the first hero.</summary>
    public float Speed { get; init; } = 1;

    /// <summary>More of it lets him sink more slowly.</summary>
    public float Lift { get; init; } = 1;

    /// <summary>Begins on foot.</summary>
    public bool Runs { get; init; }

    /// <summary>The view goes over his shoulders in the air.</summary>
    public bool SeesItself { get; init; }
}
