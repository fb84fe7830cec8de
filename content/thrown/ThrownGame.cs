namespace GameContent;

/// <summary>The settings of one edition in which a character is thrown.</summary>
internal sealed record ThrownGame(ThrowPlace Place, Suit[] Suits, (string Key, Func<Sprite> Picture)[] Skills)
{
    /// <summary>The characters' clothes. All characters get visible eyes, because they look around while they wait.</summary>
    public Suit[] Suits { get; } = Array.ConvertAll(Suits, static suit => suit with { HasEyes = true });

    /// <summary>The objects that the player can choose to hit the character with. Null if there is no choice.</summary>
    public HitChoices? Hits { get; init; }

    /// <summary>True if players can choose the villain as their character. The target is then the hero of the level.</summary>
    public bool HasVillain { get; init; }

    /// <summary>Builds the ball that flies in the character's place. Null if the character himself flies.</summary>
    public Func<Mesh>? Ball { get; init; }

    /// <summary>True if a swinging needle decides how hard the character is thrown.</summary>
    public bool HasNeedle { get; init; }

    /// <summary>Speed of a throw when the gauge's needle stops at its worst place, as a fraction of the full speed.</summary>
    public float MinPower { get; init; } = 0.8f;

    /// <summary>
    /// Velocity of a character from the moment he hits the target until he lands on his feet: to the right and forward, in metres per
    /// second. Null if he only falls, or if he jumps onto the head of a giant villain.
    /// </summary>
    public Vector2? Onward { get; init; }

    /// <summary>Coins for each metre. Short courses pay more for a metre, so that a lost run still buys an upgrade.</summary>
    public float MetreWorth { get; init; } = 1;

    /// <summary>The poses of the visible figure in flight. Null shows the ragdoll as it falls.</summary>
    public AirPoses? InAir { get; init; }

    /// <summary>The colour of the flames at the feet in flight. Null for no flames.</summary>
    public Color? Fires { get; init; }

    /// <summary>True if bones can break. An X-ray figure shows the broken bones.</summary>
    public bool BreaksBones { get; init; }

    /// <summary>Builds the elements that are only on the screen during a run.</summary>
    public Func<SceneObject>? Overlay { get; init; }

    /// <summary>Number of targets in each level, if there are several that the player hits one after another. Otherwise 0.</summary>
    public int Targets { get; init; }

    /// <summary>Key of the text that tells how to start a run.</summary>
    public string Start { get; init; } = "tap_to_fly";

    /// <summary>Key of the text that tells how to steer. Empty where there is nothing to steer.</summary>
    public string Aim { get; init; } = "";

    public required Func<SceneBuilder, Camera> BuildCamera { get; init; }

    /// <summary>
    /// Builds the character from his name and clothes. The game treats the object that carries him as the vehicle of the run.
    /// </summary>
    public Func<SceneBuilder, string, Suit, RearWheelDrive> Character { get; init; } = Stuntman.Build;

    /// <summary>Adds components to the character.</summary>
    public Action<SceneBuilder, RearWheelDrive>? Equip { get; init; }

    /// <summary>Adds objects to the main scene.</summary>
    public Action<SceneBuilder>? Add { get; init; }
}
