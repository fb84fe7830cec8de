namespace Game;

/// <summary>What a player can win beside a run.</summary>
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
