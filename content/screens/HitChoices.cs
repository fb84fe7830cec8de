namespace GameContent;

/// <summary>Ways to start a run, of which the player chooses one at the first try of a level.</summary>
internal sealed record HitChoices((string Name, Func<Sprite> Picture)[] All)
{
    /// <summary>What the keys of their names begin with.</summary>
    public string Words { get; init; } = "hit_";

    /// <summary>See <see cref="KeptChoice.isForOneTry"/>.</summary>
    public bool IsForOneTry { get; init; }

    /// <summary>Each level has to give this one first: for a video, or from a crate.</summary>
    public int? Locked { get; init; }

    /// <summary>Holding a button down runs a bar: whoever lets go at its end strikes with full power.</summary>
    public bool HasPowerBar { get; init; }

    /// <summary>Sets what else the buttons do.</summary>
    public Action<PreGameplayBoard>? Equip { get; init; }
}
