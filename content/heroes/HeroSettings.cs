namespace GameContent;

/// <summary>The properties that differ between heroes.</summary>
internal sealed record HeroSettings(string Name, Suit Suit, Wings Wings)
{
    /// <summary>Flight speed, as a multiple of the first hero's speed.</summary>
    public float Speed { get; init; } = 1;

    /// <summary>Relative lift: the higher, the slower the hero sinks.</summary>
    public float Lift { get; init; } = 1;

    /// <summary>Whether the hero starts with a run-up.</summary>
    public bool Runs { get; init; }

    /// <summary>Whether the camera looks over the hero's shoulders in the air.</summary>
    public bool SeesItself { get; init; }
}
