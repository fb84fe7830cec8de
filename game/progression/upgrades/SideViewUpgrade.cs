using System.Globalization;

namespace Game;

/// <summary>One of the three upgrades of the side-view cars: its stored levels, and its names in statistics and video offers.</summary>
internal sealed record SideViewUpgrade(string Key, bool CountsEveryGameLevel, BonusType Video, EventType ForCoins, EventType ForVideo)
{
    public static readonly SideViewUpgrade Engine =
        new("engineUpgradeIndex", true, BonusType.upgrade_engine, EventType.UPGRADE_ENGINE_FOR_COINS, EventType.UPGRADE_ENGINE_FOR_VIDEO);

    public static readonly SideViewUpgrade Boost =
        new("boostUpgradeIndex", true, BonusType.upgrade_boost, EventType.UPGRADE_BOOST_FOR_COINS, EventType.UPGRADE_BOOST_FOR_VIDEO);

    public static readonly SideViewUpgrade Earnings = new(
        "offlineEarningUpgradeIndex",
        false,
        BonusType.upgrade_bonus,
        EventType.UPGRADE_BONUS_FOR_COINS,
        EventType.UPGRADE_BONUS_FOR_VIDEO
    );

    /// <summary>All upgrades, in the order of the buttons.</summary>
    public static readonly SideViewUpgrade[] All = [Engine, Boost, Earnings];

    /// <summary>The upgrade level on which the price depends. It never decreases.</summary>
    public int Level
    {
        get => Preferences.Get(Key, 0);
        set => Preferences.Set(Key, value);
    }

    /// <summary>The upgrade level that the car uses and the button shows. It is reset on every new game level.</summary>
    public int LevelHere
    {
        get => Preferences.Get(KeyHere, 0);
        set => Preferences.Set(KeyHere, value);
    }

    private string KeyHere =>
        CountsEveryGameLevel ? Key + LevelSelectController.CurrentPrefsID.ToString(CultureInfo.InvariantCulture) : Key;
}
