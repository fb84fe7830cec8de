namespace Palvane.CrossPromo;

/// <summary>The product that was tapped on the page.</summary>
public sealed class MoreGamesClickCallbackData
{
    public string? platformId;
}
