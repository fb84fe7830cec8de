/*
 * Describes one game that can be promoted and tells which kinds of ad it can supply. The
 * availability properties combine the entry's own content with a remote switch, and they are
 * evaluated again on each read. The catalogue works on copies made by the copy constructor and
 * merges additional entries into them with UpdateInfos.
 */
namespace Game;

/// <summary>One game in the publisher's catalogue.</summary>
public sealed class DisplayAppCrossPromoInfo
{
    /// <summary>Short code of the game. Entries are identified by it.</summary>
    public string AdsetName = "";

    /// <summary>Name of the game's <see cref="DisplayAppEnumType"/>.</summary>
    public string AppTypeID = "";
    public string AppID_GP = "";
    public string AppID_iOS = "";
    public string AppName = "";
    public Sprite? AppIcon;

    /// <summary>Optional video that is shown after an ad.</summary>
    public VideoClip? endCard;
    public DisplayAppInterstitialInfo interstitialInfos = new();
    public DisplayAppRewardVideoInfo rewardVideoInfos = new();

    public DisplayAppCrossPromoInfo()
    {
    }

    /// <summary>
    /// The copy is shallow: both entries share the same interstitialInfos and rewardVideoInfos
    /// objects until UpdateInfos replaces them in one entry.
    /// </summary>
    public DisplayAppCrossPromoInfo(DisplayAppCrossPromoInfo source)
    {
        AdsetName = source.AdsetName;
        AppTypeID = source.AppTypeID;
        AppID_GP = source.AppID_GP;
        AppID_iOS = source.AppID_iOS;
        AppName = source.AppName;
        AppIcon = source.AppIcon;
        endCard = source.endCard;
        interstitialInfos = source.interstitialInfos;
        rewardVideoInfos = source.rewardVideoInfos;
    }

    public DisplayAppEnumType AppEnumType =>
        Enum.TryParse(AppTypeID, out DisplayAppEnumType type) ? type : DisplayAppEnumType.NONE;

    /// <summary>
    /// Defaults to true, so a game stays available until a remote value that parses as false
    /// arrives.
    /// </summary>
    public bool IsAvailableInRemoteConfig => DisplayAppController.GetParameter($"_GAME_CROSSPROMO_AVAILABLE_{AppTypeID}", true);

    public bool IsIconAvailable => AppTypeID.Length > 0 && AppIcon != null && IsAvailableInRemoteConfig;

    /// <summary>
    /// An end card alone is enough, because DisplayAppPanel plays it when there is no picture.
    /// </summary>
    public bool IsInterstitialAvailable =>
        AppTypeID.Length > 0 && (interstitialInfos.IsAvailable || endCard != null) && IsAvailableInRemoteConfig;

    public bool IsRewardVideoAvailable => AppTypeID.Length > 0 && rewardVideoInfos.IsAvailable && IsAvailableInRemoteConfig;

    public bool IsEqualsAppID(string? appID, bool preventAppWhenNONE) =>
        DisplayAppTypeIDs.EqualsAppID(appID, AppTypeID, preventAppWhenNONE);

    /// <summary>Copies all values from the other entry, except empty ones.</summary>
    public void UpdateInfos(DisplayAppCrossPromoInfo other)
    {
        // AdsetName and AppTypeID keep their values. The catalogue calls this only for an entry
        // with the same AdsetName.
        AppID_GP = other.AppID_GP.Length > 0 ? other.AppID_GP : AppID_GP;
        AppID_iOS = other.AppID_iOS.Length > 0 ? other.AppID_iOS : AppID_iOS;
        AppName = other.AppName.Length > 0 ? other.AppName : AppName;
        AppIcon = other.AppIcon.OrNone() ?? AppIcon;
        endCard = other.endCard.OrNone() ?? endCard;
        // Media are replaced as a set, not merged: two new pictures take the place of five old
        // ones.
        interstitialInfos = other.interstitialInfos.IsAvailable ? other.interstitialInfos : interstitialInfos;
        rewardVideoInfos = other.rewardVideoInfos.IsAvailable ? other.rewardVideoInfos : rewardVideoInfos;
    }
}
