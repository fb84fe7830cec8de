using System.Globalization;

namespace Game;

/// <summary>The publisher's other games whose first visit pays coins, in the order in which they are offered.</summary>
internal sealed class PaidVisits
{
    private const string CrossPromoDataFormat = "cscpunl_{0}";

    /// <summary>The publisher's order of the games. Read once per process.</summary>
    private static readonly List<DisplayAppEnumType> remoteOrder = [];

    private List<DisplayAppEnumType> apps = [];

    public IReadOnlyList<DisplayAppEnumType> Apps => apps;

    /// <summary>The first game in the list that the player has not visited yet, or NONE if he has visited all.</summary>
    public DisplayAppEnumType Next
    {
        get
        {
            foreach (var app in apps)
                if (!IsVisited(app))
                    return app;
            return DisplayAppEnumType.NONE;
        }
    }

    public DisplayAppCrossPromoInfo? NextInfo => DisplayAppCrossPromoConfig.Instance.GetAppSettingsInfo(Next);

    /// <summary>
    /// Sets the games that are offered: first those in the publisher's list (or in the given list if the publisher has none), then all
    /// others.
    /// </summary>
    /// <param name="owner">Name to log when the publisher's order can't be read.</param>
    public void Offer(string owner, IReadOnlyList<DisplayAppEnumType> usualOrder)
    {
        if (remoteOrder.Count == 0)
            RemoteAppOrder.Read("_GAME_CROSSPROMO_ORDER", $"[VENKO] [{owner}]", remoteOrder);
        var catalogue = DisplayAppCrossPromoConfig.Instance;
        apps =
        [
            .. (remoteOrder.Count > 0 ? remoteOrder : usualOrder)
                .Concat(catalogue.AllAvailableIconInfos.Select(static info => info.AppEnumType))
                .Distinct()
                .Where(app =>
                    app != catalogue.CurrentAppSettingsEnum
                    && DisplayAppCrossPromo.IsUrlIconAvailable(app)
                    && NewCarCounterManager.Instance?.IsCrossPromoOnList(app) != true),
        ];
    }

    public bool Contains(DisplayAppEnumType app) => apps.Contains(app);

    public bool IsVisited(DisplayAppEnumType app) =>
        app != DisplayAppEnumType.NONE && apps.Count > 0 && Preferences.Get(KeyOf(app), 0) == 1;

    public void MarkVisited(DisplayAppEnumType app) => Preferences.Set(KeyOf(app), 1);

    private static string KeyOf(DisplayAppEnumType app) => string.Format(CultureInfo.InvariantCulture, CrossPromoDataFormat, (int)app);
}
