using System.Globalization;

namespace Game;

/// <summary>
/// One kind of upgrade: its stored levels and its names in statistics and video offers. The extreme mode has its own levels, so every
/// access checks the mode.
/// </summary>
internal sealed class UpgradeKind
{
    private const int Never = -1;

    public static readonly UpgradeKind Engine = new()
    {
        Name = "engine",
        Key = "engineUpgradeIndex",
        HighestKey = "maxUnlockedEngineUpgradeIndex",
        Video = BonusType.upgrade_engine,
        ForCoins = EventType.UPGRADE_ENGINE_FOR_COINS,
        ForVideo = EventType.UPGRADE_ENGINE_FOR_VIDEO,
    };

    public static readonly UpgradeKind Tires = new()
    {
        Name = "boost",
        Key = "tiresUpgradeIndex",
        HighestKey = "maxUnlockedBoostUpgradeIndex",
        Video = BonusType.upgrade_boost,
        ForCoins = EventType.UPGRADE_BOOST_FOR_COINS,
        ForVideo = EventType.UPGRADE_BOOST_FOR_VIDEO,
    };

    /// <summary>
    /// The upgrade of the income. Unlike the others, it can't be lowered, and it has the same level everywhere in the game.
    /// </summary>
    public static readonly UpgradeKind OfflineEarning = new()
    {
        Name = "income",
        Key = "offlineEarningUpgradeIndex",
        Video = BonusType.upgrade_bonus,
        ForCoins = EventType.UPGRADE_BONUS_FOR_COINS,
        ForVideo = EventType.UPGRADE_BONUS_FOR_VIDEO,
    };

    /// <summary>All kinds of upgrades, in the order of their buttons.</summary>
    public static readonly UpgradeKind[] All = [Engine, Tires, OfflineEarning];

    private UpgradeKind()
    {
    }

    public required string Name { get; init; }

    public required string Key { private get; init; }

    public string? HighestKey { private get; init; }

    public required BonusType Video { get; init; }

    public required EventType ForCoins { get; init; }

    public required EventType ForVideo { get; init; }

    public bool CanGoDown => HighestKey is not null;

    public int Level
    {
        get => Preferences.Get(OfMode(Key), 0);
        set => Preferences.Set(OfMode(Key), value);
    }

    /// <summary>Number of upgrades that were bought on the current game level.</summary>
    public int LevelHere
    {
        get => Preferences.Get(OfGameLevel(LevelSelectController.CurrentPrefsID), 0);
        set => SetLevelOf(LevelSelectController.CurrentPrefsID, value);
    }

    /// <summary>The highest upgrade level ever reached. For upgrades that can't be lowered, the current level.</summary>
    public int Highest
    {
        get => HighestKey is null ? Level : Preferences.Get(OfMode(HighestKey), Never);
        set
        {
            if (HighestKey is not null)
                Preferences.Set(OfMode(HighestKey), value);
        }
    }

    public void SetLevelOf(int prefsID, int value) => Preferences.Set(OfGameLevel(prefsID), value);

    /// <summary>Stores the current upgrade level as the highest one if none is stored yet, as in older saves.</summary>
    public void BeginHighest()
    {
        if (Highest == Never)
            Highest = Level;
    }

    private string OfGameLevel(int prefsID) => OfMode(Key) + prefsID.ToString(CultureInfo.InvariantCulture);

    private static string OfMode(string key) => ExtremeModeController.IsExtreme ? key + "E" : key;
}
