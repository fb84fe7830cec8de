namespace GameContent;

/// <summary>Ways to start a run, from which the player chooses at the first try of a level.</summary>
internal sealed record HitChoices((string Name, Func<Sprite> Picture)[] All)
{
    /// <summary>Prefix of the text keys of the names.</summary>
    public string KeyPrefix { get; init; } = "hit_";

    /// <summary>Whether the choice applies only to the first try of a level. Later tries then use the standard way to start.</summary>
    public bool IsForOneTry { get; init; }

    /// <summary>
    /// Index of the choice that players must unlock in each level, with a video or by hitting a crate. Null if all choices are available.
    /// </summary>
    public int? Locked { get; init; }

    /// <summary>
    /// Whether a power bar fills up while the player holds a button down. Releasing the button when the bar is full gives full power.
    /// </summary>
    public bool HasPowerBar { get; init; }

    /// <summary>Adds further functions to the buttons.</summary>
    public Action<PreGameplayBoard>? Equip { get; init; }
}
