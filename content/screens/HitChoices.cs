namespace GameContent;

/// <summary>Ways to start a run, from which the player chooses at the first try of a level.</summary>
internal sealed record HitChoices((string Name, Func<Sprite> Picture)[] All)
{
    /// <summary>The text keys of the names begin with this.</summary>
    public string KeyPrefix { get; init; } = "hit_";

    /// <summary>See <see cref="KeptChoice.isForOneTry"/>.</summary>
    public bool IsForOneTry { get; init; }

    /// <summary>Index of the choice that each level must unlock first, by a video or from a crate; null if all are free.</summary>
    public int? Locked { get; init; }

    /// <summary>Whether holding a button down runs a power bar. Letting go at its end gives full power.</summary>
    public bool HasPowerBar { get; init; }

    /// <summary>Sets what else the buttons do.</summary>
    public Action<PreGameplayBoard>? Equip { get; init; }
}
