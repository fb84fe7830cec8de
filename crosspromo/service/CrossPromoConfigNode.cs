/*
 * Holds the settings for cross-promotion under one configuration key. Each kind of promotion has
 * its own object, filled with defaults, and GetConfiguration maps an AdUnit to it.
 */
using Palvane.Config;

namespace Palvane.CrossPromo;

public class CrossPromoConfigNode : ConfigNode
{
    public const string NodeKey = "CrossPromo";

    /// <summary>JavaScript that pauses the page's video at the start.</summary>
    public const string VideoPauseJsCallString = "document.getElementById('main_video').pause();";

    /// <summary>Name of the class that provides the promotions.</summary>
    public string? waterfallsSource;
    /// <summary>
    /// These objects exist from the start, so a kind without settings of its own still has
    /// defaults, such as one promotion downloaded in advance.
    /// </summary>
    public EmbeddedSquareAdUnitConfiguration? embeddedSquareConfiguration = new();
    public BannerAdUnitConfiguration? bannerConfiguration = new();
    public InterstitialConfiguration? interstitialConfiguration = new();
    public RewardedConfiguration? rewardedConfiguration = new();
    public MoreGamesConfiguration? moreGamesConfiguration = new();
    public InteractiveIconsConfiguration? interactiveIconsConfiguration = new();
    public int maximumConcurrentDownloads = 3;

    public override string Key => NodeKey;

    /// <summary>
    /// Returns null if the matching field was set to null, and throws for a value outside the enum.
    /// A new AdUnit needs a field and a case here.
    /// </summary>
    public AdUnitConfiguration? GetConfiguration(AdUnit adUnit) => adUnit switch
    {
        AdUnit.EmbeddedSquare => embeddedSquareConfiguration,
        AdUnit.Banner => bannerConfiguration,
        AdUnit.Interstitial => interstitialConfiguration,
        AdUnit.Rewarded => rewardedConfiguration,
        AdUnit.MoreGames => moreGamesConfiguration,
        AdUnit.InteractiveIcon => interactiveIconsConfiguration,
        _ => throw new ArgumentOutOfRangeException(nameof(adUnit)),
    };
}
