namespace Game;

/// <summary>How a run's reward is calculated from its coins.</summary>
public enum RewardRule
{
    Gathered,

    /// <summary>The coins are multiplied by a factor that grows with the level.</summary>
    ByLevel,

    /// <summary>The coins are ignored: the reward is about the price of the next upgrade.</summary>
    NextUpgrade,

    /// <summary>The first run pays a fixed, high reward, whatever coins were collected.</summary>
    FirstRun,
}
