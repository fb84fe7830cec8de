namespace Palvane.CrossPromo;

public interface IMoreGamesController
{
    /// <param name="contentUrl">The page that lists the promoted games.</param>
    /// <param name="adInfos">The data of each promoted game, by the identifier that the page uses for it.</param>
    void SetMoreGamesData(string contentUrl, Dictionary<string, DisplayedAdInfo> adInfos);
}
