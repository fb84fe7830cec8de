/*
 * Turns moments of play, advertising and button presses into named events for Firebase, and sends
 * a selection of them to the attribution service as well. An event method typically hands Log a
 * callback that fills the parameters, and Log runs it and sends the result only when
 * QvPluginsBinding is ready. SendEvent and SendAppsFlyerEvent have no such check, so their callers
 * make it first. Helpers such as AddLevel and AddUpgrades read the game's singletons and turn
 * zero-based indexes into numbers that start at 1. The count of watched videos lives in
 * Preferences, so it survives restarts.
 */
using System.Globalization;
using Palvane;
using Palvane.Attribution;
using Palvane.Firebase;
using static Game.EditionSet;
using static Game.MultiProjectTypeEnum;

namespace Game;

/// <summary>The game's analytics events. Nothing is sent before <see cref="QvPluginsBinding"/> is ready.</summary>
public sealed class EventManager : Component
{
    /// <summary>
    /// Key of the stored count; under another key the count would start again at 0.
    /// </summary>
    private const string VideoCountKey = "EM_videoCount";

    private static readonly EditionSet LogsNoVehicle = new(SideView, Races);
    private static readonly EditionSet LogsStars = Farrowen;

    /// <summary>Editions that report the first ten levels to the attribution service, unless a remote value says otherwise.</summary>
    private static readonly EditionSet AttributesFirstLevels = Morvalt;

    /// <summary>Number of rewarded videos watched since the installation.</summary>
    public static int VideoSuccessCount => Preferences.Get(VideoCountKey, 0);

    private static int GamesPlayed => GameManager.Instance?.AttemptsCounter ?? 0;

    private static LevelSelectController? Levels => LevelSelectController.Instance;

    /// <summary>
    /// Zero-based, and 0 as well when there is no level controller, so events then name level 1.
    /// </summary>
    private static int LevelIndex => Levels?.CurrentSelectedLevelIndex ?? 0;

    public static void SendEvent(string name) => Core.GetService<IFirebaseService>()?.LogEvent(name);

    public static void SendEvent(string name, Dictionary<string, object?> parameters) =>
        Core.GetService<IFirebaseService>()?.LogEvent(name, parameters);

    public static void SendAppsFlyerEvent(string name, Dictionary<string, string> parameters) =>
        Core.GetService<IAttributionService>()?.SendEvent(name, parameters);

    public static void LogEventUpgrade(EventType type, int upgradeLevel) => Log(type, p => Add(p, "UPGRADE_LEVEL", upgradeLevel));

    public static void LogGetCoinsEvent(EventType type, int reward, int multiplier) => Log(type, p =>
    {
        AddLevel(p);
        Add(p, "REWARD_VALUE", reward);
        Add(p, "MULTIPLIER", multiplier);
        AddUpgrades(p);
    });

    /// <summary>
    /// Races send the plain event with GAMES_PLAYED and nothing else. Otherwise the level number is
    /// part of the event name: with LevelIndex 4, LEVEL_END becomes LEVEL_END_5, while
    /// UNLOCKED_NEW_LEVEL names the level after it and ends in _6.
    /// </summary>
    public static void LogGameplayEvent(EventType type)
    {
        if (Races.HasCurrent)
        {
            Log(type, AddGamesPlayed);
            return;
        }
        var isUnlocked = type == EventType.UNLOCKED_NEW_LEVEL;
        var level = LevelIndex + (isUnlocked ? 2 : 1);
        Log($"{type}_{Text(level)}", p =>
        {
            AddVehicle(p);
            AddUpgrades(p);
            if (LogsStars.HasCurrent)
                Add(p, "LEVEL_STARS_REACHED", isUnlocked ? 0 : Levels?.GetReachedStars() ?? 0);
        });
        // Log makes this check only for its own event, and the calls below send without passing
        // through it.
        if (!QvPluginsBinding.IsReady)
            return;
        if (type == EventType.LEVEL_END && LevelProgress.IsReported(LevelIndex, Levels?.TotalLoopCount ?? 0))
            LevelProgress.Log(LevelIndex, ResultScreenManager.Instance?.Progress01() ?? 0);
        if (!isUnlocked)
            return;
        // The remote list is compared with the zero-based index of the current level, not with the
        // number in the event name: an entry of 4 sends UNLOCKED_LEVEL_6 here and level_completed
        // with LEVEL_ID 5 below.
        if (CanUseAppsFlyerEventForValue(type, LevelIndex))
            SendAppsFlyerEvent(
                $"UNLOCKED_LEVEL_{Text(level)}",
                new() { ["GAMES_PLAYED"] = Text(GamesPlayed), ["VIDEO_COUNT"] = Text(VideoSuccessCount) }
            );
        if (CanUseAppsFlyerEventForValue(EventType.LEVEL_COMPLETED, LevelIndex))
            SendAppsFlyerEvent("level_completed", new() { ["LEVEL_ID"] = Text(LevelIndex + 1) });
    }

