using Palvane;
using Zentrik.HyperCasual;

namespace Game;

/// <summary>Where the player is, as far as the device tells.</summary>
public static class RegionUtils
{
    private static readonly string[] ChineseRegionSigns = ["CN"];
    private static readonly string[] ChineseLanguageNames = ["Chinese", "ChineseSimplified", "ChineseTraditional"];

    private static string usedRegion = "";

    /// <summary>The country in two letters; empty until the binding is ready.</summary>
    public static string UsedRegion
    {
        get
        {
            if (usedRegion.Length == 0 && QvPluginsBinding.IsReady)
                usedRegion = Quorvex.GetDeviceRegion().ToUpperInvariant();
            return usedRegion;
        }
    }

    /// <summary>By the device's language, its country or the language chosen in the game.</summary>
    public static bool IsChineseRegion =>
        ChineseLanguageNames.Contains(DeviceFacts.SystemLanguage) ||
        ChineseRegionSigns.Contains(UsedRegion) ||
        Core.Localization?.ActiveLanguage is { } language && ChineseLanguageNames.Contains(language.Name);
}
