namespace Game;

/// <summary>The factors of a run's reward for this player and level.</summary>
internal readonly record struct RewardTerms()
{
    public RewardRule Rule { get; init; }

    /// <summary>Factor for all players, set by a remote value.</summary>
    public float Factor { get; init; } = 1;

    /// <summary>
    /// Factor of the bonus by level. Multiplied by <see cref="OfUpgrades"/>, it gives the bonus as a fraction of the reward.
    /// </summary>
    public float OfLevel { get; init; } = 1;

    public float OfUpgrades { get; init; } = 1;

    public int LevelNumber { get; init; } = 1;

    public int UpgradePrice { get; init; }

    /// <summary>2 or 3 while earnings are doubled or tripled.</summary>
    public int Times { get; init; } = 1;

    public bool VehicleEarnsMore { get; init; }
}
