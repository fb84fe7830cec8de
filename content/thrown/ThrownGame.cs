namespace GameContent;

/// <summary>What a game in which a character is thrown has of its own.</summary>
internal sealed record ThrownGame(ThrowPlace Place, Suit[] Suits, (string Key, Func<Sprite> Picture)[] Skills)
{
    /// <summary>Who waits to be thrown looks about himself: his eyes are seen.</summary>
    public Suit[] Suits { get; } = Array.ConvertAll(Suits, static suit => suit with { HasEyes = true });

    /// <summary>What strikes the character; none: always the same.</summary>
    public HitChoices? Hits { get; init; }

    /// <summary>Each level has a hero of its own. Whoever is the villain instead finds that hero at the target.</summary>
    public bool HasVillain { get; init; }

    /// <summary>What flies in his place.</summary>
    public Func<Mesh>? Ball { get; init; }

    /// <summary>A swinging needle decides how hard he is thrown.</summary>
    public bool HasNeedle { get; init; }

    /// <summary>What its worst place leaves of the speed.</summary>
    public float LeastPower { get; init; } = 0.8f;

    /// <summary>
    /// What who has hit the target goes on with until he lands on his feet, in metres a second to the right and ahead; none: he
    /// falls, or leaps onto the giant that he has hit.
    /// </summary>
    public Vector2? Onward { get; init; }

    /// <summary>Coins. Where a metre is far it pays more: a lost run, too, is to pay for an upgrade.</summary>
    public float MetreWorth { get; init; } = 1;

    /// <summary>How he is seen to fly; none: as he falls.</summary>
    public AirPoses? InAir { get; init; }

    /// <summary>The light of what burns behind him; none: nothing does.</summary>
    public Color? Fires { get; init; }

    /// <summary>His bones break, and are seen then.</summary>
    public bool BreaksBones { get; init; }

    /// <summary>Builds what is on the screen during a run only.</summary>
    public Func<SceneObject>? Overlay { get; init; }

    /// <summary>Targets in each level, hit one after the other; 0: only one.</summary>
    public int Targets { get; init; }

    /// <summary>The text that tells how a run is started.</summary>
    public string Start { get; init; } = "tap_to_fly";

    /// <summary>The text that tells what the finger does then; empty where nothing is left to do.</summary>
    public string Aim { get; init; } = "";

    public required Func<SceneBuilder, Camera> Eye { get; init; }

    /// <summary>Builds who starts the run, by his name and suit.</summary>
    public Func<SceneBuilder, string, Suit, RearWheelDrive> Character { get; init; } = Stuntman.Build;

    /// <summary>Adds to him.</summary>
    public Action<SceneBuilder, RearWheelDrive>? Equip { get; init; }

    /// <summary>Adds to the main scene.</summary>
    public Action<SceneBuilder>? Add { get; init; }
}
