namespace Game;

/// <summary>Links between the publisher's games.</summary>
public static class DisplayAppCrossPromo
{
    /// <summary>Every link names a campaign. This one is used where a link is only checked, not opened.</summary>
    public const string AvailabilityCampaign = "character_unlock";

    private const string ClickLinks = "https://app.appsflyer.com";

    // Games that count as available even before the catalogue contains them.
    private static readonly Dictionary<MultiProjectTypeEnum, DisplayAppEnumType[]> AlwaysAvailable = new()
    {
        [MultiProjectTypeEnum.Morvalt] = [DisplayAppEnumType.Sorvello],
        [MultiProjectTypeEnum.Sarvedel] = [DisplayAppEnumType.Gostrel, DisplayAppEnumType.Lussomar],
        [MultiProjectTypeEnum.Sorvello] = [DisplayAppEnumType.Morvalt],
        [MultiProjectTypeEnum.Ulvestra] = [DisplayAppEnumType.Gostrel, DisplayAppEnumType.Lussomar, DisplayAppEnumType.Sarvedel],
    };

    private static DisplayAppCrossPromoConfig Catalogue => DisplayAppCrossPromoConfig.Instance;

    /// <summary>Returns the link from one game to another, or an empty text if there is nothing to open.</summary>
    public static string GetGenericCrossPromoUrl(DisplayAppCrossPromoInfo? from, DisplayAppCrossPromoInfo? to, string campaign)
    {
        if (from is null || to is null || to.AppID_GP.Length == 0 || from.IsEqualsAppID(to.AppTypeID, preventAppWhenNONE: true))
            return "";
        var name = Uri.EscapeDataString(campaign.Length > 0 ? campaign : "empty_campaign");
        return $"{ClickLinks}/{to.AppID_GP}?pid=af_cross_promotion&c={name}&af_click_lookback=7d&af_adset={Uri.EscapeDataString(from.AdsetName)}&af_siteid={from.AppID_GP}";
    }

    /// <summary>Returns the link from this game to another one.</summary>
    public static string GetCrossPromoUrl(string appID, string campaign) =>
        GetGenericCrossPromoUrl(Catalogue.CurrentAppSettingsInfo, Catalogue.GetAppSettingsInfo(appID), campaign);

    /// <summary>Whether the game has both a link and an icon.</summary>
    public static bool IsUrlIconAvailable(DisplayAppEnumType app) =>
        app != DisplayAppEnumType.NONE
        && (
            AlwaysAvailable.GetValueOrDefault(MultiProjectTypeConfig.MultiProjectType)?.Contains(app) == true
            || IsUrlIconAvailable(app.ToString())
        );

    public static bool IsUrlIconAvailable(string appID) => GetCrossPromoUrl(appID, AvailabilityCampaign).Length > 0;

    public static bool IsUrlInterstitialAvailable(string appID) => Catalogue.IsInterstitialAvailable(appID) && IsUrlIconAvailable(appID);

    public static bool IsUrlRewardVideoAvailable(string appID) => Catalogue.IsRewardVideoAvailable(appID) && IsUrlIconAvailable(appID);
}
