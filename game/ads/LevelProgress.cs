/*
 * Sends one event for each progress threshold a player reaches in the first three levels, and
 * stores a flag per level and threshold so that it isn't sent again.
 */
namespace Game;

/// <summary>Reports how far players get in the first levels, once per installation.</summary>
internal static class LevelProgress
{
    private const int LastLevel = 2;

    private static readonly EditionSet TellsOfWins = MultiProjectTypeEnum.Abrelo;

    private static readonly int[] WithWin = [20, 40, 60, 80, 100];
    private static readonly int[] OfFirstLevel = [30, 60, 90];
    private static readonly int[] OfNextLevels = [20, 40, 60, 80];

    public static bool IsReported(int level, int loop) => level <= LastLevel && loop == 0;

    /// <param name="progress">0 to 1.</param>
    public static void Log(int level, float progress)
    {
        // At level 0, a progress of 0.62 gives 62 and sends level_0_30 and level_0_60; a later
        // 0.95 adds only level_0_90.
        var percent = Math.Round(progress * 100);
        foreach (var threshold in GetThresholds(level))
        {
            var key = $"k{level}p{threshold}";
            if (threshold > percent || Preferences.Get(key, 0) == 1)
                continue;
            EventManager.SendEvent($"level_{level}_{threshold}");
            Preferences.Set(key, 1);
        }
    }

    private static int[] GetThresholds(int level) =>
        TellsOfWins.HasCurrent ? WithWin : level == 0 ? OfFirstLevel : OfNextLevels;
}
