namespace Game;

/// <summary>The factors of a run's reward for this player and level.</summary>
internal readonly record struct RewardTerms()
{
    public RewardRule Rule { get; init; }

    /// <summary>Factor of the reward for all players, set remotely by the publisher.</summary>
    public float Factor { get; init; } = 1;

    /// <summary>
    /// Factor of the bonus, which depends on the level. The bonus is the reward times this value times <see cref="OfUpgrades"/>.
    /// </summary>
    public float OfLevel { get; init; } = 1;

    public float OfUpgrades { get; init; } = 1;

    public int LevelNumber { get; init; } = 1;

    public int UpgradePrice { get; init; }

    /// <summary>How many times the reward is paid: 2 or 3 while earnings are doubled or tripled, otherwise 1.</summary>
    public int Times { get; init; } = 1;

    public bool VehicleEarnsMore { get; init; }
}
