namespace Palvane.CrossPromo;

public interface IMoreGamesController
{
    /// <param name="contentUrl">The page that lists the products.</param>
    /// <param name="adInfos">The records of the products by their identifiers in the page.</param>
    void SetMoreGamesData(string contentUrl, Dictionary<string, DisplayedAdInfo> adInfos);
}
