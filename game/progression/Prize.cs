namespace Game;

/// <summary>A prize and its amount.</summary>
internal readonly record struct Prize(PrizeKind Kind, int Amount)
{
    /// <param name="withAnim">Whether to animate the counter on the screen.</param>
    public void Give(bool withAnim)
    {
        switch (Kind)
        {
            case PrizeKind.EngineLevel:
                CarParameterManager.Instance?.ChangeEngineVal(Amount);
                break;
            case PrizeKind.TiresLevel:
                CarParameterManager.Instance?.ChangeTiresVal(Amount);
                break;
            case PrizeKind.OfflineEarningLevel:
                CarParameterManager.Instance?.ChangeOfflineEarningVal(Amount);
                break;
            case PrizeKind.Coins:
                CoinsManager.Instance?.AddCoins(Amount, true, withAnim);
                break;
            case PrizeKind.Gems:
                CoinsManager.Instance?.AddGems(Amount, true, withAnim);
                break;
            case PrizeKind.Tickets:
                CoinsManager.Instance?.AddTickets(Amount, true, withAnim);
                break;
        }
    }
}
