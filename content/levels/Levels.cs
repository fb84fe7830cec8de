namespace GameContent;

/// <summary>The levels in play order. Their numbers name them in saves and never change.</summary>
internal static class Levels
{
    public static void Fill(LevelSelectController levels)
    {
        levels.loopLevels = true;
        levels.levelParameters =
        [
            Level(Courses.Meadow, 1),
            Level(Courses.Valley, 2),
            Level(Courses.Meadow, 3, version: 1),
            Level(Courses.Hills, 4),
        ];
        levels.liveOpsSceneParameters = Level(Courses.Hills, 100);
    }

    private static LevelSelectController.LevelSettings Level(string scene, int id, int version = 0) => new()
    {
        sceneName = scene,
        prefsID = id,
        levelVersion = version,
        skyboxMaterial = ContentStore.Shared("sky day", static () => new Material(Shaders.Sky)),
    };
}
