using Zentrik.HyperCasual;

namespace Game;

/// <summary>The catalogue of the publisher's games. Built once per process.</summary>
public sealed class DisplayAppCrossPromoConfig : DataAsset
{
    public const string configName = "DisplayAppCrossPromoConfig";

    private static DisplayAppCrossPromoConfig? _instance;

    public DisplayAppCrossPromoInfo[] crossPromoSettings = [];

    private List<DisplayAppCrossPromoInfo>? usedCrossPromoSettings;
    private DisplayAppCrossPromoInfo? currentAppSettings;
    private bool isCurrentAppKnown;
    private DisplayAppCrossPromoInfo[] availableIcons = [];
    private DisplayAppCrossPromoInfo[] availableInterstitials = [];
    private DisplayAppCrossPromoInfo[] availableRewardVideos = [];

    /// <summary>The catalogue of the publisher's games. It is empty if the game's content includes no catalogue.</summary>
    public static DisplayAppCrossPromoConfig Instance
    {
        get
        {
            if (_instance == null)
                _instance =
                    ContentStore.Load<DisplayAppCrossPromoConfig>(configName) ?? Create<DisplayAppCrossPromoConfig>(static _ => { });
            return _instance;
        }
    }

    /// <summary>The entry of this game itself.</summary>
    public DisplayAppCrossPromoInfo? CurrentAppSettingsInfo
    {
        get
        {
            // The publisher's services know the current game only after they have started.
            if (!isCurrentAppKnown && QvPluginsBinding.IsInitialized)
            {
                isCurrentAppKnown = true;
                // A game without a store page is identified by its package name.
                var id = Quorvex.GetAppId() is { Length: > 0 } published ? published : DeviceFacts.PackageId;
                currentAppSettings = id.Length > 0 ? Used.Find(info => info.AppID_GP == id) : null;
            }
            return currentAppSettings;
        }
    }

    public DisplayAppEnumType CurrentAppSettingsEnum => CurrentAppSettingsInfo?.AppEnumType ?? DisplayAppEnumType.NONE;

    // The list is cached as soon as it contains a game. Remote values that arrive later have no effect.
    public DisplayAppCrossPromoInfo[] AllAvailableIconInfos =>
        availableIcons = Collect(availableIcons, static _ => true);

    public DisplayAppCrossPromoInfo[] AllAvailableInterstitialInfos =>
        availableInterstitials = Collect(availableInterstitials, static info => info.IsInterstitialAvailable);

    public DisplayAppCrossPromoInfo[] AllAvailableRewardVideoInfos =>
        availableRewardVideos = Collect(availableRewardVideos, static info => info.IsRewardVideoAvailable);

    private List<DisplayAppCrossPromoInfo> Used =>
        usedCrossPromoSettings ??= [.. crossPromoSettings.Select(static info => new DisplayAppCrossPromoInfo(info))];

    public void AddAdditionalCrossPromoInfos(IEnumerable<DisplayAppCrossPromoInfo> infos)
    {
        foreach (var info in infos)
        {
            if (Used.Find(known => known.AdsetName == info.AdsetName) is { } known)
                known.UpdateInfos(info);
            else
                Used.Add(info);
        }
    }

    /// <summary>Finds a game in the catalogue. Returns null if it is missing or has no icon.</summary>
    public DisplayAppCrossPromoInfo? GetAppSettingsInfo(string appID) =>
        Used.Find(info => info.IsEqualsAppID(appID, preventAppWhenNONE: true) && info.IsIconAvailable);

    public DisplayAppCrossPromoInfo? GetAppSettingsInfo(DisplayAppEnumType app) => GetAppSettingsInfo(app.ToString());

    public bool IsInterstitialAvailable(string appID) =>
        Used.Exists(info => info.IsEqualsAppID(appID, preventAppWhenNONE: true) && info.IsInterstitialAvailable);

    public bool IsRewardVideoAvailable(string appID) =>
        Used.Exists(info => info.IsEqualsAppID(appID, preventAppWhenNONE: true) && info.IsRewardVideoAvailable);

    private DisplayAppCrossPromoInfo[] Collect(DisplayAppCrossPromoInfo[] known, Func<DisplayAppCrossPromoInfo, bool> isAvailable) =>
        known.Length > 0 || CurrentAppSettingsInfo is null
            ? known
            : [.. Used.Where(info =>
                info.AppEnumType != CurrentAppSettingsEnum
                && isAvailable(info)
                && DisplayAppCrossPromo.GetCrossPromoUrl(info.AppTypeID, DisplayAppCrossPromo.AvailabilityCampaign).Length > 0)];
}
