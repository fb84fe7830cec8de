namespace Game;

/// <summary>How the coins that a run has gathered become its reward.</summary>
public enum RewardRule
{
    Gathered,

    /// <summary>They grow with the level.</summary>
    ByLevel,

    /// <summary>They don't count: it is about what the next upgrade costs.</summary>
    NextUpgrade,

    /// <summary>They don't count: the first run is a good one.</summary>
    FirstRun,
}
