namespace Palvane.CrossPromo;

/// <summary>The promoted games that came into view on the page of games.</summary>
public sealed class MoreGamesImpressionCallbackData
{
    public List<string>? platformIds;
}
