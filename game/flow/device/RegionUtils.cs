using Palvane;
using Zentrik.HyperCasual;

namespace Game;

/// <summary>The player's region, as reported by the device.</summary>
public static class RegionUtils
{
    private static readonly string[] ChineseRegionSigns = ["CN"];
    private static readonly string[] ChineseLanguageNames = ["Chinese", "ChineseSimplified", "ChineseTraditional"];

    private static string usedRegion = "";

    /// <summary>Country code with two letters, or empty until the services are ready.</summary>
    public static string UsedRegion
    {
        get
        {
            if (usedRegion.Length == 0 && QvPluginsBinding.IsReady)
                usedRegion = Quorvex.GetDeviceRegion().ToUpperInvariant();
            return usedRegion;
        }
    }

    /// <summary>
    /// Whether the player seems to be in China, judged by the device's language, its country or the language selected in the game.
    /// </summary>
    public static bool IsChineseRegion =>
        ChineseLanguageNames.Contains(DeviceFacts.SystemLanguage) ||
        ChineseRegionSigns.Contains(UsedRegion) ||
        Core.Localization?.ActiveLanguage is { } language && ChineseLanguageNames.Contains(language.Name);
}
