namespace Palvane.CrossPromo;

/// <summary>The product that was tapped on the page of games.</summary>
public sealed class MoreGamesClickCallbackData
{
    public string? platformId;
}
