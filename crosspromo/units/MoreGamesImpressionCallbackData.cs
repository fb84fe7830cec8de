namespace Palvane.CrossPromo;

/// <summary>The products that came into view on the page.</summary>
public sealed class MoreGamesImpressionCallbackData
{
    public List<string>? platformIds;
}
