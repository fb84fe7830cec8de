namespace Game;

/// <summary>The purpose of a rewarded video. The name of each value is also the name of its ad placement.</summary>
public enum BonusType
{
    none = -1,
    result_page = 0,
    upgrade_engine = 1,
    upgrade_boost = 2,
    upgrade_bonus = 3,
    offline_earnings = 4,
    try_car = 5,
    live_ops_result = 6,
    live_ops_unlocked = 7,
    try_level = 8,
    mystery_box = 9,
    unlock_level = 10,
    unlock_car = 11,
    chunk_picker = 12,
    tablet_chunk = 13,
    fortune_Wheel = 14,
    coins_store = 15,
    specialHit = 16,
    more_income = 17,
    more_games = 18,
    gems_store = 19,
}
