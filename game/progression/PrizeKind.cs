namespace Game;

/// <summary>The kinds of prizes that a player can win apart from a run's reward.</summary>
public enum PrizeKind
{
    Nothing,
    Coins,
    Gems,
    Tickets,
    EngineLevel,
    TiresLevel,
    OfflineEarningLevel,
}
