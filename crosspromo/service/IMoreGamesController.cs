namespace Palvane.CrossPromo;

public interface IMoreGamesController
{
    /// <param name="contentUrl">The page that lists the products.</param>
    /// <param name="adInfos">The data of each product, by the identifier that the page uses for the product.</param>
    void SetMoreGamesData(string contentUrl, Dictionary<string, DisplayedAdInfo> adInfos);
}