    public static void LogCarForVideoEvent(EventType type, int vehicleId) => Log(type, p =>
    {
        AddLevelOfVideo(p);
        Add(p, "CAR_ID", vehicleId);
    });

    /// <summary>
    /// Takes a zero-based level from the caller instead of the selected one, and sends the
    /// vehicle's name rather than its number.
    /// </summary>
    public static void LogCarForVideoEvent(EventType type, int level, string vehicleName) => Log(type, p =>
    {
        Add(p, "LEVEL_ID", level + 1);
        p["CAR_ID"] = vehicleName;
    });

    public static void LogTryLevelForVideoEvent(int levelIndex) => LogLevelForVideo(EventType.TRY_LEVEL_FOR_VIDEO, levelIndex);

    public static void LogUnlockLevelForVideoEvent(int levelIndex) => LogLevelForVideo(EventType.UNLOCK_LEVEL_FOR_VIDEO, levelIndex);

    /// <summary>
    /// LEVEL_ID is the selected level counted from 1, whereas TRY_LEVEL_ID is the offered level's
    /// index exactly as passed.
    /// </summary>
    private static void LogLevelForVideo(EventType type, int levelIndex) => Log(type, p =>
    {
        AddLevelOfVideo(p);
        Add(p, "TRY_LEVEL_ID", levelIndex);
    });

    public static void LogInterstitialAdEvent(EventType type) => Log(type, AddGamesPlayed);

    public static void LogVideoAdEvent(EventType type, BonusType reason)
    {
        if (!QvPluginsBinding.IsReady)
            return;
        var isSuccess = type == EventType.VIDEO_AD_SUCCESS;
        // The count goes up before the event is built, so VIDEO_COUNT and the REWARDED_VIDEO name
        // include the video just watched: the third one reports 3. At int.MaxValue it stays put
        // instead of overflowing to a negative number.
        if (isSuccess && VideoSuccessCount < int.MaxValue)
            Preferences.Set(VideoCountKey, VideoSuccessCount + 1);
        Log(type, p =>
        {
            p["TYPE"] = reason.ToString();
            AddGamesPlayed(p);
            p["VIDEO_COUNT"] = VideoSuccessCount;
        });
        if (isSuccess && CanUseAppsFlyerEventForValue(type, VideoSuccessCount))
            SendAppsFlyerEvent(
                $"REWARDED_VIDEO_{Text(VideoSuccessCount)}",
                new() { ["GAMES_PLAYED"] = Text(GamesPlayed), ["TYPE"] = reason.ToString() }
            );
    }

    /// <summary>
    /// Invariant upper case keeps the event name the same whatever the device language; in Turkish,
    /// for example, i would otherwise become a dotted capital.
    /// </summary>
    public static void LogSocialButtonEvent(string networkName) => Log(networkName.ToUpperInvariant() + "_BUTTON_DOWN", AddGamesPlayed);

    public static void LogButtonEvent(EventType type) => Log(type, static p =>
    {
        AddGamesPlayed(p);
        AddLevel(p);
        AddVehicle(p);
        AddUpgrades(p);
    });

    public static void LogVideoBoxCollected(int boxesCollected) => Log(EventType.VIDEO_BOX_COLLECTED, p =>
    {
        p["VIDEO_BOX_COLLECTED"] = boxesCollected;
        AddGamesPlayed(p);
        AddLevel(p);
        AddUpgrades(p);
    });

    /// <summary>Reports that the player has finished all levels, but only the first and second time.</summary>
    public static void LogGameplayLoop()
    {
        if (Levels is { loopLevels: true, TotalLoopCount: <= 2 } levels)
        {
            Log($"{EventType.GAMEPLAY_LOOP}_{Text(levels.TotalLoopCount)}", p =>
            {
                AddGamesPlayed(p);
                Add(p, "LEVEL_TOTAL_ID", levels.TotalLevelID);
            });
        }
    }

    public static void LogCustomEvent(string name)
    {
        if (QvPluginsBinding.IsReady)
            SendEvent(name);
    }

    /// <summary>
    /// Depends on its own remote switch, off by default, and not on APPSFLYER_USE_EVENT_ALL or the
    /// trigger lists.
    /// </summary>
    public static void LogCustomAppsflyerEvent(string name)
    {
        if (QvPluginsBinding.IsReady && RemoteValue.GetParameter("APPSFLYER_USE_EVENT_GAMEPLAY_10_TIMES_PER_DAY", false))
            SendAppsFlyerEvent(name, new() { ["GAMES_PLAYED"] = Text(GamesPlayed) });
    }

