namespace Game;

/// <summary>What a slot of the wheel of fortune pays.</summary>
internal enum WheelPrize
{
    Nothing,
    Coins,
    Gems,
    Tickets,
    EngineLevel,
    TiresLevel,
    OfflineEarningLevel,
}
