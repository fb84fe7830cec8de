namespace Palvane.CrossPromo.WaterfallSource;

/// <summary>The page of all promoted games, and what a tap on each of them opens. The fields are the keys of the response.</summary>
public sealed class MoreGamesClickInfos
{
    public string? htmlUrl;
    public Dictionary<string, ClickTargets?>? clickTargets;
    public Dictionary<string, Analytics?>? analytics;
}