    /// <summary>Whether an event is sent to the attribution service. Remote values select the few events that are sent.</summary>
    private static bool CanUseAppsFlyerEventForValue(EventType type, int value)
    {
        // Main switch: while it is off, which is the default, the trigger lists are not even read.
        if (!RemoteValue.GetParameter("APPSFLYER_USE_EVENT_ALL", false))
            return false;
        // Used when no remote list is set. The values are zero-based, so 0 to 9 stand for levels 1
        // to 10. A remote list of "3;10" for VIDEO_AD_SUCCESS would select the third and tenth
        // video.
        var standard = type == EventType.LEVEL_COMPLETED && AttributesFirstLevels.HasCurrent ? "0;1;2;3;4;5;6;7;8;9" : "";
        return RemoteValue.GetSplitParametersInt(';', "APPSFLYER_EVENT_TRIGGER_" + type, standard).Contains(value);
    }

    private static void Log(EventType type, Action<Dictionary<string, object?>> fill) => Log(type.ToString(), fill);

    /// <summary>
    /// The check comes before fill, so the game's state is not read for an event that would be
    /// dropped.
    /// </summary>
    private static void Log(string name, Action<Dictionary<string, object?>> fill)
    {
        if (!QvPluginsBinding.IsReady)
            return;
        var parameters = new Dictionary<string, object?>();
        fill(parameters);
        SendEvent(name, parameters);
    }

    /// <summary>
    /// Numbers in event names and parameters must not vary with the device's culture.
    /// </summary>
    private static string Text(int value) => value.ToString(CultureInfo.InvariantCulture);

    private static void Add(Dictionary<string, object?> parameters, string name, int value) => parameters[name] = Text(value);

    private static void AddGamesPlayed(Dictionary<string, object?> parameters) => Add(parameters, "GAMES_PLAYED", GamesPlayed);

    /// <summary>
    /// Races take the level from CarTypeController and add nothing more. Elsewhere a negative
    /// variant index leaves LEVEL_VARIANT_ID out, and variant 0 is sent as 1.
    /// </summary>
    private static void AddLevel(Dictionary<string, object?> parameters)
    {
        if (Races.HasCurrent)
        {
            Add(parameters, "LEVEL_ID", (CarTypeController.Instance?.CurrentLevel ?? 0) + 1);
            return;
        }
        Add(parameters, "LEVEL_ID", LevelIndex + 1);
        if (Levels is { CurrentVariantIndex: >= 0 and var variant })
            Add(parameters, "LEVEL_VARIANT_ID", variant + 1);
        AddTotalLevel(parameters);
    }

    private static void AddLevelOfVideo(Dictionary<string, object?> parameters)
    {
        Add(parameters, "LEVEL_ID", LevelIndex + 1);
        AddTotalLevel(parameters);
    }

    /// <summary>
    /// Only levels that loop have a running total, sent without adding 1.
    /// </summary>
    private static void AddTotalLevel(Dictionary<string, object?> parameters)
    {
        if (Levels is { loopLevels: true } levels)
            Add(parameters, "LEVEL_TOTAL_ID", levels.TotalLevelID);
    }

    private static void AddVehicle(Dictionary<string, object?> parameters)
    {
        if (!LogsNoVehicle.HasCurrent && NewCarCounterManager.Instance is { } roster)
            Add(parameters, "CAR_ID", roster.SelectedCarID + 1);
    }

    /// <summary>
    /// Sends each upgrade index plus 1, so an upgrade never bought, at index 0, reports level 1.
    /// Side-view editions read Car2DParameters and report a boost only where one is sold; the
    /// others read CarParameterManager, where the boost level comes from the tires index. Without
    /// the matching instance, no upgrade is added.
    /// </summary>
    private static void AddUpgrades(Dictionary<string, object?> parameters)
    {
        if (Races.HasCurrent)
            return;
        if (SideView.HasCurrent)
        {
            if (Car2DParameters.Instance is not { } sideView)
                return;
            Add(parameters, "ENGINE_UPGRADE_LEVEL", sideView.engineUpgradeIndex + 1);
            if (Car2DParameters.SellsBoost.HasCurrent)
                Add(parameters, "BOOST_UPGRADE_LEVEL", sideView.boostUpgradeIndex + 1);
            Add(parameters, "BONUS_UPGRADE_LEVEL", sideView.offlineEarningUpgradeIndex + 1);
        }
        else if (CarParameterManager.Instance is { } upgrades)
        {
            Add(parameters, "ENGINE_UPGRADE_LEVEL", upgrades.engineUpgradeIndex + 1);
            Add(parameters, "BOOST_UPGRADE_LEVEL", upgrades.tiresUpgradeIndex + 1);
            Add(parameters, "BONUS_UPGRADE_LEVEL", upgrades.offlineEarningUpgradeIndex + 1);
        }
    }
}
