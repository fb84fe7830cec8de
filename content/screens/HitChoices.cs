namespace GameContent;

/// <summary>Ways to start a run, from which the player chooses at the first try of a level.</summary>
internal sealed record HitChoices((string Name, Func<Sprite> Picture)[] All)
{
    /// <summary>Prefix of the text keys of the names.</summary>
    public string KeyPrefix { get; init; } = "hit_";

    /// <summary>Whether the choice applies only to the first try of a level. Later tries then use the standard way to start.</summary>
    public bool IsForOneTry { get; init; }

    /// <summary>
    /// Index of the choice that must first be unlocked in each level, by a video or from a crate. Null if all are
    /// free.
    /// </summary>
    public int? Locked { get; init; }

    /// <summary>
    /// Whether holding a button down runs a power bar. Letting go at the end of the bar gives full power.
    /// </summary>
    public bool HasPowerBar { get; init; }

    /// <summary>Adds further functions to the buttons.</summary>
    public Action<PreGameplayBoard>? Equip { get; init; }
}
