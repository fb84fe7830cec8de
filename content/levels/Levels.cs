namespace GameContent;

/// <summary>The levels in play order. Their numbers name them in saves and never change.</summary>
internal static class Levels
{
    public static void Fill(LevelSelectController levels)
    {
        levels.loopLevels = true;
        levels.levelParameters =
        [
            new() { sceneName = Courses.Meadow, prefsID = 1 },
            new() { sceneName = Courses.Desert, prefsID = 2 },
            new() { sceneName = Courses.Meadow, prefsID = 3, levelVersion = 1 },
            new() { sceneName = Courses.Snow, prefsID = 4 },
        ];
        levels.liveOpsSceneParameters = new() { sceneName = Courses.Snow, prefsID = 100 };
    }
}
